import type { Page } from '@playwright/test'

/** Taps a task and returns the time until its document is shown. Runs in the page. */
async function openDocument(task: string) {
  const start = performance.now()
  const tasks = [...document.querySelectorAll<HTMLElement>('.nv-task')]
  tasks.find((row) => row.textContent?.includes(task))?.click()
  return (
    (await window.waitUntil(() => document.querySelector('[aria-busy="false"] .nv-facts') !== null)) - start
  )
}

/** Approves, and returns the time from the server's answer until the task has left the list. Runs in the page. */
async function decide(task: string) {
  document.querySelector<HTMLElement>('.van-nav-bar__right button')?.click()
  const updated = await window.waitUntil(() => {
    const rows = [...document.querySelectorAll('.nv-task')]
    return rows.length > 0 && !rows.some((row) => row.textContent?.includes(task))
  })
  const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
  return updated - (answers.find(({ name }) => name.endsWith('/handle'))?.responseEnd ?? Number.NaN)
}

/** Waits until nothing has loaded for a second, because the chunks are prefetched one by one. Runs in the page. */
async function waitForPrefetch() {
  const fileCount = () => performance.getEntriesByType('resource').length
  for (let previous = -1; previous !== fileCount(); ) {
    previous = fileCount()
    await new Promise((resolve) => setTimeout(resolve, 1000))
  }
}

/** Measures opening and approving a document from the task list. */
export async function measureTask(page: Page) {
  const task = '备件采购单待审核'
  await page.evaluate(() => {
    location.hash = '/Task'
  })
  await page.locator('.nv-titlebar').waitFor()
  const row = page.locator('.nv-task', { hasText: task })
  while (!(await row.count())) {
    await page.locator('.holder').evaluate((holder) => holder.scrollTo(0, holder.scrollHeight))
    await page.waitForTimeout(100)
  }
  await page.evaluate(waitForPrefetch)
  const opened = await page.evaluate(openDocument, task)
  await page.getByRole('button', { name: '审核通过' }).tap()
  await page.locator('textarea').waitFor()
  return { opened, decided: await page.evaluate(decide, task) }
}
