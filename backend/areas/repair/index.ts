import { qualityFeedback } from './feedback.ts'
import { repairLookups } from './lookups.ts'
import { finalReports } from './reports.ts'
import { voyageRepairs } from './voyage.ts'
import { yardRepairs } from './yard.ts'

export const repair = [repairLookups, voyageRepairs, yardRepairs, qualityFeedback, finalReports]
