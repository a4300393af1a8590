import { purchaseLookups } from './lookups.ts'
import { orders } from './orders.ts'

export const purchase = [purchaseLookups, orders]
