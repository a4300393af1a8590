import { expect, test } from './app'

test.beforeEach(async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.getByText('功能', { exact: true }).click()
  await page.getByText('通知通函').click()
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

test('the back key closes what lies open, then leaves', async ({ page }) => {
  const choice = page.getByText('已接收 (')
  await page.getByText('全部状态').click()
  await expect(choice).toBeVisible()
  await page.goBack()
  await expect(choice).toBeHidden()
  await expect(page.locator('.nv-card').first()).toBeVisible()
  await page.goBack()
  await expect(page.getByText('功能模块')).toBeVisible()
})

test('a double tap opens one screen, and back from it the list stands as it was left', async ({ page }) => {
  const far = page.locator('.nv-card').nth(11)
  await page.locator('.nv-card').nth(9).scrollIntoViewIfNeeded()
  await far.scrollIntoViewIfNeeded()
  await far.dblclick()
  await expect(page).toHaveURL(/detail/)
  const again = page.waitForResponse(/currentPage=2/)
  await page.goBack()
  await expect(far).toBeInViewport()
  await (await again).finished()
  await expect(far).toBeInViewport()
})

test('an answer that was overtaken by a later choice changes nothing', async ({ page }) => {
  const choose = async (state: string) => {
    await page.locator('.van-dropdown-menu__item').first().click()
    await page.locator('.van-dropdown-item__option').getByText(state).click()
  }
  const received = page.locator('.nv-card').getByText('已接收')
  let release = () => {}
  const held = new Promise<void>((go) => {
    release = go
  })
  const slow = /ReceiveList.*statusId=2/
  await page.route(slow, async (route) => {
    await held
    await route.continue()
  })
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

test('a message over the screen is what the back key closes, and a lost way back ends at home', async ({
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

  // A browser keeps its last fifty entries only.
  await page.evaluate(() => {
    history.go = () => {}
  })
  await page.locator('.van-nav-bar__left').click()
  await expect(page.locator('.nv-home')).toBeVisible()
})

test('after the login has expired there is no way back to what the former user saw', async ({ page }) => {
  await page.route('**/pb/**', (route) => route.fulfill({ status: 401, json: { code: 401 } }))
  await page.locator('.nv-card').first().click()
  await expect(page).toHaveURL(/#\/login/)
  await page.goBack()
  await expect(page.locator('.nv-card')).toHaveCount(0)
  await expect(page).toHaveURL(/#\/login|nothing$/)
})
