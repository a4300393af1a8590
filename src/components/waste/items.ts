import type { WasteItem } from '../../api/waste'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'

type Cell = (label: string, value: unknown) => FieldRow

const counted: Cell = (label, value) => fact(label, value, { zero: '--' })
const named: Cell = (label, value) => fact(label, value, { none: '' })
/** A value for which "--" stands only where none was sent: an empty text and a 0 show as they are. */
export const received: Cell = (label, value) => fact(label, value, { none: value === '' ? '' : '--' })

/** What a thing is like that a ship has no use for any more. */
export const described = (item: WasteItem, cell = counted, unit = named) => [
  ...halves(
    cell('waste.wasteRegister.years', item.durableYear),
    unit('waste.common.unit', item.unit),
    cell('waste.common.number', item.quantity),
    attached('waste.common.file', item.appendixFlag),
  ),
  cell('waste.wasteRegister.reason', item.scrapReason),
]

/** When offers are taken: either end of the time may be missing. */
export const period = (start?: string | null, end?: string | null) =>
  start == null && end == null ? '--' : `${start ?? ''}~${end ?? ''}`
