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
import { defineComponent, h } from 'vue'
import RoleMenu, { type MenuCell } from '../common/RoleMenu.vue'

/** A menu over what the user may use at one place of their tree. */
const menu = (title: string, at: string[], cells: Omit<MenuCell, 'at'>[]) =>
  defineComponent({
    render: () => h(RoleMenu, { title, cells: cells.map((cell) => ({ ...cell, at })) }),
  })

export const BusinessHome = menu(
  'business.title.businessManagement',
  ['businessManager'],
  [
    {
      code: 'TenancyManager',
      title: 'business.title.tenancyManagement',
      icon: IconFileText,
      opens: 'TenancyList',
    },
    {
      code: 'OwnElectricFreight',
      title: 'business.title.ownElectricCoalFreight',
      icon: IconShip,
      opens: 'OwnElectricCoalFreightHome',
    },
    {
      code: 'OwnMarketFreight',
      title: 'business.title.ownMarketFreight',
      icon: IconCoin,
      opens: 'OwnMarketFreightHome',
    },
    {
      code: 'OtherElectricFreight',
      title: 'business.title.foreignElectricCoalFreight',
      icon: IconAnchor,
      opens: 'ForeignElectricCoalFreightHome',
    },
    {
      code: 'DemurrageManager',
      title: 'business.title.demurrage',
      icon: IconClockDollar,
      opens: 'LateAndDispatchMoneyList',
    },
    {
      code: 'PortChargesManager',
      title: 'business.title.portCharges',
      icon: IconBuildingLighthouse,
      opens: 'PortChargesList',
    },
    {
      code: 'shippingIndexManager',
      title: 'business.title.shippingIndex',
      icon: IconChartLine,
      opens: 'ShippingIndexList',
    },
    {
      code: 'BusinessStatisticsManager',
      title: 'business.title.statistics',
      icon: IconChartBar,
      opens: 'BusinessStatisticsHome',
    },
  ],
)

export const OwnElectricCoalFreightHome = menu(
  'business.title.ownElectricCoalFreight',
  ['businessManager', 'OwnElectricFreight'],
  [
    {
      code: 'DomesticTradeCost',
      title: 'business.title.domesticTradeFreight',
      opens: 'OwnDomesticTradeFreightList',
    },
    {
      code: 'ForeignTradeCost',
      title: 'business.title.foreignTradeFreight',
      opens: 'OwnForeignTradeFreightList',
    },
  ],
)

export const OwnMarketFreightHome = menu(
  'business.title.ownMarketFreight',
  ['businessManager', 'OwnMarketFreight'],
  [
    { code: 'PeriodRentCostInfo', title: 'business.title.timeRentIncome', opens: 'TimeRentIncomeList' },
    {
      code: 'MarketRentchengCost',
      title: 'business.title.distanceRentIncome',
      opens: 'DistanceRentIncomeList',
    },
    { code: 'VoyageRentchengCost', title: 'business.title.distanceRentCost', opens: 'DistanceRentCostList' },
  ],
)

export const ForeignElectricCoalFreightHome = menu(
  'business.title.foreignElectricCoalFreight',
  ['businessManager', 'OtherElectricFreight'],
  [
    {
      code: 'OtherTradeCost',
      title: 'business.title.domesticTradeFreight',
      opens: 'ForeignDomesticTradeFreightList',
    },
    {
      code: 'OtherPeriodRentCost',
      title: 'business.title.foreignTradeTimeRent',
      opens: 'ForeignTradeTimeRentList',
    },
    {
      code: 'OtherRentchengCost',
      title: 'business.title.foreignTradeDistanceRent',
      opens: 'ForeignTradeDistanceRentList',
    },
  ],
)

export const BusinessStatisticsHome = menu(
  'business.title.statistics',
  ['businessManager', 'BusinessStatisticsManager'],
  [
    { code: 'FreeMarketStatistics', title: 'business.title.marketStatistics', opens: 'MarketStatisticsList' },
    { code: 'LoadingChargesStatistics', title: 'business.title.timeStatistics', opens: 'TimeStatisticsList' },
  ],
)
