/*
 * Builds the pieces that several purchase pages share: the text of a period, the group of an
 * enquiry's suppliers, and the rows for devices, materials and publications. The functions only
 * turn their arguments into rows and keep no state. The row builders return flat lists, which
 * callers can spread among their own rows.
 */
import type { PurchaseGroup, PurchaseLine } from '../../api/purchase'
import { moneyFormat } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { fieldRow, halfRows } from '../common/rows/fields'

/**
 * Without a start, the start itself is returned, so an end alone is not shown. A start "A" without
 * an end gives "A~", which marks the period as open.
 */
export const period = (start?: string | null, end?: string | null) => start && `${start}~${end ?? ''}`

/** The suppliers of an enquiry, with the totals of their quotations. */
export const supplierGroup = (
  suppliers: { name?: string | null; total: unknown; statusName?: string | null; remark?: string | null }[],
): Group[] => [
  {
    lines: suppliers.map((supplier) => ({
      title: fieldRow('', supplier.name),
      rows: [
        fieldRow('cg.oilPurchase.totalPrice', moneyFormat(supplier.total)),
        fieldRow('cg.oilPurchase.status', supplier.statusName, { ifMissing: '' }),
        fieldRow('cg.oilPurchase.remark', supplier.remark),
      ],
    })),
  },
]

/** `ifMissing` replaces the usual "--" for missing values. */
export const deviceRows = (group: PurchaseGroup, ifMissing?: string) =>
  halfRows(
    fieldRow('cg.sparePurchase.deviceName', group.deviceName, { ifMissing }),
    fieldRow('cg.sparePurchase.deviceModel', group.deviceModel, { ifMissing }),
    fieldRow('cg.sparePurchase.leaveFacCode', group.leaveFacCode, { ifMissing }),
    fieldRow('cg.sparePurchase.manufacturer', group.manufacturer, { ifMissing }),
  )

/**
 * The description stays outside halfRows, as a row of its own. Quantity and prices are left to the
 * caller.
 */
export const materialRows = (line: PurchaseLine) => [
  ...halfRows(
    fieldRow('cg.materialPurchase.materialCode', line.materialCode, { ifMissing: '' }),
    fieldRow('cg.materialPurchase.specification', line.specification, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit, { ifMissing: '' }),
  ),
  fieldRow('cg.materialPurchase.maDescription', line.maDescription, { ifMissing: '' }),
]
/**
 * Unlike materialRows, this includes the quantity, so a caller that adds it again would show it
 * twice.
 */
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
