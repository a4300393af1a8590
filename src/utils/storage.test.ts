import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { readJson, readText, removeStored, writeJson } from './storage'

beforeEach(() => localStorage.clear())
afterEach(() => vi.restoreAllMocks())

it('keeps a value in memory if the storage is full, and removes the old one', () => {
  writeJson('user', 'former')
  const { localStorage: storage } = window
  vi.spyOn(window, 'localStorage', 'get').mockReturnValue({
    getItem: (key: string) => storage.getItem(key),
    removeItem: (key: string) => storage.removeItem(key),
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

it('works without a storage that the browser blocks', () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('denied', 'SecurityError')
  })
  expect(readText('xieyi')).toBe(null)
  writeJson('xieyi', 1)
  expect(readJson('xieyi')).toBe(1)
  removeStored('xieyi')
  expect(readText('xieyi')).toBe(null)
})
