import {
  IconCalendarTime,
  IconClipboardList,
  IconGauge,
  IconHistory,
  IconRefresh,
  IconReportSearch,
} from '@tabler/icons-vue'
import RoleMenu, { type MenuCell } from '../common/frames/RoleMenu.vue'
import { screenOf } from '../common/frames/screenOf'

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
export const MaintainTimer = screenOf(RoleMenu, { title: 'route.timer', cells: timers })

export const MaintainHome = screenOf(RoleMenu, {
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
