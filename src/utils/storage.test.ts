import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { readJson, readText, removeStored, writeJson } from './storage'

beforeEach(() => localStorage.clear())
afterEach(() => vi.restoreAllMocks())

it('keeps for this run what the phone has no room for, and nothing older in its place', () => {
  writeJson('user', 'former')
  const { localStorage: phone } = window
  vi.spyOn(window, 'localStorage', 'get').mockReturnValue({
    getItem: (key: string) => phone.getItem(key),
    removeItem: (key: string) => phone.removeItem(key),
    setItem() {
      throw new DOMException('full', 'QuotaExceededError')
    },
  } as unknown as Storage)
  writeJson('user', 'new')
  expect([readJson('user'), localStorage.getItem('user')]).toEqual(['new', null])
  vi.restoreAllMocks()
  writeJson('user', 'newest')
  expect([readJson('user'), localStorage.getItem('user')]).toEqual(['newest', '"newest"'])
})

it('does without a storage that may not be used', () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('denied', 'SecurityError')
  })
  expect(readText('xieyi')).toBe(null)
  writeJson('xieyi', 1)
  expect(readJson('xieyi')).toBe(1)
  removeStored('xieyi')
  expect(readText('xieyi')).toBe(null)
})
