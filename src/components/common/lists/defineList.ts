import { defineScreen } from '../frames/defineScreen'
import TableList, { type ListConfig } from './TableList.vue'

/** Creates a list screen from its description. */
export const defineList = <Row, Field extends string, FilterField extends string, Extras = undefined>(
  config: ListConfig<Row, Extras, Field, FilterField>,
) =>
  defineScreen(
    TableList<Row, Extras>,
    { config: config as ListConfig<Row, Extras> },
    config.keepAliveFor ?? (config.opens && [config.opens]),
  )
