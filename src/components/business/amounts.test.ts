import { expect, it } from 'vitest'
import { amountAsSent } from './amounts'

it.each([
  [1200, '1,200.00'],
  ['1234.5', '1,234.5'],
  [12.345, '12.345'],
  [-1234567.5, '-1,234,567.5'],
  ['-0.5', '-0.5'],
  ['.5', '0.5'],
  [0, '0.00'],
  ['', '0.00'],
  [null, '0.00'],
  ['abc', '0.00'],
])('%j is shown as %s', (sent, shown) => {
  expect(amountAsSent(sent)).toBe(shown)
})
