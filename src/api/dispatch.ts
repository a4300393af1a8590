import type { AuditHistoryEntry } from './approval'
import { type PageResult, read, type Sent, write } from './request'
import type { DocumentState, OfCompany, StatusEntry, StatusWord } from './shared'

// Dispatch and navigation supplies.

/** What a ship reports on its way. The screens know the kind of a report by its Chinese name. */
type DynamicReportRecord = Sent<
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
/** One value of a report, with its name and its unit. */
export type ReportColumnEntry = Sent<{
  columnName: string
  columnNameEn: string
  columnValue: string | number
  dwTitle: string
}>

export const dispatchDynamicReportInfo = {
  getBillTypeList: read<Sent<{ billTypeId: string; billName: string; billNameEn: string }>[], OfCompany>(
    '/dispatchDynamicReportInfo/query/getBillTypeList',
  ),
  getDynamicReportInfoById: read<
    Sent<{ info: DynamicReportRecord; details: Sent<{ details: ReportColumnEntry[] }>[] }>,
    { reportId: string }
  >('/dispatchDynamicReportInfo/query/getDynamicReportInfoById'),
  getPageByCondition: read<PageResult<DynamicReportRecord>>(
    '/dispatchDynamicReportInfo/query/getPageByCondition',
  ),
  getStatusList: read<StatusEntry[], OfCompany>('/dispatchDynamicReportInfo/query/getStatusList'),
}

/** What the logbook tells of one voyage. */
type LogbookAbstractRecord = Sent<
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
type NavigationEvent = Sent<{
  navigationDynamics: string
  portType: string
  portName: string
  dynamicDescription: string
  time: string
  situationDescription: string
}>

export const dispatchLogAbstractInfo = {
  getLogAbstractInfoById: read<
    Sent<{ info: LogbookAbstractRecord; details: NavigationEvent[] }>,
    { logAbstractId: string }
  >('/dispatchLogAbstractInfo/query/getLogAbstractInfoById'),
  getPageByCondition: read<PageResult<LogbookAbstractRecord>>(
    '/dispatchLogAbstractInfo/query/getPageByCondition',
  ),
  getStatusList: read<StatusEntry[], OfCompany>('/dispatchLogAbstractInfo/query/getStatusList'),
}

type MeetingMinutesRecord = Sent<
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
  getMeetingRecordInfoById: read<
    Sent<{
      info: MeetingMinutesRecord
      meetingContentDetail: Sent<{
        reportDepartment: string
        reportMatters: string
        leaderWorkArrange: string
        remark: string
      }>[]
      meetingParticipatDetail: Sent<{
        participatDepartment: string
        participatUser: string
        remark: string
      }>[]
    }>,
    { meetingId: string }
  >('/dispatchMeetingRecordInfo/query/getMeetingRecordInfoById'),
  getPageByCondition: read<PageResult<MeetingMinutesRecord>>(
    '/dispatchMeetingRecordInfo/query/getPageByCondition',
  ),
}

/** A month of the ports: who lay there, what was in stock, and what the market paid. */
type PortFreightRateRecord = Sent<{
  id: string
  makeMonth: string
  content: string
  makeUser: string
  makeDate: string
  remark: string
}>
/** One figure of a port (type 1) or of the market (type 2), on average and for each day of the month. */
export type PortFreightRateLine = Sent<{
  type: string | number
  portName: string
  /** Which figure of the port it is, by its Chinese name. */
  category: string
  averageWeightingCumulative: string | number
  averageWeightingYear: string | number
  averageWeightingLastMonth: string | number
  /** The days in their order, with commas between them; a day may be blank. */
  dailyValue: string
}>

export const dispatchPortFreightRateStatisticsInfo = {
  getPageByCondition: read<PageResult<PortFreightRateRecord>>(
    '/dispatchPortFreightRateStatisticsInfo/query/getPageByCondition',
  ),
  getPortFreightRateStatisticsInfoById: read<
    Sent<{ info: PortFreightRateRecord; details: PortFreightRateLine[] }>,
    { id: string }
  >('/dispatchPortFreightRateStatisticsInfo/query/getPortFreightRateStatisticsInfoById'),
}

export const dispatchPowerPlantInfo = {
  getPowerPlantInfo: read<
    Sent<{ id: string; powerPlantName: string; powerPlantNameEn: string }>[],
    OfCompany
  >('/dispatchPowerPlantInfo/query/getPowerPlantInfo'),
}

/** A month's plan of which ship carries coal to which plant. */
export type ShipSchedulingPlanRecord = Sent<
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

export type ScheduledShipRecord = Sent<{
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

export type PowerPlantPlanRecord = Sent<{
  powerPlant: string
  theMonthcoalLoadCapacityQuantity: number
  theMonthcoalToFactoryQuantity: number
  children: ScheduledShipRecord[]
}>

/** A voyage that was planned, as the statistics list it. */
export type ScheduledVoyageRecord = Sent<{
  vesselName: string
  voyageNo: string
  powerPlant: string
  freightVolume: number
  portLoaded: string
  supplier: string
  loadTime: string
  unloadTime: string
}>

/** How many voyages ships made in one month of several years. The months have no names: they come in their order. */
export type MonthOfYears = Sent<{ details: Sent<{ year: string | number; voyageNumber: number }>[] }>

export const dispatchShipSchedulPlanInfo = {
  getAllShipStatisticsInfo: read<MonthOfYears[]>(
    '/dispatchShipSchedulPlanInfo/query/getAllShipStatisticsInfo',
  ),
  getPageByCondition: read<PageResult<ShipSchedulingPlanRecord>>(
    '/dispatchShipSchedulPlanInfo/query/getPageByCondition',
  ),
  getRentShipStatisticsInfo: read<MonthOfYears[]>(
    '/dispatchShipSchedulPlanInfo/query/getRentShipStatisticsInfo',
  ),
  getShipSchedulPlanInfoById: read<
    Sent<{ info: ShipSchedulingPlanRecord; details: PowerPlantPlanRecord[]; taskId: string }>,
    { planId: string }
  >('/dispatchShipSchedulPlanInfo/query/getShipSchedulPlanInfoById'),
  getStatisticsPageByCondition: read<PageResult<ScheduledVoyageRecord>>(
    '/dispatchShipSchedulPlanInfo/query/getStatisticsPageByCondition',
  ),
  getStatisticsTotal: read<Sent<{ capacityTotal: number; freightVolumeTotal: number }>>(
    '/dispatchShipSchedulPlanInfo/query/getStatisticsTotal',
  ),
  getStatusList: read<StatusEntry[], OfCompany>('/dispatchShipSchedulPlanInfo/query/getStatusList'),
}

/** What it cost in a year to charter ships for voyages along the coast. */
type CharteringStatisticsRecord = Sent<{
  id: string
  /** "dangerChange" where the prices have moved alarmingly. */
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
export type CharteredVoyage = Sent<{
  vesselName: string
  voyageNo: string
  freightVolume: number
  executionMonth: string
  freightRate: number
  freightTotal: number
  weightAverageFreightRateTotal: number
}>
export type ShippingCompany = Sent<{
  shipSupply: string
  freightVolumeTotal: number
  averagePrice: number
  freightTotal: number
  weightingAveragePriceTotal: number
  children: CharteredVoyage[]
}>
export type CharteringStatistics = Sent<{ info: CharteringStatisticsRecord; details: ShippingCompany[] }>

export const dispatchTradeRentShipStatisticsInfo = {
  getPageByCondition: read<PageResult<CharteringStatisticsRecord>>(
    '/dispatchTradeRentShipStatisticsInfo/query/getPageByCondition',
  ),
  getTradeRentShipStatisticsInfoById: read<CharteringStatistics, { id: string }>(
    '/dispatchTradeRentShipStatisticsInfo/query/getTradeRentShipStatisticsInfoById',
  ),
}

/** What a ship is told for one voyage. */
type VoyageInstructionRecord = Sent<{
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
/** Somebody to turn to on a voyage. */
export type VoyageContact = Sent<{
  contacts: string
  position: string
  tel: string
  mobile: string
  mail: string
  remark: string
}>
/** An agent, at the loading port (flag 1) or where the cargo goes. */
export type PortAgent = VoyageContact &
  Sent<{ loadingUnloadingFlag: string | number; compName: string; address: string }>

export const dispatchVoyageCommandInfo = {
  getPageByCondition: read<PageResult<VoyageInstructionRecord>>(
    '/dispatchVoyageCommandInfo/query/getPageByCondition',
  ),
  getStatusList: read<StatusEntry[], OfCompany>('/dispatchVoyageCommandInfo/query/getStatusList'),
  getVoyageCommandInfoById: read<
    Sent<{
      info: VoyageInstructionRecord
      contractVoyageCommandDetails: Sent<{ projectName: string; projectExplain: string }>[]
      agentVoyageCommandDetails: PortAgent[]
      contactsVoyageCommandDetails: VoyageContact[]
      matterVoyageCommandDetails: Sent<{ projectExplain: string }>[]
    }>,
    { voyCommandId: string }
  >('/dispatchVoyageCommandInfo/query/getVoyageCommandInfoById'),
}

/** A ship's application for charts and books. */
type NavigationApplyRecord = Sent<{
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
  /** 1 while the first approver has it. Without one nobody has decided yet. */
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
export type NavigationApplyLine = Sent<{
  mcName: string
  mcNumber: string
  mapDescription: string
  measurementUnit: string
  /** The edition on board, the newest one, and the one that is applied for. */
  publishVersion: string
  newVersion: string
  applVersion: string
  storeQuantity: number
  applQuantity: number
  verifyQuantity: number | string
  subjectName: string
  subjectId: string
  /** What the first approver has settled on. */
  subjectNameNew: string
  reason: string
  remark: string
}>
type NavigationApplyGroup = Sent<{
  typeName: string
  typeCode: string
  details: NavigationApplyLine[]
}>

export const navigationApplyPur = {
  getExamineHis: read<AuditHistoryEntry[], { applyId: string }>('/navigationApplyPur/query/getExamineHis'),
  getOneById: read<
    Sent<{ applyInfo: NavigationApplyRecord; applyDetailInfos: NavigationApplyGroup[]; taskId: string }>,
    { id: string }
  >('/navigationApplyPur/query/getOneById'),
  getPageBy: read<PageResult<NavigationApplyRecord>>('/navigationApplyPur/query/getPageBy'),
  getStatusListBy: read<StatusWord[], OfCompany>('/navigationApplyPur/query/getStatusListBy'),
  saveEdit: write('/navigationApplyPur/api/saveEdit'),
}

/** Charts and books on their way to a ship. */
type ShipSupplyRecord = Sent<{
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
type ShipSupplyLine = Sent<{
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
  getOneById: read<
    Sent<{
      applyInfo: ShipSupplyRecord
      applyDetailInfos: Sent<{ typeName: string; shipSupplyDetails: ShipSupplyLine[] }>[]
    }>,
    { id: string }
  >('/navigationShipSupplyInfo/query/getOneById'),
  getPageBy: read<PageResult<ShipSupplyRecord>>('/navigationShipSupplyInfo/query/getPageBy'),
}
