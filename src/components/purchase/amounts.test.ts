import { expect, it } from 'vitest'
import {
  converted,
  discounted,
  orderTotal,
  product,
  quotedTotal,
  roundedIfAny,
  statementTotal,
} from './amounts'

it('rounds the total of an order once, but each line of a statement', () => {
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
  [roundedIfAny(product(3, 1.005)), '3.01'],
  [roundedIfAny(product(1, 0.125)), '0.13'],
  [roundedIfAny(product('12', '486.5')), '5838.00'],
  [roundedIfAny(product(undefined, 3)), undefined],
  [roundedIfAny(converted(1000, 6.5)), '153.85'],
  [roundedIfAny(converted(1000, '')), undefined],
  [roundedIfAny(converted(undefined, 4)), '0.00'],
  [roundedIfAny(product('1,200', '1,000.50')), '1200600.00'],
])('formats %s as %s', (amount, expected) => expect(amount).toBe(expected))

it('applies a discount with the same rounding as suppliers', () => {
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
