import { defineComponent, h } from 'vue'
import type { Envelope, PageResult } from '../../../api/request'
import type { Args } from '../../../app/visits'
import type { RouteName } from '../../../routes'
import type { FieldRow } from '../rows/fields'
import type { Panel } from './FilterPanel.vue'
import type { Sign } from './RecordCard.vue'
import TableList from './TableList.vue'
import type { Choices, Query } from './usePagedList'

/**
 * A list whose cards show a heading, rows and a state and open a document. What depends on the user or the language
 * stands in functions: they run when the screen opens.
 */
export interface ListEntry<Row, Beside = undefined> {
  title: string | (() => string)
  ask: (query: Query) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** Every field of the request as it is first sent. */
  query: () => Query | Promise<Query>
  filters?: () => Record<string, Choices>
  /** The fields that a choice empties, since they belonged to the former one. */
  clears?: Record<string, string[]>
  panel?: () => Panel
  /** Further fields that confirming the panel sets, by those of the request as it stands. */
  confirms?: (query: Query) => Query
  /** The hint in the search box; without it there is none. */
  search?: string
  unpaged?: boolean
  /** What the cards show besides their own records, such as the names of currencies. */
  beside?: () => Promise<Beside>
  /** The text under the last card, where it isn't the usual one; an empty one shows none. */
  end?: string
  /** Nothing stands where there are no records. */
  blank?: boolean
  heading: (row: Row) => string | null | undefined
  /** A warning before the heading. */
  sign?: (row: Row) => Sign | undefined
  /** A word beside the heading that makes a record stand out. */
  badge?: (row: Row) => string
  rows: (row: Row, beside?: Beside) => FieldRow[]
  state?: (row: Row) => FieldRow
  /** What opens in place of the card, such as each quotation for an enquiry, with what its screen is handed. */
  parts?: (row: Row) => { rows: FieldRow[]; args: Args }[]
  /** The screen of a record. Back from it the list stands as it was left. */
  opens?: RouteName
  /** What that screen is handed, where it isn't the record's `id`. */
  args?: (row: Row) => Args
  /** What a tap on a card does, where it doesn't always open the same screen. */
  tap?: (row: Row) => void
}

/** The screen of a list. */
export const listOf = <Row, Beside = undefined>(entry: ListEntry<Row, Beside>) =>
  defineComponent({
    keptFor: entry.opens && [entry.opens],
    render: () => h(TableList<Row, Beside>, { entry }),
  })
