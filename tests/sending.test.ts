import type { Page } from '@playwright/test'
import { button, confirm, expect, holdRequests, loseAnswer, openAt, openTask, record, test } from './app'

const dialog = (page: Page, text: string | RegExp) => page.getByRole('dialog').filter({ hasText: text })

async function approve(page: Page) {
  await button(page, '审核通过').click()
  await page.getByPlaceholder('请输入审核意见').fill('同意')
  await page.getByText('完成').click()
}

test("finds out that an approval arrived although its answer was lost, and doesn't send it again", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.route('**/workflow/api/handle', loseAnswer)
  const sent = record(page)
  await approve(page)
  await expect(dialog(page, '该单据已处理')).toBeVisible()
  await confirm(page)
  await expect(page).toHaveURL(/#\/Task/)
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await expect(page.locator('.nv-task', { hasText: '空压机阀片' })).toHaveCount(0)
  expect(sent.filter(({ name }) => name === 'handle')).toHaveLength(1)
})

test('finds out that a step in a list arrived although its answer was lost, and sends it again otherwise', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/systemFile/fileChangeList')
  const cards = page.locator('.nv-card')
  const change = cards.filter({ hasText: '封闭处所进入许可证' })
  const send = async () => {
    await change.getByRole('button', { name: '发送' }).click()
    await confirm(page)
  }
  const sent = record(page)
  await page.route('**/sendShip', (route) => route.abort(), { times: 1 })
  await send()
  await expect(dialog(page, '服务器失去连接')).toBeVisible()
  await confirm(page)
  await page.route('**/sendShip', loseAnswer)
  await send()
  await expect(dialog(page, '该单据已处理')).toBeVisible()
  await confirm(page)
  await expect(change).toHaveCount(0)
  await expect(cards.first()).toBeVisible()
  expect(sent.filter(({ name }) => name === 'sendShip')).toHaveLength(2)
})

test("asks before a reminder without an answer is sent again, and doesn't block others", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/systemFunction/warn')
  const remind = async (row: number) => {
    await button(page, '催办').nth(row).click()
    await confirm(page)
  }
  const sent = record(page)
  await page.route('**/promptFillOperation*', loseAnswer, { times: 1 })
  await remind(0)
  await expect(dialog(page, '服务器失去连接')).toBeVisible()
  await confirm(page)
  await remind(1)
  await expect(page.getByText('催办成功')).toBeVisible()
  await openAt(page, '#/home')
  await openAt(page, '#/systemFunction/warn')
  await remind(0)
  await expect(dialog(page, '可能已经送达')).toBeVisible()
  expect(sent.filter(({ name }) => name === 'promptFillOperation')).toHaveLength(2)
})

test('accepts the answer to an approval that arrived while the phone was asleep', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  let answer = () => {}
  const isAwake = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route('**/workflow/api/handle', async (route) => {
    const response = await route.fetch()
    await isAwake
    await route.fulfill({ response })
  })
  await page.clock.install()
  const sent = page.waitForRequest('**/workflow/api/handle')
  await approve(page)
  await sent
  // When it wakes up, its timers run first.
  await page.clock.fastForward(70_000)
  answer()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page).toHaveURL(/#\/Task/)
  await expect(page.locator('.van-dialog:visible')).toHaveCount(0)
})

test('keeps the opinion of an approval that never arrived, and sends it again', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.route('**/workflow/api/handle', (route) => route.abort(), { times: 1 })
  const sent = record(page)
  await approve(page)
  await confirm(page)
  await page.getByText('取消', { exact: true }).click()
  await button(page, '审核通过').click()
  await expect(page.getByPlaceholder('请输入审核意见')).toHaveValue('同意')
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/#\/Task/)
  expect(sent.filter(({ name }) => name === 'handle')).toHaveLength(2)
})

test('opens no page for a decision from a link', async ({ page, signIn }) => {
  await signIn('chenlixin')
  for (const address of ['#/public/audit', '#/public/return', '#/spares/Apply/returnReason']) {
    await openAt(page, `${address}?taskId=task&taskid=task&about=Harmless`)
    await expect(page.locator('.nv-home')).toBeVisible()
    await expect(page.getByText('Harmless')).toHaveCount(0)
  }
})

test("removes handled tasks from the inbox, also if it can't be reloaded", async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.route('**/noticeTasks*', (route) => route.abort())
  await approve(page)
  await expect(page).toHaveURL(/#\/Task/)
  await expect(dialog(page, '服务器失去连接')).toBeVisible()
  await confirm(page)
  await expect(page.locator('.nv-task', { hasText: '空压机阀片' })).toHaveCount(0)
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await expect(page.getByText('加载失败').first()).toBeInViewport()
})

test('asks before the user leaves a form with unsaved input, but not without input', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openAt(page, '#/maintain/report')
  const arrow = page.locator('.van-nav-bar__left')
  const question = dialog(page, '尚未提交')
  const form = () => page.locator('.van-nav-bar__right').getByRole('button').click()
  await form()
  const work = page.getByLabel('执行内容')
  await work.click()
  await arrow.click()
  await expect(work).toBeHidden()
  await expect(question).toBeHidden()

  await form()
  await work.fill('更换油封')
  await arrow.click()
  await expect(question).toBeVisible()
  await page.locator('.van-dialog').getByText('继续填写').click()
  await expect(work).toHaveValue('更换油封')
  await page.goBack()
  await expect(question).toBeVisible()
  await confirm(page)
  await expect(work).toBeHidden()
  await expect(page).toHaveURL(/maintain\/report/)
})

test('asks before a selected date or a figure in a line is lost', async ({ page, signIn }) => {
  const isAsked = async () => {
    await page.locator('.van-nav-bar__left').click()
    await expect(dialog(page, '尚未提交')).toBeVisible()
  }
  await signIn('chenlixin')
  await openTask(page, '证书检验已超期')
  await page.getByLabel('检验完成日期').click()
  await page.locator('.van-picker__confirm:visible').click()
  await isAsked()

  await signIn('zhouhaitao')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-appl-confirm')
  await page.getByLabel('申请数量').first().fill('7')
  await isAsked()
})

test('asks before the user leaves after deleting a line or adding parts, but not without changes', async ({
  page,
  signIn,
}) => {
  const arrow = page.locator('.van-nav-bar__left').first()
  const question = dialog(page, '尚未提交')
  await signIn('chenlixin')
  await openAt(page, '#/waste/apply/detail?id=waste-materials-apply')
  await page.getByRole('tab', { name: '申请明细' }).click()
  const price = page.getByRole('textbox', { name: '预估金额' }).nth(1)
  await price.click()
  await price.blur()
  await expect(price).toHaveValue('0.00')
  await arrow.click()
  await expect(page.locator('.nv-home')).toBeVisible()

  await signIn('zhouhaitao')
  const application = '#/spares/SparesApplyEdit?id=sparepart-appl-confirm'
  await openAt(page, application)
  await page.getByRole('button', { name: '添加设备' }).click()
  const sheet = page.locator('.nv-sheet:visible')
  await sheet.getByRole('checkbox').first().click()
  await sheet.getByRole('button', { name: '取消' }).click()
  await expect(sheet).toBeHidden()
  await arrow.click()
  await expect(page.locator('.nv-home')).toBeVisible()

  await openAt(page, application)
  await button(page, '删除').nth(1).click()
  await arrow.click()
  await expect(question).toBeVisible()
  await confirm(page)

  // Leaving discards a new application, so this asks although the user has only selected parts.
  const own = [{ deptId: 'engine', deptName: '轮机部' }]
  await page.route('**/deptListByCompId*', (route) => route.fulfill({ json: { code: '200', data: own } }))
  await openAt(page, '#/spares/SparesApplyAdd')
  await page.getByRole('button', { name: '添加设备' }).click()
  await sheet.getByRole('checkbox').first().click()
  await sheet.getByRole('button', { name: '确定' }).click()
  await expect(sheet).toBeHidden()
  await arrow.click()
  await expect(question).toBeVisible()
})

for (const [form, account, address, operation] of [
  [
    'a repair acceptance',
    'linguodong',
    '#/repair/acceptanceCheckForm?parentsType=zx&id=repair-self-acceptance-4',
    'getInfoById',
  ],
  ['an application', 'zhouhaitao', '#/spares/SparesApplyEdit?id=sparepart-appl-confirm', 'getOneById'],
])
  test(`keeps the input while ${form} is reloaded`, async ({ page, signIn }) => {
    await signIn(account)
    await openAt(page, address)
    const remark = page.getByLabel('备注').first()
    await remark.fill('先到先用')
    const addsParts = form === 'an application'
    if (addsParts) {
      await page.getByRole('button', { name: '添加设备' }).click()
      await page.locator('.nv-sheet:visible').getByRole('checkbox').first().click()
    }
    const answer = await holdRequests(page, `**/${operation}*`)
    const reload = page.waitForRequest(`**/${operation}*`)
    await button(page, addsParts ? '确定' : '保存').click()
    await reload
    await remark.focus()
    await page.keyboard.type('，其余退回')
    const shown = await remark.inputValue()
    answer()
    await expect(page.locator('.nv-sheet:visible, .van-toast--loading:visible')).toHaveCount(0)
    await page.waitForLoadState('networkidle')
    await expect(remark).toHaveValue(shown)
  })

test('asks before a new document that may have arrived is sent again, and never discards it', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openAt(page, '#/spares/Apply')
  await button(page, '新增').click()
  for (const [field, choice] of [
    ['船舶名称', '澜沧 7'],
    ['部门', '轮机部'],
  ]) {
    await page.getByLabel(field, { exact: true }).click()
    await page.locator('.van-picker-column__item:visible').filter({ hasText: choice }).first().click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await page.locator('.van-field', { hasText: '标题' }).locator('textarea').fill('更换高压油管')
  await page.getByRole('button', { name: '添加设备' }).click()
  const sheet = page.locator('.nv-sheet:visible')
  const amount = sheet.locator('.nv-card', { hasText: '高压油管' }).locator('input')
  await amount.fill('3')
  await amount.blur()
  await sheet.getByRole('button', { name: '确定' }).click()
  await expect(sheet).toBeHidden()

  const sent = record(page)
  const names = () => sent.map(({ name }) => name).filter((name) => ['apply', 'saveDiscard'].includes(name))
  // Neither the answer arrives, nor the check whether the document exists.
  await page.route('**/sparepartApplInfo/api/apply', async (route) => {
    await page.route('**/sparepartApplInfo/**', loseAnswer)
    await loseAnswer(route)
  })
  await button(page, '提交').click()
  await expect(dialog(page, '服务器失去连接')).toBeVisible()
  await confirm(page)
  await button(page, '提交').click()
  await expect(dialog(page, '可能已经送达')).toBeVisible()
  await page.locator('.van-dialog:visible').getByText('取消', { exact: true }).click()
  await page.locator('.van-nav-bar__left').first().click()
  await confirm(page)
  await expect(page).toHaveURL(/spares\/Apply$/)
  expect(names()).toEqual(['apply'])
})

test("keeps input and selected files after a rejected save, also if the file list can't be loaded", async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openAt(page, '#/maintain/report')
  await page.locator('.nv-card', { hasText: /GD-\d+-0214/ }).click()
  await page.getByLabel('执行人').fill('机工 2 人')
  await page.getByLabel('执行内容').fill('更换油封')
  const photo = { name: '油封.txt', mimeType: 'text/plain', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles(photo)
  await page.route('**/getFileList*', (route) => route.abort())
  await page.route('**/saveExecutionOrder', (route) => route.fulfill({ json: { code: 'X' } }))
  await button(page, '保存').click()
  await expect(dialog(page, '保存失败')).toBeVisible()
  await confirm(page)
  await expect(page.locator('.nv-files li', { hasText: '油封.txt' })).toBeVisible()
  await expect(page.getByLabel('执行内容')).toHaveValue('更换油封')
})

for (const [request, url] of [
  ['an upload to the object store', '**/saas/**'],
  ['a chunk', '**/assets/aliyun-oss-sdk*'],
])
  test(`gives up after a minute when ${request} makes no progress`, async ({ page, signIn }) => {
    const stalled = page.waitForRequest(url)
    await page.route(url, () => {})
    await signIn('chenlixin')
    await openTask(page, '船舶证书即将到期')
    for (const field of ['签发日期', '到期日期']) {
      await page.getByLabel(field, { exact: true }).click()
      await page.locator('.van-picker__confirm:visible').click()
    }
    const original = { name: '正本.pdf', mimeType: 'application/pdf', buffer: Buffer.from('x') }
    await page.locator('input[type=file]').setInputFiles(original)
    await page.clock.install()
    await button(page, '保存').click()
    await stalled
    await page.clock.runFor(50_000)
    await expect(page.getByText('提交中')).toBeVisible()
    await page.clock.runFor(11_000)
    await expect(page.locator('.nv-files li', { hasText: '正本.pdf' })).toContainText('上传失败')
    await expect(page.getByText('提交中')).toBeHidden()
  })

test('reports a stalled request only on the screen that waits for it', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.clock.install()
  const lost = dialog(page, '服务器失去连接')
  for (const staysOpen of [false, true]) {
    const requested = page.waitForRequest('**/queryCircularManagementReceiveList*')
    await page.route('**/queryCircularManagementReceiveList*', () => {}, { times: 1 })
    await openAt(page, '#/notice/list')
    await requested
    if (!staysOpen) await page.locator('.van-nav-bar__left').click()
    await expect(page.locator('.nv-home')).toHaveCount(staysOpen ? 0 : 1)
    await page.clock.runFor(61_000)
    await expect(lost).toHaveCount(staysOpen ? 1 : 0)
  }
})
