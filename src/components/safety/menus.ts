import { IconBook2, IconCalendarEvent, IconChartBar, IconClipboardCheck, IconEye } from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const SafetyHome = defineMenu('safety.title.safeManagement', ['safetyManager'], {
  SafetySystem: { title: 'safety.title.safeSystem', icon: IconBook2, opens: 'SafeSystemList' },
  SafetyPlan: { title: 'safety.title.safePlan', icon: IconCalendarEvent, opens: 'SafePlanHome' },
  SafetyInspect: { title: 'safety.title.safeCheck', icon: IconClipboardCheck, opens: 'SafeCheckHome' },
  SafetySupervision: { title: 'safety.title.safeSupervise', icon: IconEye, opens: 'SafeSuperviseHome' },
})

export const SafePlanHome = defineMenu('safety.title.safePlan', ['safetyManager', 'SafetyPlan'], {
  SafetyWorkPlan: { title: 'safety.title.safeWorkPlan', opens: 'SafeWorkList' },
  SafetyTrainingPlan: { title: 'safety.title.safeTrainPlan', opens: 'SafeTrainList' },
})

export const SafeCheckHome = defineMenu('safety.title.safeCheck', ['safetyManager', 'SafetyInspect'], {
  SafetyMonthlyShipInspect: { title: 'safety.title.monthCheck', opens: 'MonthCheckList' },
  SafetyAttendBoardInspect: { title: 'safety.title.inBoardCheck', opens: 'InBoardList' },
  SafetyOfficeSpaceInspect: { title: 'safety.title.officeSpaceCheck', opens: 'OfficeList' },
  SafetyVehicleInspect: { title: 'safety.title.carSafeCheck', opens: 'CarList' },
})

export const SafeSuperviseHome = defineMenu(
  'safety.title.safeSupervise',
  ['safetyManager', 'SafetySupervision'],
  {
    SafetyTyphoonSupervision: { title: 'safety.title.typhoonSupervise', opens: 'TyphoonList' },
    SafetyShipPipeSupervision: { title: 'safety.title.shipManageSupervise', opens: 'ManageList' },
    SafetyShippingPlan: { title: 'safety.title.shipPlan', opens: 'PlanList' },
  },
)

export const FinanceHome = defineMenu('finance.title.financeManagement', ['financeManagement'], {
  FinanceBudgetSettlement: {
    title: 'finance.title.financeStatistics',
    icon: IconChartBar,
    opens: 'StatisticHome',
  },
})

export const StatisticHome = defineMenu(
  'finance.title.financeStatistics',
  ['financeManagement', 'FinanceBudgetSettlement'],
  {
    FinanceMonthSettlement: { title: 'finance.title.monthsStatistics', opens: 'MonthsList' },
    FinanceYearSettlement: { title: 'finance.title.yearsStatistics', opens: 'YearsList' },
  },
)
