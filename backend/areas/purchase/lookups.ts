import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { state as chartering } from '../../states.ts'
import { bilingual } from '../../words.ts'

/** A state of a purchase document. `handling` is "1" while the document waits for a user, otherwise "2". */
const state = (status: string, statusName: string, statusNameEn: string, handling: '1' | '2') => ({
  status,
  statusName,
  statusNameEn,
  handling,
})
/** The states by kind of document. */
export const purchaseStates = {
  enquiry: [
    state('1', '待询价', 'To be sent', '1'),
    state('2', '询价中', 'Open', '2'),
    state('3', '已截止', 'Closed', '2'),
  ],
  quotes: [
    state('1', '待报价', 'To be quoted', '1'),
    state('2', '已报价', 'Quoted', '2'),
    state('3', '未中标', 'Not chosen', '2'),
  ],
  parity: [
    state('42', '待比价', 'To be compared', '1'),
    state('43', '审核中', 'In approval', '1'),
    state('35', '已退回', 'Returned', '1'),
    state('45', '已完成', 'Completed', '2'),
  ],
  oilParity: [
    state('13', '待比价', 'To be compared', '1'),
    state('14', '审核中', 'In approval', '1'),
    state('15', '已退回', 'Returned', '1'),
    state('16', '已完成', 'Completed', '2'),
  ],
  purchas: [
    state('1', '待提交', 'To be submitted', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '待供货', 'To be delivered', '2'),
    state('5', '已完成', 'Completed', '2'),
  ],
  bill: [
    state('1', '待提交', 'To be submitted', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '待付款', 'To be paid', '2'),
    state('5', '已付款', 'Paid', '2'),
  ],
}

export const charteringStates = [
  chartering('1', '待报价', 'To be quoted'),
  chartering('2', '已报价', 'Quoted'),
  chartering('3', '已截止', 'Closed'),
]

/** The indexes of the states in `purchaseStates`. */
const stateIndexes = { draft: 0, waiting: 1, returned: 2, approved: 3, done: 4 }

export function purchaseStateFields(
  kind: keyof typeof purchaseStates,
  documentState: keyof typeof stateIndexes,
) {
  const { status, statusName, statusNameEn } = purchaseStates[kind][stateIndexes[documentState]]
  return { status, statusName: bilingual(statusName, statusNameEn) }
}

/** The states for the filters of the lists. */
export const purchaseLookups: Area = (endpoints) => {
  endpoints.get('/purchaseParameterStatus/query/selectList', ({ queryMode, queryType }) => {
    const states = Object.entries(purchaseStates).find(([kind]) => kind === queryMode)?.[1] ?? []
    const handling = text(queryType)
    return handling === '1' || handling === '2'
      ? states.filter((state) => state.handling === handling)
      : states
  })

  // Oil documents have other field names.
  const oilLists = {
    Enquiry: 'enquiry',
    Offer: 'quotes',
    Parity: 'oilParity',
    Purchas: 'purchas',
    Settle: 'bill',
  } as const
  for (const [path, kind] of Object.entries(oilLists))
    endpoints.get(`/purchaseOil${path}Info/query/getStatusList`, () =>
      purchaseStates[kind].map(({ status, statusName, statusNameEn }) => ({
        statusFlag: status,
        status: statusName,
        statusEn: statusNameEn,
        statusName,
        statusNameEn,
      })),
    )
  endpoints.get('/purchaseCharteringEnquiryInfo/query/getStatusList', () => charteringStates)
  endpoints.get('/purchaseCharteringQuotationInfo/query/getStatusByCompId', () => charteringStates)
}
