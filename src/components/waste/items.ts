import type { WasteItem } from '../../api/waste'
import { fieldRow, filesRow, halfRows } from '../common/rows/fields'

export const itemRows = (item: WasteItem) => [
  ...halfRows(
    fieldRow('waste.wasteRegister.years', item.durableYear),
    fieldRow('waste.common.unit', item.unit, { ifMissing: '' }),
    fieldRow('waste.common.number', item.quantity, { ifZero: '--' }),
    filesRow('waste.common.file', item.appendixFlag),
  ),
  fieldRow('waste.wasteRegister.reason', item.scrapReason),
]

/** A range of dates, of which either may be missing. */
export const period = (start?: string | null, end?: string | null) =>
  start == null && end == null ? '--' : `${start ?? ''}~${end ?? ''}`
