import { circulation } from './circulation.ts'
import { folders } from './folders.ts'
import { selfInspections } from './inspections.ts'
import { systemLookups } from './lookups.ts'
import { photos } from './photos.ts'

export const system = [systemLookups, circulation, folders, selfInspections, photos]
