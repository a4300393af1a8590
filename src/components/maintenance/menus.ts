import {
  IconCalendarTime,
  IconClipboardList,
  IconGauge,
  IconHistory,
  IconRefresh,
  IconReportSearch,
} from '@tabler/icons-vue'
import { defineScreen } from '../common/frames/defineScreen'
import RoleMenu, { type MenuCell } from '../common/frames/RoleMenu.vue'

const at = ['maintenanceManagement']
const atTimers = ['maintenanceManagement', 'equipmentClock']

/** The ways to the running hours stand in a menu of their own and in that of the whole area. */
const timers: MenuCell[] = [
  {
    at: atTimers,
    code: 'equipmentTimer',
    title: 'route.equipmentTimer',
    icon: IconGauge,
    opens: 'MaintainDeviceTimer',
  },
  {
    at: atTimers,
    code: 'timerUpdateHistory',
    title: 'route.clockUpdateHistory',
    icon: IconRefresh,
    opens: 'MaintainUpdate',
  },
]
export const MaintainTimer = defineScreen(RoleMenu, { title: 'route.timer', cells: timers })

export const MaintainHome = defineScreen(RoleMenu, {
  title: 'route.maintenance',
  cells: [
    {
      at,
      code: 'workOrderPlan',
      title: 'route.maintenancePlanList',
      icon: IconCalendarTime,
      opens: 'MaintainPlan',
    },
    {
      at,
      code: 'workOrderReport',
      title: 'route.maintenanceReportList',
      icon: IconClipboardList,
      opens: 'MaintainReport',
    },
    {
      at,
      code: 'workOrderHistory',
      title: 'route.historicalReportList',
      icon: IconHistory,
      opens: 'MaintainHistory',
    },
    {
      at,
      code: 'inspectionManagement',
      title: 'route.inspectionReportList',
      icon: IconReportSearch,
      opens: 'MaintainCheck',
    },
    ...timers,
  ],
})
