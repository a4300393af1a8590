import type { Area } from '../../area.ts'
import { named, state, word } from '../../states.ts'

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

/** What the lists of repair documents are filtered by. */
export const repairStatusLists: Area = (endpoints) => {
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
  endpoints.get('/repairYardApplyInfo/query/getStatus', () => all.map(word))
  endpoints.get('/repairYardOfferInfo/query/getStatusList', () => offers.map(named))
}
