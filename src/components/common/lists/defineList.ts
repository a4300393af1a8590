import { defineScreen } from '../frames/defineScreen'
import TableList, { type ListConfig } from './TableList.vue'

/** Creates a list screen from its description. */
export const defineList = <Row, Extras = undefined>(config: ListConfig<Row, Extras>) =>
  defineScreen(TableList<Row, Extras>, { config }, config.keepAliveFor ?? (config.opens && [config.opens]))
