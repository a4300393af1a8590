import { moneyFormat } from '../../utils/money'
import type { FieldRow } from '../common/rows/fields'
import { amountAsSent } from './amounts'

type Value = string | number | null | undefined
export type Cell = Omit<FieldRow, 'label'>
/** Values, or cells with more to them, by the last part of their labels' keys. */
type Cells = Record<string, Value | Cell>

/** Writes the rows whose labels stand in one group of the business texts. */
const written = (cellOf: (value: Value) => Cell) => (group: string, cells: Cells) =>
  Object.entries(cells).map(
    ([name, cell]): FieldRow => ({
      label: `business.${group}.${name}`,
      ...(typeof cell === 'object' && cell ? cell : cellOf(cell)),
    }),
  )

/** Values as they were sent: an absent one leaves its place blank. */
export const plain = written((value) => ({ value, none: '' }))
/** An absent value stands as "--", and so does a 0. */
export const dashed = written((value) => ({ value: value || undefined }))

export const money = (value: Value, unit?: string | null): Cell => ({
  value: value ? moneyFormat(value) : undefined,
  unit,
})
export const sentMoney = (value: Value, unit?: string | null): Cell => ({ value: amountAsSent(value), unit })
