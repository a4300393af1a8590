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
import { converted, printed, product, rounded } from './amounts'
import { deviceRows } from './rows'

/** What the amounts of a line are told in. */
interface StatementMoney {
  currency?: string | null
  ownCurrency?: string | null
  rate?: string | number | null
}

/** The settlement statement for one kind of goods. */
export interface StatementKind {
  title: string
  ask: (query: { billId: string }) => Promise<Envelope<PurchaseDocument>>
  head: (group: PurchaseGroup) => FieldRow[]
  lineTitle: (line: PurchaseLine) => FieldRow
  line: (line: PurchaseLine, money: StatementMoney, subject?: string | null) => FieldRow[]
  /** Without a rate all amounts are in the statement's own currency. */
  hasRate: boolean
  /** Says so when there are no lines. */
  tellsEmpty?: boolean
}

/** The cells that the lines of all statements share. */
function shared(
  line: PurchaseLine,
  { currency, ownCurrency, rate }: StatementMoney,
  subject?: string | null,
) {
  const subtotal = product(line.inStoreQuantity, line.unitPrice)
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
    ownPrice: fieldRow(
      'cg.cgsparedetail.localUnitPrice',
      line.unitPrice && printed(converted(line.unitPrice, rate)),
      { unit: ownCurrency, ifZero: '--' },
    ),
    listPrice: fieldRow('cg.sparePurchase.listPrice', line.bargainPrice, { unit: currency, ifZero: '--' }),
    subtotal: fieldRow('cg.sparePurchase.subtotal', printed(subtotal), { unit: currency, isTotal: true }),
    ownSubtotal: fieldRow(
      'cg.cgsparedetail.subtotalLocalCurrency',
      subtotal && printed(converted(subtotal, rate)),
      { unit: ownCurrency, isTotal: true },
    ),
    remark: fieldRow('cg.sparePurchase.remark', line.remark),
    files: filesRow('cg.oilPurchase.appendix', line.appendixId),
  }
}

const spares: StatementKind = {
  title: 'cg.sparePurchase.statementDetails',
  ask: purSpBillInfo.selectDetail,
  hasRate: true,
  tellsEmpty: true,
  head: (group) => deviceRows(group),
  lineTitle: (line) => fieldRow('cg.cgsparedetail.spName', line.spName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halfRows(
        fieldRow('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
        cell.unit,
        fieldRow('cg.sparePurchase.spCode', line.spCode),
        cell.ordered,
        fieldRow('cg.sparePurchase.drawNumber', line.drawNumber),
        cell.brand,
        cell.specification,
        cell.subject,
        cell.supplied,
        cell.price,
        cell.ownPrice,
        cell.listPrice,
      ),
      cell.subtotal,
      cell.ownSubtotal,
      cell.remark,
    ]
  },
}

const materials: StatementKind = {
  title: 'cg.materialPurchase.materialStatementDetails',
  ask: purMaBillInfo.selectDetail,
  hasRate: true,
  head: (group) => halfRows(fieldRow('cg.materialPurchase.systematicName', group.maTypeName)),
  lineTitle: (line) => fieldRow('cg.cgsmadetail.materialName', line.materialName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halfRows(
        fieldRow('cg.cgsmadetail.materialCode', line.materialCode),
        cell.unit,
        cell.brand,
        cell.ordered,
        cell.specification,
        cell.subject,
        cell.supplied,
        cell.price,
        cell.ownPrice,
        cell.listPrice,
      ),
      cell.subtotal,
      cell.ownSubtotal,
      fieldRow('cg.cgsmadetail.maDescription', line.maDescription),
      cell.remark,
      cell.files,
    ]
  },
}

const publications: StatementKind = {
  title: 'cg.voyagePurchase.voyageStatementDetail',
  ask: purMapBillInfo.selectDetail,
  hasRate: false,
  head: (group) => halfRows(fieldRow('cg.materialPurchase.systematicName', group.mcTypeName)),
  lineTitle: (line) => fieldRow('cg.voyagePurchase.chartName', line.mcName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halfRows(
        fieldRow('cg.voyagePurchase.figureNumber', line.mcNumber),
        cell.unit,
        fieldRow('cg.voyagePurchase.publishVersion', line.publishVersion, { ifMissing: '' }),
        fieldRow('cg.voyagePurchase.applicationVersion', line.applVersion, { ifMissing: '' }),
        cell.ordered,
        cell.supplied,
        fieldRow('cg.voyagePurchase.applicationReason', line.reason, { ifMissing: '' }),
        cell.subject,
        cell.listPrice,
        cell.price,
      ),
      cell.subtotal,
      cell.files,
      fieldRow('cg.cgsmadetail.maDescription', line.mapDescription),
      cell.remark,
    ]
  },
}

export const statementKinds = { spares, materials, publications }
