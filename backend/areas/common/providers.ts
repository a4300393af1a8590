import { byId, equals, filterRows, includesKeyword, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Provider } from '../../fleet/providers.ts'
import { bilingual } from '../../words.ts'

const filters = {
  serviceType: (provider: Provider, type: string) => provider.serviceTypeIds.includes(type),
  enabled: equals('enabled'),
  searchKeyword: includesKeyword('servicerName', 'servicerEnName'),
}

export const serviceProviders: Area = (endpoints, { providers, files }) => {
  Object.assign(providers[0], {
    qualificationAppendixIds: files.addSamples(bilingual('修船资质证书.pdf', 'Ship repair licence.pdf')),
    certificateAppendixIds: files.addSamples(bilingual('营业执照.png', 'Business licence.png')),
    serviceTypeRemark: bilingual('可承接 10 万吨级以下船舶进坞修理。', 'Docks ships of up to 100,000 dwt.'),
  })
  endpoints.get('/servicerMerchantInfo/query/getPageByCondition', (query) =>
    pageOf(providers, query, filters),
  )
  endpoints.get('/servicerMerchantInfo/query/getBankListByCondition', (query) =>
    filterRows(providers, query, filters),
  )
  endpoints.get('/servicerMerchantInfo/query/getServicerMerchantInfoById', ({ servicerId }) =>
    byId(providers, servicerId, 'servicerId'),
  )
}
