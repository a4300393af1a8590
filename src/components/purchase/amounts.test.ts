import { expect, it } from 'vitest'
import { converted, discounted, orderTotal, printed, product, quotedTotal, statementTotal } from './amounts'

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
  [printed(product('1,200', '1,000.50')), '1200600.00'],
])('%s', (shown, expected) => expect(shown).toBe(expected))

it('takes a discount in the order in which suppliers reckon', () => {
  expect(discounted(6.1, 95)).toBe('5.79')
  expect([quotedTotal(6.1, 5, 95), quotedTotal(6.1, 5)]).toEqual(['28.97', '30.50'])
  expect([discounted('1,200.00', 95), quotedTotal('1,200', 2)]).toEqual(['1140.00', '2400.00'])
  expect([discounted('10', 100), discounted(0, 95), quotedTotal(0.125, 1)]).toEqual(['10.00', '0.00', '0.13'])
  expect([discounted(null, 95), discounted(6.1, ''), quotedTotal(6.1, undefined, 95)]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
})
