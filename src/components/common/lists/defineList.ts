import { defineScreen } from '../frames/defineScreen'
import TableList, { type ListEntry } from './TableList.vue'

/** The screen of a list. */
export const defineList = <Row, Beside = undefined>(entry: ListEntry<Row, Beside>) =>
  defineScreen(TableList<Row, Beside>, { entry }, entry.keepAliveFor ?? (entry.opens && [entry.opens]))
