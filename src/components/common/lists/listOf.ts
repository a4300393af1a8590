import { screenOf } from '../frames/screenOf'
import TableList, { type ListEntry } from './TableList.vue'

/** The screen of a list. */
export const listOf = <Row, Beside = undefined>(entry: ListEntry<Row, Beside>) =>
  screenOf(TableList<Row, Beside>, { entry }, entry.keptFor ?? (entry.opens && [entry.opens]))
