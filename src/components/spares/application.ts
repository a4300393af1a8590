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

/** The user's rights for spare parts applications. */
export const applicationRights = () => codesAt('sparepart', 'spaSparepartAppl')

/** The right that is needed to edit an application, by its status. */
export const editRights: Record<string, string> = {
  1: 'spaSparepartAppl.add',
  11: 'spaSparepartAppl.add',
  12: 'spaSparepartAppl.add',
  3: 'spaSparepartAppl.confirm',
}
/** The screen that opens for a user with these rights: the form, or the read-only document. */
export const applicationScreen = ({ status }: SpareApplicationInfo, rights: string[]) =>
  rights.includes(editRights[status ?? '']) ? 'SparesApplyEdit' : 'SparesApplyDetail'

/** The row with the type, normal or urgent. Empty if the application has none. */
export function applicationTypeRows({ applTypeId }: SpareApplicationInfo): FieldRow[] {
  const types: Record<string, string> = {
    1: t('cg.pSparepart.normalApply'),
    2: t('cg.pSparepart.urgentApply'),
  }
  const type = types[applTypeId ?? '']
  return type ? [fieldRow('sp.applyDepail.applyType', type)] : []
}

/** The fields that the attachments of an application are stored with. */
export const applicationFiles = ({ vesselId }: SpareApplicationInfo) => ({
  appendixType: 'v',
  fromTableName: 'sparepart_appl_info',
  modelId: 'sparepart',
  vesselId,
})

/** Returns an application that has no approval task yet. */
export const returnApplication = (applId: string | null | undefined, auditMind: string) =>
  sparepartApplInfo.back({ taskId: '', operateUser: operator(), auditMind, info: { applId } })

/** The pending request to discard an application. Lists wait for it, so that they don't show the application. */
let pendingDiscard: Promise<unknown> | undefined
export function discardApplication(applId: string, isInUse: Promise<boolean>) {
  const discard = async () => {
    if (await isInUse) return
    await sparepartApplInfo.saveDiscard({ auditMind: '', info: { applId }, operateUser: operator() })
  }
  pendingDiscard = discard().catch(() => {})
}
export async function loadApplications(query: Query) {
  await pendingDiscard
  return sparepartApplInfo.selectPage(query)
}

/**
 * Returns copies of the groups with the parts added to their devices. A device without a group gets a new one, whose first
 * part also gets the `extraFields`.
 */
export function addToGroups(groups: SpareDeviceGroup[], spares: CatalogueSpare[], extraFields: object = {}) {
  const result = groups.map((group) => ({ ...group, details: [...(group.details ?? [])] }))
  for (const spare of spares) {
    const { parentDeviceId, deviceName, deviceModel, leaveFacCode, manufacturer } = spare
    const existing = result.find((group) => group.parentDeviceId === parentDeviceId)
    if (existing) existing.details.push(spare)
    else
      result.push({
        parentDeviceId,
        deviceName,
        deviceModel,
        leaveFacCode,
        manufacturer,
        accepter: null,
        shipSupplyDate: null,
        shipSupplyPlace: null,
        details: [{ ...spare, ...extraFields }],
      })
  }
  return result
}
