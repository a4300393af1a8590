import { safetyLookups } from './lookups.ts'

export const safety = [safetyLookups]
