import type { ComparedQuotation, Comparison, PurchaseGroup } from '../../api/purchase'
import { type Adoption, accepted, declined } from '../common/documents/comparisons'

const proposed: Adoption = { text: '待采纳', isAccepted: true, state: 'flow' }

/** The statuses before a quotation has been chosen, and those while the choice is being approved. */
const undecided = ['34', '35', '42']
const inApproval = ['43', '44']

const linesOf = (groups?: PurchaseGroup[] | null) => (groups ?? []).flatMap((group) => group.partList ?? [])

/** A quotation is adopted if at least one of its lines is. So a comparison can have several adopted quotations. */
export function adoptionOf({ status, deviceList }: Comparison, quotation: ComparedQuotation) {
  if (undecided.includes(String(status))) return
  const chosenIds = new Set(linesOf(deviceList).map((line) => line.quotesDetailId))
  if (!linesOf(quotation.deviceList).some(({ id }) => id && chosenIds.has(id))) return declined
  return inApproval.includes(String(status)) ? proposed : accepted
}

/** For oil, each offer has a status of its own. */
export const oilAdoptionOf = (status: unknown, statusFlag: unknown) => {
  if (String(status) === '13') return
  return String(statusFlag) === '13' ? accepted : declined
}
