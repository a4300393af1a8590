import type { Area } from '../../area.ts'
import { inspections } from './inspections.ts'
import { plans } from './plans.ts'
import { timers } from './timers.ts'
import { workOrders } from './workOrders.ts'

/** A completed work order updates its plan. */
const jobs: Area = (endpoints, fleet) => workOrders(endpoints, fleet, plans(endpoints, fleet))

export const maintenance = [jobs, inspections, timers]
