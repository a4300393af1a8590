import {
  type ReceiptInfo,
  type SpareLine,
  type SpareReceipt,
  supplySparepartInStoreInfo,
} from '../../api/spares'
import { codesAt } from '../../app/permission'
import { figureOf } from '../../utils/money'
import type { Check, useForm } from '../common/forms/useForm'
import { isEmpty } from '../common/rows/fields'
import { showAlert } from '../common/steps/dialogs'
import type { StepCheck } from '../common/steps/takeStep'

/** Whether the user may put on the shelf what arrives. */
export const mayReceive = () =>
  codesAt('sparepart', 'supplySparepartInStoreInfo').includes('supplySparepartInStoreInfo.inStore')

/** Whether something of it is still to come. */
export const isOutstanding = ({ status }: ReceiptInfo) => ['60', '63'].includes(status ?? '')

/** What has arrived of a line: "0" nothing, "2" all that was outstanding, "1" a part, now or before. */
export function arrivalOf({ inStoreQuantity, notInStoreQuantity, purchaseQuantity }: SpareLine) {
  const [arrived, outstanding, bought] = [inStoreQuantity, notInStoreQuantity, purchaseQuantity].map(figureOf)
  if (!arrived) return bought === outstanding ? '0' : '1'
  return arrived === outstanding ? '2' : '1'
}

/** Whether less has arrived than was outstanding. That needs a remark that says why. */
export const isPartial = ({ inStoreQuantity, notInStoreQuantity }: SpareLine) =>
  !isEmpty(inStoreQuantity) && figureOf(inStoreQuantity) < figureOf(notInStoreQuantity)

/** The receipt as it is stored: its lines are numbered through, and stand twice in each group. */
export function storedBill({ appendixFileUrls, auditMind, taskId, ...bill }: SpareReceipt) {
  let resIndex = 0
  const details = (bill.details ?? []).map((group) => {
    const lines = (group.details ?? []).map((line) => ({
      ...line,
      shipSupplyFlag: arrivalOf(line),
      resIndex: ++resIndex,
    }))
    return { ...group, inStoreId: bill.info?.inStoreId, details: lines, children: lines }
  })
  return { ...bill, details }
}

/** Sends a receipt after its files have been saved: a signed one that goes back to the company must be among them. */
export function sendReceipt(
  form: ReturnType<typeof useForm>,
  info: ReceiptInfo,
  write: () => Promise<unknown>,
  { checks, look }: { checks?: Check[]; look?: StepCheck } = {},
) {
  let trouble = 'showMessage.failToSave'
  return form.send(
    async () => {
      const isMissing = info.submitFlag === '1' && !info.appendixId
      trouble = isMissing ? 'message.message8' : 'message.message2'
      if (isMissing) throw new Error('the signed receipt is missing')
      return write()
    },
    {
      kind: 'step',
      checks,
      checkTaken: look,
      onSuccess: 'message.message1',
      onRefused: () => showAlert(trouble),
    },
  )
}

export const receiptFiles = (info: ReceiptInfo) => ({
  appendixType: 'v',
  fromTableName: 'sparepart_in_store_info',
  modelId: 'sparepart',
  vesselId: info.vesselId,
})
export const loadReceipt = (id: string) => supplySparepartInStoreInfo.selectDetail({ inStoreId: id })
