import type { InspectionReport } from '../../api/maintenance'
import { codesAt } from '../../app/permission'
import { fieldRow } from '../common/rows/fields'

export const inspectionRights = () =>
  codesAt('maintenanceManagement', 'inspectionManagement', 'inspectionReport')

/** While a report is with who fills it in. */
export const isWithFiller = (status?: string | null) => ['05', '06'].includes(status ?? '')

/** What an inspection is about: that doesn't change once its report has been saved. */
export const inspectionFacts = (report: InspectionReport) => [
  fieldRow('wb.inspection.reportCode', report.reportCode),
  fieldRow('common.status', report.status),
  fieldRow('wb.plan.vesselName', report.vesselName),
  fieldRow('wb.common.dept', report.deptName),
  fieldRow('wb.inspection.checkType', report.checkTypeName),
  fieldRow('wb.inspection.checkTemplate', report.templateName),
]
