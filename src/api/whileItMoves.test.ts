import type { AxiosRequestConfig } from 'axios'
import { expect, it, vi } from 'vitest'
import { whileItMoves } from './whileItMoves'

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
