import { applications } from './applications.ts'
import { sparesLookups } from './lookups.ts'
import { stock } from './stock.ts'

export const spares = [applications, stock, sparesLookups]
