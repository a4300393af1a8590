import { interviews } from './interviews.ts'
import { crewLookups } from './lookups.ts'

export const crew = [interviews, crewLookups]
