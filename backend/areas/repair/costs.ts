import { type RequestFields, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { deviceOf } from '../../fleet/stores.ts'
import { yardsOf } from './jobs.ts'

/** The repair costs by ship, shipyard and device. */
export const repairCosts: Area = (endpoints, fleet) => {
  const yards = yardsOf(fleet).map(({ shipyardId, shipyardName }) => ({ shipyardId, shipyardName }))
  const devices = ['engine', 'turbocharger', 'generator-1', 'steering-gear']
  // The last ship has no repairs.
  const bills = fleet.ships.slice(0, -1).flatMap((ship, index) =>
    [0, 1, 2].flatMap((number) => ({
      vesselId: ship.vesselId,
      shipyardId: yards[index % 2 ? 0 : number % yards.length].shipyardId,
      deviceId: devices[(index + number) % 3],
      type: number ? 'voyage' : 'yard',
      date: dateInDays(-20 * index - 35 * number),
      cost: number ? 3865.25 * (index + number) : 286400 + 41000 * index,
    })),
  )
  const findBills = ({ repairType, vesselId, startDate, endDate }: RequestFields) =>
    bills.filter(
      (bill) =>
        (!repairType || text(repairType).split(',').includes(bill.type)) &&
        (!vesselId || bill.vesselId === vesselId) &&
        (!startDate || bill.date >= text(startDate)) &&
        (!endDate || bill.date <= text(endDate)),
    )
  const sum = (selected: typeof bills) =>
    Number(selected.reduce((total, { cost }) => total + cost, 0).toFixed(2))
  const total = { shipyardId: 'total', shipyardName: '' }

  endpoints.get('/repairCostStatistics/query/getRepairShipyardCost', (query) => {
    const found = findBills(query)
    if (!found.length) return []
    const row = (selected: typeof bills, vesselName = '') => ({
      vesselName,
      shipyardViews: [...yards, total],
      children: [
        ...yards.map((yard) => ({
          ...yard,
          vesselName,
          costMoney: sum(selected.filter(({ shipyardId }) => shipyardId === yard.shipyardId)) || null,
        })),
        { ...total, vesselName, costMoney: sum(selected) },
      ],
    })
    const ships = fleet.ships.filter(({ vesselId }) => !query.vesselId || vesselId === query.vesselId)
    const rows = ships.map((ship) =>
      row(
        found.filter(({ vesselId }) => vesselId === ship.vesselId),
        ship.vesselName,
      ),
    )
    return [...rows, row(found)]
  })
  endpoints.get('/repairCostStatistics/query/getRepairDeviceCost', (query) => {
    const found = findBills(query)
    if (!found.length) return []
    const rows = devices.map((id) => ({
      deviceName: deviceOf(id).deviceName,
      costMoney: sum(found.filter(({ deviceId }) => deviceId === id)),
    }))
    return [...rows, { deviceName: '', costMoney: sum(found) }]
  })
}
