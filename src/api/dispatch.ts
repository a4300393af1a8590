import { type PageResult, read, type Sent, write } from './request'
import type { OfCompany, StatusEntry, StatusWord } from './shared'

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
  getPortFreightRateStatisticsInfoById: read(
    '/dispatchPortFreightRateStatisticsInfo/query/getPortFreightRateStatisticsInfoById',
  ),
}

export const dispatchPowerPlantInfo = {
  getPowerPlantInfo: read('/dispatchPowerPlantInfo/query/getPowerPlantInfo'),
}

/** A month's plan of which ship carries coal to which plant. */
export type ShipSchedulingPlanRecord = Sent<{
  planId: string
  makeMonth: string
  content: string
  deptName: string
  makeUser: string
  makeDate: string
  remark: string
  appendixId: string
  workflowId: string
  warnFlag: string
  voyageCapacityTotal: number
  theMonthLoadCoalQuantityTotal: number
  theMonthCoalQuantityTotal: number
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
}>

export type ScheduledShipRecord = Sent<{
  vesselName: string
  shipSupply: string
  voyageNo: string
  freightVolume: number
  portLoaded: string
  supplier: string
  loadTime: string
  loadCoalOrder: string
  loadedTime: string
  tolerance: string
  theMonthCoalQuantity: number
  unloadCoalOrder: string
  unloadTime: string
  appendixId: string
  remark: string
}>

export type PowerPlantPlanRecord = Sent<{
  powerPlant: string
  theMonthcoalLoadCapacityQuantity: number
  theMonthcoalToFactoryQuantity: number
  children: ScheduledShipRecord[]
}>

export const dispatchShipSchedulPlanInfo = {
  getAllShipStatisticsInfo: read('/dispatchShipSchedulPlanInfo/query/getAllShipStatisticsInfo'),
  getPageByCondition: read<PageResult<ShipSchedulingPlanRecord>>(
    '/dispatchShipSchedulPlanInfo/query/getPageByCondition',
  ),
  getRentShipStatisticsInfo: read('/dispatchShipSchedulPlanInfo/query/getRentShipStatisticsInfo'),
  getShipSchedulPlanInfoById: read<
    Sent<{ info: ShipSchedulingPlanRecord; details: PowerPlantPlanRecord[]; taskId: string }>,
    { planId: string }
  >('/dispatchShipSchedulPlanInfo/query/getShipSchedulPlanInfoById'),
  getStatisticsPageByCondition: read('/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition'),
  getStatisticsTotal: read('/dispatchShipSchedulPlanInfo/query/getStatisticsTotal'),
  getStatusList: read<StatusEntry[], OfCompany>('/dispatchShipSchedulPlanInfo/query/getStatusList'),
}

export const dispatchTradeRentShipStatisticsInfo = {
  getPageByCondition: read('/dispatchTradeRentShipStatisticsInfo/query/getPageByCondition'),
  getTradeRentShipStatisticsInfoById: read(
    '/dispatchTradeRentShipStatisticsInfo/query/getTradeRentShipStatisticsInfoById',
  ),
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
  getStatusListBy: read<StatusWord[], OfCompany>('/navigationApplyPur/query/getStatusListBy'),
  saveEdit: write('/navigationApplyPur/api/saveEdit'),
}

export const navigationShipSupplyInfo = {
  getOneById: read('/navigationShipSupplyInfo/query/getOneById'),
  getPageBy: read('/navigationShipSupplyInfo/query/getPageBy'),
}
