import type { OperationHistoryEntry } from '../../../api/approval'
import type { Envelope } from '../../../api/request'
import type { RouteName } from '../../../routes'
import type { FieldRow } from '../rows/fields'
import type { RecordKeys } from './useRecord'

/** Whether an offer is accepted, and the status that its card shows. */
export interface Adoption {
  text: string
  isAccepted: boolean
  state?: 'flow' | 'done'
}
export const accepted: Adoption = { text: 'waste.wastePriceratio.takeYes', isAccepted: true, state: 'done' }
export const declined: Adoption = { text: 'waste.wastePriceratio.takeNo', isAccepted: false }

export interface Offer {
  id?: string | null
  /** The name of the supplier. */
  from?: string | null
  /** Undefined while it is undecided. */
  adoption?: Adoption
  rows: FieldRow[]
  /** The amounts in the bottom row of the card, which opens the offer. */
  sums: FieldRow[]
}

/** Describes the comparisons for one kind of goods or work. */
export interface ComparisonKind<Data extends object> {
  title: string
  /** The title of the tab. */
  tab: string
  /** The heading above the offers. */
  heading: string
  load: (id: string) => Promise<Envelope<Data>>
  keys: (comparison: Partial<Data>) => RecordKeys
  loadOperations?: (id: string) => Promise<Envelope<OperationHistoryEntry[]>>
  about: (comparison: Partial<Data>) => [owner?: string | null, number?: string | null]
  /** The company in whose currency the offers are compared. */
  compId: (comparison: Partial<Data>) => string | null | undefined
  facts: (comparison: Partial<Data>, currency?: string | null) => FieldRow[]
  offers: (comparison: Partial<Data>) => Offer[]
  /** The screen of an offer. */
  opens: RouteName
}
