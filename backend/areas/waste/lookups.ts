import type { Area } from '../../area.ts'
import { approvalStates, state } from '../../states.ts'

const documents = Object.values(approvalStates)
const enquiries = [
  state('1', '待询价', 'To be sent'),
  state('2', '询价中', 'Enquiring'),
  state('3', '已截止', 'Closed'),
]
const offers = [state('1', '待报价', 'To be quoted'), state('2', '已报价', 'Quoted')]

/** What the lists of waste materials are filtered by. */
export const wasteLookups: Area = (endpoints) => {
  endpoints.get('/wasteMaterialsRegisterInfo/query/getStatusList', () => documents)
  endpoints.get('/wasteApply/query/getWasteApplyStatusList', () => documents)
  endpoints.get('/wasteMaterialsEnquiryInfo/query/getStatusList', () => enquiries)
  endpoints.get('/wasteMaterialsOfferInfo/query/getStatusByCompId', () => offers)
  endpoints.get('/wasteMaterialsParityInfo/query/getStatusByCompId', () => documents)
}
