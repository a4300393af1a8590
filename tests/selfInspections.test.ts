import type { Page, Route } from '@playwright/test'
import { button, confirm, expect, holdRequests, record, test } from './app'

const confirmPicker = (page: Page) => page.locator('.van-picker__confirm:visible').click()

/** Starts a checklist for a watch on deck. */
async function startWatchChecklist(page: Page) {
  await page.goto('/#/systemSecurity/beOnDutySecurity/list')
  await page.getByText('新增', { exact: true }).click()
  await page.getByLabel('检查项目').click()
  await expect(page.getByText('请选择检查对象')).toBeVisible()
  await page.getByLabel('检查对象').click()
  await page.locator('.van-picker-column__item', { hasText: '甲板' }).click()
  await confirmPicker(page)
  await page.getByLabel('检查项目').click()
  await confirmPicker(page)
  await button(page, '确定').click()
}

test("saves and submits a ship's checklist, and never creates it twice", async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await page.goto('/#/systemSecurity/home')
  await page.getByText('船舶自查').click()
  const sent = record(page)
  const bodies = (name: string) => sent.filter((one) => one.name === name).map((one) => one.fields)

  const choose = async () => {
    await page.getByText('新增', { exact: true }).click()
    await expect(page.getByLabel('船舶名称')).toHaveValue('澜沧 7')
    await button(page, '确定').click()
    await expect(page.getByText('请选择检查季度')).toBeVisible()
    await page.getByLabel('检查季度').click()
    await confirmPicker(page)
    await page.getByLabel('检查项目').click()
    await page.locator('.van-picker-column__item', { hasText: '防污染' }).click()
    await confirmPicker(page)
    await button(page, '确定').click()
    await expect(page.getByText('检查项目明细')).toBeVisible()
  }
  await choose()
  const quarter = `${new Date().getFullYear()}年第一季度`
  await expect(page.getByLabel('检查季度')).toHaveValue(quarter)

  const checks = page.locator('.van-collapse-item')
  const answer = (index: number, result: string) =>
    checks.nth(index).getByRole('button', { name: result, exact: true }).click()
  await answer(0, '部分合格')
  await expect(checks.filter({ hasText: '请选择检查结果' })).toHaveCount(1)
  await button(page, '保存').click()
  await expect(page.getByText('请填写备注')).toBeVisible()
  expect(bodies('save')).toEqual([])
  await checks.nth(0).getByLabel('备注').fill('一只灭火器压力偏低')
  await checks.nth(0).getByText('附件').click()
  const photo = { name: '压力表.txt', mimeType: 'text/plain', buffer: Buffer.from('9 bar') }
  await page.locator('.nv-sheet:visible input[type=file]').setInputFiles(photo)
  await page.goBack()
  // An answer without an id means that nothing was saved.
  const saveNothing = (route: Route) => route.fulfill({ json: { code: '200', data: '' } })
  const saveWithoutResult = async (name: string) => {
    await page.route(`**/crewSelfInspectionInfo/api/${name}`, saveNothing, { times: 1 })
    await button(page, '保存').click()
    await expect(page.getByText('操作失败').last()).toBeVisible()
  }
  await saveWithoutResult('save')
  await button(page, '保存').click()
  await expect(page.locator('.van-nav-bar', { hasText: '编辑船舶自查' })).toBeVisible()
  await saveWithoutResult('saveEdit')

  await button(page, '提交').click()
  await expect(page.getByText('请填写所有检查结果后提交')).toBeVisible()
  await answer(1, '合格')
  // Looking at the history keeps the input.
  await page.getByText('操作历史').click()
  await expect(page.getByText('状态：保存')).toBeVisible()
  await page.goBack()
  await page.route('**/api/submit', (route) => route.fulfill({ json: { code: 'X' } }), { times: 1 })
  for (const outcome of ['操作失败', '提交成功']) {
    await button(page, '提交').click()
    await confirm(page)
    await expect(page.getByText(outcome).last()).toBeVisible()
  }
  await expect(page.locator('.nv-card').first()).toContainText('已提交')

  const [saved] = bodies('save')
  expect(saved).toMatchObject({ functionFlag: '2', inspectionDate: quarter, makeUser: '船长 周海涛' })
  const changed = bodies('saveEdit').at(-1) as { id: string; children: { children: object[] }[] }
  expect(changed.children[0].children[0]).toMatchObject({
    inspectionResult: '2',
    inspectionUser: '船长 周海涛',
    remarks: '一只灭火器压力偏低',
    appendixFileUrl: expect.stringMatching(/^appendix-\d+$/),
  })
  expect(bodies('submit')).toEqual([{ id: changed.id }, { id: changed.id }])

  // If the user declines to open the existing checklist, the new one has to get another quarter.
  await choose()
  await button(page, '保存').click()
  await expect(page.getByText('该检查项目已生成')).toBeVisible()
  await page.locator('.van-dialog').getByText('取消').click()
  // The new checklist hasn't been saved.
  await page.goBack()
  await expect(page.getByText('尚未提交')).toBeVisible()
  await page.locator('.van-dialog').getByText('继续填写').click()
  await button(page, '保存').click()
  await expect(page.getByText('请选择检查季度')).toBeVisible()
  await page.getByLabel('检查季度').click()
  await confirmPicker(page)
  await button(page, '保存').click()
  await confirm(page)
  // The input of the new checklist would be lost.
  await expect(page.getByText('尚未提交')).toBeVisible()
  await confirm(page)
  await expect(page.locator('.van-nav-bar', { hasText: '船舶自查详情' })).toBeVisible()
  await expect(page.getByText('一只灭火器压力偏低')).toBeVisible()
  await page.goBack()
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

test('marks all checks of a watch as passed at first, and says if a submission fails after the save', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await startWatchChecklist(page)
  await expect(page.getByRole('button', { name: '合格', pressed: true })).toHaveCount(2)
  await button(page, '提交').click()
  await expect(page.getByText('请选择检查日期')).toBeVisible()
  await page.locator('.van-cell-group').getByLabel('检查日期').first().click()
  await confirmPicker(page)
  await button(page, '提交').click()
  await expect(page.getByText('请选择制单日期')).toBeVisible()
  await page.getByLabel('制单日期').click()
  await confirmPicker(page)

  const sent = record(page)
  await page.route('**/api/submit', (route) => route.fulfill({ json: { code: 'X' } }), { times: 1 })
  await button(page, '提交').click()
  await confirm(page)
  await expect(page.locator('.van-nav-bar', { hasText: '编辑值班自查' })).toBeVisible()
  await expect(page.getByText('提交失败')).toBeVisible()
  await confirm(page)
  await button(page, '提交').click()
  await confirm(page)
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.locator('.van-nav-bar', { hasText: '值班自查' })).toBeVisible()
  // The ship also sees it in its list.
  await expect(page.locator('.nv-card').first()).toContainText('已提交')
  const writes = sent.filter((one) => /^(save|saveEdit|submit)$/.test(one.name))
  expect(writes.map((one) => one.name)).toEqual(['save', 'submit', 'saveEdit', 'submit'])
  expect(writes[1].fields).toEqual(writes[3].fields)
})

test('saves nothing into a checklist that was submitted on another phone', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await startWatchChecklist(page)
  await page.locator('.van-cell-group').getByLabel('检查日期').first().click()
  await confirmPicker(page)
  await page.getByLabel('制单日期').click()
  await confirmPicker(page)
  await page.route(
    '**/crewSelfInspectionInfo/api/save',
    async (route) => {
      const { data: id } = await (await route.fetch()).json()
      await page.request.post('/pb/crewSelfInspectionInfo/api/submit', { data: { id } })
      await route.abort()
    },
    { times: 1 },
  )
  const sent = record(page)
  for (const message of ['服务器失去连接', '仍要再次提交吗']) {
    await button(page, '保存').click()
    await expect(page.getByText(message)).toBeVisible()
    await confirm(page)
  }
  await expect(page.getByText('该检查项目已生成')).toBeVisible()
  expect(sent.map(({ name }) => name)).not.toContain('saveEdit')
})

test('checks whether a submission without an answer has arrived before it sends anything again', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await page.goto('/#/systemSecurity/shipSelfSecurity/list')
  await page.locator('.nv-card', { hasText: '待提交' }).first().click()
  const checks = page.locator('.van-collapse-item')
  await expect(checks.first()).toBeVisible()
  const [, ...open] = await checks.all()
  for (const check of open) await check.getByRole('button', { name: '合格', exact: true }).click()
  const sent = record(page)
  await page.route('**/api/submit', async (route) => {
    await route.fetch()
    await page.route('**/getInfoById?*', (check) => check.abort(), { times: 1 })
    await route.abort()
  })
  for (const outcome of ['服务器失去连接', '该单据已处理']) {
    await button(page, '提交').click()
    if (outcome === '服务器失去连接') await confirm(page)
    await expect(page.getByRole('dialog').getByText(outcome)).toBeVisible()
    await confirm(page)
  }
  await expect(page.locator('.nv-card').first()).toBeVisible()
  const writes = sent.filter((one) => /^(saveEdit|submit)$/.test(one.name))
  expect(writes.map((one) => one.name)).toEqual(['saveEdit', 'submit'])
})

test("keeps input that is typed during a save, and the checklist's id whatever the server returns", async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await page.goto('/#/systemSecurity/shipSelfSecurity/list')
  await page.locator('.nv-card', { hasText: '待提交' }).first().click()
  const check = page.locator('.van-collapse-item').first()
  await check.getByRole('button', { name: '部分合格', exact: true }).click()
  const remark = check.getByLabel('备注')
  await remark.fill('压力偏低')

  await page.route('**/saveEdit', async (route) => {
    await route.fetch()
    await route.fulfill({ json: { code: '200', data: true } })
  })
  const answer = await holdRequests(page, '**/getInfoById*', { times: 1 })
  const reload = page.waitForRequest('**/getInfoById*')
  await button(page, '保存').click()
  await reload
  // A form that adopted this answer would lose the input.
  await remark.focus()
  await page.keyboard.type('，已更换')
  const shown = await remark.inputValue()
  answer()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(remark).toHaveValue(shown)
  await remark.fill('压力偏低，已更换')
  await page.waitForLoadState('networkidle')
  await expect(remark).toHaveValue('压力偏低，已更换')

  const sent = record(page)
  for (const item of await page.locator('.van-collapse-item').all())
    await item.getByRole('button', { name: '合格', exact: true }).click()
  await button(page, '提交').click()
  await confirm(page)
  await expect(page.getByText('提交成功')).toBeVisible()
  const [saved, submitted] = sent.filter(({ name }) => /^(saveEdit|submit)$/.test(name))
  expect(submitted.fields).toEqual({ id: saved.fields.id })
})

test('changes the photos and the location of a photo record', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/systemPhotoUpload/list')
  const card = page.locator('.nv-card').first()
  await card.click()
  await expect(page.getByText('编辑随拍随传')).toBeVisible()
  // After a reload the form has no record any more. The list is shown, not a form for a new record.
  await page.reload()
  await card.click()
  await page.getByText('删除').click()
  await button(page, '保存').click()
  await expect(page.getByText('请至少上传一张照片')).toBeVisible()
  const photo = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from('png') })
  await page.locator('input[type=file]').setInputFiles([photo('舷梯.png'), photo('安全网.png')])
  await page.getByLabel('位置').click()
  await page.locator('.van-picker-column__item', { hasText: '南屿 5' }).click()
  await confirmPicker(page)
  const sent = record(page)
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(card).toContainText('位置：南屿 5')
  await expect(card).toContainText('照片：2')
  const saves = () => sent.filter((one) => one.name === 'saveEdit').map((one) => one.fields)
  expect(saves()).toMatchObject([
    {
      id: 'photo-0',
      positionId: 'nanyu5',
      appendixFileUrl: expect.stringMatching(/^appendix-\d+,appendix-\d+$/),
    },
  ])

  // When one of the photos is deleted, the other one keeps its id.
  await card.click()
  await page.getByText('删除').first().click()
  await button(page, '保存').click()
  await expect(card).toContainText('照片：1')
  const [both, remaining] = saves().map(({ appendixFileUrl }) => String(appendixFileUrl).split(','))
  expect(remaining).toEqual(both.slice(1))
})
