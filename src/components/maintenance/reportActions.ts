import type { WorkOrderReportRecord } from '../../api/maintenance'
import { codesAt } from '../../app/permission'

/** A step that a user can take with a work order report. */
export type ReportStep = 'save' | 'return' | 'submit' | 'affirm' | 'passed' | 'submitShore'

interface ReportUser {
  roleId?: string | null
  deptId?: string | null
  dutyId?: string | null
}

export const reportRights = () => codesAt('maintenanceManagement', 'workOrderReport')

type Rule = [
  statuses: string[],
  right: string,
  steps: ReportStep[],
  applies?: (report: WorkOrderReportRecord, user: ReportUser) => boolean,
]
/** Two missing keys aren't the same. */
const isSame = (first?: string | null, second?: string | null) => Boolean(first) && first === second
const rules: Rule[] = [
  [['00'], 'write', ['save', 'submit']],
  [
    ['05', '06', '07'],
    'write',
    ['save', 'submit'],
    (report, user) => isSame(report.deviceManagerId, user.roleId),
  ],
  [
    ['10'],
    'confirm',
    ['return', 'affirm'],
    (report, user) => isSame(report.deptId, user.deptId) || user.dutyId === '1',
  ],
  [
    ['30', '45'],
    'confirm',
    ['return', 'affirm'],
    (report, user) => isSame(report.deptId, user.deptId) || Boolean(user.dutyId),
  ],
  [['15', '35', '50'], 'submit', ['return', 'submitShore']],
  [['20', '40', '55'], 'reply', ['return', 'passed']],
]

/** A report can be edited until it is submitted, and after it was returned. */
export const isEditable = ({ statusFlag }: WorkOrderReportRecord) =>
  ['00', '05', '06', '07'].includes(statusFlag ?? '')

/** The steps that the user can take now, in the order of their buttons. */
export function stepsFor(report: WorkOrderReportRecord, user: ReportUser, rights: string[]): ReportStep[] {
  const rule = rules.find(([statuses]) => statuses.includes(report.statusFlag ?? ''))
  if (!rule) return []
  const [, right, steps, applies] = rule
  if (!rights.includes(`workOrderReport.${right}`) || (applies && !applies(report, user))) return []
  return steps.filter((step) => step !== 'return' || report.canReturn)
}
