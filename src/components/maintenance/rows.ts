import { IconAlertTriangle, IconClock } from '@tabler/icons-vue'
import type { WorkOrderHistoryDetail, WorkOrderReportRecord } from '../../api/maintenance'
import type { Figure } from '../../api/shared'
import { ownCompany } from '../../app/account'
import {
  getDeptRoleOptions,
  getShipDeptOptions,
  getVesselRoleOptions,
  getWorkWayOptions,
} from '../../app/options'
import { now } from '../../platform/clock'
import { toDate } from '../../utils/dates'
import { toNumber } from '../../utils/money'
import type { PanelPick } from '../common/lists/FilterPanel.vue'
import type { WarningIcon } from '../common/lists/RecordCard.vue'
import { type FieldRow, fieldRow } from '../common/rows/fields'

const warning: WarningIcon = { icon: IconAlertTriangle, label: 'wb.common.warn' }
const dueIcons: Record<string, WarningIcon> = {
  delay: { icon: IconClock, label: 'wb.report.delay' },
  warn: warning,
}
/** The icon of a job that was postponed or is due soon. */
export const dueIcon = ({ orderType }: { orderType?: string | null }) => dueIcons[orderType ?? '']

/** The warning icon of a timer that hasn't been read for more than `warnTime` days. */
export function readingIcon(timer: { clockRecordDate?: string | null; warnTime?: number | null }) {
  const due = toDate(timer.clockRecordDate?.slice(0, 10))
  if (!due || timer.warnTime == null) return
  due.setDate(due.getDate() + Number(timer.warnTime) + 1)
  return due <= now() ? warning : undefined
}

/** The stock after the job has used a part. Rounded, since 0.3 - 0.2 is 0.09999999999999998. */
export const remainingStock = (part: { storeQuantity?: Figure | null; outStoreQuantity?: Figure | null }) =>
  Number((toNumber(part.storeQuantity) - toNumber(part.outStoreQuantity)).toFixed(4))

/** The rows that describe a job and its plan. */
export const jobFacts = (job: WorkOrderReportRecord | WorkOrderHistoryDetail): FieldRow[] => [
  fieldRow('wb.plan.vesselName', job.vesselName),
  fieldRow('wb.plan.department', job.deptName),
  fieldRow('wb.plan.deviceName', job.deviceName),
  fieldRow('wb.plan.deviceManager', job.deviceManagerName),
  fieldRow('wb.plan.lastFinishDate', job.lastFinishDate),
  fieldRow('wb.plan.planContent', job.planContent),
]

/** How the attachments of a report are saved. */
export const jobFiles = ({ vesselId }: { vesselId?: string | null }) => ({
  appendixType: 'v',
  fromTableName: 'maintain_work_order',
  modelId: 'maintain',
  vesselId,
})

/** The filters by department and by the person in charge. */
export function peoplePicks(): PanelPick<'deptId' | 'deviceManagerId'>[] {
  const all = getVesselRoleOptions(ownCompany().compId)
  return [
    { title: 'wb.plan.deptName', field: 'deptId', options: getShipDeptOptions() },
    {
      title: 'wb.plan.deviceManager',
      field: 'deviceManagerId',
      options: { dependsOn: 'deptId', options: (dept) => (dept ? getDeptRoleOptions(dept) : all) },
      keepsOnParentChange: true,
    },
  ]
}

export const workWayPick = (): PanelPick<'workWayKey'> => ({
  title: 'wb.plan.workWay',
  field: 'workWayKey',
  options: getWorkWayOptions(ownCompany().compId),
})
