import type { InspectionReport } from '../../api/maintenance'
import { codesAt } from '../../app/permission'

export const inspectionRights = () =>
  codesAt('maintenanceManagement', 'inspectionManagement', 'inspectionReport')

/** While a report is with who fills it in. */
export const isWithFiller = (status?: string | null) => ['05', '06'].includes(status ?? '')

/** What an inspection is about: that doesn't change once its report has been saved. */
export const inspectionFacts = (report: InspectionReport) => [
  { label: 'wb.inspection.reportCode', value: report.reportCode },
  { label: 'common.status', value: report.status },
  { label: 'wb.plan.vesselName', value: report.vesselName },
  { label: 'wb.common.dept', value: report.deptName },
  { label: 'wb.inspection.checkType', value: report.checkTypeName },
  { label: 'wb.inspection.checkTemplate', value: report.templateName },
]
