import type { OilStock } from '../../api/oilStatistics'

/** What one ship had on board in June and in December. */
export interface ShipStock {
  vesselName: string
  months: { month: string; oils: NonNullable<OilStock['stockpileStatistics']> }[]
}

/**
 * The rows ship by ship, with June before December and of the oils only those of the company. Of two rows for one month
 * the later one counts.
 */
export function byShip(rows: OilStock[], oilIds: (string | null | undefined)[]) {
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
