import { read } from './request'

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
