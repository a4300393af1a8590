import type { DeviceCost, ShipCosts } from '../../api/repair'
import { moneyFormat, toNumber } from '../../utils/money'

/** A named group of amounts with their sum. */
export interface Ledger {
  name?: string | null
  sum: string
  lines: { name?: string | null; cost?: string }[]
}

/** Returns undefined for zero costs. */
export const costOf = (money?: string | number | null) => (toNumber(money) ? moneyFormat(money) : undefined)

/** The last cell of a row holds its sum, and the last row holds the sums of all ships. */
const sumOf = (row?: ShipCosts) => moneyFormat(row?.children?.at(-1)?.costMoney)

/** The costs of each ship, by yard. */
export const byShip = (rows: ShipCosts[]): Ledger[] =>
  rows.slice(0, -1).map((row) => ({
    name: row.vesselName,
    sum: sumOf(row),
    lines: (row.children ?? [])
      .slice(0, -1)
      .map(({ shipyardName, costMoney }) => ({ name: shipyardName, cost: costOf(costMoney) })),
  }))

/** The costs of each yard, by ship. A ship without a cell for the yard has never been repaired there. */
export const byYard = (rows: ShipCosts[]): Ledger[] =>
  (rows[0]?.shipyardViews ?? []).slice(0, -1).map(({ shipyardId, shipyardName }) => {
    const cells = rows.map((row) => row.children?.find((cell) => cell.shipyardId === shipyardId))
    return {
      name: shipyardName,
      sum: moneyFormat(cells.at(-1)?.costMoney),
      lines: cells
        .slice(0, -1)
        .flatMap((cell) => (cell ? { name: cell.vesselName, cost: costOf(cell.costMoney) } : [])),
    }
  })

export const totalOfShips = (rows: ShipCosts[]) => sumOf(rows.at(-1))
export const totalOfDevices = (rows: DeviceCost[]) => moneyFormat(rows.at(-1)?.costMoney)
