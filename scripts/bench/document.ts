import type { Page } from '@playwright/test'
import type { SpareApplication } from '../../src/api/spares.ts'
import { median } from './pages.ts'

/** Opens an application that somebody fills in. Gives the time until its lines can be read. Runs in the page. */
async function open() {
  const opened = performance.now()
  location.hash = '/spares/SparesApplyEdit?id=sparepart-appl-confirm'
  const shown = await window.drawn(() => document.querySelector('.nv-group') !== null)
  history.back()
  await window.drawn(() => document.querySelector('.nv-home') !== null)
  return shown - opened
}

/** How long a document takes to open with 3 lines and with 500. */
export async function measureDocument(page: Page) {
  let wanted = 0
  await page.route('**/sparepartApplInfo/**/getOneById*', async (route) => {
    const answer = await (await route.fetch()).json()
    const [group] = (answer.data as SpareApplication).details ?? []
    const [line] = group.details ?? []
    group.details = Array.from({ length: wanted }, (_, at) => ({ ...line, id: `line-${at}` }))
    answer.data.details = [group]
    await route.fulfill({ json: answer })
  })
  async function opening(lines: number) {
    wanted = lines
    const times: number[] = []
    for (let round = 0; round < 5; round++) times.push(await page.evaluate(open))
    return median(times)
  }
  await opening(3)
  return { short: await opening(3), long: await opening(500) }
}
