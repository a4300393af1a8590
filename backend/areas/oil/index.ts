import { bunkering } from './bunkering.ts'

export const oil = [bunkering]
