import { button, confirm, expect, openAt, openTask, test } from './app'

/** Whether nothing lies over a field. Runs in the page. */
function isInSight(field: Element) {
  const { left, top, bottom } = field.getBoundingClientRect()
  return [top + 2, bottom - 2].every((height) => document.elementFromPoint(left + 5, height) === field)
}

test('what is typed stays in sight over the keyboard, and the only ship is chosen', async ({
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
    expect(await field.evaluate(isInSight)).toBe(true)
  }

  // A sheet that has a foot of its own scrolls by itself.
  await openAt(page, '#/spares/SparesApplyEdit?id=sparepart-appl-confirm')
  await page.getByRole('button', { name: '添加设备' }).click()
  const quantities = page.locator('.nv-sheet .nv-card').getByLabel('申请数量')
  // Until it has risen nothing in it is where it will be.
  await quantities.first().click({ trial: true })
  for (const place of [1, 2, 3]) {
    await quantities.nth(place).focus()
    expect(await quantities.nth(place).evaluate(isInSight)).toBe(true)
  }
})

test("the keyboard doesn't lead into a tab that isn't on show", async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.getByRole('tab', { name: '申请明细' }).click()
  await expect(page.getByPlaceholder('请输入备注').first()).toBeVisible()
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByRole('button', { name: '审核通过' }).focus()
  const isBeside = () => document.activeElement?.closest('[role=tabpanel][aria-hidden=true]') !== null
  for (let step = 0; step < 12; step++) {
    await page.keyboard.press('Shift+Tab')
    expect(await page.evaluate(isBeside)).toBe(false)
  }
})

test('what a form lacks comes on show, be it on another tab or on a closed sheet', async ({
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
  for (const left of [1, 0]) {
    await page.goBack()
    await expect(sheet).toHaveCount(left)
  }
  await head.click()
  await page.route('**/uploadFiles*', (route) => route.fulfill({ status: 413 }))
  await button(page, '保存').click()
  // Not over the words that say why.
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

test('a slow upload on another tab leaves the visible one in place', async ({ page, signIn }) => {
  await signIn('linguodong')
  await openAt(page, '#/repair/acceptanceCheckForm?parentsType=hx&id=repair-voyage-acceptance-6')
  await page.getByRole('tab', { name: '附件' }).click()
  const photo = { name: '软管.txt', mimeType: 'text/plain', buffer: Buffer.from('DN25') }
  await page.locator('input[type=file]').last().setInputFiles(photo)
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.route('**/uploadFiles*', async (route) => {
    await new Promise((goOn) => setTimeout(goOn, 1500))
    await route.continue()
  })
  await button(page, '保存').click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByLabel('验收地点')).toBeInViewport()
})

test('a file that is refused comes on show at the end of a folded checklist', async ({ page, signIn }) => {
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
  // It may have been in view for a moment, until the fold began to open.
  await page.waitForTimeout(600)
  await expect(page.locator('.van-field__error-message')).toBeInViewport()
})

test('a choice that is still on its way can be left', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/deptListByCompId*', () => {})
  await openAt(page, '#/spares/SparesApplyAdd')
  const picker = page.locator('.van-picker:visible')
  for (const way of ['取消', '确认']) {
    await page.getByLabel('部门', { exact: true }).click()
    await picker.getByText(way).click()
    await expect(picker).toHaveCount(0)
  }
})

test('a choice that no connection brings is told once, and nothing lies over the words', async ({
  page,
  signIn,
}) => {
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

test('a page that is loaded anew takes nothing along unasked', async ({ page, signIn }) => {
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  const asked: string[] = []
  page.on('dialog', (dialog) => {
    asked.push(dialog.type())
    dialog.dismiss()
  })
  const loadAnew = () => page.evaluate(() => location.reload())
  const remark = page.getByLabel('备注').first()
  await remark.click()
  await loadAnew()
  await expect(page.locator('.nv-group')).toHaveCount(1)
  expect(asked).toEqual([])

  // What is typed on a sheet counts as long as that is open.
  await button(page, '添加设备').click()
  const sheet = page.locator('.nv-sheet')
  await sheet.getByRole('textbox', { name: '申请数量' }).first().fill('2')
  await loadAnew()
  await expect.poll(() => asked).toEqual(['beforeunload'])
  await button(page, '取消').click()
  await expect(sheet).toBeHidden()
  await loadAnew()
  await expect(sheet).toHaveCount(0)
  expect(asked).toHaveLength(1)

  await remark.fill('靠泊前送到')
  await loadAnew()
  await expect.poll(() => asked).toHaveLength(2)
  await expect(remark).toHaveValue('靠泊前送到')
})
