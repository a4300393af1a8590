import type { SpareApplicationInfo, SpareDeviceGroup } from '../../api/spares'
import { codesAt } from '../../app/permission'
import { t } from '../../i18n'
import { twoDecimals } from '../../utils/money'
import type { FieldRow } from '../common/fields'

/** What the user may do with applications for spare parts. */
export const applicationRights = () => codesAt('sparepart', 'spaSparepartAppl')

/** The right with which an application is edited as it stands: its own people's, or that of who confirms it. */
const editedWith: Record<string, string> = {
  1: 'spaSparepartAppl.add',
  11: 'spaSparepartAppl.add',
  12: 'spaSparepartAppl.add',
  3: 'spaSparepartAppl.confirm',
}
/** The screen on which somebody with these rights opens an application. */
export const screenOf = ({ status }: SpareApplicationInfo, rights: string[]) =>
  rights.includes(editedWith[status ?? '']) ? 'SparesApplyEdit' : 'SparesApplyDetail'

/** The row that tells how urgent an application is, where it says so. */
export function applicationType({ applTypeId }: SpareApplicationInfo): FieldRow[] {
  const types: Record<string, string> = {
    1: t('正常申请'),
    2: t('紧急申请'),
  }
  const type = types[applTypeId ?? '']
  return type ? [{ label: 'sp.applyDepail.applyType', value: type }] : []
}

/** What the parts applied for come to. A line without a quantity or a price adds nothing. */
export function applicationAmount(groups?: SpareDeviceGroup[] | null) {
  const lines = (groups ?? []).flatMap((group) => group.details ?? [])
  return twoDecimals(
    lines.reduce((sum, line) => sum + (Number(line.applQuantity) * Number(line.applyUnitPrice) || 0), 0),
  )
}
