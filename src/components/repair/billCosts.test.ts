/*
 * Checks the totals of repair bills with amounts given as text, as numbers, empty or missing.
 */
import { expect, it } from 'vitest'
import { totalCost, updateTotals } from './billCosts'

it('totals spare parts and other costs without rounding errors, and ignores child items', () => {
  const details = [
    { children: [{ spCost: '0.1', children: [{ spCost: '50' }] }, { spCost: 0.2 }, { spCost: '' }] },
    { children: null },
    { children: [{ spCost: '100.55' }] },
  ]
  // 0.1 + 0.2 + 100.55 + 30 = 130.85. The nested 50 is left out, and the empty cost adds nothing.
  expect(totalCost({ info: { otherAmount: '30' }, details })).toBe(130.85)
  expect(totalCost({ info: {}, details })).toBe(100.85)
  expect(totalCost({})).toBe(0)
})

it('totals the costs of a yard by project type', () => {
  const bill = {
    info: {
      costDetails: [
        { projectTypeId: 'dock', projectCostAdd: '10.00' },
        { projectTypeId: 'hull', projectCost: '7' },
        { projectTypeId: 'other', projectCost: '3' },
      ],
    },
    details: [
      { projectTypeId: 'dock', children: [{ projectCost: '100' }, { projectCost: '50.5' }, {}] },
      { projectTypeId: 'hull', children: [] },
    ],
  }
  updateTotals(bill, 'projectCost')
  // 100 + 50.5 gives the text "150.50"; a group without items gets the number 0.
  expect(bill.details).toMatchObject([{ projectCost: '150.50' }, { projectCost: 0 }])
  // Dock adds 10.00 to 150.50. Hull loses its old 7, while "other" has no group and keeps its 3.
  expect(bill.info.costDetails).toMatchObject([
    { projectCost: '150.50', subtotals: '160.50' },
    { projectCost: 0, subtotals: '0.00' },
    { projectCost: '3', subtotals: '3.00' },
  ])
})
