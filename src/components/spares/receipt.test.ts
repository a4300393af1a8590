import { expect, it } from 'vitest'
import { buildReceiptRequest, deliveryStatusOf, isPartial } from './receipt'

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
  // Received, outstanding, ordered
  [5, 5, 8, '2', false],
  ['3', 5, 8, '1', true],
  [0, 5, 8, '1', true],
  ['', 8, 8, '0', false],
  [0, 0, 8, '1', false],
  [9, 8, 8, '1', false],
  ['1000', '1,250.50', 1250.5, '1', true],
  ['1,250.50', '1,250.50', 2000, '2', false],
])(
  '%s received, %s outstanding, %i ordered: status %s, remark required: %s',
  (received, outstanding, ordered, status, needsRemark) => {
    const receivedLine = line(received, outstanding, ordered)
    expect([deliveryStatusOf(receivedLine), isPartial(receivedLine)]).toEqual([status, needsRemark])
  },
)

it('numbers the lines of a receipt across all groups', () => {
  const bill = {
    info: { inStoreId: 'r1' },
    taskId: '',
    details: [{ details: [line(8, 8), line(8, 8)] }, { details: [line(2, 8)] }],
  }
  const [first, second] = buildReceiptRequest(bill).details
  expect(first.details).toMatchObject([{ resIndex: 1, shipSupplyFlag: '2' }, { resIndex: 2 }])
  expect(second).toMatchObject({ inStoreId: 'r1', children: [{ resIndex: 3 }] })
  expect(buildReceiptRequest(bill)).not.toHaveProperty('taskId')
})
