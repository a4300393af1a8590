import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TransportError } from '../../../api/request'
import { takeStep } from './takeStep'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
const visibleToasts = () =>
  [...document.querySelectorAll<HTMLElement>('.van-toast')]
    .filter((toast) => toast.style.display !== 'none')
    .map((toast) => toast.textContent)

it('shows a loading toast until a slow request is answered', async () => {
  let rejectRequest = () => {}
  const onRejected = vi.fn()
  takeStep(() => new Promise((_, reject) => (rejectRequest = () => reject({ code: 'X' }))), {
    kind: 'step',
    onRejected,
  })
  await vi.advanceTimersByTimeAsync(50_000)
  expect(visibleToasts()).toHaveLength(1)
  rejectRequest()
  await flushPromises()
  await vi.advanceTimersByTimeAsync(1000)
  expect([visibleToasts(), onRejected.mock.calls.length]).toEqual([[], 1])
})

it('shows no second error after a connection error', async () => {
  const onRejected = vi.fn()
  await takeStep(() => Promise.reject(new TransportError('no connection')), { kind: 'step', onRejected })
  expect(onRejected).not.toHaveBeenCalled()
})

it('asks for confirmation before it repeats a request that may have reached the server', async () => {
  const send = vi.fn(() => Promise.reject(new TransportError('no answer', undefined, undefined, true)))
  const dialogText = () =>
    document.querySelector<HTMLElement>('.van-dialog:not([style*="none"])')?.textContent
  await takeStep(send, { kind: 'step', subject: 'this' })
  expect([send.mock.calls.length, dialogText()]).toEqual([1, undefined])
  for (const [button, times] of [
    ['cancel', 1],
    ['confirm', 2],
  ]) {
    const step = takeStep(send, { kind: 'step', subject: 'this' })
    await vi.advanceTimersByTimeAsync(500)
    expect(dialogText()).toContain('可能已经送达')
    document.querySelector<HTMLElement>(`.van-dialog__${button}`)?.click()
    await vi.advanceTimersByTimeAsync(500)
    await step
    expect(send).toHaveBeenCalledTimes(Number(times))
  }
})
