import {
  IconAnchor,
  IconBuildingLighthouse,
  IconChartBar,
  IconChartLine,
  IconClockDollar,
  IconCoin,
  IconFileText,
  IconShip,
} from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const BusinessHome = defineMenu('business.title.businessManagement', ['businessManager'], {
  TenancyManager: { title: 'business.title.tenancyManagement', icon: IconFileText, opens: 'TenancyList' },
  OwnElectricFreight: {
    title: 'business.title.ownElectricCoalFreight',
    icon: IconShip,
    opens: 'OwnElectricCoalFreightHome',
  },
  OwnMarketFreight: {
    title: 'business.title.ownMarketFreight',
    icon: IconCoin,
    opens: 'OwnMarketFreightHome',
  },
  OtherElectricFreight: {
    title: 'business.title.foreignElectricCoalFreight',
    icon: IconAnchor,
    opens: 'ForeignElectricCoalFreightHome',
  },
  DemurrageManager: {
    title: 'business.title.demurrage',
    icon: IconClockDollar,
    opens: 'LateAndDispatchMoneyList',
  },
  PortChargesManager: {
    title: 'business.title.portCharges',
    icon: IconBuildingLighthouse,
    opens: 'PortChargesList',
  },
  shippingIndexManager: {
    title: 'business.title.shippingIndex',
    icon: IconChartLine,
    opens: 'ShippingIndexList',
  },
  BusinessStatisticsManager: {
    title: 'business.title.statistics',
    icon: IconChartBar,
    opens: 'BusinessStatisticsHome',
  },
})

export const OwnElectricCoalFreightHome = defineMenu(
  'business.title.ownElectricCoalFreight',
  ['businessManager', 'OwnElectricFreight'],
  {
    DomesticTradeCost: { title: 'business.title.domesticTradeFreight', opens: 'OwnDomesticTradeFreightList' },
    ForeignTradeCost: { title: 'business.title.foreignTradeFreight', opens: 'OwnForeignTradeFreightList' },
  },
)

export const OwnMarketFreightHome = defineMenu(
  'business.title.ownMarketFreight',
  ['businessManager', 'OwnMarketFreight'],
  {
    PeriodRentCostInfo: { title: 'business.title.timeRentIncome', opens: 'TimeRentIncomeList' },
    MarketRentchengCost: { title: 'business.title.distanceRentIncome', opens: 'DistanceRentIncomeList' },
    VoyageRentchengCost: { title: 'business.title.distanceRentCost', opens: 'DistanceRentCostList' },
  },
)

export const ForeignElectricCoalFreightHome = defineMenu(
  'business.title.foreignElectricCoalFreight',
  ['businessManager', 'OtherElectricFreight'],
  {
    OtherTradeCost: {
      title: 'business.title.domesticTradeFreight',
      opens: 'ForeignDomesticTradeFreightList',
    },
    OtherPeriodRentCost: { title: 'business.title.foreignTradeTimeRent', opens: 'ForeignTradeTimeRentList' },
    OtherRentchengCost: {
      title: 'business.title.foreignTradeDistanceRent',
      opens: 'ForeignTradeDistanceRentList',
    },
  },
)

export const BusinessStatisticsHome = defineMenu(
  'business.title.statistics',
  ['businessManager', 'BusinessStatisticsManager'],
  {
    FreeMarketStatistics: { title: 'business.title.marketStatistics', opens: 'MarketStatisticsList' },
    LoadingChargesStatistics: { title: 'business.title.timeStatistics', opens: 'TimeStatisticsList' },
  },
)
