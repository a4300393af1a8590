import { expect, openAt, record, test } from './app'

test('saves a changed quantity before the approval, and updates the list', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const before = await page.evaluate(async () => {
    const query = 'oilBunkeringApplyId=oil-apply-approve'
    const answer = await fetch(`/pb/oilApply/query/getOilApplyDetail?${query}`)
    return (await answer.json()).data
  })
  await openAt(page, '#/Task')
  const task = page.getByText('加油申请待审核')
  await task.click()
  const oils = page.getByRole('tab', { name: '燃油信息' })
  await oils.click()
  const quantities = page.getByRole('textbox', { name: '批准数量' })
  await expect(quantities.first()).toHaveValue('1250.5')
  await quantities.last().fill('1250.55')
  await expect(quantities.last()).toHaveValue('1250.55')
  const approve = page.getByRole('button', { name: '审核通过' })
  await quantities.last().fill('')
  await approve.click()
  await expect(page.locator('.van-toast')).toHaveText('批准数量：不能为空')
  await quantities.last().fill('65.5')

  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByText('附件').click()
  await expect(page.getByText('油舱测量记录.xls')).toBeVisible()
  await page.goBack()
  await oils.click()
  await expect(quantities.last()).toHaveValue('65.5')
  await approve.click()
  await page.getByText('取消').click()
  await expect(quantities.last()).toHaveValue('65.5')

  // After a reload, the opinion page no longer has the quantities, so it must not approve.
  await approve.click()
  await page.reload()
  await expect(approve).toBeVisible()
  await oils.click()
  await quantities.first().fill('0')
  await quantities.last().fill('65.5')

  const sent = record(page)
  const save = '**/saveOilApply'
  await page.route(save, (route) => route.fulfill({ json: { code: 'SYS_001', message: 'refused' } }))
  await approve.click()
  const rejected = page.waitForResponse(save)
  await page.getByText('完成').click()
  await (await rejected).finished()
  await page.unroute(save)
  await page.getByText('完成').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await expect(task).toHaveCount(0)

  const [heavy, light] = before.oilDetails
  const oilDetails = [
    { ...heavy, approvalNumber: '0' },
    { ...light, approvalNumber: '65.5' },
  ]
  const saved = { name: 'saveOilApply', fields: { ...before, oilDetails } }
  expect(sent.filter((one) => /save|handle/.test(one.name))).toEqual([
    saved,
    saved,
    {
      name: 'handle',
      fields: { taskId: before.taskId, approved: true, auditMind: '审核通过', needReapply: true },
    },
  ])

  await signIn('gaomingyuan')
  await openAt(page, '#/oil/apply')
  const card = page.locator('.nv-card', { hasText: before.billNo })
  await expect(card).toContainText('待复核')
  await card.click()
  await page.getByRole('tab', { name: '审核信息' }).click()
  await expect(page.getByText('陈立新')).toBeVisible()
  await oils.click()
  await expect(page.getByText('65.5')).toBeVisible()

  // The last approver grants what the first one has entered, also if that is 0.
  await approve.click()
  const savedAgain = page.waitForRequest('**/saveOilApply')
  await page.getByText('完成').click()
  const again = (await savedAgain).postDataJSON().oilDetails
  expect(again.map((oil: { approvalNumber: unknown }) => oil.approvalNumber)).toEqual(['0', '65.5'])
  await expect(card).toHaveCount(0)
  await page.getByText('待处理').first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect(card).toContainText('已批准')
  await card.click()
  await oils.click()
  await expect(page.getByText('65.5')).toBeVisible()
  await expect(approve).toBeHidden()
})

test('loads pending applications first, and filters by any status', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  const requests = () => sent.filter(({ name }) => name === 'getOilApplyPage').map(({ fields }) => fields)
  await openAt(page, '#/oil/apply')
  const cards = page.locator('.nv-card')
  await expect(cards).toHaveCount(2)
  const first = {
    compId: 'langang',
    vesselId: '',
    beginDate: '',
    endDate: '',
    oilNameId: '',
    statusFlag: '',
    statusFlagArr: '',
    statusType: '1',
    currentPage: '1',
    pageSize: '10',
  }
  expect(requests()).toEqual([first])

  await page.getByText('待处理').first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect(cards).toHaveCount(10)
  await cards.last().scrollIntoViewIfNeeded()
  await expect(cards).toHaveCount(20)
  await page.getByText('全部状态').first().click()
  await page.getByRole('menuitem', { name: '加装中' }).click()
  await expect(cards.first()).toContainText('加装中')
  expect(requests().at(-1)).toEqual({ ...first, statusType: '0', statusFlag: '7' })

  await cards.first().click()
  await expect(page.getByText('海汇油 16')).toBeVisible()
  await expect(page.getByText('预计加装日期')).toBeHidden()
})
