import { dispatchLookups } from './lookups.ts'
import { schedulingPlans } from './schedulingPlans.ts'

export const dispatch = [dispatchLookups, schedulingPlans]
