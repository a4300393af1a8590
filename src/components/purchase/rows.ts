import type { PurchaseGroup, PurchaseLine } from '../../api/purchase'
import { moneyFormat } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { halves, known, sent } from '../common/rows/fields'

/** From when to when quotations are taken. */
export const period = (start?: string | null, end?: string | null) => start && `${start}~${end ?? ''}`

/** The suppliers that were asked, with what they want in all. Until one has quoted, their tab is empty. */
export const suppliers = (
  asked: { name?: string | null; total: unknown; statusName?: string | null; remark?: string | null }[],
): Group[] => [
  {
    lines: asked.map((one) => ({
      title: { label: '', value: one.name },
      rows: [
        { label: 'cg.oilPurchase.totalPrice', value: moneyFormat(one.total) },
        sent('cg.oilPurchase.status', one.statusName),
        { label: 'cg.oilPurchase.remark', value: one.remark },
      ],
    })),
  },
]

/** The device that a group of spare parts belongs to. An enquiry leaves blank what it doesn't know. */
export const deviceRows = (group: PurchaseGroup, row: typeof known | typeof sent = known) =>
  halves(
    row('cg.sparePurchase.deviceName', group.deviceName),
    row('cg.sparePurchase.deviceModel', group.deviceModel),
    row('cg.sparePurchase.leaveFacCode', group.leaveFacCode),
    row('cg.sparePurchase.manufacturer', group.manufacturer),
  )

/** How a material is described wherever it is asked for or quoted. */
export const materialRows = (line: PurchaseLine) => [
  ...halves(
    sent('cg.materialPurchase.materialCode', line.materialCode),
    sent('cg.materialPurchase.specification', line.specification),
    sent('cg.sparePurchase.measurementUnit', line.measurementUnit),
  ),
  sent('cg.materialPurchase.maDescription', line.maDescription),
]
/** The same for a publication, with how many are asked for. */
export const publicationRows = (line: PurchaseLine) => [
  sent('cg.voyagePurchase.mcNumber', line.mcNumber),
  sent('cg.voyagePurchase.mapDescription', line.mapDescription),
  ...halves(
    sent('cg.voyagePurchase.publishVersion', line.publishVersion),
    sent('cg.voyagePurchase.applVersion', line.applVersion),
    sent('cg.voyagePurchase.reason', line.reason),
    sent('cg.voyagePurchase.measurementUnit', line.measurementUnit),
    sent('cg.voyagePurchase.applQuantity', line.applQuantity),
  ),
]
