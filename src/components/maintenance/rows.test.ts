import { expect, it, vi } from 'vitest'
import { readingIcon, remainingStock } from './rows'

it.each([
  ['2026-03-17', 0, true],
  ['2026-03-18', 0, false],
  ['2026-03-11', 7, false],
  ['2026-03-10', 7, true],
  ['2026-03-10 16:20:00', 7, true],
  ['2025-01-01', null, false],
  [null, 7, false],
])('a timer read on %s, to be read every %s days, has a warning: %s', (clockRecordDate, warnTime, warns) => {
  vi.setSystemTime('2026-03-18T15:00')
  expect(Boolean(readingIcon({ clockRecordDate, warnTime }))).toBe(warns)
})

it.each([
  ['1,250.50', '0.5', 1250],
  [0.3, 0.2, 0.1],
  [2, null, 2],
])('a stock of %s minus %s leaves %d', (storeQuantity, outStoreQuantity, left) =>
  expect(remainingStock({ storeQuantity, outStoreQuantity })).toBe(left),
)
