import { collections } from './collections.ts'
import { inspections } from './inspections.ts'
import { safetyLookups } from './lookups.ts'
import { safetyRecords } from './records.ts'
import { settlements } from './settlements.ts'
import { shipVisits } from './visits.ts'

export const safety = [safetyLookups, safetyRecords, inspections, shipVisits, collections, settlements]
