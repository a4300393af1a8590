import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test'
import playwright from '../../playwright.config.ts'

const { launchOptions, viewport, hasTouch, isMobile, locale, timezoneId } = playwright.use ?? {}

export const openBrowser = () => chromium.launch(launchOptions)

/** Resolves with the time of the first rendered frame in which the condition is true. Runs in the page. */
function waitUntil(condition: () => boolean, timeout = 20_000) {
  const deadline = performance.now() + timeout
  return new Promise<number>((resolve, reject) => {
    function check() {
      if (condition()) setTimeout(() => resolve(performance.now()))
      else if (performance.now() > deadline) reject(new Error(`timeout: ${condition}`))
      else requestAnimationFrame(check)
    }
    requestAnimationFrame(check)
  })
}
declare global {
  interface Window {
    waitUntil: typeof waitUntil
  }
}

type StorageState = Awaited<ReturnType<BrowserContext['storageState']>>

/** Runs `work` on a new phone without cache. Its user has agreed to the terms; `storageState` may log them in. */
export async function onPhone<Result>(
  browser: Browser,
  work: (page: Page) => Promise<Result>,
  storageState?: StorageState,
) {
  const context = await browser.newContext({
    viewport,
    hasTouch,
    isMobile,
    locale,
    timezoneId,
    storageState,
  })
  context.setDefaultTimeout(20_000)
  // tsx adds calls of `__name` to the functions that are sent into a page.
  await context.addInitScript(`
    globalThis.__name = (fn) => fn
    globalThis.waitUntil = ${waitUntil}
    localStorage.setItem('xieyi', 'ok')
  `)
  try {
    return await work(await context.newPage())
  } finally {
    await context.close()
  }
}

/** Simulates a low-end phone. */
export async function slowProcessor(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]
