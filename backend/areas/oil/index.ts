import { bunkering } from './bunkering.ts'
import { oilLookups } from './lookups.ts'
import { oilReports } from './reports.ts'

export const oil = [bunkering, oilReports, oilLookups]
