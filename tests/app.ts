import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { test as base, expect, type Page, type Route } from '@playwright/test'
import { createApp } from '../backend/app.ts'
import { serveClient } from '../backend/client.ts'

export { expect }

/** Each test has its own server with fresh sample data. */
export const test = base.extend<{ signIn: (account: string) => Promise<void> }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern which fixtures are needed.
  baseURL: async ({}, use) => {
    const app = createApp()
    serveClient(app)
    const server = serve({ fetch: app.fetch, port: 0 })
    await new Promise((listening) => server.once('listening', listening))
    await use(`http://localhost:${(server.address() as AddressInfo).port}`)
    server.close()
  },

  /** Logs in without the login screen, and opens Home. */
  signIn: async ({ page }, use) => {
    await use(async (username) => {
      // The app may still be navigating back to the previous user's screen, which would leave this page.
      await expect(page.locator('.shield')).toHaveCount(0)
      // This page doesn't run the client, so nothing reads or clears the storage meanwhile.
      await page.goto('/nothing')
      await page.evaluate(async (account) => {
        const ask = async (path: string, body?: object) => {
          const answer = await fetch(`/pb${path}`, {
            method: body ? 'POST' : 'GET',
            headers: { 'Content-Type': 'application/json' },
            body: body && JSON.stringify(body),
          })
          return (await answer.json()).data
        }
        const login = { domainName: 'xt', username: account, mobilePhone: account, password: 'navora2026' }
        const user = await ask('/auth/api/loginEnhanced', login)
        const rules = await ask('/roleMenu/query/getListByUserId')
        const { pcUrl } = await ask('/system/query/getComanyMgrUrl')
        const me = await ask('/staff/query/getCurrentUserInfo')
        const company = await ask(`/company/query/companyInfo?compId=${me.compId}`)
        localStorage.setItem('xieyi', 'ok')
        localStorage.setItem('systemFileUrl', `${pcUrl}/`)
        localStorage.setItem('userInfo', JSON.stringify(user))
        localStorage.setItem('rules', JSON.stringify(rules))
        localStorage.setItem('user', JSON.stringify({ ...me, company }))
      }, username)
      await page.goto('/#/home')
      await expect(page.locator('.nv-home')).toBeVisible()
    })
  },
})

/** Opens a screen by its URL hash, such as "#/oil". */
export const openAt = (page: Page, hash: string) =>
  page.evaluate((newHash) => {
    location.hash = newHash
  }, hash)

/** A second phone of the logged-in user. */
export async function secondPhone(page: Page) {
  const storageState = await page.context().storageState()
  const phone = await page.context().browser()?.newContext({ storageState })
  if (!phone) throw new Error('there is no browser for a second phone')
  return phone.newPage()
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** Confirms the dialog that is open. */
export const confirm = (page: Page) => page.locator('.van-dialog__confirm:visible').click()

/** The server handles the request, but its answer is lost. */
export async function loseAnswer(route: Route) {
  await route.fetch()
  await route.abort()
}

/** Holds the requests to a URL back until the returned function is called. */
export async function holdRequests(page: Page, url: string | RegExp, options?: { times: number }) {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(
    url,
    async (route) => {
      await released
      await route.continue()
    },
    options,
  )
  return release
}

/** Records the API requests that the page sends from now on: the operation's name, and the fields of its query or body. */
export function record(page: Page) {
  const sent: { name: string; fields: Record<string, unknown> }[] = []
  page.on('request', (request) => {
    const url = new URL(request.url())
    if (!url.pathname.startsWith('/pb/')) return
    const isJson = request.headers()['content-type']?.includes('json')
    const fields = isJson ? request.postDataJSON() : Object.fromEntries(url.searchParams)
    sent.push({ name: url.pathname.split('/').at(-1) ?? '', fields })
  })
  return sent
}

/** Opens the document of a task or a message, scrolling down to it if needed. */
export async function openTask(page: Page, text: string, list: 'Task' | 'message' = 'Task') {
  await page.goto(`/#/${list}`)
  const tasks = page.locator('.nv-task')
  const task = tasks.filter({ hasText: text })
  await expect(async () => {
    await tasks.last().scrollIntoViewIfNeeded({ timeout: 200 })
    await expect(task.first()).toBeVisible({ timeout: 200 })
  }).toPass()
  await task.first().click()
}

/** Fills in the form for a delivery, with the same quantity for each part. All parts are stored in the same place. */
export async function fillInDelivery(page: Page, quantity: string, remark: string) {
  const confirmPicker = () => page.locator('.van-picker__confirm:visible').click()
  await page.getByLabel('供应商').click()
  await confirmPicker()
  await page.getByLabel('供船地点').fill('舟山')
  await page.getByLabel('供船日期').click()
  await confirmPicker()
  await page.getByRole('radio', { name: '否' }).click()
  await page.getByLabel('验收人').click()
  await confirmPicker()
  const tree = page.locator('.nv-tree:visible')
  await page.getByLabel('库位').first().click()
  for (const step of ['机舱备件库', 'B 区', '2 层'])
    await tree.locator('.van-cell').filter({ hasText: step }).click()
  await tree.getByText('确定').click()
  for (const line of await page.locator('.van-collapse-item').all()) {
    if (!(await line.getByLabel('供船数量').isVisible())) await line.locator('.van-cell').first().click()
    await line.getByLabel('供船数量').fill(quantity)
    await line.getByLabel('备注').fill(remark)
    // The picker starts at the place of the first part.
    await line.getByLabel('库位').click()
    await tree.getByText('确定').click()
    await expect(line.getByLabel('库位')).toHaveValue('机舱备件库>B 区>2 层')
  }
}
