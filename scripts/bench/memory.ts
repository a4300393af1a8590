import type { Page } from '@playwright/test'
import type { App } from 'vue'
import type { RouteName } from '../../src/routes.ts'

/** Lists that are kept alive while they are covered, as are the details behind their cards. */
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

/** Opens a screen over the one on show, as a tap does. Runs in the page. */
async function openScreen(name: string) {
  const root = document.querySelector('#app') as Element & { __vue_app__: App }
  await root.__vue_app__.config.globalProperties.$router.push({ name })
}

/** Opens what the first card of a list leads to, and lets it come to rest. Runs in the page. */
async function openFirst() {
  const list = location.hash
  const card = () => document.querySelector<HTMLElement>('.nv-card')
  await window.drawn(() => card() !== null)
  card()?.click()
  await window.drawn(() => location.hash !== list && document.querySelector('.progress') === null)
}

/** Opens all lists and details, each over the one before it. */
async function openAll(page: Page) {
  for (const name of lists) {
    await page.evaluate(openScreen, name)
    await page.evaluate(openFirst)
  }
}

const atHome = (page: Page) => page.locator('.nv-task').first().waitFor()

/** What the scripts hold on the home screen, in bytes: at first, back from a hundred screens, and over a hundred. */
export async function measureMemory(page: Page) {
  const session = await page.context().newCDPSession(page)
  async function held() {
    await atHome(page)
    await page.waitForTimeout(500)
    await session.send('HeapProfiler.collectGarbage')
    return (await session.send('Runtime.getHeapUsage')).usedSize
  }
  const first = await held()
  for (let round = 0; round < 5; round++) {
    await openAll(page)
    await page.evaluate((steps) => history.go(-steps), 2 * lists.length)
    await atHome(page)
  }
  const back = await held()
  for (let round = 0; round < 5; round++) await openAll(page)
  await page.evaluate(openScreen, 'Home')
  return { first, back, over: await held() }
}
