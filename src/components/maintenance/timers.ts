import { IconGauge, IconRefresh } from '@tabler/icons-vue'
import type { MenuCell } from '../common/frames/RoleMenu.vue'

const at = ['maintenanceManagement', 'equipmentClock']

/** The ways to the running hours: they stand in a menu of their own and in that of the whole area. */
export const timerCells: MenuCell[] = [
  {
    at,
    code: 'equipmentTimer',
    title: 'route.equipmentTimer',
    icon: IconGauge,
    opens: 'MaintainDeviceTimer',
  },
  {
    at,
    code: 'timerUpdateHistory',
    title: 'route.clockUpdateHistory',
    icon: IconRefresh,
    opens: 'MaintainUpdate',
  },
]
