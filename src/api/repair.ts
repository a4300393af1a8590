import { read, type Sent, write } from './request'
import type { NamedStatus, OfCompany, StatusEntry, StatusWord } from './shared'

// Ship repair.

export type Shipyard = Sent<{ shipyardId: string; shipyardName: string }>

export const repairCostStatistics = {
  getRepairDeviceCost: read('/repairCostStatistics/query/getRepairDeviceCost'),
  getRepairShipyardCost: read('/repairCostStatistics/query/getRepairShipyardCost'),
}

export const repairFinalReportInfo = {
  getOneById: read('/repairFinalReportInfo/query/getOneById'),
  getPageBy: read('/repairFinalReportInfo/query/getPageBy'),
  getStatus: read<StatusEntry[], OfCompany>('/repairFinalReportInfo/query/getStatus'),
}

export const repairParameterCompany = {
  getRepairParameterCompany: read('/repairParameterCompany/query/getRepairParameterCompany'),
}

export const repairQualityFeedbackInfo = {
  getBillOperateHis: read('/repairQualityFeedbackInfo/query/getBillOperateHis'),
  getFeedbackInfo: read('/repairQualityFeedbackInfo/query/getFeedbackInfo'),
  getPageByCondition: read('/repairQualityFeedbackInfo/query/getPageByCondition'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairQualityFeedbackInfo/query/getStatusList'),
  returnFeedbackInfo: write('/repairQualityFeedbackInfo/api/returnFeedbackInfo'),
  submitFeedbackInfo: write('/repairQualityFeedbackInfo/api/submitFeedbackInfo'),
}

export const repairSelfAcceptanceInfo = {
  back: write('/repairSelfAcceptanceInfo/api/back'),
  confirm: write('/repairSelfAcceptanceInfo/api/confirm'),
  getInfoById: read('/repairSelfAcceptanceInfo/query/getInfoById'),
  getPageByCondition: read('/repairSelfAcceptanceInfo/query/getPageByCondition'),
  removeDetail: write('/repairSelfAcceptanceInfo/api/removeDetail'),
  saveEdit: write('/repairSelfAcceptanceInfo/api/saveEdit'),
}

export const repairSelfApplyInfo = {
  apply: write('/repairSelfApplyInfo/api/apply'),
  back: write('/repairSelfApplyInfo/api/back'),
  confirm: write('/repairSelfApplyInfo/api/confirm'),
  discard: write('/repairSelfApplyInfo/api/discard'),
  getInfoById: read('/repairSelfApplyInfo/query/getInfoById'),
  getPageByCondition: read('/repairSelfApplyInfo/query/getPageByCondition'),
  removeDetail: write('/repairSelfApplyInfo/api/removeDetail'),
  saveAdd: write('/repairSelfApplyInfo/api/saveAdd'),
  saveEdit: write('/repairSelfApplyInfo/api/saveEdit'),
  submit: write('/repairSelfApplyInfo/api/submit'),
}

export const repairSummaryInfo = {
  complete: write('/repairSummaryInfo/api/complete'),
  getInfos: read('/repairSummaryInfo/api/getInfos'),
}

export const repairVoyageAcceptanceInfo = {
  confirmAcceptanceReport: write('/repairVoyageAcceptanceInfo/api/confirmAcceptanceReport'),
  deleteApplyItem: write('/repairVoyageAcceptanceInfo/api/deleteApplyItem'),
  getAcceptanceInfo: read('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read('/repairVoyageAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairVoyageAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write('/repairVoyageAcceptanceInfo/api/returnAcceptanceInfo'),
  saveAcceptanceInfo: write('/repairVoyageAcceptanceInfo/api/saveAcceptanceInfo'),
  submitAcceptanceReportAudit: write('/repairVoyageAcceptanceInfo/api/submitAcceptanceReportAudit'),
}

export const repairVoyageOfferInfo = {
  getOneById: read('/repairVoyageOfferInfo/query/getOneById'),
  getPageByCondition: read('/repairVoyageOfferInfo/query/getPageByCondition'),
}

export const repairVoyageParityInfo = {
  getOneById: read('/repairVoyageParityInfo/query/getOneById'),
  getPageBy: read('/repairVoyageParityInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageParityInfo/query/getStatusList'),
}

export const repairVoyageRepairApplyInfo = {
  deleteApplyItem: write('/repairVoyageRepairApplyInfo/api/deleteApplyItem'),
  discardVoyageApplInfo: write('/repairVoyageRepairApplyInfo/api/discardVoyageApplInfo'),
  getApplyStatusList: read<StatusEntry[], OfCompany>('/repairVoyageRepairApplyInfo/query/getApplyStatusList'),
  getPageByCondition: read('/repairVoyageRepairApplyInfo/query/getPageByCondition'),
  getRepairVoyageRepairApplyInfo: read('/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo'),
  returnReport: write('/repairVoyageRepairApplyInfo/api/returnReport'),
  saveEdit: write('/repairVoyageRepairApplyInfo/api/saveEdit'),
  submitReport: write('/repairVoyageRepairApplyInfo/api/submitReport'),
  submitReportAudit: write('/repairVoyageRepairApplyInfo/api/submitReportAudit'),
}

export const repairVoyageRepairBudgetInfo = {
  getBudgetInfo: read('/repairVoyageRepairBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: read('/repairVoyageRepairBudgetInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairVoyageRepairBudgetInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageRepairBudgetInfo/query/getStatusList'),
}

export const repairVoyageRepairProjectInfo = {
  getPageByCondition: read('/repairVoyageRepairProjectInfo/query/getPageByCondition'),
  getProjectInfo: read('/repairVoyageRepairProjectInfo/query/getProjectInfo'),
  getProjectStatusList: read<StatusEntry[], OfCompany>(
    '/repairVoyageRepairProjectInfo/query/getProjectStatusList',
  ),
}

export const repairVoyageSettlementInfo = {
  getPageByCondition: read('/repairVoyageSettlementInfo/query/getPageByCondition'),
  getSettlementInfo: read('/repairVoyageSettlementInfo/query/getSettlementInfo'),
  getSettlementStatusList: read<StatusEntry[], OfCompany>(
    '/repairVoyageSettlementInfo/query/getSettlementStatusList',
  ),
}

export const repairYardAcceptanceInfo = {
  confirm: write('/repairYardAcceptanceInfo/api/confirm'),
  deleteItem: write('/repairYardAcceptanceInfo/api/deleteItem'),
  getAcceptanceInfo: read('/repairYardAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read('/repairYardAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write('/repairYardAcceptanceInfo/api/returnAcceptanceInfo'),
  submitAcceptanceInfo: write('/repairYardAcceptanceInfo/api/submitAcceptanceInfo'),
  updateBudgetInfo: write('/repairYardAcceptanceInfo/api/updateBudgetInfo'),
}

export const repairYardApplyInfo = {
  apply: write('/repairYardApplyInfo/api/apply'),
  back: write('/repairYardApplyInfo/api/back'),
  discard: write('/repairYardApplyInfo/api/discard'),
  getOneById: read('/repairYardApplyInfo/query/getOneById'),
  getPageBy: read('/repairYardApplyInfo/query/getPageBy'),
  getStatus: read<StatusWord[], OfCompany>('/repairYardApplyInfo/query/getStatus'),
  removeDetails: write('/repairYardApplyInfo/api/removeDetails'),
  saveEdit: write('/repairYardApplyInfo/api/saveEdit'),
}

export const repairYardBudgetInfo = {
  getBudgetInfo: read('/repairYardBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: read('/repairYardBudgetInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardBudgetInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardBudgetInfo/query/getStatusList'),
}

export const repairYardOfferInfo = {
  getOneById: read('/repairYardOfferInfo/query/getOneById'),
  getPageByCondition: read('/repairYardOfferInfo/query/getPageByCondition'),
  getStatusList: read<NamedStatus[], OfCompany>('/repairYardOfferInfo/query/getStatusList'),
}

export const repairYardParityInfo = {
  getOneById: read('/repairYardParityInfo/query/getOneById'),
  getPageBy: read('/repairYardParityInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardParityInfo/query/getStatusList'),
}

export const repairYardProjectInfo = {
  getBillOperateHis: read('/repairYardProjectInfo/query/getBillOperateHis'),
  getPageByCondition: read('/repairYardProjectInfo/query/getPageByCondition'),
  getProjectInfo: read('/repairYardProjectInfo/query/getProjectInfo'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardProjectInfo/query/getStatusList'),
}

export const repairYardSettlementInfo = {
  getPageByCondition: read('/repairYardSettlementInfo/query/getPageByCondition'),
  getSettlementInfo: read('/repairYardSettlementInfo/query/getSettlementInfo'),
  getSettlementOnlineInfo: read('/repairYardSettlementInfo/query/getSettlementOnlineInfo'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardSettlementInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardSettlementInfo/query/getStatusList'),
}
