import { read } from './request'

// Chartering business.

export const businessDemurrageInfo = {
  getOneById: read('/businessDemurrageInfo/query/getOneById'),
  getPageByCondition: read('/businessDemurrageInfo/query/getPageByCondition'),
}

export const businessDomesticTradeCostInfo = {
  getDomesticTradeCostInfoById: read('/businessDomesticTradeCostInfo/query/getDomesticTradeCostInfoById'),
  getPageByCondition: read('/businessDomesticTradeCostInfo/query/getPageByCondition'),
}

export const businessForeignTradeCostInfo = {
  getForeignTradeCostInfoById: read('/businessForeignTradeCostInfo/query/getForeignTradeCostInfoById'),
  getPageByCondition: read('/businessForeignTradeCostInfo/query/getPageByCondition'),
}

export const businessMarketRentchengCostInfo = {
  getMarketRentchengCostInfoById: read(
    '/businessMarketRentchengCostInfo/query/getMarketRentchengCostInfoById',
  ),
  getPageByCondition: read('/businessMarketRentchengCostInfo/query/getPageByCondition'),
}

export const businessOtherPeriodRentCostInfo = {
  getPageByCondition: read('/businessOtherPeriodRentCostInfo/query/getPageByCondition'),
  getPeriodRentCostInfoById: read('/businessOtherPeriodRentCostInfo/query/getPeriodRentCostInfoById'),
}

export const businessOtherRentchengCostInfo = {
  getMarketRentchengCostInfoById: read(
    '/businessOtherRentchengCostInfo/query/getMarketRentchengCostInfoById',
  ),
  getPageByCondition: read('/businessOtherRentchengCostInfo/query/getPageByCondition'),
}

export const businessOtherTradeCostInfo = {
  getPageByCondition: read('/businessOtherTradeCostInfo/query/getPageByCondition'),
}

export const businessPeriodRentCostInfo = {
  getPageByCondition: read('/businessPeriodRentCostInfo/query/getPageByCondition'),
  getPeriodRentCostInfoById: read('/businessPeriodRentCostInfo/query/getPeriodRentCostInfoById'),
}

export const businessPortChargesInfo = {
  getOneById: read('/businessPortChargesInfo/query/getOneById'),
  getPageByCondition: read('/businessPortChargesInfo/query/getPageByCondition'),
}

export const businessShippingIndex = {
  getShippingIndex: read('/businessShippingIndex/query/getShippingIndex'),
}

export const businessShippingIndexInfo = {
  getShippingIndex: read('/businessShippingIndexInfo/query/getShippingIndex'),
}

export const businessStatisticsLoadingCharges = {
  getFreeMarketStatisticsPageByCondition: read(
    '/businessStatisticsLoadingCharges/query/getFreeMarketStatisticsPageByCondition',
  ),
  getFreeMarketStatisticsTotalMoney: read(
    '/businessStatisticsLoadingCharges/query/getFreeMarketStatisticsTotalMoney',
  ),
  getMonthOnMonth: read('/businessStatisticsLoadingCharges/query/getMonthOnMonth'),
  getMonthPortLoadingTimeList: read('/businessStatisticsLoadingCharges/query/getMonthPortLoadingTimeList'),
  getPortLoadingTimeList: read('/businessStatisticsLoadingCharges/query/getPortLoadingTimeList'),
}

export const businessTenancyManagerInfo = {
  getPageByCondition: read('/businessTenancyManagerInfo/query/getPageByCondition'),
  getTenancyManagerInfoById: read('/businessTenancyManagerInfo/query/getTenancyManagerInfoById'),
}

export const businessVoyageRentchengCostInfo = {
  getPageByCondition: read('/businessVoyageRentchengCostInfo/query/getPageByCondition'),
  getVoyageRentchengCostInfoById: read(
    '/businessVoyageRentchengCostInfo/query/getVoyageRentchengCostInfoById',
  ),
  getVoyageSummaryInfo: read('/businessVoyageRentchengCostInfo/query/getVoyageSummaryInfo'),
}
