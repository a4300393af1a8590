import { expect, it } from 'vitest'
import { groupByShip } from './stock'

const oil = (oilNameId: string) => ({ oilNameId, stockpileOilConsume: 1 })

it('groups the oil stock by ship and half-year, without the oils of other companies', () => {
  const rows = [
    { vesselName: 'Lancang 7', month: '2026-12', stockpileStatistics: [oil('light'), oil('other')] },
    { vesselName: 'Beichen 23', month: '2026-12', stockpileStatistics: [oil('other')] },
    { vesselName: 'Lancang 7', month: '2026-06', stockpileStatistics: [oil('heavy')] },
    { vesselName: 'Lancang 7', month: '2026-06', stockpileStatistics: null },
    { vesselName: 'Beichen 23' },
  ]
  expect(groupByShip(rows, ['heavy', 'light'])).toEqual([
    {
      vesselName: 'Lancang 7',
      months: [
        { month: '2026-06', oils: [] },
        { month: '2026-12', oils: [oil('light')] },
      ],
    },
    {
      vesselName: 'Beichen 23',
      months: [
        { month: '', oils: [] },
        { month: '2026-12', oils: [] },
      ],
    },
  ])
})
