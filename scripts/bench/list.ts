import type { Page } from '@playwright/test'
import { median } from './pages.ts'

const statement = (id: number, status: string) => ({
  billId: `${id}`,
  billNo: `BJJS-2026-${id}`,
  vesselName: '澜港远航',
  makeUserName: '陈立新',
  makeDate: '2026-03-18 09:30:00',
  deviceName: '主机气缸盖总成、燃油喷射泵、涡轮增压器转子轴承及密封件，随船备用',
  currencyId: '1',
  totalPrice: 128_500.5,
  statusName: status,
})

/**
 * Scrolls to the end of the list until it has so many rows. Gives how many each page made them, and the time from its
 * answer to its drawing. Runs in the page.
 */
async function readOn(until: number) {
  const rows = document.getElementsByClassName('nv-card')
  const pages: { rows: number; time: number }[] = []
  performance.setResourceTimingBufferSize(1000)
  while (rows.length < until) {
    const before = rows.length
    const holder = document.querySelector('.holder')
    holder?.scrollTo(0, holder.scrollHeight)
    const shown = await window.drawn(() => rows.length > before)
    const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    const answer = answers.filter(({ name }) => name.includes('selectPage')).at(-1)
    pages.push({ rows: rows.length, time: shown - (answer?.responseEnd ?? Number.NaN) })
  }
  return pages
}

/**
 * Opens the record in the middle of the screen and goes back. Gives the time until what stands there is up to date.
 * Runs in the page.
 */
async function comeBack(status: string) {
  const list = location.hash
  const row = () =>
    document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest<HTMLElement>('.nv-card')
  await window.drawn(() => row() != null)
  row()?.click()
  await window.drawn(() => location.hash !== list && document.querySelector('.progress') === null)
  const left = performance.now()
  history.back()
  return (await window.drawn(() => row()?.textContent?.includes(status) ?? false)) - left
}

/**
 * How long ten more rows take in a list of 20 and of 2,000, each the median of a few pages from there on, and how long
 * it takes to come back to it.
 */
export async function measureList(page: Page) {
  let changes = 0
  const status = () => `第${changes}次审批`
  await page.route('**/selectPage*', (route) => {
    const before = (Number(new URL(route.request().url()).searchParams.get('currentPage')) - 1) * 10
    const records = Array.from({ length: 10 }, (_, at) => statement(before + at, status()))
    return route.fulfill({ json: { code: '200', data: { records, total: 5000 } } })
  })
  async function comingBack() {
    const times: number[] = []
    for (let round = 0; round < 5; round++) {
      changes++
      times.push(await page.evaluate(comeBack, status()))
    }
    return median(times)
  }

  await page.evaluate(() => {
    location.hash = '/purchase/sparePurchase/spareStatementList'
  })
  await page.locator('.nv-card').first().waitFor()
  await page.evaluate(readOn, 20)
  const backToShort = await comingBack()
  const pages = await page.evaluate(readOn, 2060)
  const from = (start: number) =>
    median(pages.filter(({ rows }) => rows >= start && rows <= start + 60).map(({ time }) => time))
  return { short: from(20), long: from(2000), backToShort, backToLong: await comingBack() }
}
