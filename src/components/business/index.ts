export {
  DistanceRentIncomeDetail,
  ForeignDomesticTradeFreightDetail,
  ForeignTradeDistanceRentDetail,
  ForeignTradeFreightDetail,
  OwnDomesticTradeFreightDetail,
} from './freight'
export * from './lists'
export { default as MarketStatisticsDetail } from './MarketStatisticsDetail.vue'
export { default as MarketStatisticsList } from './MarketStatisticsList.vue'
export * from './menus'
export { LateAndDispatchMoneyDetail, PortChargesDetail } from './port'
export { default as RefuelList } from './RefuelList.vue'
export { DistanceRentCostDetail, ForeignTradeTimeRentDetail, TimeRentIncomeDetail } from './rent'
export { default as ShippingIndexList } from './ShippingIndexList.vue'
export { default as TimeStatisticsList } from './TimeStatisticsList.vue'
export { TenancyDetail } from './tenancy'
