import type { OilApplyLine } from '../../api/oil'
import { isEmpty } from '../common/rows/fields'

/**
 * Grants what nobody has decided yet as it was applied for. While no line has a quantity that is all of them; beside
 * a line that has one, a 0 is a decision and stays.
 */
export function grantUndecided(oils: OilApplyLine[]) {
  const isDecided = oils.some((oil) => Number(oil.approvalNumber))
  for (const oil of oils) if (!isDecided || isEmpty(oil.approvalNumber)) oil.approvalNumber = oil.applyNumber
}
