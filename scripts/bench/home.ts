import type { Browser, Page } from '@playwright/test'
import { logIn } from './login.ts'
import { median, onPhone } from './pages.ts'
import { slowLink } from './start.ts'

/** Waits for the home screen and returns its time and the loaded bytes. Runs in the page. */
async function waitForHome() {
  const shown = await window.waitUntil(() => document.querySelector('.nv-home') !== null)
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
  const bytes = files
    .filter(({ name }) => name.includes('/assets/'))
    .reduce((sum, file) => sum + file.transferSize, 0)
  return { shown, bytes }
}

/** Loads a file of this size and returns the time when it was complete. Runs in the page. */
async function fetchFile(bytes: number) {
  await (await fetch(`/bytes/${bytes}`)).arrayBuffer()
  return performance.now()
}

/**
 * Measures the home screen of a logged-in user with an empty cache on a slow link, and compares it with a single file of
 * the same size.
 */
export async function measureHome(browser: Browser, client: string, bare: string) {
  const login = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return page.context().storageState()
  })
  const visit = <Result>(url: string, work: (page: Page) => Promise<Result>) =>
    onPhone(
      browser,
      async (page) => {
        await slowLink(page)
        await page.goto(url, { waitUntil: 'commit' })
        return work(page)
      },
      login,
    )
  const rounds: { home: number; file: number }[] = []
  for (let round = 0; round < 5; round++) {
    const { shown, bytes } = await visit(client, (page) => page.evaluate(waitForHome))
    const file = await visit(`${bare}nothing`, (page) => page.evaluate(fetchFile, bytes))
    rounds.push({ home: shown, file })
  }
  return { home: median(rounds.map(({ home }) => home)), file: median(rounds.map(({ file }) => file)) }
}
