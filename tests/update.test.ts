import { expect, openAt, openTask, test } from './app'

test('reloads an outdated client once, and asks before input is lost', async ({ page, signIn }) => {
  const chunk = '**/assets/public-*.js'
  await page.route(chunk, (route) => route.fulfill({ status: 404 }))
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  const lines = page.getByRole('tab', { name: '申请明细' })
  await lines.click()
  const remark = page.getByPlaceholder('请输入备注').first()
  await remark.fill('按新图纸订货')
  const files = page.locator('.nv-group .nv-clip').first()
  const trouble = page.getByText('网络在开小差')
  const question = page.getByRole('dialog').filter({ hasText: '尚未提交' })
  // The browser's own question would be a second one.
  let browserAsks = 0
  page.on('dialog', (dialog) => {
    browserAsks++
    dialog.accept()
  })
  let starts = 0
  page.on('load', () => starts++)

  // As long as index.html names the same files, the connection was lost, not the client replaced.
  await files.click()
  await expect(trouble).toBeVisible()
  await expect(trouble).toBeHidden()
  await page.route(/:\d+\/$/, async (route) => {
    if (route.request().isNavigationRequest()) return route.fallback()
    const served = await (await route.fetch()).text()
    await route.fulfill({
      contentType: 'text/html',
      body: served.replace(/index-[\w-]+\.js/, 'index-new.js'),
    })
  })
  await files.click()
  await question.getByText('继续填写').click()
  await expect(remark).toHaveValue('按新图纸订货')
  expect(starts).toBe(0)
  await files.click()
  await question.getByText('离开', { exact: true }).click()

  await lines.click()
  expect(browserAsks).toBe(0)
  await expect(remark).toHaveValue('')
  await files.click()
  await expect(trouble).toBeVisible()
  expect(starts).toBe(1)
  // Meanwhile, prefetching has failed, too.
  await expect(trouble).toBeHidden()
  await page.unroute(chunk)
  await files.click()
  await expect(page.getByText('图纸.pdf')).toBeVisible()
})

// Most browsers never load a script again that failed once, so no request for a script may fail here. The browser in
// these tests does load it again: a retry that works isn't enough.
test('runs no chunk before all its files have loaded, and loads lost ones at the next tap', async ({
  page,
  signIn,
}) => {
  const lost: string[] = []
  page.on('requestfailed', (request) => {
    // Requests that are aborted by the page's reload aren't lost.
    if (request.failure()?.errorText === 'net::ERR_FAILED')
      lost.push(`${request.resourceType()} ${request.url()}`)
  })
  const chunks = /assets\/(?!index-)[^/]+\.js/
  const retry = page.getByRole('button', { name: '重试' })
  await page.route(chunks, (route) => route.abort())
  await page.goto('/')
  await expect(retry).toBeVisible()
  await expect.poll(() => lost.join()).toContain('/home-')
  await page.unroute(chunks)
  await retry.click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.getByPlaceholder('请输入您的账号').fill('chenlixin')
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).locator('.van-icon').click()
  await page.getByRole('button', { name: '登 录' }).click()
  await expect(page.locator('.nv-home')).toContainText('陈立新')

  // A start at the URL of a screen shows a retry button, since there is nothing else to tap.
  await signIn('chenlixin')
  await page.goto('/nothing')
  await page.route(chunks, (route) => route.abort())
  await page.goto('/#/oil')
  await expect(retry).toBeVisible()
  await page.unroute(chunks)
  await retry.click()
  await expect(page.getByText('加油申请').first()).toBeVisible()
  expect(lost.filter((one) => !one.startsWith('fetch'))).toEqual([])
})

test('loads again what failed at the start: the script, the icon font, and a chunk whose 404 was cached', async ({
  page,
  signIn,
}) => {
  await page.route('**/index-*.js', (route) => route.abort(), { times: 1 })
  await page.goto('/')
  const reload = page.getByText('Reload')
  // A slow connection has a minute.
  await expect(reload).toBeHidden()
  await page.evaluate(() => {
    for (const delay of document.getAnimations()) delay.finish()
  })
  await reload.click()
  await expect(page.getByPlaceholder('请输入您的账号')).toBeVisible()

  const iconFonts = () => page.evaluate(() => Array.from(document.fonts, ({ status }) => status))
  await page.route('**/*.woff2', (route) => route.abort(), { times: 1 })
  await signIn('chenlixin')
  await expect.poll(iconFonts).toEqual(['error'])
  await page.route('**/oil-*.js', (route) => route.fulfill({ status: 404 }), { times: 1 })
  await openAt(page, '#/oil')
  await expect(page.locator('h1')).toHaveText('油品管理')
  await expect.poll(iconFonts).toEqual(['loaded'])
})
