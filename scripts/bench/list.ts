import type { Page } from '@playwright/test'
import { median } from './pages.ts'

const statement = (id: number) => ({
  billId: `${id}`,
  billNo: `BJJS-2026-${id}`,
  vesselName: '澜港远航',
  makeUserName: '陈立新',
  makeDate: '2026-03-18 09:30:00',
  deviceName: '主机气缸盖总成、燃油喷射泵、涡轮增压器转子轴承及密封件，随船备用',
  currencyId: '1',
  totalPrice: 128_500.5,
  statusName: '待审批',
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

/** How long ten more rows take in a list of 20 and of 2,000, each the median of a few pages from there on. */
export async function measureList(page: Page) {
  let sent = 0
  await page.route('**/selectPage*', (route) => {
    const records = Array.from({ length: 10 }, () => statement(sent++))
    return route.fulfill({ json: { code: '200', data: { records, total: 5000 } } })
  })
  await page.evaluate(() => {
    location.hash = '/purchase/sparePurchase/spareStatementList'
  })
  await page.locator('.nv-card').first().waitFor()
  const pages = await page.evaluate(readOn, 2060)
  const from = (start: number) =>
    median(pages.filter(({ rows }) => rows >= start && rows <= start + 60).map(({ time }) => time))
  return { short: from(20), long: from(2000) }
}
