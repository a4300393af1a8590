import { contracts } from './contracts.ts'
import { freight } from './freight.ts'
import { ports } from './ports.ts'
import { rents } from './rents.ts'
import { statistics } from './statistics.ts'
import { summary } from './summary.ts'

export const business = [contracts, freight, rents, ports, statistics, summary]
