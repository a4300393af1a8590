/*
 * Describes how statements for spare parts, materials and publications are loaded and laid out.
 * Each kind's `lineRows` has cellsOf build the cells that kinds have in common, then puts them in
 * its own order among the cells that only it has. All amounts are worked out in cellsOf, so a
 * change there reaches every kind. Nothing is stored: the rows follow from the line, the
 * currencies and the subject.
 */
import {
  type PurchaseDocument,
  type PurchaseGroup,
  type PurchaseLine,
  purMaBillInfo,
  purMapBillInfo,
  purSpBillInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { converted, product, rounded, roundedIfAny } from './amounts'
import { deviceRows } from './rows'

/** The currencies of a statement, and the rate between them. */
interface StatementCurrencies {
  /**
   * The unit of the settlement price, the list price and the subtotal.
   */
  currency?: string | null
  /**
   * The unit of the converted price and the converted subtotal.
   */
  companyCurrency?: string | null
  rate?: string | number | null
}

/** How statements differ by the kind of goods. */
export interface StatementKind {
  title: string
  load: (query: { billId: string }) => Promise<Envelope<PurchaseDocument>>
  groupRows: (group: PurchaseGroup) => FieldRow[]
  lineTitle: (line: PurchaseLine) => FieldRow
  /**
   * The subject is passed in beside the line because it isn't read from the line; if it is
   * missing, its cell stays blank.
   */
  lineRows: (line: PurchaseLine, currencies: StatementCurrencies, subject?: string | null) => FieldRow[]
  /** Whether amounts are also shown in the company's currency. */
  hasRate: boolean
  /** Whether an empty state is shown if there are no lines. */
  showsEmptyState?: boolean
}

/** The cells that occur in the lines of more than one kind. */
function cellsOf(
  line: PurchaseLine,
  { currency, companyCurrency, rate }: StatementCurrencies,
  subject?: string | null,
) {
  // Counts what was supplied, not what was ordered: with 10 ordered, 8 supplied and a price of 5,
  // the subtotal is 40. It stays unrounded here, because the conversion below starts from it and
  // rounding twice could shift the result.
  const subtotal = product(line.inStoreQuantity, line.unitPrice)
  // All cells are built for every line, and a kind drops those it doesn't place. The checks before
  // rounding and converting let a missing or zero price pass through unchanged, so that fieldRow
  // can show its placeholder. The list price is shown without rounding.
  return {
    unit: fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit),
    ordered: fieldRow('cg.sparePurchase.purchaseAmount', line.applQuantity, { ifZero: '--' }),
    supplied: fieldRow('navigation.shipSupply.inStoreQuantity', line.inStoreQuantity, { ifZero: '--' }),
    brand: fieldRow('cg.sparePurchase.PurchasingBrand', line.brandName),
    specification: fieldRow('cg.sparePurchase.specification', line.specification),
    subject: fieldRow('cg.sparePurchase.subject', subject, { ifMissing: '' }),
    price: fieldRow('cg.cgsparedetail.settlementPrice', line.unitPrice && rounded(line.unitPrice), {
      unit: currency,
      ifZero: '--',
    }),
    convertedPrice: fieldRow(
      'cg.cgsparedetail.localUnitPrice',
      line.unitPrice && roundedIfAny(converted(line.unitPrice, rate)),
      { unit: companyCurrency, ifZero: '--' },
    ),
    listPrice: fieldRow('cg.sparePurchase.listPrice', line.bargainPrice, { unit: currency, ifZero: '--' }),
    subtotal: fieldRow('cg.sparePurchase.subtotal', roundedIfAny(subtotal), {
      unit: currency,
      isTotal: true,
    }),
    convertedSubtotal: fieldRow(
      'cg.cgsparedetail.subtotalLocalCurrency',
      subtotal && roundedIfAny(converted(subtotal, rate)),
      { unit: companyCurrency, isTotal: true },
    ),
    remark: fieldRow('cg.sparePurchase.remark', line.remark),
    files: filesRow('cg.oilPurchase.appendix', line.appendixId),
  }
}

/**
 * The only kind that asks for an empty state when there are no lines.
 */
const spares: StatementKind = {
  title: 'cg.sparePurchase.statementDetails',
  load: purSpBillInfo.selectDetail,
  hasRate: true,
  showsEmptyState: true,
  groupRows: (group) => deviceRows(group),
  lineTitle: (line) => fieldRow('cg.cgsparedetail.spName', line.spName),
  // The order of the cells is the order of the rows. Amounts in the statement's currency come
  // directly before their converted counterparts.
  lineRows(line, currencies, subject) {
    const cells = cellsOf(line, currencies, subject)
    return [
      ...halfRows(
        fieldRow('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
        cells.unit,
        fieldRow('cg.sparePurchase.spCode', line.spCode),
        cells.ordered,
        fieldRow('cg.sparePurchase.drawNumber', line.drawNumber),
        cells.brand,
        cells.specification,
        cells.subject,
        cells.supplied,
        cells.price,
        cells.convertedPrice,
        cells.listPrice,
      ),
      cells.subtotal,
      cells.convertedSubtotal,
      cells.remark,
    ]
  },
}

/**
 * `hasRate` is not read by `lineRows`, which places the converted cells unconditionally. The flag
 * and the cells must therefore be changed together.
 */
const materials: StatementKind = {
  title: 'cg.materialPurchase.materialStatementDetails',
  load: purMaBillInfo.selectDetail,
  hasRate: true,
  groupRows: (group) => halfRows(fieldRow('cg.materialPurchase.systematicName', group.maTypeName)),
  lineTitle: (line) => fieldRow('cg.cgsmadetail.materialName', line.materialName),
  lineRows(line, currencies, subject) {
    const cells = cellsOf(line, currencies, subject)
    return [
      ...halfRows(
        fieldRow('cg.cgsmadetail.materialCode', line.materialCode),
        cells.unit,
        cells.brand,
        cells.ordered,
        cells.specification,
        cells.subject,
        cells.supplied,
        cells.price,
        cells.convertedPrice,
        cells.listPrice,
      ),
      cells.subtotal,
      cells.convertedSubtotal,
      fieldRow('cg.cgsmadetail.maDescription', line.maDescription),
      cells.remark,
      cells.files,
    ]
  },
}

/**
 * Without a rate, the converted price and subtotal are left out of the rows. cellsOf still builds
 * them, which has no effect on what is shown.
 */
const publications: StatementKind = {
  title: 'cg.voyagePurchase.voyageStatementDetail',
  load: purMapBillInfo.selectDetail,
  hasRate: false,
  groupRows: (group) => halfRows(fieldRow('cg.materialPurchase.systematicName', group.mcTypeName)),
  lineTitle: (line) => fieldRow('cg.voyagePurchase.chartName', line.mcName),
  // The versions and the reason stay blank if they are missing, while the number and the
  // description take the usual placeholder.
  lineRows(line, currencies, subject) {
    const cells = cellsOf(line, currencies, subject)
    return [
      ...halfRows(
        fieldRow('cg.voyagePurchase.figureNumber', line.mcNumber),
        cells.unit,
        fieldRow('cg.voyagePurchase.publishVersion', line.publishVersion, { ifMissing: '' }),
        fieldRow('cg.voyagePurchase.applicationVersion', line.applVersion, { ifMissing: '' }),
        cells.ordered,
        cells.supplied,
        fieldRow('cg.voyagePurchase.applicationReason', line.reason, { ifMissing: '' }),
        cells.subject,
        cells.listPrice,
        cells.price,
      ),
      cells.subtotal,
      cells.files,
      fieldRow('cg.cgsmadetail.maDescription', line.mapDescription),
      cells.remark,
    ]
  },
}

/**
 * The keys are how other modules pick a kind, so renaming a constant here also renames its key.
 */
export const statementKinds = { spares, materials, publications }
