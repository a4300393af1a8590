import type { Page } from '@playwright/test'
import { confirm, expect, holdRequests, openAt, openTask, record, test } from './app'

const login = (page: Page) => page.getByRole('button', { name: '登 录' })
const notices = (page: Page) => page.locator('.nv-card')
const expire = (page: Page) => page.context().clearCookies()

async function logIn(page: Page, account: string) {
  await page.getByPlaceholder('请输入您的账号').fill(account)
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  const agreed = page.getByRole('checkbox', { name: '我已阅读', checked: false })
  if (await agreed.count()) await agreed.locator('.van-icon').click()
  await login(page).click()
}
/** The name of the user who is logged in, according to the server. */
const loggedInUser = (page: Page) =>
  page.evaluate(async () => {
    const answer = await fetch('/pb/staff/query/getCurrentUserInfo')
    return (await answer.json()).data?.staffName
  })
const stored = (page: Page) => page.evaluate(() => Object.keys(localStorage))

test('asks for one login after a 403, then says that the right is missing', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const missingRight = page.getByRole('dialog').filter({ hasText: '您无此操作权限' })
  const forbid = (path: RegExp) =>
    page.route(path, (route) => route.fulfill({ status: 403, json: { code: 403 } }))
  await forbid(/queryCircularManagementReceiveList/)
  await openAt(page, '#/notice/list')
  await logIn(page, 'chenlixin')
  await expect(missingRight).toBeVisible()
  await missingRight.getByRole('button').click()
  await expect(missingRight).toBeHidden()
  await expect(login(page)).toBeHidden()
  await expect(page).toHaveURL(/notice\/list/)

  await forbid(/workflow\/api\/handle/)
  await openTask(page, '空压机阀片')
  await page.getByRole('button', { name: '审核通过' }).click()
  const done = page.getByText('完成')
  await done.click()
  await logIn(page, 'chenlixin')
  // Close the message that nothing was sent.
  await confirm(page)
  for (const _tap of [1, 2]) {
    await done.click()
    await expect(missingRight).toBeVisible()
    await missingRight.getByRole('button').click()
    await expect(missingRight).toBeHidden()
  }
  await expect(login(page)).toBeHidden()
})

test("logs the user out again if their rights can't be loaded, and never goes back to the former user's screens", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/notice/list')
  await expect(notices(page).first()).toBeVisible()
  await expire(page)
  await notices(page).first().click()
  await page.route('**/getListByUserId', (route) => route.fulfill({ json: { code: 'SYS_001' } }), {
    times: 1,
  })
  await logIn(page, 'zhouhaitao')
  await expect(page.getByText('操作失败')).toBeVisible()
  expect(await loggedInUser(page)).toBeUndefined()
  expect(await stored(page)).not.toEqual(expect.arrayContaining([expect.stringMatching(/^(user|rules)/)]))
  await logIn(page, 'chenlixin')
  await expect(page.locator('.nv-home')).toContainText('陈立新')
  await page.goBack().catch(() => {})
  await expect(notices(page)).toHaveCount(0)
})

test("waits for the name of a captain who has taken over the account, and closes the former captain's screens", async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await openAt(page, '#/notice/list')
  await expect(notices(page).first()).toBeVisible()
  const otherTab = await page.context().newPage()
  await otherTab.goto('/#/notice/list')
  await expect(notices(otherTab).first()).toBeVisible()
  await expire(page)
  await notices(page).first().click()
  const user = await page.evaluate(() => JSON.parse(localStorage.user))
  const nextCaptain = { code: '200', data: { ...user, staffName: '梁子豪' } }
  await page.context().route('**/getCurrentUserInfo', (route) => route.fulfill({ json: nextCaptain }))
  await page.route('**/getCurrentUserInfo', (route) => route.abort(), { times: 1 })
  await logIn(page, 'zhouhaitao')
  await page.getByRole('dialog').filter({ hasText: '服务器失去连接' }).getByRole('button').click()
  await logIn(page, 'zhouhaitao')
  for (const tab of [page, otherTab]) await expect(tab.locator('.nv-home')).toContainText('梁子豪')
})

test("opens functions, and logs out, although the user's own record can't be loaded", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.route('**/getCurrentUserInfo', (route) => route.fulfill({ json: { code: '200', data: null } }))
  await page.evaluate(() => localStorage.removeItem('user'))
  await openAt(page, '#/notice/list')
  await expect(notices(page).first()).toBeVisible()
  const requested = page.waitForRequest('**/getCurrentUserInfo')
  await openAt(page, '#/user')
  await requested
  await page.getByText('退出登录').click()
  await page.locator('.van-action-sheet__item').click()
  await expect(login(page)).toBeVisible()
})

test('logs out when the server says that the login has expired, but not without a connection', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/user')
  const logOut = async () => {
    await page.getByText('退出登录').click()
    await page.locator('.van-action-sheet__item').click()
  }
  await page.route('**/logout', (route) => route.abort(), { times: 1 })
  await logOut()
  await page.getByRole('dialog').filter({ hasText: '服务器失去连接' }).getByRole('button').click()
  await expect(page.getByText('退出登录')).toBeVisible()
  await page.route('**/logout', (route) => route.fulfill({ status: 500, json: { code: 401 } }))
  await logOut()
  await expect(page).toHaveURL(/#\/login$/)
  await expect(login(page)).toHaveCount(1)
})

test('applies a logout and a new login to all tabs of a browser', async ({ page, signIn, context }) => {
  await signIn('chenlixin')
  const other = await context.newPage()
  await other.goto('/#/notice/list')
  await expect(notices(other).first()).toBeVisible()
  await openAt(page, '#/user')
  await page.getByText('退出登录').click()
  await page.locator('.van-action-sheet__item').click()
  await expect(login(other)).toBeVisible()
  await logIn(page, 'zhouhaitao')
  await expect(other.locator('.nv-home')).toContainText('周海涛')
  await other.goBack().catch(() => {})
  await expect(notices(other)).toHaveCount(0)
})

test('stops an approval in one tab when another user logs in in a second tab', async ({
  page,
  signIn,
  context,
}) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.getByRole('button', { name: '审核通过' }).click()
  let answer = () => {}
  const saved = new Promise<void>((arrived) => {
    page.route('**/updatePur', async (route) => {
      const response = await route.fetch()
      answer = () => route.fulfill({ response })
      arrived()
    })
  })
  await page.getByText('完成').click()
  await saved
  const other = await context.newPage()
  await other.goto('/#/login')
  await logIn(other, 'zhouhaitao')
  await expect(other.locator('.nv-home')).toContainText('周海涛')
  await expect(login(page)).toBeVisible()
  const sent = record(page)
  answer()
  await expect(page.locator('.nv-home')).toContainText('周海涛')
  expect(sent.map(({ name }) => name)).not.toContain('handle')
})

test('saves no form if another user logs in in a second tab while it merges', async ({
  page,
  signIn,
  context,
}) => {
  await signIn('zhouhaitao')
  await page.goto('/#/systemSecurity/shipSelfSecurity/list')
  await page.locator('.nv-card', { hasText: '待提交' }).first().click()
  await expect(page.locator('.van-collapse-item').first()).toBeVisible()
  const answer = await holdRequests(page, '**/getInfoById*', { times: 1 })
  const merge = page.waitForRequest('**/getInfoById*')
  await page.getByRole('button', { name: '保存' }).click()
  await merge
  const other = await context.newPage()
  await other.goto('/#/login')
  await logIn(other, 'chenlixin')
  await expect(other.locator('.nv-home')).toContainText('陈立新')
  const sent = record(page)
  answer()
  await expect(page.locator('.nv-home')).toContainText('陈立新')
  expect(sent.map(({ name }) => name)).not.toContain('saveEdit')
})

test("closes the screens of the former user, even if Home can't be loaded", async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openAt(page, '#/clouddisk')
  const folder = page.locator('.nv-file', { hasText: '设备说明书' })
  await page.route(/assets\/home-.*js/, (route) => route.abort())
  await page.reload()
  await expect(folder).toBeVisible()
  await expire(page)
  await folder.click()
  await logIn(page, 'zhouhaitao')
  await expect(page).toHaveURL(/#\/login$/)
  await expect(login(page)).toHaveCount(1)
  await page.unrouteAll()
  await logIn(page, 'zhouhaitao')
  await expect(page.locator('.nv-home')).toContainText('周海涛')
})

test("removes the former user's access to the object store, and ignores late answers", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const answers: (() => void)[] = []
  await page.route('**/accessConfig', (route) => {
    const bucket = `store ${answers.length}`
    answers.push(() => route.fulfill({ json: { code: '200', data: { bucket } } }))
  })
  const access = () => page.evaluate(() => decodeURIComponent(document.cookie))
  for (const account of ['gaomingyuan', 'zhouhaitao']) {
    await page.evaluate(() => {
      document.cookie = 'ossAccessConfig=former; path=/'
    })
    await openAt(page, '#/login')
    await logIn(page, account)
    await expect(page.locator('.nv-home')).toBeVisible()
    expect(await access()).not.toContain('ossAccessConfig')
  }
  answers[1]()
  await expect.poll(access).toContain('store 1')
  answers[0]()
  await page.waitForTimeout(300)
  expect(await access()).toContain('store 1')
})
