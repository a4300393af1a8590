import { chartering } from './chartering.ts'
import { purchaseContracts } from './contracts.ts'
import { purchaseLookups } from './lookups.ts'
import { oilPurchases } from './oil.ts'
import { orders } from './orders.ts'

export const purchase = [purchaseLookups, orders, oilPurchases, chartering, purchaseContracts]
