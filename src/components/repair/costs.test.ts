/*
 * Checks that one cost table gives consistent results when grouped by ship, grouped by yard and
 * summed up.
 */
import { expect, it } from 'vitest'
import { byShip, byYard, totalOfShips } from './costs'

const yard = (shipyardId: string) => ({ shipyardId, shipyardName: `yard ${shipyardId}` })
const cell = (shipyardId: string, vesselName: string, costMoney: number | string | null) => ({
  ...yard(shipyardId),
  vesselName,
  costMoney,
})
/**
 * The last cell of a row and the last row hold sums: 1000.5 + 1200 = 2200.5. The first row alone
 * names the yards, and ship B has no cell for yard 1.
 */
const table = [
  {
    vesselName: 'A',
    shipyardViews: [yard('1'), yard('2'), yard('sum')],
    children: [cell('1', 'A', 1000.5), cell('2', 'A', 0), cell('sum', 'A', 1000.5)],
  },
  { vesselName: 'B', children: [cell('2', 'B', '1,200'), cell('sum', 'B', 1200)] },
  { children: [cell('1', '', 1000.5), cell('2', '', 1200), cell('sum', '', 2200.5)] },
]

it('groups the same costs by ship and by yard', () => {
  expect(byShip(table)).toEqual([
    { name: 'A', sum: '1,000.50', lines: [{ name: 'yard 1', cost: '1,000.50' }, { name: 'yard 2' }] },
    { name: 'B', sum: '1,200.00', lines: [{ name: 'yard 2', cost: '1,200.00' }] },
  ])
  // Ship B is missing under yard 1 for lack of a cell, but ship A stays under yard 2 with its zero
  // cost. `toEqual` ignores undefined properties, so `{ name: 'A' }` matches a line whose `cost`
  // is undefined.
  expect(byYard(table)).toEqual([
    { name: 'yard 1', sum: '1,000.50', lines: [{ name: 'A', cost: '1,000.50' }] },
    { name: 'yard 2', sum: '1,200.00', lines: [{ name: 'A' }, { name: 'B', cost: '1,200.00' }] },
  ])
  expect(totalOfShips(table)).toBe('2,200.50')
  expect([byShip([]), byYard([]), totalOfShips([])]).toEqual([[], [], '0.00'])
})
