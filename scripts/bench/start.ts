import type { Browser, Page } from '@playwright/test'
import { median, onPhone, slowProcessor } from './pages.ts'

/** Simulates a slow mobile network, with the values of the browser's developer tools. */
export async function slowLink(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 562.5,
    downloadThroughput: 180_000,
    uploadThroughput: 84_375,
  })
}

/** Sets the mark "usable" when the first field can be focused. Runs in the page from the start. */
function watchForm() {
  const field = document.querySelector('input')
  field?.focus()
  if (field && field === document.activeElement) performance.mark('usable')
  else requestAnimationFrame(watchForm)
}

const visit = (browser: Browser, url: string, isSlow: boolean) =>
  onPhone(browser, async (page) => {
    if (isSlow) await Promise.all([slowLink(page), slowProcessor(page)])
    await page.addInitScript(watchForm)
    await page.goto(url, { waitUntil: 'commit' })
    const timeOf = async (name: string) => {
      const entry = await page.waitForFunction((mark) => performance.getEntriesByName(mark)[0], name)
      return entry.evaluate(({ startTime }) => startTime)
    }
    // Not `first-paint`, which is the empty page with its background colour.
    return { painted: await timeOf('first-contentful-paint'), usable: await timeOf('usable') }
  })

/** Measures the first paint and the first usable form of several pages, which are opened alternately. */
export async function compareStarts(browser: Browser, urls: string[], isSlow: boolean) {
  const visits = urls.map((): Awaited<ReturnType<typeof visit>>[] => [])
  for (let round = 0; round < 7; round++)
    for (const [index, url] of urls.entries()) visits[index].push(await visit(browser, url, isSlow))
  return visits.map((times) => ({
    painted: median(times.map(({ painted }) => painted)),
    usable: median(times.map(({ usable }) => usable)),
  }))
}
