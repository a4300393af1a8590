import { circulation } from './circulation.ts'

export const system = [circulation]
