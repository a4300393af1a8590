import { interviews } from './interviews.ts'

export const crew = [interviews]
