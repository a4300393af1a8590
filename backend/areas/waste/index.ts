import { wasteLookups } from './lookups.ts'

export const waste = [wasteLookups]
