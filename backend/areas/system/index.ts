import { circulation } from './circulation.ts'
import { folders } from './folders.ts'
import { selfInspections } from './inspections.ts'
import { photos } from './photos.ts'

export const system = [circulation, folders, selfInspections, photos]
