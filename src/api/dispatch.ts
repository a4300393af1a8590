import { read, write } from './request'

// Dispatch and navigation supplies.

export const dispatchDynamicReportInfo = {
  getBillTypeList: read('/dispatchDynamicReportInfo/query/getBillTypeList'),
  getDynamicReportInfoById: read('/dispatchDynamicReportInfo/query/getDynamicReportInfoById'),
  getPageByCondition: read('/dispatchDynamicReportInfo/query/getPageByCondition'),
  getStatusList: read('/dispatchDynamicReportInfo/query/getStatusList'),
}

export const dispatchLogAbstractInfo = {
  getLogAbstractInfoById: read('/dispatchLogAbstractInfo/query/getLogAbstractInfoById'),
  getPageByCondition: read('/dispatchLogAbstractInfo/query/getPageByCondition'),
  getStatusList: read('/dispatchLogAbstractInfo/query/getStatusList'),
}

export const dispatchMeetingRecordInfo = {
  getMeetingRecordInfoById: read('/dispatchMeetingRecordInfo/query/getMeetingRecordInfoById'),
  getPageByCondition: read('/dispatchMeetingRecordInfo/query/getPageByCondition'),
}

export const dispatchPortFreightRateStatisticsInfo = {
  getPageByCondition: read('/dispatchPortFreightRateStatisticsInfo/query/getPageByCondition'),
  getPortFreightRateStatisticsInfoById: read('/dispatchPortFreightRateStatisticsInfo/query/getPortFreightRateStatisticsInfoById'),
}

export const dispatchPowerPlantInfo = {
  getPowerPlantInfo: read('/dispatchPowerPlantInfo/query/getPowerPlantInfo'),
}

export const dispatchShipSchedulPlanInfo = {
  getAllShipStatisticsInfo: read('/dispatchShipSchedulPlanInfo/query/getAllShipStatisticsInfo'),
  getPageByCondition: read('/dispatchShipSchedulPlanInfo/query/getPageByCondition'),
  getRentShipStatisticsInfo: read('/dispatchShipSchedulPlanInfo/query/getRentShipStatisticsInfo'),
  getShipSchedulPlanInfoById: read('/dispatchShipSchedulPlanInfo/query/getShipSchedulPlanInfoById'),
  getStatisticsPageByCondition: read('/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition'),
  getStatisticsTotal: read('/dispatchShipSchedulPlanInfo/query/getStatisticsTotal'),
  getStatusList: read('/dispatchShipSchedulPlanInfo/query/getStatusList'),
}

export const dispatchTradeRentShipStatisticsInfo = {
  getPageByCondition: read('/dispatchTradeRentShipStatisticsInfo/query/getPageByCondition'),
  getTradeRentShipStatisticsInfoById: read('/dispatchTradeRentShipStatisticsInfo/query/getTradeRentShipStatisticsInfoById'),
}

export const dispatchVoyageCommandInfo = {
  getPageByCondition: read('/dispatchVoyageCommandInfo/query/getPageByCondition'),
  getStatusList: read('/dispatchVoyageCommandInfo/query/getStatusList'),
  getVoyageCommandInfoById: read('/dispatchVoyageCommandInfo/query/getVoyageCommandInfoById'),
}

export const navigationApplyPur = {
  getExamineHis: read('/navigationApplyPur/query/getExamineHis'),
  getOneById: read('/navigationApplyPur/query/getOneById'),
  getPageBy: read('/navigationApplyPur/query/getPageBy'),
  getStatusListBy: read('/navigationApplyPur/query/getStatusListBy'),
  saveEdit: write('/navigationApplyPur/api/saveEdit'),
}

export const navigationShipSupplyInfo = {
  getOneById: read('/navigationShipSupplyInfo/query/getOneById'),
  getPageBy: read('/navigationShipSupplyInfo/query/getPageBy'),
}
