import type { Browser, Page } from '@playwright/test'
import { median, onPhone, slowProcessor } from './pages.ts'

/** A slow mobile network, as the browser's own developer tools play it. */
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

/** Marks the moment at which the first field takes the focus. Runs in the page from its beginning. */
function watchForm() {
  const field = document.querySelector('input')
  field?.focus()
  if (field && field === document.activeElement) performance.mark('usable')
  else requestAnimationFrame(watchForm)
}

const visit = (browser: Browser, address: string, isSlow: boolean) =>
  onPhone(browser, async (page) => {
    if (isSlow) await Promise.all([slowLink(page), slowProcessor(page)])
    await page.addInitScript(watchForm)
    await page.goto(address, { waitUntil: 'commit' })
    const timeOf = async (name: string) => {
      const entry = await page.waitForFunction((one) => performance.getEntriesByName(one)[0], name)
      return entry.evaluate(({ startTime }) => startTime)
    }
    // An empty page in the colour of its ground is no start yet.
    return { painted: await timeOf('first-contentful-paint'), usable: await timeOf('usable') }
  })

/** How long two pages take to show something and to be usable, visited in turn. */
export async function compareStarts(browser: Browser, addresses: string[], isSlow: boolean) {
  const visits = addresses.map((): Awaited<ReturnType<typeof visit>>[] => [])
  for (let round = 0; round < 7; round++)
    for (const [at, address] of addresses.entries()) visits[at].push(await visit(browser, address, isSlow))
  return visits.map((of) => ({
    painted: median(of.map((one) => one.painted)),
    usable: median(of.map((one) => one.usable)),
  }))
}
