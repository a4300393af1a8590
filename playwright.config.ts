import { execSync } from 'node:child_process'
import { defineConfig } from '@playwright/test'

// The stand-in server must have the same date as the browser.
process.env.TZ = 'Asia/Shanghai'

/** Uses the system's Chromium with the window size of a phone. */
export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Busy machines are slow: hence the retry and the long timeouts.
  retries: process.env.CI ? 1 : 0,
  timeout: 240_000,
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    actionTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM || execSync('command -v chromium').toString().trim(),
    },
  },
})
