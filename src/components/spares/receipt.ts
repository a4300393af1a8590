import {
  type ReceiptInfo,
  type SpareLine,
  type SpareReceipt,
  supplySparepartInStoreInfo,
} from '../../api/spares'
import { codesAt } from '../../app/permission'
import { pingServer } from '../../app/sending'
import { toNumber } from '../../utils/money'
import type { Check, useForm } from '../common/forms/useForm'
import { isEmpty } from '../common/rows/fields'
import { showAlert } from '../common/steps/dialogs'
import type { StepCheck } from '../common/steps/takeStep'

/** Whether the user can receive deliveries into the store. */
export const canReceive = () =>
  codesAt('sparepart', 'supplySparepartInStoreInfo').includes('supplySparepartInStoreInfo.inStore')

/** Whether part of the order hasn't been delivered yet. */
export const isOutstanding = ({ status }: ReceiptInfo) => ['60', '63'].includes(status ?? '')

/** The delivery status of a line: "0" nothing yet, "1" a part, now or earlier, "2" everything that was outstanding. */
export function deliveryStatusOf({ inStoreQuantity, notInStoreQuantity, purchaseQuantity }: SpareLine) {
  const [received, outstanding, ordered] = [inStoreQuantity, notInStoreQuantity, purchaseQuantity].map(
    toNumber,
  )
  if (!received) return ordered === outstanding ? '0' : '1'
  return received === outstanding ? '2' : '1'
}

/** Whether less was delivered than outstanding. The user then has to explain it in a remark. */
export const isPartial = ({ inStoreQuantity, notInStoreQuantity }: SpareLine) =>
  !isEmpty(inStoreQuantity) && toNumber(inStoreQuantity) < toNumber(notInStoreQuantity)

/** Builds the request: lines are numbered across all groups, and sent as both `details` and `children`. */
export function buildReceiptRequest({ appendixFileUrls, auditMind, taskId, ...bill }: SpareReceipt) {
  let resIndex = 0
  const details = (bill.details ?? []).map((group) => {
    const lines = (group.details ?? []).map((line) => ({
      ...line,
      shipSupplyFlag: deliveryStatusOf(line),
      resIndex: ++resIndex,
    }))
    return { ...group, inStoreId: bill.info?.inStoreId, details: lines, children: lines }
  })
  return { ...bill, details }
}

/** Saves the picked files, then sends the receipt. */
export function sendReceipt(
  form: ReturnType<typeof useForm>,
  sendRequest: () => Promise<unknown>,
  { checks, checkTaken }: { checks?: () => Check[]; checkTaken?: StepCheck } = {},
) {
  /** At first it is the one for rejected files, which are saved before the receipt. */
  let errorMessage = 'showMessage.failToSave'
  return form.send(
    async () => {
      errorMessage = 'message.message2'
      // A part of a delivery that arrived twice would be stored twice.
      await pingServer()
      return sendRequest()
    },
    {
      kind: 'step',
      checks,
      checkTaken,
      onSuccess: 'message.message1',
      onRejected: () => showAlert(errorMessage),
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
