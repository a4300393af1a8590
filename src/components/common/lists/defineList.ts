import { defineScreen } from '../frames/defineScreen'
import TableList, { type ListEntry } from './TableList.vue'

/** Creates a list screen from its description. */
export const defineList = <Row, Extras = undefined>(entry: ListEntry<Row, Extras>) =>
  defineScreen(TableList<Row, Extras>, { entry }, entry.keepAliveFor ?? (entry.opens && [entry.opens]))
