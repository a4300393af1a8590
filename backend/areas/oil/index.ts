import { bunkering } from './bunkering.ts'
import { oilLookups } from './lookups.ts'
import { oilReports } from './reports.ts'
import { oilStatistics } from './statistics.ts'

export const oil = [bunkering, oilReports, oilStatistics, oilLookups]
