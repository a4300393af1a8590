import { execSync } from 'node:child_process'
import { defineConfig } from '@playwright/test'

// The stand-in server has the same day as the phone, after midnight there too.
process.env.TZ = 'Asia/Shanghai'

/** A phone-sized window in the system's own Chromium. */
export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // What fails twice is a fault. A busy machine is late: what is missing is told by what waits for it.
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
