import type { Page } from '@playwright/test'
import { button, confirm, expect, holdRequests, openTask, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card')
const textFile = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
async function pick(page: Page, label: string, choice: string) {
  await page.getByLabel(label, { exact: true }).first().click()
  await page.locator('.van-picker-column__item').filter({ hasText: choice }).first().click()
  await page.locator('.van-picker__confirm:visible').click()
  await expect(page.locator('.van-picker')).toHaveCount(0)
}

test('passes a checklist from the engineer to the office, back for a correction, and to the final reply', async ({
  page,
  signIn,
}) => {
  const sent = record(page)
  const bodies = (name: string) => sent.filter((one) => one.name === name).map((one) => one.fields)
  await signIn('linguodong')
  await page.goto('/#/maintain/check')
  await button(page, '新增').click()
  await pick(page, '船舶名称', '澜沧 7')
  await pick(page, '部门', '轮机部')
  await pick(page, '检查类型', '安全检查')
  await pick(page, '检查模板', '机舱月度安全检查')
  const first = page.locator('.nv-group').first()
  await pick(page, '检查人', '电机员')
  await first.getByRole('button', { name: '否', exact: true }).click()
  await page.getByLabel('备注').first().fill('2 号灭火器压力偏低')
  await page.locator('input[type=file]').setInputFiles(textFile('灭火器.txt'))

  await button(page, '保存').click()
  await expect(page.getByText('带*号的为必填项')).toBeVisible()
  await button(page, '确认').click()
  await page.getByLabel('检查日期').click()
  await page.locator('.van-picker__confirm:visible').click()
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await button(page, '提交').click()
  await expect(page).toHaveURL(/maintain\/check$/)
  const report = {
    vesselId: 'lancang7',
    deptId: 'engine',
    checkTypeCode: 'safety',
    templateId: 'safety-month',
    fillerDutyName: '轮机长 林国栋',
    appendixIds: expect.stringMatching(/^appendix-\d+$/),
    detailInfoList: [
      {
        detailList: [
          { checkerStaffId: 'staff-zhengshuo', checkResult: '0', remark: '2 号灭火器压力偏低' },
          { checkResult: '' },
        ],
      },
      {},
    ],
  }
  expect(bodies('saveOrSubmitReport')).toMatchObject([
    { ...report, wetherSubmit: null },
    { ...report, wetherSubmit: true, id: expect.stringMatching(/./) },
  ])
  expect(bodies('uploadFiles')).toHaveLength(1)
  const id = bodies('saveOrSubmitReport')[1].id
  const by = (replyPerson: string) => ({ id, replyPerson })
  const replyTime = expect.stringMatching(/^\d{4}-\d\d-\d\d$/)

  const passOn = async (answer: string) => {
    await signIn('zhouhaitao')
    await openTask(page, '检查性报告待确认')
    await expect(page.getByText(answer)).toBeVisible()
    await button(page, '确认').click()
    await expect(page).toHaveURL(/Task/)
    await openTask(page, '检查性报告待提交岸基')
    await button(page, '提交岸基').click()
    await expect(page).toHaveURL(/Task/)
    await signIn('chenlixin')
    await openTask(page, '检查性报告待批复')
  }
  await passOn('已提交，待确认')
  expect(bodies('confirmReport')).toEqual([{ ...by('船长 周海涛'), replyTime }])
  expect(bodies('submitReportToLand')).toEqual([{ ...by('船长 周海涛'), replyTime }])
  await button(page, '退回').click()
  await page.getByPlaceholder('请输入退回原因').fill('缺应急消防泵')
  await page.getByText('完成', { exact: true }).click()
  await page.locator('.van-dialog__confirm').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodies('returnReport')).toEqual([
    { ...by('技术部经理 陈立新'), replyContent: '缺应急消防泵', wetherReturn: true },
  ])

  // The person who has filled it in may now add missing checks.
  await signIn('linguodong')
  await openTask(page, '检查性报告待修改')
  await expect(page.getByText('已退回，待修改')).toBeVisible()
  await button(page, '新增项目').first().click()
  await page.getByLabel('检查项目及要求').fill('应急消防泵出水压力 0.6 MPa')
  await page.locator('input[type=file]').setInputFiles(textFile('消防泵.txt'))
  await button(page, '提交').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodies('saveOrSubmitReport').at(-1)).toMatchObject({
    id,
    wetherSubmit: true,
    appendixIds: expect.stringMatching(/^appendix-\d+,appendix-\d+$/),
    detailInfoList: [
      { detailList: [{}, {}, { checkContent: '应急消防泵出水压力 0.6 MPa', isNewAdd: true }] },
      {},
    ],
  })

  await passOn('已提交，待确认')
  const rejection = { json: { code: '200', message: 'Fail' } }
  await page.route('**/replyReport', (route) => route.fulfill(rejection), { times: 1 })
  for (const outcome of ['操作失败', '操作成功']) {
    await button(page, '批复通过').click()
    await page.locator('.van-dialog__confirm').click()
    await expect(page.getByText(outcome)).toBeVisible()
  }
  await expect(page).toHaveURL(/Task/)
  expect(bodies('replyReport').at(-1)).toEqual({ ...by('技术部经理 陈立新'), replyTime, replyContent: '' })
  await page.goto('/#/maintain/check')
  await page.getByText('待处理', { exact: true }).first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect(cards(page).first()).toContainText('已完成')
})

test('asks before answered checks are replaced by those of another template', async ({ page, signIn }) => {
  const templates = [
    { id: 'safety-month', templateName: '机舱月度安全检查' },
    { id: 'safety-boats', templateName: '救生设备周检' },
  ]
  await page.route('**/getTemplateDatas*', (route) =>
    route.fulfill({ json: { code: '200', data: templates } }),
  )
  await signIn('linguodong')
  await page.goto('/#/maintain/check')
  await button(page, '新增').click()
  await pick(page, '部门', '轮机部')
  await pick(page, '检查类型', '安全检查')
  await pick(page, '检查模板', '机舱月度安全检查')
  const remark = page.getByLabel('备注').first()
  await expect(remark).toBeVisible()

  const answerTemplate = await holdRequests(page, '**/getTemplateById*')
  await pick(page, '检查模板', '救生设备周检')
  await remark.fill('2 号灭火器压力偏低')
  // Nothing is sent while a template is loading.
  await button(page, '提交').click()
  await expect(page.getByRole('dialog')).toContainText('检查模板尚未加载完成')
  await confirm(page)
  answerTemplate()
  await page.locator('.van-dialog').getByText('取消', { exact: true }).click()
  await expect(remark).toHaveValue('2 号灭火器压力偏低')
  await expect(page.getByLabel('检查模板')).toHaveValue('机舱月度安全检查')
})

test('keeps the name of a device type that is being typed while another one is saved', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/maintain/checkEdit?id=maintain-checkreport-edit')
  await page.getByRole('button', { name: '添加设备' }).click()
  await page.getByRole('button', { name: '请选择' }).last().click()
  const sheet = page.locator('.nv-sheet:visible')
  const names = sheet.locator('input')
  for (const name of ['焚烧炉', '造水机']) {
    await sheet.getByRole('button', { name: '新增分类' }).click()
    await names.last().fill(name)
  }
  // The first name has been saved, although reloading the list failed.
  await page.route('**/query/customDropDown?*', (route) => route.fulfill({ json: { code: 'X' } }), {
    times: 1,
  })
  await sheet.getByRole('button', { name: '保存' }).first().click()
  const retry = sheet.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  await expect(sheet.getByRole('button', { name: '保存' })).toHaveCount(1)
  await retry.click()
  await expect(retry).toHaveCount(0)
  await expect(names.last()).toHaveValue('造水机')

  // A changed name that wasn't saved is restored in the next picker.
  await names.first().fill('机舱外')
  await sheet.getByRole('button', { name: '取消' }).click()
  await expect(sheet).toBeHidden()
  await page.getByRole('button', { name: '请选择' }).last().click()
  await expect(names.first()).toHaveValue('机舱')
  await expect(names.last()).toHaveValue('造水机')

  // The loaded list stays until the new one arrives. That doesn't interrupt the user, even in the middle of a word
  // that is entered with a Chinese input method.
  await sheet.getByRole('button', { name: '取消' }).click()
  await expect(sheet).toBeHidden()
  let answer = () => {}
  const released = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route('**/query/customDropDown?*', async (route) => {
    await released
    const json = await (await route.fetch()).json()
    json.data.push({ id: 'boiler', constValue: '锅炉' })
    await route.fulfill({ json })
  })
  await page.getByRole('button', { name: '请选择' }).last().click()
  await expect(names.first()).toHaveValue('机舱')
  await sheet.getByRole('button', { name: '新增分类' }).click()
  const kinds = await names.count()
  await names.last().focus()
  const keyboard = await page.context().newCDPSession(page)
  await keyboard.send('Input.imeSetComposition', { text: 'duo', selectionStart: 3, selectionEnd: 3 })
  answer()
  await expect(names).toHaveCount(kinds + 1)
  await page.keyboard.insertText('舵机')
  await expect(names.last()).toHaveValue('舵机')
  await expect(names.nth(-2)).toHaveValue('造水机')
})

test("offers the steps that the status of a report and the user's rights allow", async ({ page, signIn }) => {
  const steps = page.locator('.nv-foot .van-button')
  const offered = async (id: string) => {
    await page.goto(`/#/maintain/checkDetail?id=maintain-checkreport${id}`)
    await expect(page.getByText('JC-')).toBeVisible()
    return steps.allInnerTexts()
  }
  await signIn('chenlixin')
  expect(await offered('')).toEqual([])
  expect(await offered('-edit')).toEqual([])
  expect(await offered('-confirm')).toEqual(['退回', '确认'])
  expect(await offered('-submit')).toEqual(['退回', '提交岸基'])
  expect(await offered('-reply')).toEqual(['退回', '批复通过'])
  expect(await offered('-msg')).toEqual([])
  // The captain submits reports to the office, but neither writes them nor replies.
  await signIn('zhouhaitao')
  expect(await offered('-submit')).toEqual(['退回', '提交岸基'])
  expect(await offered('-reply')).toEqual([])
  await page.goto('/#/maintain/check')
  await page.getByText('待处理', { exact: true }).first().click()
  await page.getByText('全部', { exact: true }).click()
  await expect(button(page, '新增')).toHaveCount(0)
  await cards(page).filter({ hasText: '已退回，待修改' }).click()
  await expect(page).toHaveURL(/checkDetail/)
})
