import {
  type PurchaseDocument,
  type PurchaseGroup,
  type PurchaseLine,
  purMaBillInfo,
  purMapBillInfo,
  purSpBillInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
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
    unit: fact('cg.sparePurchase.measurementUnit', line.measurementUnit),
    ordered: fact('cg.sparePurchase.purchaseAmount', line.applQuantity, { zero: '--' }),
    supplied: fact('navigation.shipSupply.inStoreQuantity', line.inStoreQuantity, { zero: '--' }),
    brand: fact('cg.sparePurchase.PurchasingBrand', line.brandName),
    specification: fact('cg.sparePurchase.specification', line.specification),
    subject: fact('cg.sparePurchase.subject', subject, { none: '' }),
    price: fact('cg.cgsparedetail.settlementPrice', line.unitPrice && rounded(line.unitPrice), {
      unit: currency,
      zero: '--',
    }),
    ownPrice: fact(
      'cg.cgsparedetail.localUnitPrice',
      line.unitPrice && printed(converted(line.unitPrice, rate)),
      { unit: ownCurrency, zero: '--' },
    ),
    listPrice: fact('cg.sparePurchase.listPrice', line.bargainPrice, { unit: currency, zero: '--' }),
    subtotal: fact('cg.sparePurchase.subtotal', printed(subtotal), { unit: currency, sum: true }),
    ownSubtotal: fact(
      'cg.cgsparedetail.subtotalLocalCurrency',
      subtotal && printed(converted(subtotal, rate)),
      { unit: ownCurrency, sum: true },
    ),
    remark: fact('cg.sparePurchase.remark', line.remark),
    files: attached('cg.oilPurchase.appendix', line.appendixId),
  }
}

const spares: StatementKind = {
  title: 'cg.sparePurchase.statementDetails',
  ask: purSpBillInfo.selectDetail,
  hasRate: true,
  tellsEmpty: true,
  head: (group) => deviceRows(group),
  lineTitle: (line) => fact('cg.cgsparedetail.spName', line.spName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        fact('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
        cell.unit,
        fact('cg.sparePurchase.spCode', line.spCode),
        cell.ordered,
        fact('cg.sparePurchase.drawNumber', line.drawNumber),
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
  head: (group) => halves(fact('cg.materialPurchase.systematicName', group.maTypeName)),
  lineTitle: (line) => fact('cg.cgsmadetail.materialName', line.materialName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        fact('cg.cgsmadetail.materialCode', line.materialCode),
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
      fact('cg.cgsmadetail.maDescription', line.maDescription),
      cell.remark,
      cell.files,
    ]
  },
}

const publications: StatementKind = {
  title: 'cg.voyagePurchase.voyageStatementDetail',
  ask: purMapBillInfo.selectDetail,
  hasRate: false,
  head: (group) => halves(fact('cg.materialPurchase.systematicName', group.mcTypeName)),
  lineTitle: (line) => fact('cg.voyagePurchase.chartName', line.mcName),
  line(line, money, subject) {
    const cell = shared(line, money, subject)
    return [
      ...halves(
        fact('cg.voyagePurchase.figureNumber', line.mcNumber),
        cell.unit,
        fact('cg.voyagePurchase.publishVersion', line.publishVersion, { none: '' }),
        fact('cg.voyagePurchase.applicationVersion', line.applVersion, { none: '' }),
        cell.ordered,
        cell.supplied,
        fact('cg.voyagePurchase.applicationReason', line.reason, { none: '' }),
        cell.subject,
        cell.listPrice,
        cell.price,
      ),
      cell.subtotal,
      cell.files,
      fact('cg.cgsmadetail.maDescription', line.mapDescription),
      cell.remark,
    ]
  },
}

export const statementKinds = { spares, materials, publications }
