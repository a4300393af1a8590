import { dispatchLookups } from './lookups.ts'
import { publications } from './publications.ts'
import { reports } from './reports.ts'
import { schedulingPlans } from './schedulingPlans.ts'
import { statistics } from './statistics.ts'

export const dispatch = [dispatchLookups, schedulingPlans, publications, reports, statistics]
