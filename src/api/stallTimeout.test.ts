import type { AxiosRequestConfig } from 'axios'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type SizedRequestConfig, sendWithStallTimeout } from './stallTimeout'

const phone = vi.hoisted(() => ({ isNativeApp: false, isIphone: false }))
vi.mock('../platform/nativeApp', () => phone)

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/** Begins a transfer of which nothing is heard, but for what the test says. */
function begin(what: SizedRequestConfig) {
  const transfer = { givenUp: false, config: {} as AxiosRequestConfig }
  sendWithStallTimeout(what, (config) => {
    transfer.config = config
    return new Promise((_, refuse) => config.signal?.addEventListener?.('abort', refuse))
  }).catch(() => {
    transfer.givenUp = true
  })
  return transfer
}
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

it('waits as long as a transfer goes on, and gives it up when nothing has moved for a minute', async () => {
  const transfer = begin({ timeout: 1 })
  for (let loaded = 1; loaded <= 10; loaded++) {
    await pass(50)
    transfer.config.onUploadProgress?.({ loaded, bytes: 1, lengthComputable: false })
  }
  expect([transfer.config.timeout, transfer.givenUp]).toEqual([0, false])
  // The same figure again is no progress.
  await pass(50)
  transfer.config.onUploadProgress?.({ loaded: 10, bytes: 0, lengthComputable: false })
  await pass(10)
  expect(transfer.givenUp).toBe(true)
})

const file = (size: number) => new File([new Uint8Array(size)], 'deck.jpg')
function form(size: number) {
  const data = new FormData()
  data.append('fileName', file(size))
  return { data }
}
const phoneApp = { isNativeApp: true, isIphone: true }

it.each([
  ['a small file from a browser', {}, form(1000), 61],
  ['a large one, which a browser takes ahead of the link', {}, form(9e6), 311],
  ['a small file from a phone', phoneApp, { data: file(1000) }, 61],
  ['a large one, of which a phone tells nothing', phoneApp, { data: file(3e6) }, 811],
  ['a small file for an iPhone', phoneApp, { responseType: 'blob' as const, size: 1000 }, 61],
  ['a large one', phoneApp, { responseType: 'blob' as const, size: 3e6 }, 811],
  ['one of any size', phoneApp, { responseType: 'blob' as const }, 2561],
])('gives %s the time that a slow link needs', async (_what, where, what, seconds) => {
  Object.assign(phone, { isNativeApp: false, isIphone: false }, where)
  const transfer = begin(what)
  await pass(seconds - 2)
  expect(transfer.givenUp).toBe(false)
  await pass(2)
  expect(transfer.givenUp).toBe(true)
})
