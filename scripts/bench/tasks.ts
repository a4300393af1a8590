import type { Page } from '@playwright/test'

/** Taps a task. Gives the time until its document can be read. Runs in the page. */
async function openDocument(task: string) {
  const tapped = performance.now()
  const all = [...document.querySelectorAll<HTMLElement>('.nv-task')]
  all.find((one) => one.textContent?.includes(task))?.click()
  return (await window.drawn(() => document.querySelector('[aria-busy="false"] .nv-facts') !== null)) - tapped
}

/** Sends the opinion. Gives the time from the server's answer until the list no longer has the task. Runs in the page. */
async function decide(task: string) {
  document.querySelector<HTMLElement>('.van-nav-bar__right button')?.click()
  const known = await window.drawn(() => {
    const rows = [...document.querySelectorAll('.nv-task')]
    return rows.length > 0 && !rows.some((one) => one.textContent?.includes(task))
  })
  const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
  return known - (answers.find(({ name }) => name.endsWith('/handle'))?.responseEnd ?? Number.NaN)
}

/** Resolves when nothing has been fetched for a second: the areas come one by one. Runs in the page. */
async function rested() {
  const fetched = () => performance.getEntriesByType('resource').length
  for (let before = -1; before !== fetched(); ) {
    before = fetched()
    await new Promise((later) => setTimeout(later, 1000))
  }
}

/** Approves a document of the task list, which the user has read before. */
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
  await page.evaluate(rested)
  const opened = await page.evaluate(openDocument, task)
  await page.getByRole('button', { name: '审核通过' }).tap()
  await page.locator('textarea').waitFor()
  return { opened, decided: await page.evaluate(decide, task) }
}
