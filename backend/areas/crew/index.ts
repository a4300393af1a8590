import { crewDocuments } from './documents.ts'
import { interviews } from './interviews.ts'
import { crewLookups } from './lookups.ts'
import { crewRecords } from './records.ts'
import { seafarers } from './seafarers.ts'
import { crewStatistics } from './statistics.ts'

export const crew = [seafarers, interviews, crewDocuments, crewRecords, crewStatistics, crewLookups]
