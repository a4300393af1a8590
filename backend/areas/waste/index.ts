import { wasteOffers } from './offers.ts'
import { wasteRegisters } from './registers.ts'

export const waste = [wasteRegisters, wasteOffers]
