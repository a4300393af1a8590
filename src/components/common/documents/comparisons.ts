import type { OperationHistoryEntry } from '../../../api/approval'
import type { Envelope } from '../../../api/request'
import type { RouteName } from '../../../routes'
import type { FieldRow } from '../rows/fields'
import type { RecordKeys } from './useRecord'

/** Whether an offer is taken, in the word that its card shows. */
export interface Adoption {
  word: string
  taken: boolean
  state?: 'flow' | 'done'
}
export const taken: Adoption = { word: 'waste.wastePriceratio.takeYes', taken: true, state: 'done' }
export const notTaken: Adoption = { word: 'waste.wastePriceratio.takeNo', taken: false }

/** One offer of a comparison. */
export interface Offer {
  id?: string | null
  from?: string | null
  /** Nothing while that is open. */
  adoption?: Adoption
  rows: FieldRow[]
  /** Stand in the part of its card that opens it. */
  sums: FieldRow[]
}

/** The comparison of what is asked for one kind of goods or work. */
export interface ComparisonKind<Data extends object> {
  title: string
  /** The titles of its tab and of the offers on it. */
  tab: string
  heading: string
  load: (id: string) => Promise<Envelope<Data>>
  keys: (comparison: Partial<Data>) => RecordKeys
  operations?: (id: string) => Promise<Envelope<OperationHistoryEntry[]>>
  about: (comparison: Partial<Data>) => [whose?: string | null, number?: string | null]
  /** The company whose currency the offers are compared in. */
  compId: (comparison: Partial<Data>) => string | null | undefined
  facts: (comparison: Partial<Data>, currency?: string | null) => FieldRow[]
  offers: (comparison: Partial<Data>) => Offer[]
  /** The screen of an offer. */
  opens: RouteName
}
