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
import { currentUser } from '../../app/account'
import { moneyFormat } from '../../utils/money'
import { getCompanyCurrency } from '../../utils/options'
import { type FieldRow, halves, some } from '../common/rows/fields'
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
  ownCurrency?: (order: PurchaseDocument) => Promise<string | null | undefined>
  /** The words on the buttons, where they aren't the usual ones. */
  decision?: [sendBack: string, approve: string]
}

const subtotal = (line: PurchaseLine) => product(line.verifyQuantity, line.unitPrice)

/** The words that are written out here are the same in both languages. */
const spares: OrderKind = {
  title: 'cg.sparePurchase.sparePurchaseDetail',
  tabs: ['基本信息', '采购明细'],
  ask: purSpPurchasInfo.selectDetail,
  operations: (id, order) =>
    billOperateHis.commonBillOperateHis({ id, workflowId: order?.workFlowId ?? undefined }),
  contractTypeId: 1,
  facts: (order, names) => [
    { label: 'cg.oilPurchase.vesselName', value: order.vesselName },
    { label: 'cg.sparePurchase.supplier', value: order.vendorName },
    { label: 'cg.sparePurchase.shipLocations', value: order.supplyPlace },
    { label: 'cg.oilPurchase.contractTemplate', value: names.contract },
    { label: 'cg.sparePurchase.validPeriod', value: order.quotesValid },
    { label: 'cg.sparePurchase.freight', value: some(order.transFee) && moneyFormat(order.transFee) },
    { label: 'cg.oilPurchase.purchaseType', value: order.purchaseTypeName },
    { label: 'cg.sparePurchase.originalCurrency', value: names.currency },
    { label: 'cg.oilPurchase.organizationCurrencyExchange', value: some(order.exchangeRate) },
    { label: 'cg.sparePurchase.supplyPeriod', value: order.deliveryTerm },
    { label: 'cg.sparePurchase.clearingForm', value: names.settlement },
    { label: 'cg.sparePurchase.deliveryType', value: order.deliveryType },
    { label: 'cg.sparePurchase.InvoiceType', value: names.invoice },
    { label: 'cg.sparePurchase.remark', value: order.remark },
  ],
  files: 'cg.sparePurchase.appendix',
  head: (group) => deviceRows(group),
  total: 'cg.sparePurchase.total',
  lineTitle: (line) => ({ label: '备件名称', value: line.spName }),
  line: (line, subject) => [
    ...halves(
      { label: 'cg.sparePurchase.partsDeviceName', value: line.partsDeviceName },
      { label: 'cg.sparePurchase.spCode', value: line.spCode },
      { label: 'cg.sparePurchase.drawNumber', value: line.drawNumber },
      { label: 'cg.sparePurchase.specification', value: line.specification },
      { label: 'cg.sparePurchase.measurementUnit', value: line.measurementUnit },
      { label: 'cg.sparePurchase.PurchasingBrand', value: line.enquiryBrandName },
      { label: 'cg.sparePurchase.verifyQuantity', value: some(line.verifyQuantity) },
      { label: 'cg.sparePurchase.purchaseAmount', value: some(line.verifyQuantity) },
      { label: 'cg.sparePurchase.listPrice', value: some(line.unitPrice) },
      { label: 'cg.sparePurchase.subtotal', value: printed(subtotal(line)), sum: true },
    ),
    { label: 'cg.oilPurchase.appendix', files: line.appendixId },
    { label: 'cg.sparePurchase.subject', value: subject, empty: '' },
    { label: 'cg.sparePurchase.remark', value: line.remark },
  ],
  byDevice: true,
  unnamed: '--',
  sums: ['cg.oilPurchase.purchaseAmountCurrency', 'cg.oilPurchase.organizeTotalAmountCurrencyPurchase'],
  ownCurrency: async () => currentUser().company?.organizationMonetaryValue,
  decision: ['退回', '审核通过'],
}

/** What the orders for materials and for publications show alike, under texts of their own. */
const goodsFacts = (group: string, order: PurchaseDocument, names: OrderNames): FieldRow[] => [
  { label: `cg.${group}.vesselName`, value: order.vesselName },
  { label: `cg.${group}.supplier`, value: order.vendorName },
  { label: `cg.${group}.shipLocations`, value: order.supplyPlace },
  { label: `cg.${group}.contractTemplate`, value: names.contract },
  { label: `cg.${group}.validPeriod`, value: order.quotesValid },
  { label: `cg.${group}.freight`, value: some(order.transFee) },
  { label: `cg.${group}.originalCurrency`, value: names.currency },
  { label: `cg.${group}.supplyPeriod`, value: order.deliveryTerm },
  { label: `cg.${group}.clearingForm`, value: names.settlement },
  { label: `cg.${group}.deliveryType`, value: order.deliveryType },
  { label: `cg.${group}.InvoiceType`, value: names.invoice },
  { label: `cg.${group}.remark`, value: order.remark },
]

const materials: OrderKind = {
  title: 'cg.materialPurchase.materialPurchaseDateil',
  tabs: ['oil.oilApply.basicInfo', 'cg.materialPurchase.purchaseDetails'],
  ask: purMaPurchasInfo.selectDetail,
  operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAT-TYPE-PARITY' }),
  contractTypeId: '2',
  facts(order, names) {
    const rows = goodsFacts('materialPurchase', order, names)
    const rate = {
      label: 'cg.materialPurchase.organizationCurrencyExchange',
      value: some(order.exchangeRate),
    }
    return [...rows.slice(0, 7), rate, ...rows.slice(7)]
  },
  files: 'cg.materialPurchase.appendix',
  head: (group) => halves({ label: 'cg.materialPurchase.systematicName', value: group.maTypeName }),
  total: 'cg.materialPurchase.total',
  lineTitle: (line) => ({
    label: 'cg.materialPurchase.materialName',
    value: line.materialName,
    empty: '',
  }),
  line: (line, subject) =>
    [
      ...halves(
        { label: 'cg.materialPurchase.materialCode', value: line.materialCode },
        { label: 'cg.materialPurchase.specification', value: line.specification },
        { label: 'cg.materialPurchase.measurementUnit', value: line.measurementUnit },
        { label: 'cg.materialPurchase.PurchasingBrand', value: line.brandName },
        { label: 'cg.materialPurchase.verifyQuantity', value: some(line.applQuantity) },
        { label: 'cg.materialPurchase.purchaseAmount', value: some(line.verifyQuantity) },
        { label: 'cg.materialPurchase.listPrice', value: some(line.unitPrice) },
        { label: 'cg.materialPurchase.subtotal', value: moneyFormat(subtotal(line)), sum: true },
        { label: 'cg.materialPurchase.explain', value: line.maDescription },
        { label: 'cg.oilPurchase.appendix', files: line.appendixId },
      ),
      { label: 'cg.materialPurchase.appsubjectendix', value: subject },
      { label: 'cg.materialPurchase.remark', value: line.remark },
    ].map((row) => ({ ...row, empty: '' })),
  unnamed: '',
  sums: [
    'cg.materialPurchase.purchaseAmountCurrency',
    'cg.materialPurchase.organizeTotalAmountCurrencyPurchase',
  ],
  ownCurrency: ({ compId }) => getCompanyCurrency(compId),
}

const publications: OrderKind = {
  title: 'cg.voyagePurchase.voyagePurchaseDetail',
  tabs: ['oil.oilApply.basicInfo', 'cg.voyagePurchase.purchaseDetails'],
  ask: purMapPurchasInfo.selectDetail,
  operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAP-TYPE-PARITY' }),
  contractTypeId: '3',
  facts: (order, names) => goodsFacts('voyagePurchase', order, names),
  files: 'cg.voyagePurchase.appendix',
  head: (group) => halves({ label: 'cg.voyagePurchase.systematicName', value: group.mcTypeName }),
  total: 'cg.materialPurchase.total',
  lineTitle: (line) => ({ label: 'cg.voyagePurchase.chartName', value: line.mcName }),
  line: (line, subject) => [
    ...halves(
      { label: 'cg.voyagePurchase.figureNumber', value: line.mcNumber },
      { label: 'cg.voyagePurchase.measurementUnit', value: line.measurementUnit },
      { label: 'cg.voyagePurchase.explain', value: line.mapDescription },
      { label: 'cg.voyagePurchase.applicationVersion', value: line.applVersion },
      { label: 'cg.voyagePurchase.verifyQuantity', value: some(line.applQuantity) },
      { label: 'cg.voyagePurchase.purchaseAmount', value: some(line.verifyQuantity) },
      { label: 'cg.voyagePurchase.applicationReason', value: line.reason },
      { label: 'cg.voyagePurchase.appsubjectendix', value: subject },
      { label: 'cg.voyagePurchase.listPrice', value: some(line.unitPrice) },
      { label: 'cg.voyagePurchase.subtotal', value: printed(subtotal(line)), sum: true },
    ),
    { label: 'cg.oilPurchase.appendix', files: line.appendixId },
    { label: 'cg.voyagePurchase.remark', value: line.remark },
  ],
  unnamed: '--',
  sums: ['cg.voyagePurchase.purchaseAmountCurrency'],
}

export const orderKinds = { spares, materials, publications }
