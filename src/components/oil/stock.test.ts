import { expect, it } from 'vitest'
import { byShip } from './stock'

const oil = (oilNameId: string) => ({ oilNameId, stockpileOilConsume: 1 })

it("sorts what the ships have on board by ship and half-year, and leaves out other companies' oils", () => {
  const rows = [
    { vesselName: 'Lancang 7', month: '2026-12', stockpileStatistics: [oil('light'), oil('theirs')] },
    { vesselName: 'Beichen 23', month: '2026-12', stockpileStatistics: [oil('theirs')] },
    { vesselName: 'Lancang 7', month: '2026-06', stockpileStatistics: [oil('heavy')] },
    { vesselName: 'Lancang 7', month: '2026-06', stockpileStatistics: null },
    { vesselName: 'Beichen 23' },
  ]
  expect(byShip(rows, ['heavy', 'light'])).toEqual([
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
