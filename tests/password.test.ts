import type { Page } from '@playwright/test'
import { expect, loseAnswer, test } from './app'

/** Whether the server still accepts the phone's login. */
const isLoggedIn = (page: Page) =>
  page.evaluate(async () => (await fetch('/pb/staff/query/getCurrentUserInfo')).ok)

test('sets a new password with a code, which can be requested again after a minute', async ({ page }) => {
  // The stand-in server prints the code that a phone would receive.
  let code = ''
  const { log } = console
  console.log = (line: string) => {
    code = line.match(/code for \d+ is (\d{6})/)?.[1] ?? code
  }
  await page.clock.install()
  await page.goto('/#/retrievePassword')
  const phone = page.getByPlaceholder('请输入手机号')
  const send = page.getByRole('button', { name: '发送验证码' })
  const done = page.getByRole('button', { name: '完成' })
  const alert = page.getByRole('dialog')
  async function expectRejected(text: string) {
    await expect(alert.getByText(text)).toBeVisible()
    await alert.getByRole('button').click()
    await expect(alert).toBeHidden()
  }

  await phone.fill('13911111111')
  await send.click()
  await expectRejected('该手机号不存在')
  await expect(send).toBeVisible()

  await phone.fill('138 0000 0001 ')
  // A full field takes no more input, and keeps its last characters.
  await phone.press('Home')
  await phone.press('1')
  await send.click()
  await expect(page.getByRole('button', { name: /重试\(\d+\)s/ })).toBeDisabled()
  await page.clock.runFor(61_000)
  await expect(send).toBeVisible()
  await expect.poll(() => code).toMatch(/\d/)
  console.log = log

  await page.getByPlaceholder('请输入验证码').fill('000000')
  const passwords = page.locator('input[autocomplete=new-password]')
  await passwords.first().fill('harbour7')
  await passwords.last().fill('harbour8')
  await done.click()
  await expectRejected('两次输入密码不一致')
  await passwords.last().fill('harbour7')
  await done.click()
  await expectRejected('验证码无效')
  await page.getByPlaceholder('请输入验证码').fill(`${code} `)
  await done.click()

  // The phone number works as an account name, too.
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.getByPlaceholder('请输入您的账号').fill('13800000001 ')
  await page.getByPlaceholder('请输入登录密码').fill('harbour7')
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).locator('.van-icon').click()
  await page.getByRole('button', { name: '登 录' }).click()
  await expect(page.locator('.nv-home')).toContainText('陈立新')
})

test('changes the password only if the old one is right, then requires a login', async ({ page, signIn }) => {
  await signIn('gaomingyuan')
  await page.getByText('个人', { exact: true }).click()
  await page.getByText('修改密码').click()
  const [old, fresh, again] = [0, 1, 2].map((index) => page.locator('input[type=password]').nth(index))
  await old.fill('wrong123')
  await fresh.fill('harbour7')
  await again.fill('harbour8')
  const done = page.getByRole('button', { name: '完成' })
  await done.click()
  await expect(page.getByText('两次输入密码不一致')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await again.fill('harbour7')
  await done.click()
  await expect(page.getByText('原始密码不正确')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await old.fill('navora2026')
  await done.click()
  await expect(page.getByRole('button', { name: '登 录' })).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('userInfo'))).toBeNull()
  expect(await isLoggedIn(page)).toBe(false)
})

test('recognises that the password was changed although the answer was lost', async ({ page, signIn }) => {
  await signIn('gaomingyuan')
  await page.evaluate(() =>
    localStorage.setItem('rememberLogin', JSON.stringify({ mobilePhone: 'gaomingyuan' })),
  )
  await page.getByText('个人', { exact: true }).click()
  await page.getByText('修改密码').click()
  for (const [index, text] of ['navora2026', 'harbour7', 'harbour7'].entries())
    await page.locator('input[type=password]').nth(index).fill(text)
  await page.route('**/changePassword', loseAnswer, { times: 1 })
  await page.route('**/loginEnhanced', (route) => route.abort(), { times: 1 })
  const done = page.getByRole('button', { name: '完成' })
  await done.click()
  await expect(page.getByText('新密码可能已经生效')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  // The server rejects the old password by now, and accepts the new one.
  await done.click()
  await expect(page.getByText('修改成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '登 录' })).toBeVisible()
  expect(await isLoggedIn(page)).toBe(false)
})
