import { equals, filterRows } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { named, state, word } from '../../states.ts'
import { bilingual } from '../../words.ts'

/** The states of a repair document, from the ship's draft to its end. */
export const repairStates = {
  draft: state('1', '待提交', 'To be submitted'),
  ashore: state('3', '待提交岸基', 'To be submitted ashore'),
  first: state('5', '初审中', 'In first approval'),
  returned: state('7', '已退回', 'Returned'),
  waiting: state('9', '审核中', 'In approval'),
  approved: state('11', '已完成', 'Completed'),
  discarded: state('13', '已废弃', 'Discarded'),
}

const all = Object.values(repairStates)
const offers = [state('1', '待报价', 'To be quoted'), state('3', '已报价', 'Quoted')]

/** The keys and names of the kinds of work in a repair. */
export const projectTypes = [
  ['hull', bilingual('船体工程', 'Hull work')],
  ['engine', bilingual('轮机工程', 'Engine work')],
  ['electrical', bilingual('电气工程', 'Electrical work')],
  ['dock', bilingual('坞修工程', 'Docking')],
]

/** What the lists of repair documents are filtered by, and what their forms offer. */
export const repairLookups: Area = (endpoints, { providers, histories, stock }) => {
  for (const path of [
    'repairVoyageRepairApplyInfo/query/getApplyStatusList',
    'repairVoyageRepairProjectInfo/query/getProjectStatusList',
    'repairVoyageParityInfo/query/getStatusList',
    'repairVoyageRepairBudgetInfo/query/getStatusList',
    'repairVoyageSettlementInfo/query/getSettlementStatusList',
    'repairVoyageAcceptanceInfo/query/getStatusList',
    'repairQualityFeedbackInfo/query/getStatusList',
    'repairFinalReportInfo/query/getStatus',
    'repairYardProjectInfo/query/getStatusList',
    'repairYardParityInfo/query/getStatusList',
    'repairYardBudgetInfo/query/getStatusList',
    'repairYardSettlementInfo/query/getStatusList',
    'repairYardAcceptanceInfo/query/getStatusList',
  ])
    endpoints.get(`/${path}`, () => all)
  const yards = providers.filter((one) => one.serviceTypeIds.includes('5'))
  for (const path of [
    'repairVoyageRepairBudgetInfo',
    'repairVoyageAcceptanceInfo',
    'repairYardBudgetInfo',
    'repairYardAcceptanceInfo',
    'repairYardSettlementInfo',
  ])
    endpoints.get(`/${path}/query/getShipyardList`, () =>
      yards.map(({ servicerId, servicerName }) => ({ shipyardId: servicerId, shipyardName: servicerName })),
    )
  endpoints.get('/repairParameterCompany/query/getRepairParameterCompany', () =>
    projectTypes.map(([parameterId, parameterValue]) => ({ parameterId, parameterValue })),
  )
  endpoints.get('/repairYardApplyInfo/query/getStatus', () =>
    all.map((one) => ({ ...word(one), flag: one.statusFlag })),
  )
  // What a repair may use up is what the ship has for that device.
  const inStore = { vesselId: equals('vesselId'), deviceId: equals('deviceId') }
  endpoints.get('/supplySparepartStoreInfo/query/getPageOperateBy', (asked) => ({
    records: filterRows(stock.spares, asked, inStore).map((spare) => ({ ...spare, spId: spare.spCode })),
  }))
  // Bills of every kind have their steps there; one without an opinion says what was done.
  endpoints.get('/repairYardProjectInfo/query/getBillOperateHis', ({ id }) =>
    histories.operationsOf(id).map(({ operateDate, operateUser, verifyRemark, dealMsg, dealMsgEn }) => ({
      operateDate,
      operateUser,
      verifyRemark: verifyRemark || bilingual(dealMsg, dealMsgEn),
    })),
  )
  endpoints.get('/repairYardOfferInfo/query/getStatusList', () => offers.map(named))
}
