import type { AuditHistoryEntry } from './approval'
import { get, type PageResult, post, type ServerRecord } from './request'
import type { CompanyQuery, DocumentState, StatusEntry, StatusWord } from './shared'

// Dispatch and navigation supplies.

/** A ship's report during a voyage. `billName` is the kind of report, in Chinese. */
type DynamicReportRecord = ServerRecord<
  DocumentState & {
    id: string
    vesselName: string
    billName: string
    billNameEn: string
    vesselStatus: string
    vesselStatusEn: string
    voyageNo: string
    reportDate: string
    reportUser: string
    timeZong: string
    remark: string
    appendixId: string
  }
>
/** A value in a report, with its label and unit. */
export type ReportColumnEntry = ServerRecord<{
  columnName: string
  columnNameEn: string
  columnValue: string | number
  dwTitle: string
}>

export const dispatchDynamicReportInfo = {
  getBillTypeList: get<
    ServerRecord<{ billTypeId: string; billName: string; billNameEn: string }>[],
    CompanyQuery
  >('/dispatchDynamicReportInfo/query/getBillTypeList'),
  getDynamicReportInfoById: get<
    ServerRecord<{ info: DynamicReportRecord; details: ServerRecord<{ details: ReportColumnEntry[] }>[] }>,
    { reportId: string }
  >('/dispatchDynamicReportInfo/query/getDynamicReportInfoById'),
  getPageByCondition: get<PageResult<DynamicReportRecord>>(
    '/dispatchDynamicReportInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/dispatchDynamicReportInfo/query/getStatusList'),
}

/** The logbook's summary of a voyage. */
type LogbookAbstractRecord = ServerRecord<
  DocumentState & {
    id: string
    voyNo: string
    vesselName: string
    goods: string
    billOfLad: number
    profitAndLossTon: number
    makeUser: string
    makeDate: string
    ifShifting: string
    ifChangePort: string
    ifLoadShed: string
    ifNavigationAround: string
    ifHkWaterway: string
    mawanBerth: string
    ifPeriodVoy: string | number
    contractNo: string
    voyageStartDate: string
    voyageEndDate: string
    remark: string
    appendixId: string
  }
>
type NavigationEvent = ServerRecord<{
  navigationDynamics: string
  portType: string
  portName: string
  dynamicDescription: string
  time: string
  situationDescription: string
}>

export const dispatchLogAbstractInfo = {
  getLogAbstractInfoById: get<
    ServerRecord<{ info: LogbookAbstractRecord; details: NavigationEvent[] }>,
    { logAbstractId: string }
  >('/dispatchLogAbstractInfo/query/getLogAbstractInfoById'),
  getPageByCondition: get<PageResult<LogbookAbstractRecord>>(
    '/dispatchLogAbstractInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/dispatchLogAbstractInfo/query/getStatusList'),
}

type MeetingMinutesRecord = ServerRecord<
  DocumentState & {
    id: string
    meetingTheme: string
    meetingNo: string
    meetingPlace: string
    hostUser: string
    noteUser: string
    recordDate: string
    remark: string
    appendixId: string
  }
>

export const dispatchMeetingRecordInfo = {
  getMeetingRecordInfoById: get<
    ServerRecord<{
      info: MeetingMinutesRecord
      meetingContentDetail: ServerRecord<{
        reportDepartment: string
        reportMatters: string
        leaderWorkArrange: string
        remark: string
      }>[]
      meetingParticipatDetail: ServerRecord<{
        participatDepartment: string
        participatUser: string
        remark: string
      }>[]
    }>,
    { meetingId: string }
  >('/dispatchMeetingRecordInfo/query/getMeetingRecordInfoById'),
  getPageByCondition: get<PageResult<MeetingMinutesRecord>>(
    '/dispatchMeetingRecordInfo/query/getPageByCondition',
  ),
}

/** The monthly statistics of ports and freight rates. */
type PortFreightRateRecord = ServerRecord<{
  id: string
  makeMonth: string
  content: string
  makeUser: string
  makeDate: string
  remark: string
}>
/** A figure of a port (`type` 1) or of the market (`type` 2), with its averages and daily values. */
export type PortFreightRateLine = ServerRecord<{
  type: string | number
  portName: string
  /** The name of the port's figure, in Chinese. */
  category: string
  averageWeightingCumulative: string | number
  averageWeightingYear: string | number
  averageWeightingLastMonth: string | number
  /** The values of all days, comma-separated; some may be blank. */
  dailyValue: string
}>

export const dispatchPortFreightRateStatisticsInfo = {
  getPageByCondition: get<PageResult<PortFreightRateRecord>>(
    '/dispatchPortFreightRateStatisticsInfo/query/getPageByCondition',
  ),
  getPortFreightRateStatisticsInfoById: get<
    ServerRecord<{ info: PortFreightRateRecord; details: PortFreightRateLine[] }>,
    { id: string }
  >('/dispatchPortFreightRateStatisticsInfo/query/getPortFreightRateStatisticsInfoById'),
}

export const dispatchPowerPlantInfo = {
  getPowerPlantInfo: get<
    ServerRecord<{ id: string; powerPlantName: string; powerPlantNameEn: string }>[],
    CompanyQuery
  >('/dispatchPowerPlantInfo/query/getPowerPlantInfo'),
}

/** The monthly plan of coal shipments to power plants. */
export type ShipSchedulingPlanRecord = ServerRecord<
  DocumentState & {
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
  }
>

export type ScheduledShipRecord = ServerRecord<{
  vesselName: string
  shipSupply: string
  voyageNo: string | number
  freightVolume: number
  portLoaded: string
  supplier: string
  loadTime: string
  loadCoalOrder: string | number
  loadedTime: string
  tolerance: string
  theMonthCoalQuantity: number
  unloadCoalOrder: string | number
  unloadTime: string
  appendixId: string
  remark: string
}>

export type PowerPlantPlanRecord = ServerRecord<{
  powerPlant: string
  theMonthcoalLoadCapacityQuantity: number
  theMonthcoalToFactoryQuantity: number
  children: ScheduledShipRecord[]
}>

/** A planned voyage in the statistics. */
export type ScheduledVoyageRecord = ServerRecord<{
  vesselName: string
  voyageNo: string
  powerPlant: string
  freightVolume: number
  portLoaded: string
  supplier: string
  loadTime: string
  unloadTime: string
}>

/** The number of voyages in a month, for several years. The answers contain one for each month, in order. */
export type MonthOfYears = ServerRecord<{
  details: ServerRecord<{ year: string | number; voyageNumber: number }>[]
}>

export const dispatchShipSchedulPlanInfo = {
  getAllShipStatisticsInfo: get<MonthOfYears[]>(
    '/dispatchShipSchedulPlanInfo/query/getAllShipStatisticsInfo',
  ),
  getPageByCondition: get<PageResult<ShipSchedulingPlanRecord>>(
    '/dispatchShipSchedulPlanInfo/query/getPageByCondition',
  ),
  getRentShipStatisticsInfo: get<MonthOfYears[]>(
    '/dispatchShipSchedulPlanInfo/query/getRentShipStatisticsInfo',
  ),
  getShipSchedulPlanInfoById: get<
    ServerRecord<{ info: ShipSchedulingPlanRecord; details: PowerPlantPlanRecord[]; taskId: string }>,
    { planId: string }
  >('/dispatchShipSchedulPlanInfo/query/getShipSchedulPlanInfoById'),
  getStatisticsPageByCondition: get<PageResult<ScheduledVoyageRecord>>(
    '/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition',
  ),
  getStatisticsTotal: get<ServerRecord<{ capacityTotal: number; freightVolumeTotal: number }>>(
    '/dispatchShipSchedulPlanInfo/query/getStatisticsTotal',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/dispatchShipSchedulPlanInfo/query/getStatusList'),
}

/** The yearly statistics of charter prices for coastal voyages. */
type CharteringStatisticsRecord = ServerRecord<{
  id: string
  /** "dangerChange" if the prices have changed too much. */
  sta: string
  year: string | number
  content: string
  makeUser: string
  makeDate: string
  remark: string
  statisticsStartDate: string
  statisticsEndDate: string
  trafficVolumeTotal: number
  averagePriceTotal: number
  freightTotal: number
  weightAverageFreightRateTotal: number
}>
export type CharteredVoyage = ServerRecord<{
  vesselName: string
  voyageNo: string
  freightVolume: number
  executionMonth: string
  freightRate: number
  freightTotal: number
  weightAverageFreightRateTotal: number
}>
export type ShippingCompany = ServerRecord<{
  shipSupply: string
  freightVolumeTotal: number
  averagePrice: number
  freightTotal: number
  weightingAveragePriceTotal: number
  children: CharteredVoyage[]
}>
export type CharteringStatistics = ServerRecord<{
  info: CharteringStatisticsRecord
  details: ShippingCompany[]
}>

export const dispatchTradeRentShipStatisticsInfo = {
  getPageByCondition: get<PageResult<CharteringStatisticsRecord>>(
    '/dispatchTradeRentShipStatisticsInfo/query/getPageByCondition',
  ),
  getTradeRentShipStatisticsInfoById: get<CharteringStatistics, { id: string }>(
    '/dispatchTradeRentShipStatisticsInfo/query/getTradeRentShipStatisticsInfoById',
  ),
}

/** The office's instructions to a ship for a voyage. */
type VoyageInstructionRecord = ServerRecord<{
  id: string
  voyNo: string
  vesselName: string
  goodsName: string
  makeUser: string
  makeDate: string
  status: string
  remark: string
  appendixId: string
}>
export type VoyageContact = ServerRecord<{
  contacts: string
  position: string
  tel: string
  mobile: string
  mail: string
  remark: string
}>
/** The agent in the loading port (`loadingUnloadingFlag` 1) or in the port of discharge. */
export type PortAgent = VoyageContact &
  ServerRecord<{ loadingUnloadingFlag: string | number; compName: string; address: string }>

export const dispatchVoyageCommandInfo = {
  getPageByCondition: get<PageResult<VoyageInstructionRecord>>(
    '/dispatchVoyageCommandInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/dispatchVoyageCommandInfo/query/getStatusList'),
  getVoyageCommandInfoById: get<
    ServerRecord<{
      info: VoyageInstructionRecord
      contractVoyageCommandDetails: ServerRecord<{ projectName: string; projectExplain: string }>[]
      agentVoyageCommandDetails: PortAgent[]
      contactsVoyageCommandDetails: VoyageContact[]
      matterVoyageCommandDetails: ServerRecord<{ projectExplain: string }>[]
    }>,
    { voyCommandId: string }
  >('/dispatchVoyageCommandInfo/query/getVoyageCommandInfoById'),
}

/** A ship's application for nautical charts and books. */
type NavigationApplyRecord = ServerRecord<{
  applId: string
  applNo: string
  title: string
  vesselName: string
  deptNo: string
  applUserName: string
  applOperateDate: string
  applContent: string
  /** 1 normal, 2 urgent. */
  applTypeId: string | number
  demandDate: string
  demandPlace: string
  /** 1 for the first approver, 2 for later ones; empty before the approval. */
  firstAuditFlag: string | number
  subjectName: string
  subjectId: string
  remark: string
  appendixId: string
  workFlowId: string
  approveStatus: string
  approveStatusEn: string
  statusValue: string
  statusValueEn: string
}>
export type NavigationApplyLine = ServerRecord<{
  mcName: string
  mcNumber: string
  mapDescription: string
  measurementUnit: string
  /** The edition on board, followed by the newest and the requested one. */
  publishVersion: string
  newVersion: string
  applVersion: string
  storeQuantity: number
  applQuantity: number
  verifyQuantity: number | string
  subjectName: string
  subjectId: string
  /** The cost subject that the first approver has chosen. */
  subjectNameNew: string
  reason: string
  remark: string
}>
type NavigationApplyGroup = ServerRecord<{
  typeName: string
  typeCode: string
  details: NavigationApplyLine[]
}>

export const navigationApplyPur = {
  getExamineHis: get<AuditHistoryEntry[], { applyId: string }>('/navigationApplyPur/query/getExamineHis'),
  getOneById: get<
    ServerRecord<{
      applyInfo: NavigationApplyRecord
      applyDetailInfos: NavigationApplyGroup[]
      taskId: string
    }>,
    { id: string }
  >('/navigationApplyPur/query/getOneById'),
  getPageBy: get<PageResult<NavigationApplyRecord>>('/navigationApplyPur/query/getPageBy'),
  getStatusListBy: get<StatusWord[], CompanyQuery>('/navigationApplyPur/query/getStatusListBy'),
  saveEdit: post('/navigationApplyPur/api/saveEdit'),
}

/** A delivery of nautical charts and books to a ship. */
type ShipSupplyRecord = ServerRecord<{
  id: string
  shipSupplyContent: string
  shipSupplyNo: string
  vesselName: string
  deptName: string
  shipSupplyDate: string
  shipSupplyPlace: string
  applUserName: string
  accepter: string
  supplier: string
  remark: string
  appendixArray: string
  status: string
  statusEn: string
}>
type ShipSupplyLine = ServerRecord<{
  chartName: string
  chartNumber: string
  measurementUnitValue: string
  publishVersion: string
  newVersion: string
  applVersion: string
  verificationNum: number
  purchaseNum: number
  shipNotSupplyNum: number
  shipSupplyNum: number
  storageLocation: string
  description: string
  remark: string
}>

export const navigationShipSupplyInfo = {
  getOneById: get<
    ServerRecord<{
      applyInfo: ShipSupplyRecord
      applyDetailInfos: ServerRecord<{ typeName: string; shipSupplyDetails: ShipSupplyLine[] }>[]
    }>,
    { id: string }
  >('/navigationShipSupplyInfo/query/getOneById'),
  getPageBy: get<PageResult<ShipSupplyRecord>>('/navigationShipSupplyInfo/query/getPageBy'),
}
