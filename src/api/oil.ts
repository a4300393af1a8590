import { type PageResult, read, type Sent, write } from './request'

// Bunkering and oil statistics.

export const oilBunkeringReport = {
  getStatusList: read('/oilBunkeringReport/query/getStatusList'),
  one: read('/oilBunkeringReport/query/one'),
  page: read('/oilBunkeringReport/query/page'),
}

export const oilFeedback = {
  getStatusList: read('/oilFeedback/query/getStatusList'),
  one: read('/oilFeedback/query/one'),
  page: read('/oilFeedback/query/page'),
}

export const oilHorePowerSaving = {
  getSummary: read('/oilHorePowerSaving/query/getSummary'),
}

export const oilName = {
  page: read('/oilName/query/page'),
}

export const oilQuarterOperatingStatistic = {
  getCompanyList: read('/oilQuarterOperatingStatistic/query/getCompanyList'),
  getSummaryViews: read('/oilQuarterOperatingStatistic/query/getSummaryViews'),
}

export const oilSlowSaveFuel = {
  getSummaries: read('/oilSlowSaveFuel/query/getSummaries'),
}

export const oilVoyageConsumptionStatistic = {
  getInfo: read('/oilVoyageConsumptionStatistic/query/getInfo'),
  getInfoByKey: read('/oilVoyageConsumptionStatistic/query/getInfoByKey'),
  getThisVoyageInfo: read('/oilVoyageConsumptionStatistic/query/getThisVoyageInfo'),
  getVoyageNumber: read('/oilVoyageConsumptionStatistic/query/getVoyageNumber'),
}

export const oilYearStockpileStatistic = {
  getStatisticList: read('/oilYearStockpileStatistic/query/getStatisticList'),
}

/** A tank of the ship, with what is in it. */
export type OilTank = Sent<{ id: string; oilTankName: string; safeTankVolume: number; stockNumber: number }>

/** One oil that a ship asks for. */
export type OilApplyLine = Sent<{
  oilName: string
  oilNameEn: string
  oilMarkReal: string
  oilUnitName: string
  totalStockNumber: number
  applyNumber: number | string
  approvalNumber: number | string
  lastBunkeringDate: string
  recordMemo: string
  oilTankDetails: OilTank[]
}>

/** A bunkering application. */
export type OilApplyRecord = Sent<{
  id: string
  workflowId: string
  taskId: string
  billNo: string
  statusFlag: string
  vesselName: string
  voyageNumber: string
  applicant: string
  applyDate: string
  notifier: string
  noticeDate: string
  bunkeringDate: string
  bunkeringAddress: string
  oilSupplierName: string
  oilSupplierNameEn: string
  bargeName: string
  shipRefuelingContact: string
  shipRefuelingContactTel: string
  estimateBunkeringDate: string
  estimateBunkeringAddress: string
  recordMemo: string
  appendixArray: string
  oilDetails: OilApplyLine[]
}>

export type OilApplyRow = Sent<{
  id: string
  oilNameAndMark: string
  vesselName: string
  billNo: string
  voyageNumber: string
  applicant: string
  applyDate: string
  approveStatus: string
  approveStatusEn: string
  statusName: string
  statusNameEn: string
}>

/** A state of the oil documents, as their lists offer it. */
export type OilStatus = Sent<{ statusFlag: string; statusName: string; statusNameEn: string }>

export const getOilApplyPage = read<PageResult<OilApplyRow>>('/oilApply/query/getOilApplyPage')
export const getOilApplyStatusList = read<OilStatus[], { compId: string }>(
  '/oilApply/query/getOilApplyStatusList',
)
export const getOilApplyDetail = read<OilApplyRecord, { oilBunkeringApplyId: string }>(
  '/oilApply/query/getOilApplyDetail',
)
export const saveOilApply = write<unknown, OilApplyRecord>('/oilApply/api/saveOilApply')
