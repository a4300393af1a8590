import type { InspectionReport } from '../../api/maintenance'
import { codesAt } from '../../app/permission'
import { fact } from '../common/rows/fields'

export const inspectionRights = () =>
  codesAt('maintenanceManagement', 'inspectionManagement', 'inspectionReport')

/** While a report is with who fills it in. */
export const isWithFiller = (status?: string | null) => ['05', '06'].includes(status ?? '')

/** What an inspection is about: that doesn't change once its report has been saved. */
export const inspectionFacts = (report: InspectionReport) => [
  fact('wb.inspection.reportCode', report.reportCode),
  fact('common.status', report.status),
  fact('wb.plan.vesselName', report.vesselName),
  fact('wb.common.dept', report.deptName),
  fact('wb.inspection.checkType', report.checkTypeName),
  fact('wb.inspection.checkTemplate', report.templateName),
]
