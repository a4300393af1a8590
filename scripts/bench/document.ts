import type { Page } from '@playwright/test'
import type { SpareApplication } from '../../src/api/spares.ts'
import { median } from './pages.ts'

/** Opens an application and returns the time until its lines are shown. Runs in the page. */
async function openApplication() {
  const start = performance.now()
  location.hash = '/spares/SparesApplyEdit?id=sparepart-appl-confirm'
  const shown = await window.waitUntil(() => document.querySelector('.nv-group') !== null)
  history.back()
  await window.waitUntil(() => document.querySelector('.nv-home') !== null)
  return shown - start
}

/** Measures how long a document with 3 and with 500 lines takes to open. */
export async function measureDocument(page: Page) {
  let lineCount = 0
  await page.route('**/sparepartApplInfo/**/getOneById*', async (route) => {
    const answer = await (await route.fetch()).json()
    const [group] = (answer.data as SpareApplication).details ?? []
    const [line] = group.details ?? []
    group.details = Array.from({ length: lineCount }, (_, index) => ({ ...line, id: `line-${index}` }))
    answer.data.details = [group]
    await route.fulfill({ json: answer })
  })
  async function measure(lines: number) {
    lineCount = lines
    const times: number[] = []
    for (let round = 0; round < 5; round++) times.push(await page.evaluate(openApplication))
    return median(times)
  }
  // The first run also loads the chunk.
  await measure(3)
  return { short: await measure(3), long: await measure(500) }
}
