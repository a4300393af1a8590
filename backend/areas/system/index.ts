import { systemLookups } from './lookups.ts'

export const system = [systemLookups]
