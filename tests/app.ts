import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { test as base, expect, type Page, type Route } from '@playwright/test'
import { createApp } from '../backend/app.ts'
import { serveClient } from '../backend/client.ts'

export { expect }

/** Every test has a server of its own, with the whole sample fleet as it is at the start. */
export const test = base.extend<{ signIn: (account: string) => Promise<void> }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads which fixtures are asked for.
  baseURL: async ({}, use) => {
    const app = createApp()
    serveClient(app)
    const server = serve({ fetch: app.fetch, port: 0 })
    await new Promise((listening) => server.once('listening', listening))
    await use(`http://localhost:${(server.address() as AddressInfo).port}`)
    server.close()
  },

  /** Logs in without the login screen and stands on the home screen. */
  signIn: async ({ page }, use) => {
    await use(async (username) => {
      // The former user's screen may still be on its way back, which would take the page away from here.
      await expect(page.locator('.shield')).toHaveCount(0)
      // A page that runs nothing of the client, so that nothing reads or clears what is stored meanwhile.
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

/** Opens a screen by its address, such as "#/oil". */
export const openAt = (page: Page, address: string) =>
  page.evaluate((hash) => {
    location.hash = hash
  }, address)

/** A second phone of the user who has signed in. */
export async function secondPhone(page: Page) {
  const storageState = await page.context().storageState()
  const phone = await page.context().browser()?.newContext({ storageState })
  if (!phone) throw new Error('there is no browser for a second phone')
  return phone.newPage()
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** Says yes to a question, or that a message has been read. */
export const confirm = (page: Page) => page.locator('.van-dialog__confirm:visible').click()

/** The server does what it is sent, and the link breaks before it can say so. */
export async function loseAnswer(route: Route) {
  await route.fetch()
  await route.abort()
}

/** What the page sends to the API from now on: the operation's name, and the fields of its query or body. */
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

/** Opens the document of a task from the task centre, or that of a message, however far down it stands. */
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
