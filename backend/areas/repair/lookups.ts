import { equals, filterRows } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { state, toStateOption, toStatusName } from '../../states.ts'
import { bilingual } from '../../words.ts'

/** The states of repair documents. */
export const repairStates = {
  draft: state('1', '待提交', 'To be submitted'),
  toSubmit: state('3', '待提交岸基', 'To be submitted ashore'),
  first: state('5', '初审中', 'In first approval'),
  returned: state('7', '已退回', 'Returned'),
  waiting: state('9', '审核中', 'In approval'),
  approved: state('11', '已完成', 'Completed'),
  discarded: state('13', '已废弃', 'Discarded'),
}

const all = Object.values(repairStates)
const offers = [state('1', '待报价', 'To be quoted'), state('3', '已报价', 'Quoted')]

export const projectTypes = [
  ['hull', bilingual('船体工程', 'Hull work')],
  ['engine', bilingual('轮机工程', 'Engine work')],
  ['electrical', bilingual('电气工程', 'Electrical work')],
  ['dock', bilingual('坞修工程', 'Docking')],
]

/** The option lists of repair documents. */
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
  const yards = providers.filter((provider) => provider.serviceTypeIds.includes('5'))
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
    all.map((state) => ({ ...toStateOption(state), flag: state.statusFlag })),
  )
  // A repair can use the spare parts that the ship has for this device.
  const stockFilters = { vesselId: equals('vesselId'), deviceId: equals('deviceId') }
  endpoints.get('/supplySparepartStoreInfo/query/getPageOperateBy', (query) => ({
    records: filterRows(stock.spares, query, stockFilters).map((spare) => ({ ...spare, spId: spare.spCode })),
  }))
  // The history of all repair documents. A step without a comment shows the name of the operation.
  endpoints.get('/repairYardProjectInfo/query/getBillOperateHis', ({ id }) =>
    histories.operationsOf(id).map(({ operateDate, operateUser, verifyRemark, dealMsg, dealMsgEn }) => ({
      operateDate,
      operateUser,
      verifyRemark: verifyRemark || bilingual(dealMsg, dealMsgEn),
    })),
  )
  endpoints.get('/repairYardOfferInfo/query/getStatusList', () => offers.map(toStatusName))
}
