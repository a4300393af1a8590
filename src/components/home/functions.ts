import {
  IconBooks,
  IconCertificate,
  IconChartBar,
  IconFolder,
  IconLifebuoy,
  IconRoute,
  IconSettings,
  IconShip,
  IconSpeakerphone,
  IconTool,
  IconUsers,
} from '@tabler/icons-vue'
import type { RouteName } from '../../routes'

interface Fun {
  /** The right that the user needs to see it. */
  name: string
  label: string
  icon: typeof IconTool
  url: RouteName
}

/** The functions of the app, in the order of the menu. */
export const funs: Fun[] = [
  { name: 'maintenanceManagement', label: 'route.maintenance', icon: IconTool, url: 'MaintainHome' },
  { name: 'sparepart', label: 'route.spareParts', icon: IconSettings, url: 'SparesManage' },
  { name: 'repairManager', label: 'fun.repairManager', icon: IconShip, url: 'RepairHome' },
  { name: 'crewManagement', label: 'fun.crew', icon: IconUsers, url: 'CrewHome' },
  { name: 'ismManager', label: 'fun.funTXGL', icon: IconBooks, url: 'systemHome' },
  {
    name: 'certificateManagement',
    label: 'crewManage.title.certManage',
    icon: IconCertificate,
    url: 'CertManagement',
  },
  { name: 'cloudDisk', label: 'route.dataManageMent', icon: IconFolder, url: 'CloudDiskList' },
  { name: 'notice', label: 'route.notificationCircularReleased', icon: IconSpeakerphone, url: 'NoticeList' },
  { name: 'news', label: 'route.newsNotice', icon: IconLifebuoy, url: 'newsList' },
  { name: 'map', label: 'route.map', icon: IconRoute, url: 'Map' },
  { name: 'BiBigDataReport', label: 'fun.Statistics', icon: IconChartBar, url: 'BigDataHome' },
]
