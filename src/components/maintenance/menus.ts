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

const areaPath = ['maintenanceManagement']
const timerPath = ['maintenanceManagement', 'equipmentClock']

/** The entries for running hours, which are in a menu of their own and in the main one. */
const timerEntries: MenuCell[] = [
  {
    path: timerPath,
    code: 'equipmentTimer',
    title: 'route.equipmentTimer',
    icon: IconGauge,
    opens: 'MaintainDeviceTimer',
  },
  {
    path: timerPath,
    code: 'timerUpdateHistory',
    title: 'route.clockUpdateHistory',
    icon: IconRefresh,
    opens: 'MaintainUpdate',
  },
]
export const MaintainTimer = defineScreen(RoleMenu, { title: 'route.timer', cells: timerEntries })

export const MaintainHome = defineScreen(RoleMenu, {
  title: 'route.maintenance',
  cells: [
    {
      path: areaPath,
      code: 'workOrderPlan',
      title: 'route.maintenancePlanList',
      icon: IconCalendarTime,
      opens: 'MaintainPlan',
    },
    {
      path: areaPath,
      code: 'workOrderReport',
      title: 'route.maintenanceReportList',
      icon: IconClipboardList,
      opens: 'MaintainReport',
    },
    {
      path: areaPath,
      code: 'workOrderHistory',
      title: 'route.historicalReportList',
      icon: IconHistory,
      opens: 'MaintainHistory',
    },
    {
      path: areaPath,
      code: 'inspectionManagement',
      title: 'route.inspectionReportList',
      icon: IconReportSearch,
      opens: 'MaintainCheck',
    },
    ...timerEntries,
  ],
})
