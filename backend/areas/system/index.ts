import { circulation } from './circulation.ts'
import { folders } from './folders.ts'

export const system = [circulation, folders]
