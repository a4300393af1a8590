import { repairCosts } from './costs.ts'
import { qualityFeedback } from './feedback.ts'
import { repairLookups } from './lookups.ts'
import { finalReports } from './reports.ts'
import { selfRepairs } from './self.ts'
import { unfinishedRepairs } from './unfinished.ts'
import { voyageRepairs } from './voyage.ts'
import { yardRepairs } from './yard.ts'

export const repair = [
  repairLookups,
  selfRepairs,
  voyageRepairs,
  yardRepairs,
  unfinishedRepairs,
  repairCosts,
  qualityFeedback,
  finalReports,
]
