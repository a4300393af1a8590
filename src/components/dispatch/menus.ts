import {
  IconAnchor,
  IconBook2,
  IconCalendarTime,
  IconChartBar,
  IconFileText,
  IconMessages,
  IconPackage,
} from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const DispatchHome = defineMenu('dispatch.title.dispatchManagement', ['dispatchManager'], {
  ShipSchedulPlanManager: {
    title: 'dispatch.title.shipScheduling',
    icon: IconCalendarTime,
    opens: 'ShipSchedulingHome',
  },
  VoyageCommand: {
    title: 'dispatch.title.voyageInstruction',
    icon: IconAnchor,
    opens: 'VoyageInstructionList',
  },
  DynamicReport: { title: 'dispatch.title.dynamic', icon: IconFileText, opens: 'DynamicList' },
  LogAbstract: { title: 'dispatch.title.logbook', icon: IconBook2, opens: 'LogbookList' },
  MeetingRecord: { title: 'dispatch.title.minuted', icon: IconMessages, opens: 'MinutedList' },
  StatisticsAnalysis: {
    title: 'dispatch.title.statistics',
    icon: IconChartBar,
    opens: 'DispatchStatisticsHome',
  },
})

export const ShipSchedulingHome = defineMenu(
  'dispatch.title.shipScheduling',
  ['dispatchManager', 'ShipSchedulPlanManager'],
  {
    ShipSchedulPlan: { title: 'dispatch.title.shipScheduling', opens: 'ShipSchedulingList' },
    ShipSchedulPlanStatistics: {
      title: 'dispatch.title.shipSchedulingStatistics',
      opens: 'ShipSchedulingStatisticsList',
    },
  },
)

export const DispatchStatisticsHome = defineMenu(
  'dispatch.title.statistics',
  ['dispatchManager', 'StatisticsAnalysis'],
  {
    TradeRentShipStatistics: {
      title: 'dispatch.title.domesticTradeChartering',
      opens: 'DomesticTradeCharteringList',
    },
    RentShipStatistics: {
      title: 'dispatch.title.foreignCharteringTransportPower',
      opens: 'ForeignCharteringTransportPower',
    },
    AllShipStatistics: { title: 'dispatch.title.totalTransportPower', opens: 'TotalTransportPower' },
    PortFreightRateStatistics: {
      title: 'dispatch.title.portInfoAndFreighTrate',
      opens: 'PortInfoAndFreighTrateList',
    },
  },
)

export const NavigationManage = defineMenu('route.navigation', ['navigationManagement'], {
  navigationApply: { title: 'route.navigationSpplication', icon: IconBook2, opens: 'NavigationApply' },
  navigationShipSupply: { title: 'route.navigationSupply', icon: IconPackage, opens: 'NavigationInStore' },
})
