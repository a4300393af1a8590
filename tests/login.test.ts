import type { Page } from '@playwright/test'
import { expect, record, test } from './app'

test('explains why a login is rejected, then logs in without storing the password', async ({ page }) => {
  await page.goto('/')
  await expect(page).toHaveURL(/#\/login$/)
  await page.getByRole('button', { name: '同意', exact: true }).click()

  const [account, password] = [
    page.getByPlaceholder('请输入您的账号'),
    page.getByPlaceholder('请输入登录密码'),
  ]
  const login = page.getByRole('button', { name: '登 录' })
  const alert = page.getByRole('dialog')
  async function expectRejected(text: string) {
    await login.click()
    await expect(alert.getByText(text)).toBeVisible()
    await alert.getByRole('button').click()
    await expect(alert).toBeHidden()
  }
  await account.fill('12900001268')
  await expectRejected('请输入正确的手机号')
  await account.fill('chenlixin')
  await password.fill('wrong')
  // Reading an agreement keeps the input.
  await page.getByText('«用户协议»').click()
  await expect(page).toHaveURL(/protocal/)
  await page.goBack()
  await expect(account).toHaveValue('chenlixin')
  await expectRejected('需同意用户隐私协议，才能登陆。')
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).locator('.van-icon').click()
  await expectRejected('您输入的用户名或密码错误')
  await account.fill('hezhiqiang')
  await password.fill('navora2026')
  await expectRejected('账户已被禁用')

  // The phone's keyboard adds a space after a suggested word.
  await account.fill('chenlixin ')
  await page.getByRole('checkbox', { name: '记住密码' }).click()
  await login.click()
  await expect(page.locator('.nv-home')).toContainText('陈立新')

  const stored = await page.evaluate(() =>
    Object.fromEntries([...Object.entries(localStorage), ['cookie', document.cookie]]),
  )
  expect(JSON.parse(stored.userInfo)).toMatchObject({ vesselBankFlag: 'B' })
  expect(JSON.parse(stored.rules).length).toBeGreaterThan(3)
  expect(stored.systemFileUrl).toMatch(/\/$/)
  expect(decodeURIComponent(stored.cookie)).toContain('bucket')
  expect(JSON.parse(stored.rememberLogin)).toMatchObject({ mobilePhone: 'chenlixin', rememberMe: true })
  expect(JSON.stringify(stored)).not.toContain('navora2026')

  // The login screen is no longer in the history.
  await page.goBack().catch(() => {})
  await expect(page).not.toHaveURL(/login/)
})

test('sends a login once on a bad connection, and keeps the input until the server answers', async ({
  page,
}) => {
  // An earlier version or somebody else has stored something unreadable.
  await page.addInitScript(() => {
    document.cookie = 'language=%E0%A4%A'
    localStorage.setItem('xieyi', 'ok')
    localStorage.setItem('userInfo', '')
  })
  await page.goto('/')
  await expect(page).toHaveURL(/#\/login$/)
  const account = page.getByPlaceholder('请输入您的账号')
  await account.fill('chenlixin')
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).locator('.van-icon').click()
  const login = page.getByRole('button', { name: '登 录' })

  const wifi = [
    { contentType: 'text/html', body: '<html><body>Harbour wifi</body></html>' },
    { contentType: 'application/json', body: '{"portal":"10.0.0.1"}' },
  ]
  for (const answer of wifi) {
    await page.route('**/loginEnhanced', (route) => route.fulfill(answer), { times: 1 })
    await login.click()
    await expect(page.getByRole('dialog')).toContainText('服务器失去连接')
    await page.getByRole('dialog').getByRole('button').click()
    await expect(page.getByRole('dialog')).toBeHidden()
    await expect(account).toHaveValue('chenlixin')
  }

  const sent = record(page)
  let answer = () => {}
  const rightsRequested = new Promise<void>((resolve) => {
    page.route('**/getListByUserId', (route) => {
      answer = () => route.fulfill({ json: { code: '200', data: null } })
      resolve()
    })
  })
  await login.click()
  await rightsRequested
  await login.click({ force: true })
  answer()
  await expect(page.locator('.nv-home')).toBeVisible()
  expect(sent.filter(({ name }) => name === 'loginEnhanced')).toHaveLength(1)
})

test.describe('in English', () => {
  test.use({ locale: 'en-US' })

  test('explains a failed login before all texts are loaded', async ({ page }) => {
    await page.addInitScript(() => localStorage.setItem('xieyi', 'ok'))
    await page.route(/assets\/en-/, (route) => route.abort())
    await page.goto('/')
    const login = page.getByRole('button', { name: 'Log in' })
    await login.click()
    await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click()
    await page.getByPlaceholder('Your account name').fill('chenlixin')
    await page.getByPlaceholder('Your password').fill('navora2026')
    await page.getByRole('checkbox', { name: 'I have read' }).locator('.van-icon').click()

    const failed = page.getByText('Operation failed')
    const rejection = { json: { code: 'SYS_001' } }
    let answer = () => {}
    await page.route('**/loginEnhanced', (route) => {
      answer = () => route.fulfill(rejection)
    })
    await login.click()
    await expect(page.getByText('Submitting')).toBeVisible()
    answer()
    await expect(failed).toBeVisible()
    await expect(failed).toBeHidden()
    // The account is valid, but its rights fail to load.
    await page.unroute('**/loginEnhanced')
    await page.route('**/getListByUserId', (route) => route.fulfill(rejection))
    await login.click()
    await expect(failed).toBeVisible()
  })
})

const logIn = async (page: Page, account: string) => {
  await page.getByPlaceholder('请输入您的账号').fill(account)
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  const agreed = page.getByRole('checkbox', { name: '我已阅读并同意' })
  if (!(await agreed.isChecked())) await agreed.locator('.van-icon').click()
  await page.getByRole('button', { name: '登 录' }).click()
}

test('works on a phone without free storage, and shows nothing of the former user', async ({
  page,
  signIn,
}) => {
  // The storage has been filled since the last user was here.
  await signIn('chenlixin')
  await page.evaluate(() => {
    const { userId } = JSON.parse(localStorage.userInfo)
    localStorage.setItem('transfersOf', JSON.stringify(userId))
    localStorage.setItem('downloadHistorys', JSON.stringify([{ fileName: '船员工资.pdf' }]))
    localStorage.removeItem('userInfo')
  })
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError')
    }
  })
  await page.goto('/nothing')
  await page.goto('/')
  await logIn(page, 'linguodong')
  await page.getByText('功能', { exact: true }).click()
  await page.getByText('资料管理').click()
  await expect(page.getByText('设备说明书')).toBeVisible()
  await page.locator('.van-nav-bar').getByRole('button', { name: '传输列表' }).click()
  await expect(page.getByText('暂无数据')).toBeVisible()
})

test('explains the problem in a browser without cookies or storage', async ({ page }) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('denied', 'SecurityError')
      },
    }),
  )
  await page.route('**/loginEnhanced', async (route) => {
    const response = await route.fetch()
    await page.context().clearCookies()
    await route.fulfill({ json: await response.json() })
  })
  await page.goto('/')
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await logIn(page, 'chenlixin')
  const message = page.getByRole('dialog').filter({ hasText: '请允许浏览器保存本网站的 Cookie' })
  await message.getByRole('button').click()
  await expect(page.getByRole('button', { name: '登 录' })).toBeVisible()
})
