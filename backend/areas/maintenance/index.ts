import { inspections } from './inspections.ts'
import { workOrders } from './workOrders.ts'

export const maintenance = [workOrders, inspections]
