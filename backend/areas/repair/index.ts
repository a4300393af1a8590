import { repairLookups } from './lookups.ts'

export const repair = [repairLookups]
