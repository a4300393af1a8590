import type { AxiosRequestConfig } from 'axios'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type SizedRequestConfig, sendWithStallTimeout } from './stallTimeout'

const nativeApp = vi.hoisted(() => ({ isNativeApp: false, isIphone: false }))
vi.mock('../platform/nativeApp', () => nativeApp)

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/** Starts a transfer without progress, other than what the test reports. */
function startTransfer(request: SizedRequestConfig) {
  const transfer = { isAborted: false, config: {} as AxiosRequestConfig }
  sendWithStallTimeout(request, (config) => {
    transfer.config = config
    return new Promise((_, reject) => config.signal?.addEventListener?.('abort', reject))
  }).catch(() => {
    transfer.isAborted = true
  })
  return transfer
}
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

it('aborts a transfer after a minute without progress, however long it has taken', async () => {
  const transfer = startTransfer({ timeout: 1 })
  for (let loaded = 1; loaded <= 10; loaded++) {
    await wait(50)
    transfer.config.onUploadProgress?.({ loaded, bytes: 1, lengthComputable: false })
  }
  expect([transfer.config.timeout, transfer.isAborted]).toEqual([0, false])
  // An event with the same number of bytes is no progress.
  await wait(50)
  transfer.config.onUploadProgress?.({ loaded: 10, bytes: 0, lengthComputable: false })
  await wait(10)
  expect(transfer.isAborted).toBe(true)
})

const file = (size: number) => new File([new Uint8Array(size)], 'deck.jpg')
function form(size: number) {
  const data = new FormData()
  data.append('fileName', file(size))
  return { data }
}
const iphoneApp = { isNativeApp: true, isIphone: true }

it.each([
  ['a small file from a browser', {}, form(1000), 61],
  ['a large file from a browser, which buffers it', {}, form(9e6), 311],
  ['a small file from the native app', iphoneApp, { data: file(1000) }, 61],
  ['a large file from the native app', iphoneApp, { data: file(3e6) }, 811],
  ['a small download on an iPhone', iphoneApp, { responseType: 'blob' as const, size: 1000 }, 61],
  ['a large download on an iPhone', iphoneApp, { responseType: 'blob' as const, size: 3e6 }, 811],
  ['a download of unknown size on an iPhone', iphoneApp, { responseType: 'blob' as const }, 2561],
])('gives %s the time that a slow link needs', async (_title, platform, request, seconds) => {
  Object.assign(nativeApp, { isNativeApp: false, isIphone: false }, platform)
  const transfer = startTransfer(request)
  await wait(seconds - 2)
  expect(transfer.isAborted).toBe(false)
  await wait(2)
  expect(transfer.isAborted).toBe(true)
})
