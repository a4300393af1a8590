import type { Area } from '../../area.ts'
import { bilingual } from '../../words.ts'

export const oils = [
  { id: 'vlsfo', oilName: bilingual('低硫重质燃料油', 'Very low sulphur fuel oil'), oilMarkReal: 'RMG 380' },
  { id: 'mgo', oilName: bilingual('船用轻柴油', 'Marine gas oil'), oilMarkReal: 'DMA' },
  { id: 'cylinder', oilName: bilingual('气缸油', 'Cylinder oil'), oilMarkReal: 'BN70' },
]

/** The option lists of the oil functions. */
export const oilLookups: Area = (endpoints, { companies }) => {
  endpoints.get('/oilName/query/page', () => ({ records: oils, total: oils.length }))
  endpoints.get('/oilQuarterOperatingStatistic/query/getCompanyList', () => companies)
}
