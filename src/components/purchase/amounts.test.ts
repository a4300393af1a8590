import { expect, it } from 'vitest'
import { converted, orderTotal, printed, product, statementTotal } from './amounts'

it('adds the lines of an order unrounded, those of a statement each rounded', () => {
  const line = (quantity: number, unitPrice?: number) => ({
    verifyQuantity: quantity,
    inStoreQuantity: quantity,
    unitPrice,
  })
  const halves = [line(1, 0.005), line(1, 0.005)]
  expect(orderTotal(halves)).toBe('0.01')
  expect(statementTotal(halves)).toBe(0.02)
  expect(statementTotal([line(1, 12.1), line(1, 0.2)])).toBe(12.3)
  expect(orderTotal([line(0.1, 1), line(0.2, 1), line(3)])).toBe('0.30')
  expect([orderTotal([]), statementTotal([]), statementTotal([line(3)])]).toEqual(['0.00', undefined, 0])
})

it.each([
  [printed(product(3, 1.005)), '3.01'],
  [printed(product(1, 0.125)), '0.13'],
  [printed(product('12', '486.5')), '5838.00'],
  [printed(product(undefined, 3)), undefined],
  [printed(converted(1000, 6.5)), '153.85'],
  [printed(converted(1000, '')), undefined],
  [printed(converted(undefined, 4)), '0.00'],
])('%s', (shown, expected) => expect(shown).toBe(expected))
