import type { AxiosRequestConfig } from 'axios'
import { expect, it, vi } from 'vitest'
import { whileItMoves } from './whileItMoves'

vi.mock('../platform/container', () => ({ inContainer: true }))

it('waits as long as a transfer goes on, and gives it up when nothing has moved for a minute', async () => {
  vi.useFakeTimers()
  let under: AxiosRequestConfig = {}
  const transfer = whileItMoves({ timeout: 1 }, (what) => {
    under = what
    return new Promise((_, refuse) =>
      what.signal?.addEventListener?.('abort', () => refuse(new Error('over'))),
    )
  })
  const outcome = vi.fn()
  transfer.catch(outcome)
  for (let loaded = 1; loaded <= 10; loaded++) {
    await vi.advanceTimersByTimeAsync(50_000)
    under.onUploadProgress?.({ loaded, bytes: 1, lengthComputable: false })
  }
  expect([under.timeout, outcome.mock.calls.length]).toEqual([0, 0])
  // The same figure again is no progress.
  await vi.advanceTimersByTimeAsync(50_000)
  under.onUploadProgress?.({ loaded: 10, bytes: 0, lengthComputable: false })
  await vi.advanceTimersByTimeAsync(10_000)
  expect(outcome).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

it('gives a phone the time that a slow link needs for a file, of which it tells nothing meanwhile', async () => {
  vi.useFakeTimers()
  const upload = (size: number) => {
    const data = new File([new Uint8Array(size)], 'deck.jpg')
    const outcome = vi.fn()
    whileItMoves(
      { data },
      (what) => new Promise((_, refuse) => what.signal?.addEventListener?.('abort', refuse)),
    ).catch(outcome)
    return outcome
  }
  const [small, large] = [upload(1000), upload(4e6)]
  await vi.advanceTimersByTimeAsync(61_000)
  expect([small.mock.calls.length, large.mock.calls.length]).toEqual([1, 0])
  await vi.advanceTimersByTimeAsync(400_000)
  expect(large).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
