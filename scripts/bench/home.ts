import type { Browser, Page } from '@playwright/test'
import { logIn } from './login.ts'
import { median, onPhone } from './pages.ts'
import { slowLink } from './start.ts'

/** Waits for the home screen. Gives when it came, and how many bytes had been fetched for it. Runs in the page. */
async function comeHome() {
  const shown = await window.drawn(() => document.querySelector('.nv-home') !== null)
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
  const bytes = files
    .filter(({ name }) => name.includes('/assets/'))
    .reduce((sum, file) => sum + file.transferSize, 0)
  return { shown, bytes }
}

/** Fetches one file of so many bytes. Gives when it was there. Runs in the page. */
async function fetchOne(bytes: number) {
  await (await fetch(`/bytes/${bytes}`)).arrayBuffer()
  return performance.now()
}

/**
 * How long the home screen takes on a slow link for a user who is logged in and has none of the client yet, and how long
 * a page that fetches as many bytes in one file.
 */
export async function measureHome(browser: Browser, client: string, bare: string) {
  const login = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return page.context().storageState()
  })
  const visit = <Result>(address: string, work: (page: Page) => Promise<Result>) =>
    onPhone(
      browser,
      async (page) => {
        await slowLink(page)
        await page.goto(address, { waitUntil: 'commit' })
        return work(page)
      },
      login,
    )
  const rounds: { home: number; file: number }[] = []
  for (let round = 0; round < 5; round++) {
    const { shown, bytes } = await visit(client, (page) => page.evaluate(comeHome))
    const file = await visit(`${bare}nothing`, (page) => page.evaluate(fetchOne, bytes))
    rounds.push({ home: shown, file })
  }
  return { home: median(rounds.map(({ home }) => home)), file: median(rounds.map(({ file }) => file)) }
}
