import { repairCosts } from './costs.ts'
import { qualityFeedback } from './feedback.ts'
import { repairLookups } from './lookups.ts'
import { owedRepairs } from './owed.ts'
import { finalReports } from './reports.ts'
import { selfRepairs } from './self.ts'
import { voyageRepairs } from './voyage.ts'
import { yardRepairs } from './yard.ts'

export const repair = [
  repairLookups,
  selfRepairs,
  voyageRepairs,
  yardRepairs,
  owedRepairs,
  repairCosts,
  qualityFeedback,
  finalReports,
]
