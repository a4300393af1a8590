import type { ComparedQuotation, Comparison, PurchaseGroup } from '../../api/purchase'
import { type Adoption, notTaken, taken } from '../common/documents/comparisons'

const proposed: Adoption = { word: '待采纳', taken: true, state: 'flow' }

/** While nobody has chosen there is nothing to tell, and while the choice is being approved it is only proposed. */
const unchosen = ['34', '35', '42']
const inApproval = ['43', '44']

const linesOf = (groups?: PurchaseGroup[] | null) => (groups ?? []).flatMap((group) => group.partList ?? [])

/** A quotation is taken as soon as one of its lines is. Several may be, each for some lines. */
export function adoptionOf({ status, deviceList }: Comparison, quotation: ComparedQuotation) {
  if (unchosen.includes(String(status))) return
  const chosen = new Set(linesOf(deviceList).map((line) => line.quotesDetailId))
  if (!linesOf(quotation.deviceList).some(({ id }) => id && chosen.has(id))) return notTaken
  return inApproval.includes(String(status)) ? proposed : taken
}

/** For oil each offer has a state of its own. */
export const oilAdoptionOf = (status: unknown, statusFlag: unknown) => {
  if (String(status) === '13') return
  return String(statusFlag) === '13' ? taken : notTaken
}
