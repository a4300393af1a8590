import {
  type PurchaseGroup,
  type PurchaseLine,
  purMapQuotesInfo,
  purMaQuotesInfo,
  purSpQuotesInfo,
  type Quotation,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { ownCompany } from '../../app/account'
import { t, unitOf } from '../../i18n'
import { figureOf, moneyFormat } from '../../utils/money'
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { discounted, quotedTotal } from './amounts'
import { parameterName } from './names'
import { deviceRows, materialRows, period, publicationRows } from './rows'

/** The quotation for one kind of goods. */
interface QuotationKind {
  title: string
  ask: (query: { quotesId: string }) => Promise<Envelope<Quotation>>
  freight?: (fee: Quotation['transFee']) => unknown
  /** How the time that the delivery takes is told, where it is a number of days. */
  term?: (days: Quotation['deliveryTerm']) => string
  head: (group: PurchaseGroup) => FieldRow[]
  name: (line: PurchaseLine) => string | null | undefined
  line: (line: PurchaseLine, discount: Quotation['discount']) => FieldRow[]
}

const nameOf = (key: Parameters<typeof parameterName>[1]) => (quotation: Quotation) =>
  parameterName(quotation, key, ownCompany().compId)

const quotationOf = (kind: QuotationKind) =>
  defineDocument<Quotation, 'invoice' | 'currency' | 'settlement'>({
    title: kind.title,
    load: (quotesId) => kind.ask({ quotesId }),
    names: {
      invoice: nameOf('invoiceFlag'),
      currency: nameOf('currencyId'),
      settlement: nameOf('settlementFlag'),
    },
    sheets: (quotation, { invoice, currency, settlement }) => [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fieldRow('cg.sparePurchase.vesselName', quotation.vesselName),
          fieldRow('cg.sparePurchase.supplier', quotation.vendorName),
          fieldRow('cg.sparePurchase.demandDate', quotation.demandDate),
          fieldRow(
            'cg.oilPurchase.inquiryStartEnd',
            period(quotation.inquiryEffectiveStart, quotation.inquiryEffectiveEnd),
          ),
          fieldRow('cg.sparePurchase.InvoiceType', invoice),
          fieldRow('cg.sparePurchase.validPeriod', quotation.quotesValid),
          fieldRow(
            'cg.sparePurchase.freight',
            figureOf(quotation.transFee) && (kind.freight?.(quotation.transFee) ?? quotation.transFee),
            { ifZero: '--' },
          ),
          fieldRow('cg.sparePurchase.deliveryPlace', quotation.deliveryPlace),
          fieldRow('cg.sparePurchase.originalCurrency', currency),
          fieldRow(
            'cg.sparePurchase.supplyPeriod',
            quotation.deliveryTerm && (kind.term?.(quotation.deliveryTerm) ?? quotation.deliveryTerm),
            { ifZero: '--' },
          ),
          fieldRow('cg.sparePurchase.clearingForm', settlement),
          fieldRow('cg.sparePurchase.deliveryType', quotation.deliveryType),
          fieldRow('cg.sparePurchase.remark', quotation.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: quotation.appendixId },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: (quotation.deviceList ?? []).map((group) => ({
          head: kind.head(group),
          lines: (group.partList ?? []).map((line) => ({
            title: fieldRow('', kind.name(line)),
            rows: kind.line(line, quotation.discount),
          })),
        })),
        totals: [
          { title: 'cg.oilPurchase.totalQuotation', value: quotation.totalAmountLower, unit: currency },
          { title: 'cg.oilPurchase.discount', value: quotation.discount },
          {
            title: 'cg.oilPurchase.discountTotal',
            value: discounted(quotation.totalAmountLower, quotation.discount),
            unit: currency,
          },
        ],
      },
    ],
  })

export const SpareQuotationDetail = quotationOf({
  title: 'cg.sparePurchase.spareQuotationDetail',
  ask: purSpQuotesInfo.selectDetail,
  freight: moneyFormat,
  head: (group) => deviceRows(group),
  name: (line) => line.spName,
  line: (line, discount) => [
    ...halfRows(
      fieldRow('cg.sparePurchase.partsDeviceName', line.partsDeviceName, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.spCode', line.spCode, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.drawNumber', line.drawNumber, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.quotationBrandName', line.brandName, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.specification', line.specification, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.applQuantity', line.applQuantity, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.quotesNoTax', line.unitPrice, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.quotesInDiscount', discounted(line.unitPrice, discount), { ifMissing: '' }),
    ),
    fieldRow('cg.sparePurchase.subtotalAfterTax', quotedTotal(line.unitPrice, line.applQuantity, discount), {
      ifMissing: '',
      isTotal: true,
    }),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
    fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
  ],
})

/** How the lines for materials and for publications end: their subtotals stand before the discount. */
const lineEnd = (line: PurchaseLine): FieldRow[] => [
  fieldRow('cg.materialPurchase.subtotal', quotedTotal(line.unitPrice, line.applQuantity), {
    ifMissing: '',
    isTotal: true,
  }),
  filesRow('cg.oilPurchase.appendix', line.appendixId),
  fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
]

export const MaterialQuotationDetail = quotationOf({
  title: 'cg.materialPurchase.materialQuotationDetail',
  ask: purMaQuotesInfo.selectDetail,
  term: (days) => `${days} ${unitOf(days, t('common.day').trim())}`,
  head: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.maTypeName)],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halfRows(
      fieldRow('cg.materialPurchase.applQuantity', line.applQuantity, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.unitPrice', line.unitPrice, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.quotationBrandName', line.brandName, { ifMissing: '' }),
    ),
    ...lineEnd(line),
  ],
})

export const VoyageQuotationDetail = quotationOf({
  title: 'cg.voyagePurchase.mapQuotationDetail',
  ask: purMapQuotesInfo.selectDetail,
  head: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.mcTypeName)],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halfRows(fieldRow('cg.voyagePurchase.unitPrice', line.unitPrice, { ifMissing: '' })),
    ...lineEnd(line),
  ],
})
