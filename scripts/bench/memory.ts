import type { Page } from '@playwright/test'
import type { App } from 'vue'
import type { RouteName } from '../../src/routes.ts'

/** Lists that stay in memory while a screen opened from them is shown, as do the documents that they open. */
const lists: RouteName[] = [
  'sparePurchaseList',
  'spareStatementList',
  'materialPurchaseList',
  'materialStatementList',
  'voyagePurchaseList',
  'voyageStatementList',
  'OilPurchaseList',
  'ShipSchedulingList',
  'AssessList',
  'SparesApply',
]

/** Opens a screen from the current one, as a tap does. Runs in the page. */
async function openScreen(name: string) {
  const root = document.querySelector('#app') as Element & { __vue_app__: App }
  await root.__vue_app__.config.globalProperties.$router.push({ name })
}

/** Opens the first record of a list and waits until it has loaded. Runs in the page. */
async function openFirstRecord() {
  const list = location.hash
  const card = () => document.querySelector<HTMLElement>('.nv-card')
  await window.waitUntil(() => card() !== null)
  card()?.click()
  await window.waitUntil(() => location.hash !== list && document.querySelector('.progress') === null)
}

/** Opens all lists and their first records, each from the previous screen. */
async function openAll(page: Page) {
  for (const name of lists) {
    await page.evaluate(openScreen, name)
    await page.evaluate(openFirstRecord)
  }
}

const waitForHome = (page: Page) => page.locator('.nv-task').first().waitFor()

/** Measures the JavaScript heap on the home screen in bytes: at first, after 100 closed screens, and with 100 open ones. */
export async function measureMemory(page: Page) {
  const session = await page.context().newCDPSession(page)
  async function measureHeap() {
    await waitForHome(page)
    await page.waitForTimeout(500)
    await session.send('HeapProfiler.collectGarbage')
    return (await session.send('Runtime.getHeapUsage')).usedSize
  }
  const first = await measureHeap()
  for (let round = 0; round < 5; round++) {
    await openAll(page)
    await page.evaluate((steps) => history.go(-steps), 2 * lists.length)
    await waitForHome(page)
  }
  const afterReturn = await measureHeap()
  for (let round = 0; round < 5; round++) await openAll(page)
  await page.evaluate(openScreen, 'Home')
  return { first, afterReturn, withOpenScreens: await measureHeap() }
}
