import type { Page } from '@playwright/test'

/** Taps the login button and returns the time until the home screen shows a task. Runs in the page. */
async function tapLogin() {
  const start = performance.now()
  document.querySelector<HTMLElement>('form [type=submit]')?.click()
  return (await window.waitUntil(() => document.querySelector('.nv-task') !== null)) - start
}

/** Logs in after the client has loaded completely. Returns the time that the login took. */
export async function logIn(page: Page, url: string) {
  await page.goto(url, { waitUntil: 'networkidle' })
  await page.locator('form input').first().fill('chenlixin')
  await page.locator('form input').last().fill('navora2026')
  await page.locator('form .van-checkbox__icon').last().tap()
  return page.evaluate(tapLogin)
}
