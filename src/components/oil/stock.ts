import type { OilStock } from '../../api/oilStatistics'

/** The oil stock of a ship in June and December. */
export interface ShipStock {
  vesselName: string
  months: { month: string; oils: NonNullable<OilStock['stockpileStatistics']> }[]
}

/**
 * Groups the rows by ship, with June before December, and keeps only the given oils. If a month occurs twice, its last
 * row is used.
 */
export function groupByShip(rows: OilStock[], oilIds: (string | null | undefined)[]) {
  const ships = new Map<string, ShipStock['months']>()
  for (const { vesselName, month, stockpileStatistics } of rows) {
    const months = ships.get(vesselName ?? '') ?? []
    ships.set(vesselName ?? '', months)
    months[month?.slice(5, 7) === '12' ? 1 : 0] = {
      month: month ?? '',
      oils: (stockpileStatistics ?? []).filter((oil) => oilIds.includes(oil.oilNameId)),
    }
  }
  return [...ships].map(([vesselName, months]): ShipStock => ({ vesselName, months: months.filter(Boolean) }))
}
