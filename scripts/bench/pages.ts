import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test'
import playwright from '../../playwright.config.ts'

const { launchOptions, viewport, hasTouch, isMobile, locale, timezoneId } = playwright.use ?? {}

export const openBrowser = () => chromium.launch(launchOptions)

/** Resolves as soon as a frame has been drawn in which something is so. Runs in the page. */
function drawn(isSo: () => boolean, patience = 20_000) {
  const limit = performance.now() + patience
  return new Promise<number>((done, fail) => {
    function look() {
      if (isSo()) setTimeout(() => done(performance.now()))
      else if (performance.now() > limit) fail(new Error(`never came: ${isSo}`))
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
}
declare global {
  interface Window {
    drawn: typeof drawn
  }
}

type Kept = Awaited<ReturnType<BrowserContext['storageState']>>

/** Opens a phone that has never been here, except that its user has agreed to the terms, or is who another one kept. */
export async function onPhone<Result>(
  browser: Browser,
  work: (page: Page) => Promise<Result>,
  storageState?: Kept,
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
  // The functions that are sent into a page were compiled with calls of `__name`.
  await context.addInitScript(`
    globalThis.__name = (work) => work
    globalThis.drawn = ${drawn}
    localStorage.setItem('xieyi', 'ok')
  `)
  try {
    return await work(await context.newPage())
  } finally {
    await context.close()
  }
}

/** Makes a page run as on a phone of the lower class. */
export async function slowProcessor(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)]
