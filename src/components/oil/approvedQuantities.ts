import type { OilApplyLine } from '../../api/oil'
import { rowsOf } from '../../api/request'
import { isEmpty } from '../common/rows/fields'

/** Sets missing approved quantities to the requested ones. A quantity of 0 has been approved as such. */
export function fillApprovedQuantities(oils?: OilApplyLine[] | null) {
  for (const oil of rowsOf(oils)) if (isEmpty(oil.approvalNumber)) oil.approvalNumber = oil.applyNumber
}
