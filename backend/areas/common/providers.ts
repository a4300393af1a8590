import { byId, matching, mentions, page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Provider } from '../../fleet/providers.ts'
import { say } from '../../words.ts'

const filters = {
  serviceType: (provider: Provider, type: string) => provider.serviceTypeIds.includes(type),
  enabled: same('enabled'),
  searchKeyword: mentions('servicerName', 'servicerEnName'),
}

export const serviceProviders: Area = (endpoints, { providers, files }) => {
  Object.assign(providers[0], {
    qualificationAppendixIds: files.samples(say('修船资质证书.pdf', 'Ship repair licence.pdf')),
    certificateAppendixIds: files.samples(say('营业执照.png', 'Business licence.png')),
    serviceTypeRemark: say('可承接 10 万吨级以下船舶进坞修理。', 'Docks ships of up to 100,000 dwt.'),
  })
  endpoints.get('/servicerMerchantInfo/query/getPageByCondition', (asked) => page(providers, asked, filters))
  endpoints.get('/servicerMerchantInfo/query/getBankListByCondition', (asked) =>
    matching(providers, asked, filters),
  )
  endpoints.get('/servicerMerchantInfo/query/getServicerMerchantInfoById', ({ servicerId }) =>
    byId(providers, servicerId, 'servicerId'),
  )
}
