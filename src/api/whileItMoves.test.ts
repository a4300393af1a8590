import type { AxiosRequestConfig } from 'axios'
import { expect, it, vi } from 'vitest'
import { whileItMoves } from './whileItMoves'

vi.mock('../platform/container', () => ({ inContainer: true, onIphone: true }))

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
  const upload = (size: number) => ({ data: new File([new Uint8Array(size)], 'deck.jpg') })
  const download = (size?: number) => ({ responseType: 'blob' as const, size })
  const givenUp = new Set<number>()
  for (const [at, what] of [upload(1000), download(1000), upload(4e6), download(4e6), download()].entries())
    whileItMoves(
      what,
      ({ signal }) => new Promise((_, refuse) => signal?.addEventListener?.('abort', refuse)),
    ).catch(() => givenUp.add(at))
  await vi.advanceTimersByTimeAsync(61_000)
  expect([...givenUp]).toEqual([0, 1])
  await vi.advanceTimersByTimeAsync(400_000)
  expect([...givenUp]).toEqual([0, 1, 2, 3])
  await vi.advanceTimersByTimeAsync(140_000)
  expect([...givenUp]).toEqual([0, 1, 2, 3, 4])
  vi.useRealTimers()
})
