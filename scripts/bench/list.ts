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
 * Scrolls down until the list has `rowCount` rows. Returns for each loaded page the number of rows, and the time from the
 * answer until they are rendered. Runs in the page.
 */
async function loadRows(rowCount: number) {
  const rows = document.getElementsByClassName('nv-card')
  const pages: { rows: number; time: number }[] = []
  performance.setResourceTimingBufferSize(1000)
  while (rows.length < rowCount) {
    const previousCount = rows.length
    const holder = document.querySelector('.holder')
    holder?.scrollTo(0, holder.scrollHeight)
    const shown = await window.waitUntil(() => rows.length > previousCount)
    const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    const answer = answers.filter(({ name }) => name.includes('selectPage')).at(-1)
    pages.push({ rows: rows.length, time: shown - (answer?.responseEnd ?? Number.NaN) })
  }
  return pages
}

/**
 * Opens the record in the middle of the screen and goes back. Returns the time until its row shows the new status. Runs
 * in the page.
 */
async function openAndReturn(status: string) {
  const list = location.hash
  const row = () =>
    document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest<HTMLElement>('.nv-card')
  await window.waitUntil(() => row() != null)
  row()?.click()
  await window.waitUntil(() => location.hash !== list && document.querySelector('.progress') === null)
  const start = performance.now()
  history.back()
  return (await window.waitUntil(() => row()?.textContent?.includes(status) ?? false)) - start
}

/** Measures how long the next page and the return from a record take, in a list of 20 and of 2,000 rows. */
export async function measureList(page: Page) {
  let changes = 0
  const status = () => `第${changes}次审批`
  await page.route('**/selectPage*', (route) => {
    const offset = (Number(new URL(route.request().url()).searchParams.get('currentPage')) - 1) * 10
    const records = Array.from({ length: 10 }, (_, index) => statement(offset + index, status()))
    return route.fulfill({ json: { code: '200', data: { records, total: 5000 } } })
  })
  async function measureReturn() {
    const times: number[] = []
    for (let round = 0; round < 5; round++) {
      changes++
      times.push(await page.evaluate(openAndReturn, status()))
    }
    return median(times)
  }

  await page.evaluate(() => {
    location.hash = '/purchase/sparePurchase/spareStatementList'
  })
  await page.locator('.nv-card').first().waitFor()
  await page.evaluate(loadRows, 20)
  const backToShort = await measureReturn()
  const pages = await page.evaluate(loadRows, 2060)
  const timeFrom = (start: number) =>
    median(pages.filter(({ rows }) => rows >= start && rows <= start + 60).map(({ time }) => time))
  return { short: timeFrom(20), long: timeFrom(2000), backToShort, backToLong: await measureReturn() }
}
