import { applications } from './applications.ts'
import { sparesLookups } from './lookups.ts'

export const spares = [applications, sparesLookups]
