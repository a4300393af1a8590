import { schedulingPlans } from './schedulingPlans.ts'
import { supplies } from './supplies.ts'

export const dispatch = [schedulingPlans, supplies]
