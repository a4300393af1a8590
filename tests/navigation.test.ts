import type { Page } from '@playwright/test'
import { expect, holdRequests, openAt, test } from './app'

const menu = (page: Page) => page.getByText('功能模块')

test.beforeEach(async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.getByText('功能', { exact: true }).click()
  await page.getByText('通知通函').click()
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

test('closes popups with the back key before it leaves the screen', async ({ page }) => {
  const choice = page.getByText('已接收 (')
  await page.getByText('全部状态').click()
  await expect(choice).toBeVisible()
  await page.goBack()
  await expect(choice).toBeHidden()
  await expect(page.locator('.nv-card').first()).toBeVisible()
  await page.goBack()
  await expect(menu(page)).toBeVisible()
})

test('opens one screen on a double tap, and restores the list when going back', async ({ page }) => {
  const card = page.locator('.nv-card').nth(11)
  await page.locator('.nv-card').nth(9).scrollIntoViewIfNeeded()
  await card.scrollIntoViewIfNeeded()
  await card.dblclick()
  await expect(page).toHaveURL(/detail/)
  const again = page.waitForResponse(/currentPage=2/)
  await page.goBack()
  await expect(card).toBeInViewport()
  await (await again).finished()
  await expect(card).toBeInViewport()
})

test('ignores the late answer to a filter that the user has changed since', async ({ page }) => {
  const choose = async (state: string) => {
    await page.locator('.van-dropdown-menu__item').first().click()
    await page.locator('.van-dropdown-item__option').getByText(state).click()
  }
  const received = page.locator('.nv-card').getByText('已接收')
  const slow = /ReceiveList.*statusId=2/
  const release = await holdRequests(page, slow)
  await choose('已接收')
  await choose('未接收')
  await expect(page.locator('.nv-card').first()).toBeVisible()
  const late = page.waitForResponse(slow)
  release()
  await (await late).finished()
  await page.waitForTimeout(200)
  await expect(page.locator('.nv-card').getByText('待接收').first()).toBeVisible()
  await expect(received).toHaveCount(0)
})

test('restores a list when the user comes back from its attachments', async ({ page }) => {
  await openAt(page, '#/safety/safeCheck/car/driverList')
  const files = page.locator('.nv-clip')
  await files.first().evaluate((one) => one.closest('.nv-page')?.classList.add('former'))
  await files.first().click()
  await expect(page).toHaveURL(/public\/file/)
  await page.goBack()
  await expect(page.locator('.nv-page.former')).toBeVisible()
})

test('closes a message with the back key, and goes back although the browser has dropped the history entry', async ({
  page,
}) => {
  const card = page.locator('.nv-card').first()
  await page.route('**/*ReceiveList*', (route) => route.abort())
  await page.locator('.van-dropdown-menu__item').first().click()
  await page.locator('.van-dropdown-item__option').nth(1).click()
  const trouble = page.getByText('服务器失去连接')
  await expect(trouble).toBeVisible()
  await page.goBack()
  await expect(trouble).toBeHidden()
  await page.unroute('**/*ReceiveList*')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(card).toBeVisible()

  // Browsers keep only the last fifty history entries.
  await page.evaluate(() => {
    Object.getPrototypeOf(navigation).entries = () => []
  })
  await page.locator('.van-nav-bar__left').click()
  await expect(menu(page)).toBeVisible()
})

test('goes back only one screen when the back key closes a success message', async ({ page }) => {
  await page.locator('.nv-card', { hasText: '主机滑油消耗' }).click()
  await page.getByRole('button', { name: '接收', exact: true }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/notice\/list/)
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

for (const hasNavigationApi of [true, false])
  test(`goes back past the entries of an iframe, ${hasNavigationApi ? 'with' : 'without'} the Navigation API`, async ({
    page,
  }) => {
    if (!hasNavigationApi) {
      await page.addInitScript(() => Object.defineProperty(window, 'navigation', { value: undefined }))
      await page.reload()
      await expect(page.locator('.nv-card').first()).toBeVisible()
    }
    const addedEntries = await page.evaluate(async () => {
      const before = history.length
      const frame = document.createElement('iframe')
      document.querySelector('.nv-page')?.append(frame)
      for (const at of ['first', 'second', 'third']) {
        const loaded = new Promise((done) => frame.addEventListener('load', done, { once: true }))
        frame.contentWindow?.location.assign(`/nothing?${at}`)
        await loaded
        // A navigation during loading replaces the entry.
        await new Promise((later) => setTimeout(later, 50))
      }
      return history.length - before
    })
    expect(addedEntries).toBe(2)
    const position = () => page.evaluate<number>(() => history.state.position)
    const before = await position()
    await page.locator('.van-nav-bar__left').click()
    await expect(menu(page)).toBeVisible()
    expect(await position()).toBe(before - 1)
  })

test('closes popups on the first screen with the back key, then leaves the app', async ({ page }) => {
  await page.goto('/nothing')
  await page.goto('/#/user')
  const choice = page.getByText('取消', { exact: true })
  for (const _again of [1, 2]) {
    await page.getByText('退出登录').click()
    await expect(choice).toBeVisible()
    await page.goBack()
    await expect(choice).toBeHidden()
  }
  // Another tab of the footer replaces the first entry.
  await page.getByText('功能', { exact: true }).click()
  await expect(menu(page)).toBeVisible()
  await page.getByText('通知通函').click()
  await expect(page.locator('.nv-card').first()).toBeVisible()
  await page.goBack()
  await expect(menu(page)).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/nothing$/)
})

test("closes a popup, goes back, then minimises the app with Android's back key", async ({ page }) => {
  await page.addInitScript(() => {
    const method = (name: string, rtype: string) => ({ name, rtype })
    const methods = [method('addListener', 'callback'), method('minimizeApp', 'promise')]
    Object.assign(window, {
      androidBridge: {},
      Capacitor: {
        PluginHeaders: [{ name: 'App', methods }],
        nativeCallback: (_plugin: string, _method: string, _event: object, press: () => void) =>
          addEventListener('backbutton', press),
        nativePromise: async (_plugin: string, name: string) => document.body.classList.add(name),
      },
    })
  })
  const press = () => page.evaluate(() => dispatchEvent(new Event('backbutton')))
  await page.reload()
  await page.getByText('全部状态').click()
  const choice = page.getByText('已接收 (')
  await expect(choice).toBeVisible()
  await press()
  await expect(choice).toBeHidden()
  await press()
  await expect(menu(page)).toBeVisible()
  await expect(page.locator('.minimizeApp')).toHaveCount(0)
  await page.waitForTimeout(300)
  await press()
  await expect(page.locator('.minimizeApp')).toBeVisible()
})

test('keeps the screen usable while a chunk is loading, and follows the last tap', async ({ page }) => {
  await page.goBack()
  await page.route('**/assets/*.js', () => {})
  await page.getByText('资料管理').click()
  await expect(page.locator('.progress')).toBeVisible()
  await expect(page.locator('.shield')).toHaveCount(0)
  await page.getByText('通知通函').click()
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

test('opens Home for an unknown URL', async ({ page }) => {
  await page.goto('/#/no/such/screen')
  await expect(page.locator('.nv-home')).toBeVisible()
})

test('keeps bars clear of the notch and the home indicator', async ({ page }) => {
  const session = await page.context().newCDPSession(page)
  const [top, bottom] = [47, 34]
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } })
  const edges = async (selector: string) => {
    const box = await page.locator(selector).first().boundingBox()
    return { top: box?.y ?? 0, bottom: (box?.y ?? 0) + (box?.height ?? 0) }
  }
  expect((await edges('.van-nav-bar__title')).top).toBeGreaterThan(top)
  expect((await edges('.van-nav-bar__arrow')).top).toBeGreaterThan(top)
  // Sticky elements below the title bar leave no gap.
  expect((await edges('.van-dropdown-menu')).top).toBe((await edges('.van-nav-bar')).bottom)
  await page.goBack()
  expect((await edges('.nv-titlebar h1')).top).toBeGreaterThan(top)
  expect((await edges('.van-tabbar-item')).bottom).toBeLessThanOrEqual(844 - bottom)
})
