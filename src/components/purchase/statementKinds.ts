import {
  type PurchaseDocument,
  type PurchaseGroup,
  type PurchaseLine,
  purMaBillInfo,
  purMapBillInfo,
  purSpBillInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { twoDecimals } from '../../utils/money'
import { type FieldRow, halves, some } from '../common/rows/fields'
import { converted, printed, product } from './amounts'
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
    unit: { label: 'cg.sparePurchase.measurementUnit', value: line.measurementUnit },
    ordered: { label: 'cg.sparePurchase.purchaseAmount', value: some(line.applQuantity) },
    supplied: { label: 'navigation.shipSupply.inStoreQuantity', value: some(line.inStoreQuantity) },
    brand: { label: 'cg.sparePurchase.PurchasingBrand', value: line.brandName },
    specification: { label: 'cg.sparePurchase.specification', value: line.specification },
    subject: { label: 'cg.sparePurchase.subject', value: subject, empty: '' },
    price: {
      label: 'cg.cgsparedetail.settlementPrice',
      value: some(line.unitPrice) && twoDecimals(line.unitPrice),
      unit: currency,
    },
    ownPrice: {
      label: 'cg.cgsparedetail.localUnitPrice',
      value: some(line.unitPrice) && printed(converted(line.unitPrice, rate)),
      unit: ownCurrency,
    },
    listPrice: { label: 'cg.sparePurchase.listPrice', value: some(line.bargainPrice), unit: currency },
    subtotal: { label: 'cg.sparePurchase.subtotal', value: printed(subtotal), unit: currency, sum: true },
    ownSubtotal: {
      label: 'cg.cgsparedetail.subtotalLocalCurrency',
      value: subtotal && printed(converted(subtotal, rate)),
      unit: ownCurrency,
      sum: true,
    },
    remark: { label: 'cg.sparePurchase.remark', value: line.remark },
    files: { label: 'cg.oilPurchase.appendix', files: line.appendixId },
  }
}

const spares: StatementKind = {
  title: 'cg.sparePurchase.statementDetails',
  ask: purSpBillInfo.selectDetail,
  hasRate: true,
  tellsEmpty: true,
  head: (group) => deviceRows(group),
  lineTitle: (line) => ({ label: 'cg.cgsparedetail.spName', value: line.spName }),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        { label: 'cg.sparePurchase.partsDeviceName', value: line.partsDeviceName },
        cell.unit,
        { label: 'cg.sparePurchase.spCode', value: line.spCode },
        cell.ordered,
        { label: 'cg.sparePurchase.drawNumber', value: line.drawNumber },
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
  head: (group) => halves({ label: 'cg.materialPurchase.systematicName', value: group.maTypeName }),
  lineTitle: (line) => ({ label: 'cg.cgsmadetail.materialName', value: line.materialName }),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        { label: 'cg.cgsmadetail.materialCode', value: line.materialCode },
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
      { label: 'cg.cgsmadetail.maDescription', value: line.maDescription },
      cell.remark,
      cell.files,
    ]
  },
}

const publications: StatementKind = {
  title: 'cg.voyagePurchase.voyageStatementDetail',
  ask: purMapBillInfo.selectDetail,
  hasRate: false,
  head: (group) => halves({ label: 'cg.materialPurchase.systematicName', value: group.mcTypeName }),
  lineTitle: (line) => ({ label: 'cg.voyagePurchase.chartName', value: line.mcName }),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        { label: 'cg.voyagePurchase.figureNumber', value: line.mcNumber },
        cell.unit,
        { label: 'cg.voyagePurchase.publishVersion', value: line.publishVersion, empty: '' },
        { label: 'cg.voyagePurchase.applicationVersion', value: line.applVersion, empty: '' },
        cell.ordered,
        cell.supplied,
        { label: 'cg.voyagePurchase.applicationReason', value: line.reason, empty: '' },
        cell.subject,
        cell.listPrice,
        cell.price,
      ),
      cell.subtotal,
      cell.files,
      { label: 'cg.cgsmadetail.maDescription', value: line.mapDescription },
      cell.remark,
    ]
  },
}

export const statementKinds = { spares, materials, publications }
