import { billOperateHis, type OperationHistoryEntry } from '../../api/approval'
import {
  type PurchaseDocument,
  type PurchaseGroup,
  type PurchaseLine,
  purMaPurchasInfo,
  purMapPurchasInfo,
  purSpPurchasInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { moneyFormat } from '../../utils/money'
import { withoutResults } from '../common/documents/withoutResults'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
import { printed, product } from './amounts'
import { deviceRows } from './rows'

/** The names behind the keys of an order, as far as they have arrived. */
interface OrderNames {
  contract?: string | null
  currency?: string | null
  settlement?: string | null
  invoice?: string | null
}

/** The order of one kind of goods: where it comes from and what is shown of it. */
export interface OrderKind {
  title: string
  tabs: [basic: string, lines: string]
  ask: (query: { purchaseId: string }) => Promise<Envelope<PurchaseDocument>>
  operations: (id: string, order?: PurchaseDocument) => Promise<Envelope<OperationHistoryEntry[]>>
  /** The kind of its contract's template. */
  contractTypeId: string | number
  facts: (order: PurchaseDocument, names: OrderNames) => FieldRow[]
  files: string
  head: (group: PurchaseGroup) => FieldRow[]
  total: string
  lineTitle: (line: PurchaseLine) => FieldRow
  line: (line: PurchaseLine, subject?: string | null) => FieldRow[]
  /** Shows the groups in the order of their devices, not in that of the server. */
  byDevice?: boolean
  /** What follows the total of a group while its currency has no name. */
  unnamed: string
  /** The titles of the sums at the foot; without a second one the order has none in the company's currency. */
  sums: [original: string, own?: string]
}

const subtotal = (line: PurchaseLine) => product(line.verifyQuantity, line.unitPrice)

/** The words that are written out here are the same in both languages. */
const spares: OrderKind = {
  title: 'cg.sparePurchase.sparePurchaseDetail',
  tabs: ['基本信息', '采购明细'],
  ask: purSpPurchasInfo.selectDetail,
  operations: (id, order) =>
    withoutResults(billOperateHis.commonBillOperateHis({ id, workflowId: order?.workFlowId ?? undefined })),
  contractTypeId: 1,
  facts: (order, names) => [
    fact('cg.oilPurchase.vesselName', order.vesselName),
    fact('cg.sparePurchase.supplier', order.vendorName),
    fact('cg.sparePurchase.shipLocations', order.supplyPlace),
    fact('cg.oilPurchase.contractTemplate', names.contract),
    fact('cg.sparePurchase.validPeriod', order.quotesValid),
    fact('cg.sparePurchase.freight', order.transFee && moneyFormat(order.transFee), { zero: '--' }),
    fact('cg.oilPurchase.purchaseType', order.purchaseTypeName),
    fact('cg.sparePurchase.originalCurrency', names.currency),
    fact('cg.oilPurchase.organizationCurrencyExchange', order.exchangeRate, { zero: '--' }),
    fact('cg.sparePurchase.supplyPeriod', order.deliveryTerm),
    fact('cg.sparePurchase.clearingForm', names.settlement),
    fact('cg.sparePurchase.deliveryType', order.deliveryType),
    fact('cg.sparePurchase.InvoiceType', names.invoice),
    fact('cg.sparePurchase.remark', order.remark),
  ],
  files: 'cg.sparePurchase.appendix',
  head: (group) => deviceRows(group),
  total: 'cg.sparePurchase.total',
  lineTitle: (line) => fact('备件名称', line.spName),
  line: (line, subject) => [
    ...halves(
      fact('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
      fact('cg.sparePurchase.spCode', line.spCode),
      fact('cg.sparePurchase.drawNumber', line.drawNumber),
      fact('cg.sparePurchase.specification', line.specification),
      fact('cg.sparePurchase.measurementUnit', line.measurementUnit),
      fact('cg.sparePurchase.PurchasingBrand', line.enquiryBrandName),
      fact('cg.sparePurchase.verifyQuantity', line.verifyQuantity, { zero: '--' }),
      fact('cg.sparePurchase.purchaseAmount', line.verifyQuantity, { zero: '--' }),
      fact('cg.sparePurchase.listPrice', line.unitPrice, { zero: '--' }),
      fact('cg.sparePurchase.subtotal', printed(subtotal(line)), { sum: true }),
    ),
    attached('cg.oilPurchase.appendix', line.appendixId),
    fact('cg.sparePurchase.subject', subject, { none: '' }),
    fact('cg.sparePurchase.remark', line.remark),
  ],
  byDevice: true,
  unnamed: '--',
  sums: ['cg.oilPurchase.purchaseAmountCurrency', 'cg.oilPurchase.organizeTotalAmountCurrencyPurchase'],
}

/** What the orders for materials and for publications show alike. */
const goodsFacts = (order: PurchaseDocument, names: OrderNames, rate: FieldRow[] = []): FieldRow[] => [
  fact('cg.materialPurchase.vesselName', order.vesselName),
  fact('cg.materialPurchase.supplier', order.vendorName),
  fact('cg.materialPurchase.shipLocations', order.supplyPlace),
  fact('cg.materialPurchase.contractTemplate', names.contract),
  fact('cg.materialPurchase.validPeriod', order.quotesValid),
  fact('cg.materialPurchase.freight', order.transFee, { zero: '--' }),
  fact('cg.materialPurchase.originalCurrency', names.currency),
  ...rate,
  fact('cg.materialPurchase.supplyPeriod', order.deliveryTerm),
  fact('cg.materialPurchase.clearingForm', names.settlement),
  fact('cg.materialPurchase.deliveryType', order.deliveryType),
  fact('cg.materialPurchase.InvoiceType', names.invoice),
  fact('cg.materialPurchase.remark', order.remark),
]

const materials: OrderKind = {
  title: 'cg.materialPurchase.materialPurchaseDateil',
  tabs: ['oil.oilApply.basicInfo', 'cg.materialPurchase.purchaseDetails'],
  ask: purMaPurchasInfo.selectDetail,
  operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAT-TYPE-PARITY' }),
  contractTypeId: '2',
  facts: (order, names) =>
    goodsFacts(order, names, [
      fact('cg.materialPurchase.organizationCurrencyExchange', order.exchangeRate, { zero: '--' }),
    ]),
  files: 'cg.materialPurchase.appendix',
  head: (group) => halves(fact('cg.materialPurchase.systematicName', group.maTypeName)),
  total: 'cg.materialPurchase.total',
  lineTitle: (line) => fact('cg.materialPurchase.materialName', line.materialName, { none: '' }),
  line: (line, subject) => [
    ...halves(
      fact('cg.materialPurchase.materialCode', line.materialCode, { none: '' }),
      fact('cg.materialPurchase.specification', line.specification, { none: '' }),
      fact('cg.materialPurchase.measurementUnit', line.measurementUnit, { none: '' }),
      fact('cg.materialPurchase.PurchasingBrand', line.brandName, { none: '' }),
      fact('cg.materialPurchase.verifyQuantity', line.applQuantity, { none: '', zero: '' }),
      fact('cg.materialPurchase.purchaseAmount', line.verifyQuantity, { none: '', zero: '' }),
      fact('cg.materialPurchase.listPrice', line.unitPrice, { none: '', zero: '' }),
      fact('cg.materialPurchase.subtotal', moneyFormat(subtotal(line)), { none: '', sum: true }),
      fact('cg.materialPurchase.explain', line.maDescription, { none: '' }),
      attached('cg.oilPurchase.appendix', line.appendixId),
    ),
    fact('cg.materialPurchase.appsubjectendix', subject, { none: '' }),
    fact('cg.materialPurchase.remark', line.remark, { none: '' }),
  ],
  unnamed: '',
  sums: [
    'cg.materialPurchase.purchaseAmountCurrency',
    'cg.materialPurchase.organizeTotalAmountCurrencyPurchase',
  ],
}

const publications: OrderKind = {
  title: 'cg.voyagePurchase.voyagePurchaseDetail',
  tabs: ['oil.oilApply.basicInfo', 'cg.voyagePurchase.purchaseDetails'],
  ask: purMapPurchasInfo.selectDetail,
  operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAP-TYPE-PARITY' }),
  contractTypeId: '3',
  facts: goodsFacts,
  files: 'cg.voyagePurchase.appendix',
  head: (group) => halves(fact('cg.voyagePurchase.systematicName', group.mcTypeName)),
  total: 'cg.materialPurchase.total',
  lineTitle: (line) => fact('cg.voyagePurchase.chartName', line.mcName),
  line: (line, subject) => [
    ...halves(
      fact('cg.voyagePurchase.figureNumber', line.mcNumber),
      fact('cg.voyagePurchase.measurementUnit', line.measurementUnit),
      fact('cg.voyagePurchase.explain', line.mapDescription),
      fact('cg.voyagePurchase.applicationVersion', line.applVersion),
      fact('cg.voyagePurchase.verifyQuantity', line.applQuantity, { zero: '--' }),
      fact('cg.voyagePurchase.purchaseAmount', line.verifyQuantity, { zero: '--' }),
      fact('cg.voyagePurchase.applicationReason', line.reason),
      fact('cg.voyagePurchase.appsubjectendix', subject),
      fact('cg.voyagePurchase.listPrice', line.unitPrice, { zero: '--' }),
      fact('cg.voyagePurchase.subtotal', printed(subtotal(line)), { sum: true }),
    ),
    attached('cg.oilPurchase.appendix', line.appendixId),
    fact('cg.voyagePurchase.remark', line.remark),
  ],
  unnamed: '--',
  sums: ['cg.voyagePurchase.purchaseAmountCurrency'],
}

export const orderKinds = { spares, materials, publications }
