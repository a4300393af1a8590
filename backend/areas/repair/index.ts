import { repairLookups } from './lookups.ts'
import { voyageRepairs } from './voyage.ts'
import { yardRepairs } from './yard.ts'

export const repair = [repairLookups, voyageRepairs, yardRepairs]
