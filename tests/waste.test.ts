import { expect, openAt, record, test } from './app'

test('saves the prices and opinions of each approver with the approval of a waste sale', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const task = page.locator('.nv-task', { hasText: '废旧物资申请待审核' })
  await task.click()
  const items = page.getByRole('tab', { name: '申请明细' })
  await items.click()
  const prices = page.getByRole('textbox', { name: '预估金额' })
  const opinions = page.getByRole('textbox', { name: '审核意见' })
  const approve = page.getByRole('button', { name: '审核通过' })

  // Opinions without prices aren't enough. A 0 from the server stays as it is.
  await opinions.nth(1).fill('无残值')
  await opinions.nth(0).fill('按市价处理')
  await approve.click()
  await expect(page.getByText('请填写预估价格')).toBeVisible()
  await expect(prices.nth(1)).toHaveValue('0')
  await prices.nth(0).pressSequentially('-.5e')
  await expect(prices.nth(0)).toHaveValue('.5')
  await prices.nth(0).fill('12.345')
  await expect(prices.nth(0)).toHaveValue('12.34')
  await prices.nth(1).fill('0')
  await prices.nth(2).fill('1234567890')
  await expect(prices.nth(1)).toHaveValue('0.00')
  await opinions.nth(2).fill('  ')
  await approve.click()
  await expect(page.getByText('请填写意见')).toBeVisible()
  await opinions.nth(2).fill('留作备件')

  await page.locator('.nv-clip').nth(1).click()
  await expect(page.getByText('缆绳照片.png')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '退回' }).click()
  await page.getByText('取消').click()

  const sent = record(page)
  await approve.click()
  await page.getByText('完成').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await expect(task).toHaveCount(0)
  const [saved, decided] = sent.filter((one) => /save|handle/.test(one.name))
  expect(saved).toMatchObject({
    name: 'saveWasteApply',
    fields: {
      info: { id: 'waste-materials-apply', verifyFlag: '0' },
      details: [
        { materialsName: '旧系泊缆绳', estimatePrice: '12.34', verifyRemark: '按市价处理' },
        { materialsName: '废旧铜件', estimatePrice: '0.00', verifyRemark: '无残值' },
        { materialsName: '报废空调压缩机', estimatePrice: '1234567890.00', verifyRemark: '留作备件' },
      ],
    },
  })
  expect(decided.name).toBe('handle')

  // The next approver can change the prices, but not the first one's opinion.
  await signIn('gaomingyuan')
  await openAt(page, '#/waste/apply')
  await page.locator('.nv-card', { hasText: /FJ-SQ-\d+-0060/ }).click()
  await items.click()
  await expect(prices.nth(0)).toHaveValue('12.34')
  await expect(opinions).toHaveCount(0)
  await expect(page.getByText('审核意见：按市价处理')).toBeVisible()
  await prices.nth(0).fill('')
  await approve.click()
  await expect(page.getByText('请填写预估价格')).toBeVisible()
  await prices.nth(0).fill('15.5')
  await approve.click()
  await page.getByText('完成').click()
  await expect(page.getByText('废旧物资申请', { exact: true })).toBeVisible()

  await openAt(page, '#/waste/apply/detail?id=waste-materials-apply')
  await items.click()
  await expect(page.locator('.nv-row', { hasText: '预估金额' })).toHaveText([
    '预估金额：15.50',
    '预估金额：0.00',
    '预估金额：1,234,567,890.00',
  ])
  await expect(approve).toBeHidden()
})

test.describe('where decimals have a comma', () => {
  test.use({ locale: 'de-DE' })
  test('rejects a pasted price that could be read in two ways', async ({ page, signIn, baseURL }) => {
    await page.context().addCookies([{ name: 'language', value: 'zh', url: baseURL }])
    await signIn('chenlixin')
    await openAt(page, '#/waste/apply/detail?id=waste-materials-apply')
    await page.getByRole('tab', { name: '申请明细' }).click()
    const prices = page.getByRole('textbox', { name: '预估金额' })
    for (const price of await prices.all()) await price.fill('0,125')
    await expect(prices.last()).toHaveValue('0.12')
    await prices.first().fill('1,250')
    await page.getByRole('button', { name: '审核通过' }).click()
    await expect(page.locator('.van-toast')).toHaveText('预估金额必须为大于等于0的数字')
    await expect(prices.first()).toHaveValue('1,250')
  })
})

test('requires only the fields that the approver can edit', async ({ page, signIn }) => {
  await signIn('chenlixin')
  for (const [verifyFlag, estimatePrice] of [
    ['', ''],
    ['1', '12'],
  ]) {
    await page.route('**/getWasteApplyDetail?*', async (route) => {
      const json = await (await route.fetch()).json()
      json.data.info.verifyFlag = verifyFlag
      for (const item of json.data.details) Object.assign(item, { estimatePrice, verifyRemark: '' })
      await route.fulfill({ json })
    })
    await openAt(page, '#/waste/apply/detail?id=waste-materials-apply')
    await page.getByRole('button', { name: '审核通过' }).click()
    await page.getByText('取消', { exact: true }).click()
    await page.goto('/#/home')
  }
})

test('shows which offers a comparison has accepted, and opens them', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const tags = page.locator('.nv-group .nv-status')
  const lines = page.locator('.nv-group > section')
  for (const [id, words] of [
    ['waste-materials-parity', ['待采纳', '待采纳', '未采纳', '未采纳', '未采纳', '未采纳']],
    ['waste-materials-parity-6', ['已采纳', '已采纳', '未采纳', '未采纳', '未采纳', '未采纳']],
    ['waste-materials-parity-3', []],
  ] as const) {
    await openAt(page, `#/waste/priceratio/detail?id=${id}`)
    await expect(lines).toHaveCount(6)
    await expect(tags).toHaveText([...words])
  }

  await openAt(page, '#/waste/priceratio')
  await page.locator('.nv-card', { hasText: /FJ-XJ-\d+-0040/ }).click()
  const second = page.locator('.nv-group', { hasText: '青河船舶修理' })
  await expect(second).toContainText('回收金额：7894.53人民币')
  await expect(second).toContainText('废旧物资估值：1093.38美元')
  await expect(second).toContainText('预估金额：575.63美元')
  await second.getByRole('button').click()
  const total = page.getByText('1,093.38美元')
  await expect(page.getByText('增值税专用发票')).toBeVisible()
  await expect(total).toBeHidden()
  await page.getByRole('tab', { name: '报价明细' }).click()
  await expect(total).toBeVisible()
  await page.goBack()

  const sent = record(page)
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成').click()
  await expect(page.getByText('废旧物资比价', { exact: true })).toBeVisible()
  expect(sent.filter((one) => /save|handle/.test(one.name)).map((one) => one.name)).toEqual(['handle'])
})
