import { orders } from './orders.ts'

export const purchase = [orders]
