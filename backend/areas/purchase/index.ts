import { purchaseLookups } from './lookups.ts'
import { oilOrders } from './oilOrders.ts'
import { orders } from './orders.ts'

export const purchase = [purchaseLookups, orders, oilOrders]
