import type { Page } from '@playwright/test'
import { button, expect, loseAnswer, openTask, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card')

test('passes a report from the engineer to the captain, and to the office, which completes it', async ({
  page,
  signIn,
}) => {
  const sent = record(page)
  const bodyOf = (name: string) => sent.find((one) => one.name === name)?.fields
  const report = {
    id: 'maintain-workorder',
    deviceName: '主机 2 号缸',
    workWayKey: '1',
    fillUserId: expect.any(String),
  }
  const ship = { vesselId: 'lancang7', vesselName: '澜沧 7' }
  const openTaskOf = async (account: string, title: string) => {
    await signIn(account)
    await page.goto('/#/Task')
    await page.locator('.nv-task').filter({ hasText: title }).filter({ hasText: '主机 2 号缸' }).click()
  }

  await signIn('linguodong')
  await page.goto('/#/maintain/report')
  await cards(page)
    .filter({ hasText: /GD-\d+-0214/ })
    .click()
  await button(page, '提交').click()
  await expect(page.getByText('带*号的为必填项')).toBeVisible()
  await button(page, '确认').click()
  await page.getByLabel('执行人').fill('轮机长、机工 2 人')
  await page.getByLabel('执行内容').fill('活塞环已更换')
  const measured = { name: '测量.txt', mimeType: 'text/plain', buffer: Buffer.from('0.42 毫米') }
  await page.locator('input[type=file]').setInputFiles(measured)

  await page.locator('.nv-files li').filter({ hasText: '缸套照片.png' }).getByText('删除').click()
  await expect(page.getByText('缸套照片.png')).toBeHidden()
  await expect(page.getByText('测量.txt')).toBeVisible()

  // A rejected report can be submitted again without storing its file twice.
  const rejection = { json: { code: 'WORKORDER_001' } }
  await page.route('**/saveExecutionOrder', (route) => route.fulfill(rejection), { times: 1 })
  await button(page, '提交').click()
  await expect(page.getByText('提交失败')).toBeVisible()
  await button(page, '确认').click()
  await button(page, '提交').click()
  await expect(page).toHaveURL(/maintain\/report$/)
  expect(sent.filter((one) => one.name === 'uploadFiles')).toHaveLength(1)
  expect(bodyOf('saveExecutionOrder')).toMatchObject({
    ...report,
    ...ship,
    fillUserId: '',
    executionUser: '轮机长、机工 2 人',
    executionContent: '活塞环已更换',
    finishDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    appendixIds: expect.stringMatching(/^appendix-\d+$/),
    wetherSubmit: true,
  })

  const by = { operateUser: '船长 周海涛', operateDate: expect.any(String) }
  await openTaskOf('zhouhaitao', '工单报告待确认')
  await button(page, '确认').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodyOf('saveConfirm')).toEqual({ ...by, workOrders: [{ ...report, ...ship, statusFlag: '10' }] })
  await openTaskOf('zhouhaitao', '工单报告待提交岸基')
  await button(page, '提交岸基').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodyOf('saveSubmit')).toEqual({ ...by, workOrders: [{ ...report, ...ship, statusFlag: '15' }] })

  await openTaskOf('chenlixin', '工单报告待批复')
  await page.getByLabel('批复内容').fill('同意，下次复查 3 号缸')
  await button(page, '批复通过').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodyOf('saveReply')).toEqual({
    operateUser: '技术部经理 陈立新',
    operateDate: expect.any(String),
    operateOpinion: '同意，下次复查 3 号缸',
    workOrders: [{ ...report, statusFlag: '20' }],
  })

  await page.goto('/#/maintain/report')
  await page.getByText('待处理', { exact: true }).first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect(cards(page).filter({ hasText: /GD-\d+-0214/ })).toContainText('已完成')
})

test('requires the device of an interim report, and never creates the report twice', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/maintain/maintenanceAddReport')
  const sent = record(page)
  const reports = () => sent.filter((one) => one.name === 'saveAddTempOrder').map((one) => one.fields)
  const missing = (field: string) =>
    page.locator('.van-field').filter({ hasText: field }).getByText('不能为空')
  const expectRequired = async (field: string) => {
    await button(page, '保存').click()
    await page.locator('.van-dialog').getByText('确认').click()
    await expect(missing(field)).toBeVisible()
    expect(reports()).toEqual([])
  }
  await page.getByLabel('执行内容').fill('更换油封')
  for (const [field, choice] of [
    ['部门', '轮机部'],
    ['设备主管', '轮机长'],
  ]) {
    await expectRequired(field)
    await page.getByLabel(field, { exact: true }).click()
    await page.locator('.van-picker-column__item').filter({ hasText: choice }).first().click()
    await page.locator('.van-picker__confirm:visible').click()
    await expect(missing(field)).toBeHidden()
  }
  // There is only one ship to select.
  await expect(page.getByRole('textbox', { name: '船舶名称' })).toHaveValue('澜沧 7')
  await expectRequired('设备名称')
  await page.getByLabel('设备名称').click()
  for (const step of ['主推进装置', '主机', '主机增压器'])
    await page.locator('.nv-tree').getByText(step, { exact: true }).last().click()
  await button(page, '确定').click()
  await expect(page.getByRole('textbox', { name: '设备名称' })).toHaveValue('主机 主机增压器')
  const photo = { name: '油封.txt', mimeType: 'text/plain', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles(photo)

  // If the server returns no id, the next save would create a second report. So the user is asked first.
  const answerWithoutId = { json: { code: '200' } }
  await page.route('**/saveAddTempOrder', (route) => route.fulfill(answerWithoutId), { times: 1 })
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await button(page, '提交').click()
  await page.locator('.van-dialog__cancel').click()
  expect(reports()).toHaveLength(1)
  const answered = page.waitForResponse('**/saveAddTempOrder')
  await button(page, '保存').click()
  await page.locator('.van-dialog__confirm').click()
  await answered
  // The answer is lost, but the record shows that the report has been submitted.
  await page.route('**/saveAddTempOrder', loseAnswer, { times: 1 })
  await button(page, '提交').click()
  await expect(page.locator('.van-dialog')).toContainText('该单据已处理')
  const report = {
    vesselId: 'lancang7',
    deptId: 'engine',
    deptName: '轮机部',
    deviceTypeKey: 'propulsion',
    deviceId: 'turbocharger',
    deviceManagerId: 'chiefEngineer',
    executionUser: '轮机长 林国栋',
    appendixIds: expect.stringMatching(/^appendix-\d+$/),
  }
  expect(reports()).toMatchObject([
    { ...report, id: null, wetherSubmit: null },
    { ...report, id: null, wetherSubmit: null },
    { ...report, id: expect.stringMatching(/./), wetherSubmit: true },
  ])
  expect(sent.filter((one) => one.name === 'uploadFiles')).toHaveLength(1)

  await signIn('zhouhaitao')
  await openTask(page, '主机增压器')
  await expect(page.getByText('更换油封')).toBeVisible()
  await button(page, '确认').click()
  await expect(page).toHaveURL(/Task/)
  const { id } = reports()[2]
  expect(sent.find((one) => one.name === 'saveConfirm')?.fields).toMatchObject({ workOrders: [{ id }] })
  await openTask(page, '主机增压器')
  await expect(page.getByText('已确认，待提交')).toBeVisible()
})

test('keeps the reason when a return is rejected, and the stored completion date in the returned report', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await page.goto('/#/maintain/maintenanceReportList?id=maintain-workorder-confirm')
  const finished = page.locator('.nv-facts div').filter({ hasText: '完成日期' }).last().locator('dd')
  await expect(finished).toHaveText(/^20/)
  const day = await finished.innerText()
  const sent = record(page)
  await button(page, '退回').click()
  const reason = page.getByPlaceholder('请输入退回原因')
  await reason.fill('缺带负荷记录')
  await page.route('**/workFlowReturn', (route) => route.fulfill({ json: { code: 'X' } }), { times: 1 })
  for (const outcome of ['操作失败', '操作成功']) {
    await page.getByText('完成', { exact: true }).click()
    await page.locator('.van-dialog').getByText('确认', { exact: true }).click()
    await expect(page.getByText(outcome)).toBeVisible()
  }
  expect(sent.find((one) => one.name === 'workFlowReturn')?.fields).toEqual({
    operateReason: '缺带负荷记录',
    operateUser: '船长 周海涛',
    operateDate: expect.any(String),
    id: 'maintain-workorder-confirm',
    fillUserId: expect.any(String),
    deviceName: '应急发电机',
    statusFlag: '10',
    cancelFlag: '0',
    delayFlag: '0',
  })

  await signIn('linguodong')
  await page.goto('/#/maintain/maintenanceReportList?id=maintain-workorder-confirm')
  await expect(page.getByLabel('完成日期')).toHaveValue(day)
})

test('starts with the pending reports of the first ship, and clears filters that depend on a changed one', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  const lastRequest = () => sent.filter((one) => one.name === 'getReportPageByCondition').at(-1)?.fields
  await page.goto('/#/maintain/report')
  await expect(cards(page).first()).toBeVisible()
  const first = {
    currentPage: '1',
    pageSize: '10',
    orderColunm: '',
    order: 'descending',
    reportQuery: '1',
    compId: 'langang',
    vesselId: 'lancang7',
    searchType: '1',
    searchKeyword: '',
    deptId: '',
    deviceManagerId: '',
    startDate: '',
    endDate: '',
    orderType: '',
  }
  expect(lastRequest()).toEqual(first)
  await page.getByText('待处理', { exact: true }).first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect.poll(lastRequest).not.toHaveProperty('searchType')

  const filter = page.getByText('筛选', { exact: true })
  const pick = async (heading: string, choice: string) => {
    await page.locator(`h3:text-is("${heading}") + button`).click()
    await page.locator('.van-picker-column__item').filter({ hasText: choice }).first().click()
    await button(page, '确认').click()
  }
  await filter.click()
  await page.locator('h3:text-is("设备") + button').click()
  await expect(page.getByText('请先选择设备分类!')).toBeVisible()
  await pick('设备主管', '轮机长')
  await pick('设备分类', '主推进装置')
  await pick('设备', '主机')
  await pick('部件', '主机增压器')
  // A tap beside the panel keeps the selection.
  await page.mouse.click(195, 830)
  await button(page, '确定').click()
  await expect(page.locator('.is-filtered')).toHaveText('筛选')
  await expect.poll(lastRequest).toMatchObject({
    deviceManagerId: 'chiefEngineer',
    deviceTypeKey: 'propulsion',
    parentDeviceId: 'engine',
    deviceId: 'turbocharger',
  })

  // Another ship has other devices, but the same managers.
  await page.getByText('澜沧 7', { exact: true }).first().click()
  await page.getByText('北辰 23', { exact: true }).click()
  await filter.click()
  await expect(page.locator('h3:text-is("设备主管") + button')).toHaveText('轮机长')
  await expect(page.locator('h3:text-is("设备分类") + button')).toHaveText('请选择')
  await expect(page.locator('h3:text-is("设备") + button')).toHaveText('请选择')
  expect(lastRequest()).toMatchObject({
    vesselId: 'beichen23',
    deviceManagerId: 'chiefEngineer',
    deviceTypeKey: '',
    parentDeviceId: '',
    deviceId: '',
  })
})
