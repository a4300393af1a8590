import type { Area } from '../../area.ts'
import { applications } from './applications.ts'
import { checks } from './checks.ts'
import { sparesLookups } from './lookups.ts'
import { materials } from './materials.ts'
import { receipts } from './receipts.ts'
import { stock } from './stock.ts'

/** Approved applications create receipts. */
const requests: Area = (endpoints, fleet) => applications(endpoints, fleet, receipts(endpoints, fleet))

export const spares = [requests, checks, materials, stock, sparesLookups]
