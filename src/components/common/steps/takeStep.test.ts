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
const shown = () =>
  [...document.querySelectorAll<HTMLElement>('.van-toast')]
    .filter((toast) => toast.style.display !== 'none')
    .map((toast) => toast.textContent)

it('says that a step is under way as long as leaving has to wait for it', async () => {
  let answer = () => {}
  const refused = vi.fn()
  takeStep(() => new Promise((_, refuse) => (answer = () => refuse({ code: 'X' }))), {
    kind: 'step',
    onRefused: refused,
  })
  await vi.advanceTimersByTimeAsync(50_000)
  expect(shown()).toHaveLength(1)
  answer()
  await flushPromises()
  await vi.advanceTimersByTimeAsync(1000)
  expect([shown(), refused.mock.calls.length]).toEqual([[], 1])
})

it('says nothing over the reason that the user has been told already', async () => {
  const refused = vi.fn()
  await takeStep(() => Promise.reject(new TransportError('no connection')), {
    kind: 'step',
    onRefused: refused,
  })
  expect(refused).not.toHaveBeenCalled()
})

it('asks before the same is sent again that may have arrived', async () => {
  const work = vi.fn(() => Promise.reject(new TransportError('no answer', undefined, undefined, true)))
  const asked = () => document.querySelector<HTMLElement>('.van-dialog:not([style*="none"])')?.textContent
  await takeStep(work, { kind: 'step', subject: 'this' })
  expect([work.mock.calls.length, asked()]).toEqual([1, undefined])
  for (const [answer, times] of [
    ['cancel', 1],
    ['confirm', 2],
  ]) {
    const step = takeStep(work, { kind: 'step', subject: 'this' })
    await vi.advanceTimersByTimeAsync(500)
    expect(asked()).toContain('可能已经送达')
    document.querySelector<HTMLElement>(`.van-dialog__${answer}`)?.click()
    await vi.advanceTimersByTimeAsync(500)
    await step
    expect(work).toHaveBeenCalledTimes(Number(times))
  }
})
