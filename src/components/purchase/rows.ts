import type { PurchaseGroup, PurchaseLine } from '../../api/purchase'
import { moneyFormat } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { fact, halves } from '../common/rows/fields'

/** From when to when quotations are taken. */
export const period = (start?: string | null, end?: string | null) => start && `${start}~${end ?? ''}`

/** The suppliers that were asked, with what they want in all. Until one has quoted, their tab is empty. */
export const suppliers = (
  asked: { name?: string | null; total: unknown; statusName?: string | null; remark?: string | null }[],
): Group[] => [
  {
    lines: asked.map((one) => ({
      title: fact('', one.name),
      rows: [
        fact('cg.oilPurchase.totalPrice', moneyFormat(one.total)),
        fact('cg.oilPurchase.status', one.statusName, { none: '' }),
        fact('cg.oilPurchase.remark', one.remark),
      ],
    })),
  },
]

/** The device that a group of spare parts belongs to. An enquiry leaves blank what it doesn't know. */
export const deviceRows = (group: PurchaseGroup, none?: string) =>
  halves(
    fact('cg.sparePurchase.deviceName', group.deviceName, { none }),
    fact('cg.sparePurchase.deviceModel', group.deviceModel, { none }),
    fact('cg.sparePurchase.leaveFacCode', group.leaveFacCode, { none }),
    fact('cg.sparePurchase.manufacturer', group.manufacturer, { none }),
  )

/** How a material is described wherever it is asked for or quoted. */
export const materialRows = (line: PurchaseLine) => [
  ...halves(
    fact('cg.materialPurchase.materialCode', line.materialCode, { none: '' }),
    fact('cg.materialPurchase.specification', line.specification, { none: '' }),
    fact('cg.sparePurchase.measurementUnit', line.measurementUnit, { none: '' }),
  ),
  fact('cg.materialPurchase.maDescription', line.maDescription, { none: '' }),
]
/** The same for a publication, with how many are asked for. */
export const publicationRows = (line: PurchaseLine) => [
  fact('cg.voyagePurchase.mcNumber', line.mcNumber, { none: '' }),
  fact('cg.voyagePurchase.mapDescription', line.mapDescription, { none: '' }),
  ...halves(
    fact('cg.voyagePurchase.publishVersion', line.publishVersion, { none: '' }),
    fact('cg.voyagePurchase.applVersion', line.applVersion, { none: '' }),
    fact('cg.voyagePurchase.reason', line.reason, { none: '' }),
    fact('cg.voyagePurchase.measurementUnit', line.measurementUnit, { none: '' }),
    fact('cg.voyagePurchase.applQuantity', line.applQuantity, { none: '' }),
  ),
]
