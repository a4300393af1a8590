import { byId, matching, mentions, page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Provider } from '../../fleet/providers.ts'

const filters = {
  serviceType: (provider: Provider, type: string) => provider.serviceTypeIds.includes(type),
  enabled: same('enabled'),
  searchKeyword: mentions('servicerName', 'servicerEnName'),
}

export const serviceProviders: Area = (endpoints, { providers }) => {
  endpoints.get('/servicerMerchantInfo/query/getPageByCondition', (asked) => page(providers, asked, filters))
  endpoints.get('/servicerMerchantInfo/query/getBankListByCondition', (asked) =>
    matching(providers, asked, filters),
  )
  endpoints.get('/servicerMerchantInfo/query/getServicerMerchantInfoById', ({ servicerId }) =>
    byId(providers, servicerId, 'servicerId'),
  )
}
