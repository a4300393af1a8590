import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { forget, kept, store, stored } from './storage'

beforeEach(() => localStorage.clear())
afterEach(() => vi.restoreAllMocks())

it('keeps for this run what the phone has no room for, and nothing older in its place', () => {
  store('user', 'former')
  const { localStorage: phone } = window
  vi.spyOn(window, 'localStorage', 'get').mockReturnValue({
    getItem: (key: string) => phone.getItem(key),
    removeItem: (key: string) => phone.removeItem(key),
    setItem() {
      throw new DOMException('full', 'QuotaExceededError')
    },
  } as unknown as Storage)
  store('user', 'new')
  expect([stored('user'), localStorage.getItem('user')]).toEqual(['new', null])
  vi.restoreAllMocks()
  store('user', 'newest')
  expect([stored('user'), localStorage.getItem('user')]).toEqual(['newest', '"newest"'])
})

it('does without a storage that may not be used', () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('denied', 'SecurityError')
  })
  expect(kept('xieyi')).toBe(null)
  store('xieyi', 1)
  expect(stored('xieyi')).toBe(1)
  forget('xieyi')
  expect(kept('xieyi')).toBe(null)
})
