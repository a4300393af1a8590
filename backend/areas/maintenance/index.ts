import { inspections } from './inspections.ts'
import { plans } from './plans.ts'
import { timers } from './timers.ts'
import { workOrders } from './workOrders.ts'

export const maintenance = [workOrders, inspections, plans, timers]
