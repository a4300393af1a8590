import type { WasteItem } from '../../api/waste'
import { attached, fact, halves } from '../common/rows/fields'

/** What a thing is like that a ship has no use for any more. */
export const described = (item: WasteItem) => [
  ...halves(
    fact('waste.wasteRegister.years', item.durableYear),
    fact('waste.common.unit', item.unit, { none: '' }),
    fact('waste.common.number', item.quantity, { zero: '--' }),
    attached('waste.common.file', item.appendixFlag),
  ),
  fact('waste.wasteRegister.reason', item.scrapReason),
]

/** When offers are taken: either end of the time may be missing. */
export const period = (start?: string | null, end?: string | null) =>
  start == null && end == null ? '--' : `${start ?? ''}~${end ?? ''}`
