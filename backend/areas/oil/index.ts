import { bunkering } from './bunkering.ts'
import { oilLookups } from './lookups.ts'

export const oil = [bunkering, oilLookups]
