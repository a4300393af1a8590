import type { OilApplyLine } from '../../api/oil'
import { rowsOf } from '../../api/request'
import { isEmpty } from '../common/rows/fields'

/** Grants what nobody has decided yet as it was applied for. A 0 is a decision. */
export function grantUndecided(oils?: OilApplyLine[] | null) {
  for (const oil of rowsOf(oils)) if (isEmpty(oil.approvalNumber)) oil.approvalNumber = oil.applyNumber
}
