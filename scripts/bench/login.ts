import type { Page } from '@playwright/test'

/** Taps the login button. Gives the time until the home screen shows its first task. Runs in the page. */
async function enter() {
  const tapped = performance.now()
  document.querySelector<HTMLElement>('form [type=submit]')?.click()
  return (await window.drawn(() => document.querySelector('.nv-task') !== null)) - tapped
}

/** Logs in on a phone that has had the time to fetch the client. */
export async function logIn(page: Page, address: string) {
  await page.goto(address, { waitUntil: 'networkidle' })
  await page.locator('form input').first().fill('chenlixin')
  await page.locator('form input').last().fill('navora2026')
  await page.locator('form .van-checkbox__icon').last().tap()
  return page.evaluate(enter)
}
