import type { Page, Route } from '@playwright/test'
import { expect, openAt, openTask, test } from './app'

const login = (page: Page) => page.getByRole('button', { name: '登 录' })

/** From now on the server rejects all requests until the next login. */
async function expire(page: Page) {
  await page.context().clearCookies()
}
async function logIn(page: Page, account: string) {
  await page.getByPlaceholder('请输入您的账号').fill(account)
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  await page.getByRole('checkbox', { name: '我已阅读' }).locator('.van-icon').click()
  await login(page).click()
}

test('keeps the screen and its input when the same user logs in again after the login has expired', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.getByRole('tab', { name: '申请明细' }).click()
  const remark = page.getByPlaceholder('请输入备注').first()
  await remark.fill('按新图纸订货')
  await expire(page)
  await page.locator('.nv-group .nv-clip').first().click()
  await expect(page.getByRole('dialog', { name: '登 录' })).toBeFocused()
  await page.goBack()
  await expect(login(page)).toBeVisible()

  await logIn(page, 'chenlixin')
  // The failed request is repeated automatically.
  await expect(page.getByText('图纸.pdf')).toBeVisible()
  await page.goBack()
  await expect(remark).toHaveValue('按新图纸订货')
})

test('starts at Home if another user logs in, and shows nothing of the former one', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/oil')
  await openAt(page, '#/notice/list')
  const notices = page.locator('.nv-card')
  await expect(notices.first()).toBeVisible()
  await expire(page)
  await notices.first().click()
  await logIn(page, 'zhouhaitao')
  await expect(page.locator('.nv-home')).toBeVisible()
  await expect(page.locator('.nv-home')).toContainText('周海涛')
  // Home is reloaded for the next user, although the request for the former user's data is still pending.
  await expire(page)
  await page.route('**/getCurrentUserInfo*', () => {}, { times: 1 })
  await page.reload()
  await logIn(page, 'chenlixin')
  await expect(page.locator('.nv-home')).toContainText('陈立新')
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await page.goBack().catch(() => {})
  await expect(notices).toHaveCount(0)
})

test('logs out without another login after the login has expired', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.getByText('个人', { exact: true }).click()
  await expect(page.getByText('修改密码')).toBeVisible()
  await page.waitForLoadState('networkidle')
  await expire(page)
  await page.getByText('退出登录').click()
  await page.locator('.van-action-sheet__item').click()
  await expect(page).toHaveURL(/#\/login$/)
  await expect(login(page)).toHaveCount(1)
  expect(await page.evaluate(() => localStorage.getItem('userInfo'))).toBeNull()
})

test('repeats a request that fails while its user logs in again', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await expire(page)
  const late = async (route: Route) => {
    const login = page.waitForRequest('**/loginEnhanced')
    const response = await route.fetch()
    await login
    await route.fulfill({ response })
  }
  await page.route('**/queryCircularManagementReceiveList*', late, { times: 1 })
  await page.route('**/getListByUserId', (route) => setTimeout(() => route.continue(), 500))
  await openAt(page, '#/notice/list')
  await logIn(page, 'chenlixin')
  await expect(page.locator('.nv-card').first()).toBeVisible()
})

test('says that nothing was sent when the login expired before a step', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.route('**/workflow/api/handle', async (route) => {
    await page.route('**/getOneById?*', (check) => check.abort())
    await route.abort()
  })
  const done = page.getByText('完成')
  await done.click()
  const dialog = page.getByRole('dialog').filter({ hasText: /服务器失去连接|可能已经送达/ })
  await dialog.getByRole('button').click()
  await expect(dialog).toBeHidden()
  await page.unrouteAll()
  await expire(page)
  await done.click()
  await expect(login(page)).toBeVisible()
  // The question whether to send something again comes only after the login.
  await expect(dialog).toBeHidden()
  await logIn(page, 'chenlixin')
  await page.getByRole('dialog', { name: '刚才的操作没有提交' }).getByRole('button').click()
  await done.click()
  await expect(page).toHaveURL(/#\/Task/)
})
