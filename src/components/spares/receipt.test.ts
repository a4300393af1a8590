import { expect, it } from 'vitest'
import { arrivalOf, isPartial, storedBill } from './receipt'

const line = (
  inStoreQuantity: number | string,
  notInStoreQuantity: number | string,
  purchaseQuantity = 8,
) => ({
  inStoreQuantity,
  notInStoreQuantity,
  purchaseQuantity,
})

it.each([
  // Arrived, outstanding, bought
  [5, 5, 8, '2', false],
  ['3', 5, 8, '1', true],
  [0, 5, 8, '1', true],
  ['', 8, 8, '0', false],
  [0, 0, 8, '1', false],
  [9, 8, 8, '1', false],
  ['1000', '1,250.50', 1250.5, '1', true],
  ['1,250.50', '1,250.50', 2000, '2', false],
])('%s of %s outstanding and %i bought', (arrived, outstanding, bought, flag, needsRemark) => {
  const received = line(arrived, outstanding, bought)
  expect([arrivalOf(received), isPartial(received)]).toEqual([flag, needsRemark])
})

it('numbers the lines of a receipt through all its groups', () => {
  const bill = {
    info: { inStoreId: 'r1' },
    taskId: '',
    details: [{ details: [line(8, 8), line(8, 8)] }, { details: [line(2, 8)] }],
  }
  const [first, second] = storedBill(bill).details
  expect(first.details).toMatchObject([{ resIndex: 1, shipSupplyFlag: '2' }, { resIndex: 2 }])
  expect(second).toMatchObject({ inStoreId: 'r1', children: [{ resIndex: 3 }] })
  expect(storedBill(bill)).not.toHaveProperty('taskId')
})
