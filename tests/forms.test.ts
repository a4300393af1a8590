import { button, confirm, expect, openAt, openTask, test } from './app'

/** Whether nothing covers a field. Runs in the page. */
function isUncovered(field: Element) {
  const { left, top, bottom } = field.getBoundingClientRect()
  return [top + 2, bottom - 2].every((height) => document.elementFromPoint(left + 5, height) === field)
}

test('keeps the focused field visible above the keyboard, and selects the only ship', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await openAt(page, '#/spares/SparesApplyAdd')
  await expect(page.getByLabel('船舶名称')).toHaveValue('澜沧 7')
  await page.setViewportSize({ width: 390, height: 460 })
  const remark = page.getByLabel('备注')
  const title = page.getByLabel('标题')
  for (const field of [title, remark, title]) {
    await field.focus()
    expect(await field.evaluate(isUncovered)).toBe(true)
  }

  // A sheet with its own footer scrolls by itself.
  await openAt(page, '#/spares/SparesApplyEdit?id=sparepart-appl-confirm')
  await page.getByRole('button', { name: '添加设备' }).click()
  const quantities = page.locator('.nv-sheet .nv-card').getByLabel('申请数量')
  // Wait until the sheet has opened: before, nothing is in its final place.
  await quantities.first().click({ trial: true })
  for (const index of [1, 2, 3]) {
    await quantities.nth(index).focus()
    expect(await quantities.nth(index).evaluate(isUncovered)).toBe(true)
  }
})

test('keeps the Tab key out of hidden tabs', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.getByRole('tab', { name: '申请明细' }).click()
  await expect(page.getByPlaceholder('请输入备注').first()).toBeVisible()
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByRole('button', { name: '审核通过' }).focus()
  const isInHiddenTab = () => document.activeElement?.closest('[role=tabpanel][aria-hidden=true]') !== null
  for (let step = 0; step < 12; step++) {
    await page.keyboard.press('Shift+Tab')
    expect(await page.evaluate(isInHiddenTab)).toBe(false)
  }
})

test('shows a missing field or a rejected file, also on another tab or in a closed sheet', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openAt(page, '#/repair/acceptanceCheckForm?parentsType=hx&id=repair-voyage-acceptance-6')
  const [head, items] = ['基本信息', '修理项目明细'].map((name) => page.getByRole('tab', { name }))
  const sheet = page.locator('.nv-sheet:visible')
  await items.click()
  await page.getByText('高压软管换新').click()
  await sheet.getByText('修理前附件').click()
  const photo = { name: '软管.txt', mimeType: 'text/plain', buffer: Buffer.from('DN25') }
  await sheet.last().locator('input[type=file]').setInputFiles(photo)
  for (const openSheets of [1, 0]) {
    await page.goBack()
    await expect(sheet).toHaveCount(openSheets)
  }
  await head.click()
  await page.route('**/uploadFiles*', (route) => route.fulfill({ status: 413 }))
  await button(page, '保存').click()
  // The sheet opens only after the message has been closed.
  await confirm(page)
  await expect(sheet.getByText('上传失败')).toBeInViewport()
  await sheet.getByText('关闭').click()

  const place = page.getByLabel('验收地点')
  await head.click()
  await place.fill('')
  await items.click()
  await button(page, '保存').click()
  await expect(place).toBeInViewport()
  await expect(head).toHaveAttribute('aria-selected', 'true')
})

test('keeps the current tab in place during a slow upload on another one', async ({ page, signIn }) => {
  await signIn('linguodong')
  await openAt(page, '#/repair/acceptanceCheckForm?parentsType=hx&id=repair-voyage-acceptance-6')
  await page.getByRole('tab', { name: '附件' }).click()
  const photo = { name: '软管.txt', mimeType: 'text/plain', buffer: Buffer.from('DN25') }
  await page.locator('input[type=file]').last().setInputFiles(photo)
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.route('**/uploadFiles*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.continue()
  })
  await button(page, '保存').click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByLabel('验收地点')).toBeInViewport()
})

test('shows a rejected file at the end of a folded checklist', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await openAt(page, '#/systemSecurity/shipSelfSecurity/edit?id=inspection-ship-0')
  await page.locator('.nv-clip').last().click()
  const sheet = page.locator('.nv-sheet:visible')
  const photo = { name: '浮灯.txt', mimeType: 'text/plain', buffer: Buffer.from('亮') }
  await sheet.locator('input[type=file]').setInputFiles(photo)
  await sheet.getByText('关闭').click()
  const checks = await page.getByRole('button', { expanded: true }).all()
  for (const check of checks.reverse()) await check.click()
  await expect(page.locator('.nv-clip:visible')).toHaveCount(0)
  await page.route('**/uploadFiles*', (route) => route.fulfill({ status: 413 }))
  await button(page, '保存').click()
  await confirm(page)
  // It may be visible for a moment until the fold begins to open.
  await page.waitForTimeout(600)
  await expect(page.locator('.van-field__error-message')).toBeInViewport()
})

test('lets the user close a picker that is still loading', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/deptListByCompId*', () => {})
  await openAt(page, '#/spares/SparesApplyAdd')
  const picker = page.locator('.van-picker:visible')
  for (const button of ['取消', '确认']) {
    await page.getByLabel('部门', { exact: true }).click()
    await picker.getByText(button).click()
    await expect(picker).toHaveCount(0)
  }
})

test("shows a single message when the options of a field can't be loaded", async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/getUserVesselListByStatus*', (route) => route.abort())
  await openAt(page, '#/maintain/checkAdd')
  const lost = page.getByRole('dialog').filter({ hasText: '服务器失去连接' })
  await lost.getByRole('button').click()
  await page.getByLabel('船舶名称').click()
  await lost.getByRole('button').click()
  await expect(lost).toBeHidden()
  await expect(page.getByText('加载失败')).toHaveCount(0)
})

test('asks before a reload loses input', async ({ page, signIn }) => {
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  const questions: string[] = []
  page.on('dialog', (dialog) => {
    questions.push(dialog.type())
    dialog.dismiss()
  })
  const reload = () => page.evaluate(() => location.reload())
  const remark = page.getByLabel('备注').first()
  await remark.click()
  await reload()
  await expect(page.locator('.nv-group')).toHaveCount(1)
  expect(questions).toEqual([])

  // Input in a sheet counts as long as the sheet is open.
  await button(page, '添加设备').click()
  const sheet = page.locator('.nv-sheet')
  await sheet.getByRole('textbox', { name: '申请数量' }).first().fill('2')
  await reload()
  await expect.poll(() => questions).toEqual(['beforeunload'])
  await button(page, '取消').click()
  await expect(sheet).toBeHidden()
  await reload()
  await expect(sheet).toHaveCount(0)
  expect(questions).toHaveLength(1)

  await remark.fill('靠泊前送到')
  await reload()
  await expect.poll(() => questions).toHaveLength(2)
  await expect(remark).toHaveValue('靠泊前送到')
})
