import type { InspectionReport } from '../../api/maintenance'
import { codesAt } from '../../app/permission'
import { fieldRow } from '../common/rows/fields'

export const inspectionRights = () =>
  codesAt('maintenanceManagement', 'inspectionManagement', 'inspectionReport')

/** A report can be edited until it is submitted, and after it was returned. */
export const isEditable = (status?: string | null) => ['05', '06'].includes(status ?? '')

/** The facts that can't be changed once the report is saved. */
export const inspectionFacts = (report: InspectionReport) => [
  fieldRow('wb.inspection.reportCode', report.reportCode),
  fieldRow('common.status', report.status),
  fieldRow('wb.plan.vesselName', report.vesselName),
  fieldRow('wb.common.dept', report.deptName),
  fieldRow('wb.inspection.checkType', report.checkTypeName),
  fieldRow('wb.inspection.checkTemplate', report.templateName),
]
