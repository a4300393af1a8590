import type { InspectionReport } from '../../../api/maintenance'
import { rowsOf } from '../../../api/request'

/** The answers to a check, each with its word and its colour. */
export const checkResults = [
  { value: '1', text: 'common.yes', state: 'is-done' },
  { value: '0', text: 'common.no', state: 'is-open' },
  { value: '2', text: 'wb.inspection.notApplicable', state: '' },
]

/** Whether the server has still to name some of the checks of a report. */
export const hasNewChecks = ({ detailInfoList }: InspectionReport) =>
  rowsOf(detailInfoList).some((group) => rowsOf(group.detailList).some((check) => !check.id))
