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
import { figureOf } from '../../utils/money'
import type { PanelPick } from '../common/lists/FilterPanel.vue'
import type { Sign } from '../common/lists/RecordCard.vue'
import { type FieldRow, fieldRow } from '../common/rows/fields'

const warning: Sign = { icon: IconAlertTriangle, says: 'wb.common.warn' }
const dueSigns: Record<string, Sign> = {
  delay: { icon: IconClock, says: 'wb.report.delay' },
  warn: warning,
}
/** Tells that a job was put off, or falls due soon. */
export const dueSign = ({ orderType }: { orderType?: string | null }) => dueSigns[orderType ?? '']

/** Tells that a timer should have been read before today. */
export function readingSign(timer: { clockRecordDate?: string | null; warnTime?: number | null }) {
  const due = toDate(timer.clockRecordDate?.slice(0, 10))
  if (!due || timer.warnTime == null) return
  due.setDate(due.getDate() + Number(timer.warnTime) + 1)
  return due <= now() ? warning : undefined
}

/** What a job has left of a part in stock. Without the rounding 0.3 less 0.2 shows sixteen decimals. */
export const leftOf = (part: { storeQuantity?: Figure | null; outStoreQuantity?: Figure | null }) =>
  Number((figureOf(part.storeQuantity) - figureOf(part.outStoreQuantity)).toFixed(4))

/** Which job a document is about, and how it was planned. */
export const jobFacts = (job: WorkOrderReportRecord | WorkOrderHistoryDetail): FieldRow[] => [
  fieldRow('wb.plan.vesselName', job.vesselName),
  fieldRow('wb.plan.department', job.deptName),
  fieldRow('wb.plan.deviceName', job.deviceName),
  fieldRow('wb.plan.deviceManager', job.deviceManagerName),
  fieldRow('wb.plan.lastFinishDate', job.lastFinishDate),
  fieldRow('wb.plan.planContent', job.planContent),
]

/** What the attachments of a report on a job are saved as. */
export const jobFiles = ({ vesselId }: { vesselId?: string | null }) => ({
  appendixType: 'v',
  fromTableName: 'maintain_work_order',
  modelId: 'maintain',
  vesselId,
})

/** Whose jobs a list shows: those of a department, and those that somebody is in charge of. */
export function peoplePicks(): PanelPick[] {
  const all = getVesselRoleOptions(ownCompany().compId)
  return [
    { title: 'wb.plan.deptName', field: 'deptId', options: getShipDeptOptions() },
    {
      title: 'wb.plan.deviceManager',
      field: 'deviceManagerId',
      options: { per: 'deptId', options: (dept) => (dept ? getDeptRoleOptions(dept) : all) },
      outlasts: true,
    },
  ]
}

export const workWayPick = (): PanelPick => ({
  title: 'wb.plan.workWay',
  field: 'workWayKey',
  options: getWorkWayOptions(ownCompany().compId),
})
