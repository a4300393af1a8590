import type { PurchaseGroup, PurchaseLine } from '../../api/purchase'
import { moneyFormat } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { fieldRow, halfRows } from '../common/rows/fields'

/** From when to when quotations are taken. */
export const period = (start?: string | null, end?: string | null) => start && `${start}~${end ?? ''}`

/** The suppliers that were asked, with what they want in all. Until one has quoted, their tab is empty. */
export const suppliers = (
  asked: { name?: string | null; total: unknown; statusName?: string | null; remark?: string | null }[],
): Group[] => [
  {
    lines: asked.map((one) => ({
      title: fieldRow('', one.name),
      rows: [
        fieldRow('cg.oilPurchase.totalPrice', moneyFormat(one.total)),
        fieldRow('cg.oilPurchase.status', one.statusName, { ifMissing: '' }),
        fieldRow('cg.oilPurchase.remark', one.remark),
      ],
    })),
  },
]

/** The device that a group of spare parts belongs to. An enquiry leaves blank what it doesn't know. */
export const deviceRows = (group: PurchaseGroup, none?: string) =>
  halfRows(
    fieldRow('cg.sparePurchase.deviceName', group.deviceName, { ifMissing: none }),
    fieldRow('cg.sparePurchase.deviceModel', group.deviceModel, { ifMissing: none }),
    fieldRow('cg.sparePurchase.leaveFacCode', group.leaveFacCode, { ifMissing: none }),
    fieldRow('cg.sparePurchase.manufacturer', group.manufacturer, { ifMissing: none }),
  )

/** How a material is described wherever it is asked for or quoted. */
export const materialRows = (line: PurchaseLine) => [
  ...halfRows(
    fieldRow('cg.materialPurchase.materialCode', line.materialCode, { ifMissing: '' }),
    fieldRow('cg.materialPurchase.specification', line.specification, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit, { ifMissing: '' }),
  ),
  fieldRow('cg.materialPurchase.maDescription', line.maDescription, { ifMissing: '' }),
]
/** The same for a publication, with how many are asked for. */
export const publicationRows = (line: PurchaseLine) => [
  fieldRow('cg.voyagePurchase.mcNumber', line.mcNumber, { ifMissing: '' }),
  fieldRow('cg.voyagePurchase.mapDescription', line.mapDescription, { ifMissing: '' }),
  ...halfRows(
    fieldRow('cg.voyagePurchase.publishVersion', line.publishVersion, { ifMissing: '' }),
    fieldRow('cg.voyagePurchase.applVersion', line.applVersion, { ifMissing: '' }),
    fieldRow('cg.voyagePurchase.reason', line.reason, { ifMissing: '' }),
    fieldRow('cg.voyagePurchase.measurementUnit', line.measurementUnit, { ifMissing: '' }),
    fieldRow('cg.voyagePurchase.applQuantity', line.applQuantity, { ifMissing: '' }),
  ),
]
