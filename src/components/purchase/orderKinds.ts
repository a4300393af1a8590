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
import { withoutStepResults } from '../common/documents/withoutStepResults'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { product, roundedIfAny } from './amounts'
import { deviceRows } from './rows'

/** The names for the ids in an order. They load after the order. */
interface OrderNames {
  contract?: string | null
  currency?: string | null
  settlement?: string | null
  invoice?: string | null
}

/** How orders differ by the kind of goods. */
export interface OrderKind {
  title: string
  tabs: [basic: string, lines: string]
  load: (query: { purchaseId: string }) => Promise<Envelope<PurchaseDocument>>
  loadOperations: (id: string, order?: PurchaseDocument) => Promise<Envelope<OperationHistoryEntry[]>>
  /** The type of contract templates from which the contract's name is looked up. */
  contractTypeId: string | number
  facts: (order: PurchaseDocument, names: OrderNames) => FieldRow[]
  filesLabel: string
  groupRows: (group: PurchaseGroup) => FieldRow[]
  groupTotalLabel: string
  lineTitle: (line: PurchaseLine) => FieldRow
  lineRows: (line: PurchaseLine, subject?: string | null) => FieldRow[]
  /** Whether groups are sorted by device id. Otherwise they keep the server's order. */
  sortsByDevice?: boolean
  /** Shown after a group's total if the name of the currency is missing. */
  missingCurrency: string
  /** The labels of the totals in the order's currency and, if given, in the company's. */
  totalLabels: [original: string, company?: string]
}

const subtotal = (line: PurchaseLine) => product(line.verifyQuantity, line.unitPrice)

const spares: OrderKind = {
  title: 'cg.sparePurchase.sparePurchaseDetail',
  tabs: ['基本信息', '采购明细'],
  load: purSpPurchasInfo.selectDetail,
  loadOperations: (id, order) =>
    withoutStepResults(
      billOperateHis.commonBillOperateHis({ id, workflowId: order?.workFlowId ?? undefined }),
    ),
  contractTypeId: 1,
  facts: (order, names) => [
    fieldRow('cg.oilPurchase.vesselName', order.vesselName),
    fieldRow('cg.sparePurchase.supplier', order.vendorName),
    fieldRow('cg.sparePurchase.shipLocations', order.supplyPlace),
    fieldRow('cg.oilPurchase.contractTemplate', names.contract),
    fieldRow('cg.sparePurchase.validPeriod', order.quotesValid),
    fieldRow('cg.sparePurchase.freight', order.transFee && moneyFormat(order.transFee), { ifZero: '--' }),
    fieldRow('cg.oilPurchase.purchaseType', order.purchaseTypeName),
    fieldRow('cg.sparePurchase.originalCurrency', names.currency),
    fieldRow('cg.oilPurchase.organizationCurrencyExchange', order.exchangeRate, { ifZero: '--' }),
    fieldRow('cg.sparePurchase.supplyPeriod', order.deliveryTerm),
    fieldRow('cg.sparePurchase.clearingForm', names.settlement),
    fieldRow('cg.sparePurchase.deliveryType', order.deliveryType),
    fieldRow('cg.sparePurchase.InvoiceType', names.invoice),
    fieldRow('cg.sparePurchase.remark', order.remark),
  ],
  filesLabel: 'cg.sparePurchase.appendix',
  groupRows: (group) => deviceRows(group),
  groupTotalLabel: 'cg.sparePurchase.total',
  lineTitle: (line) => fieldRow('备件名称', line.spName),
  lineRows: (line, subject) => [
    ...halfRows(
      fieldRow('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
      fieldRow('cg.sparePurchase.spCode', line.spCode),
      fieldRow('cg.sparePurchase.drawNumber', line.drawNumber),
      fieldRow('cg.sparePurchase.specification', line.specification),
      fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit),
      fieldRow('cg.sparePurchase.PurchasingBrand', line.enquiryBrandName),
      fieldRow('cg.sparePurchase.verifyQuantity', line.verifyQuantity, { ifZero: '--' }),
      fieldRow('cg.sparePurchase.purchaseAmount', line.verifyQuantity, { ifZero: '--' }),
      fieldRow('cg.sparePurchase.listPrice', line.unitPrice, { ifZero: '--' }),
      fieldRow('cg.sparePurchase.subtotal', roundedIfAny(subtotal(line)), { isTotal: true }),
    ),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
    fieldRow('cg.sparePurchase.subject', subject, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.remark', line.remark),
  ],
  sortsByDevice: true,
  missingCurrency: '--',
  totalLabels: [
    'cg.oilPurchase.purchaseAmountCurrency',
    'cg.oilPurchase.organizeTotalAmountCurrencyPurchase',
  ],
}

const commonFacts = (order: PurchaseDocument, names: OrderNames, rateRows: FieldRow[] = []): FieldRow[] => [
  fieldRow('cg.materialPurchase.vesselName', order.vesselName),
  fieldRow('cg.materialPurchase.supplier', order.vendorName),
  fieldRow('cg.materialPurchase.shipLocations', order.supplyPlace),
  fieldRow('cg.materialPurchase.contractTemplate', names.contract),
  fieldRow('cg.materialPurchase.validPeriod', order.quotesValid),
  fieldRow('cg.materialPurchase.freight', order.transFee, { ifZero: '--' }),
  fieldRow('cg.materialPurchase.originalCurrency', names.currency),
  ...rateRows,
  fieldRow('cg.materialPurchase.supplyPeriod', order.deliveryTerm),
  fieldRow('cg.materialPurchase.clearingForm', names.settlement),
  fieldRow('cg.materialPurchase.deliveryType', order.deliveryType),
  fieldRow('cg.materialPurchase.InvoiceType', names.invoice),
  fieldRow('cg.materialPurchase.remark', order.remark),
]

const materials: OrderKind = {
  title: 'cg.materialPurchase.materialPurchaseDateil',
  tabs: ['oil.oilApply.basicInfo', 'cg.materialPurchase.purchaseDetails'],
  load: purMaPurchasInfo.selectDetail,
  loadOperations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAT-TYPE-PARITY' }),
  contractTypeId: '2',
  facts: (order, names) =>
    commonFacts(order, names, [
      fieldRow('cg.materialPurchase.organizationCurrencyExchange', order.exchangeRate, { ifZero: '--' }),
    ]),
  filesLabel: 'cg.materialPurchase.appendix',
  groupRows: (group) => halfRows(fieldRow('cg.materialPurchase.systematicName', group.maTypeName)),
  groupTotalLabel: 'cg.materialPurchase.total',
  lineTitle: (line) => fieldRow('cg.materialPurchase.materialName', line.materialName, { ifMissing: '' }),
  lineRows: (line, subject) => [
    ...halfRows(
      fieldRow('cg.materialPurchase.materialCode', line.materialCode, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.specification', line.specification, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.measurementUnit', line.measurementUnit, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.PurchasingBrand', line.brandName, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.verifyQuantity', line.applQuantity, { ifMissing: '', ifZero: '' }),
      fieldRow('cg.materialPurchase.purchaseAmount', line.verifyQuantity, { ifMissing: '', ifZero: '' }),
      fieldRow('cg.materialPurchase.listPrice', line.unitPrice, { ifMissing: '', ifZero: '' }),
      fieldRow('cg.materialPurchase.subtotal', moneyFormat(subtotal(line)), { ifMissing: '', isTotal: true }),
      fieldRow('cg.materialPurchase.explain', line.maDescription, { ifMissing: '' }),
      filesRow('cg.oilPurchase.appendix', line.appendixId),
    ),
    fieldRow('cg.materialPurchase.appsubjectendix', subject, { ifMissing: '' }),
    fieldRow('cg.materialPurchase.remark', line.remark, { ifMissing: '' }),
  ],
  missingCurrency: '',
  totalLabels: [
    'cg.materialPurchase.purchaseAmountCurrency',
    'cg.materialPurchase.organizeTotalAmountCurrencyPurchase',
  ],
}

/** Nautical charts and books. Their screens are called `voyage…`, their endpoints `purMap…`. */
const publications: OrderKind = {
  title: 'cg.voyagePurchase.voyagePurchaseDetail',
  tabs: ['oil.oilApply.basicInfo', 'cg.voyagePurchase.purchaseDetails'],
  load: purMapPurchasInfo.selectDetail,
  loadOperations: (id) => billOperateHis.commonBillOperateHis({ id, billType: 'PURCHASE-MAP-TYPE-PARITY' }),
  contractTypeId: '3',
  facts: commonFacts,
  filesLabel: 'cg.voyagePurchase.appendix',
  groupRows: (group) => halfRows(fieldRow('cg.voyagePurchase.systematicName', group.mcTypeName)),
  groupTotalLabel: 'cg.materialPurchase.total',
  lineTitle: (line) => fieldRow('cg.voyagePurchase.chartName', line.mcName),
  lineRows: (line, subject) => [
    ...halfRows(
      fieldRow('cg.voyagePurchase.figureNumber', line.mcNumber),
      fieldRow('cg.voyagePurchase.measurementUnit', line.measurementUnit),
      fieldRow('cg.voyagePurchase.explain', line.mapDescription),
      fieldRow('cg.voyagePurchase.applicationVersion', line.applVersion),
      fieldRow('cg.voyagePurchase.verifyQuantity', line.applQuantity, { ifZero: '--' }),
      fieldRow('cg.voyagePurchase.purchaseAmount', line.verifyQuantity, { ifZero: '--' }),
      fieldRow('cg.voyagePurchase.applicationReason', line.reason),
      fieldRow('cg.voyagePurchase.appsubjectendix', subject),
      fieldRow('cg.voyagePurchase.listPrice', line.unitPrice, { ifZero: '--' }),
      fieldRow('cg.voyagePurchase.subtotal', roundedIfAny(subtotal(line)), { isTotal: true }),
    ),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
    fieldRow('cg.voyagePurchase.remark', line.remark),
  ],
  missingCurrency: '--',
  totalLabels: ['cg.voyagePurchase.purchaseAmountCurrency'],
}

export const orderKinds = { spares, materials, publications }
