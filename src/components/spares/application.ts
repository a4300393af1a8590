import type { SpareApplicationInfo, SpareDeviceGroup } from '../../api/spares'
import { codesAt } from '../../app/permission'
import { byLanguage } from '../../i18n'
import { twoDecimals } from '../../utils/money'

/** What the user may do with applications for spare parts. */
export const applicationRights = () => codesAt('sparepart', 'spaSparepartAppl')

/** The state of an application: that of its approval while there is one. */
export const stateOf = (info: SpareApplicationInfo) =>
  byLanguage(info.approveStatus, info.approveStatusEn) || byLanguage(info.statusName, info.statusNameEn)

/** What the parts applied for come to. A line without a quantity or a price adds nothing. */
export function applicationAmount(groups?: SpareDeviceGroup[] | null) {
  const lines = (groups ?? []).flatMap((group) => group.details ?? [])
  return twoDecimals(
    lines.reduce((sum, line) => sum + (Number(line.applQuantity) * Number(line.applyUnitPrice) || 0), 0),
  )
}
