import {
  type CatalogueSpare,
  type SpareApplicationInfo,
  type SpareDeviceGroup,
  sparepartApplInfo,
} from '../../api/spares'
import { operator } from '../../app/account'
import { codesAt } from '../../app/permission'
import { t } from '../../i18n'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** What the user may do with applications for spare parts. */
export const applicationRights = () => codesAt('sparepart', 'spaSparepartAppl')

/** The right with which an application is edited as it stands: its own people's, or that of who confirms it. */
export const editedWith: Record<string, string> = {
  1: 'spaSparepartAppl.add',
  11: 'spaSparepartAppl.add',
  12: 'spaSparepartAppl.add',
  3: 'spaSparepartAppl.confirm',
}
/** The screen on which somebody with these rights opens an application. */
export const applicationScreen = ({ status }: SpareApplicationInfo, rights: string[]) =>
  rights.includes(editedWith[status ?? '']) ? 'SparesApplyEdit' : 'SparesApplyDetail'

/** The row that tells how urgent an application is, where it says so. */
export function applicationType({ applTypeId }: SpareApplicationInfo): FieldRow[] {
  const types: Record<string, string> = {
    1: t('cg.pSparepart.normalApply'),
    2: t('cg.pSparepart.urgentApply'),
  }
  const type = types[applTypeId ?? '']
  return type ? [fieldRow('sp.applyDepail.applyType', type)] : []
}

/** What the attachments of an application are saved as. */
export const applicationFiles = ({ vesselId }: SpareApplicationInfo) => ({
  appendixType: 'v',
  fromTableName: 'sparepart_appl_info',
  modelId: 'sparepart',
  vesselId,
})

/** Gives an application back aboard, where no workflow decides on it. */
export const returnApplication = (applId: string | null | undefined, auditMind: string) =>
  sparepartApplInfo.back({ taskId: '', operateUser: operator(), auditMind, info: { applId } })

/** An application that is being thrown away: lists are read after it, so that none shows it. */
let discarding: Promise<unknown> | undefined
export function discardApplication(applId: string) {
  discarding = sparepartApplInfo
    .saveDiscard({ auditMind: '', info: { applId }, operateUser: operator() })
    .catch(() => {})
}
export async function loadApplications(query: Query) {
  await discarding
  return sparepartApplInfo.selectPage(query)
}

/**
 * The groups of an application with further parts in them: each joins its device, or brings it along with what else is
 * to be said of the part then.
 */
export function withSpares(groups: SpareDeviceGroup[], spares: CatalogueSpare[], first: object = {}) {
  const joined = groups.map((group) => ({ ...group, details: [...(group.details ?? [])] }))
  for (const spare of spares) {
    const { parentDeviceId, deviceName, deviceModel, leaveFacCode, manufacturer } = spare
    const own = joined.find((group) => group.parentDeviceId === parentDeviceId)
    if (own) own.details.push(spare)
    else
      joined.push({
        parentDeviceId,
        deviceName,
        deviceModel,
        leaveFacCode,
        manufacturer,
        accepter: null,
        shipSupplyDate: null,
        shipSupplyPlace: null,
        details: [{ ...spare, ...first }],
      })
  }
  return joined
}
