import { repairStatusLists } from './states.ts'

export const repair = [repairStatusLists]
