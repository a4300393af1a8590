import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { state as chartering } from '../../states.ts'

/** What stands for one state of a purchase document; `handling` is "1" while it waits for somebody, "2" after that. */
const state = (status: string, statusName: string, statusNameEn: string, handling: '1' | '2') => ({
  status,
  statusName,
  statusNameEn,
  handling,
})
/** The states of the purchase documents, by the kind of document. */
export const purchaseStates = {
  enquiry: [
    state('1', '待询价', 'To be sent', '1'),
    state('2', '询价中', 'Enquiring', '2'),
    state('3', '已截止', 'Closed', '2'),
  ],
  quotes: [
    state('1', '待报价', 'To be quoted', '1'),
    state('2', '已报价', 'Quoted', '2'),
    state('3', '未中标', 'Not chosen', '2'),
  ],
  parity: [
    state('1', '待比价', 'To be compared', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '已完成', 'Completed', '2'),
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

const charteringStates = [
  chartering('1', '待报价', 'To be quoted'),
  chartering('2', '已报价', 'Quoted'),
  chartering('3', '已截止', 'Closed'),
]

/** What the lists of purchase documents are filtered by. */
export const purchaseLookups: Area = (endpoints) => {
  endpoints.get('/purchaseParameterStatus/query/selectList', ({ queryMode, queryType }) => {
    const states = Object.entries(purchaseStates).find(([kind]) => kind === queryMode)?.[1] ?? []
    const handling = text(queryType)
    return handling === '1' || handling === '2' ? states.filter((one) => one.handling === handling) : states
  })

  // Those for oil have their states under other names.
  const oilLists = {
    Enquiry: 'enquiry',
    Offer: 'quotes',
    Parity: 'parity',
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
