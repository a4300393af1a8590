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
import { documentOf } from '../common/documents/documentOf'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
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
  documentOf<Quotation, 'invoice' | 'currency' | 'settlement'>({
    title: kind.title,
    ask: (quotesId) => kind.ask({ quotesId }),
    names: {
      invoice: nameOf('invoiceFlag'),
      currency: nameOf('currencyId'),
      settlement: nameOf('settlementFlag'),
    },
    sheets: (quotation, { invoice, currency, settlement }) => [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fact('cg.sparePurchase.vesselName', quotation.vesselName),
          fact('cg.sparePurchase.supplier', quotation.vendorName),
          fact('cg.sparePurchase.demandDate', quotation.demandDate),
          fact(
            'cg.oilPurchase.inquiryStartEnd',
            period(quotation.inquiryEffectiveStart, quotation.inquiryEffectiveEnd),
          ),
          fact('cg.sparePurchase.InvoiceType', invoice),
          fact('cg.sparePurchase.validPeriod', quotation.quotesValid),
          fact(
            'cg.sparePurchase.freight',
            figureOf(quotation.transFee) && (kind.freight?.(quotation.transFee) ?? quotation.transFee),
            { zero: '--' },
          ),
          fact('cg.sparePurchase.deliveryPlace', quotation.deliveryPlace),
          fact('cg.sparePurchase.originalCurrency', currency),
          fact(
            'cg.sparePurchase.supplyPeriod',
            quotation.deliveryTerm && (kind.term?.(quotation.deliveryTerm) ?? quotation.deliveryTerm),
            { zero: '--' },
          ),
          fact('cg.sparePurchase.clearingForm', settlement),
          fact('cg.sparePurchase.deliveryType', quotation.deliveryType),
          fact('cg.sparePurchase.remark', quotation.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: quotation.appendixId },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: (quotation.deviceList ?? []).map((group) => ({
          head: kind.head(group),
          lines: (group.partList ?? []).map((line) => ({
            title: fact('', kind.name(line)),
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
    ...halves(
      fact('cg.sparePurchase.partsDeviceName', line.partsDeviceName, { none: '' }),
      fact('cg.sparePurchase.measurementUnit', line.measurementUnit, { none: '' }),
      fact('cg.sparePurchase.spCode', line.spCode, { none: '' }),
      fact('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { none: '' }),
      fact('cg.sparePurchase.drawNumber', line.drawNumber, { none: '' }),
      fact('cg.sparePurchase.quotationBrandName', line.brandName, { none: '' }),
      fact('cg.sparePurchase.specification', line.specification, { none: '' }),
      fact('cg.sparePurchase.applQuantity', line.applQuantity, { none: '' }),
      fact('cg.sparePurchase.quotesNoTax', line.unitPrice, { none: '' }),
      fact('cg.sparePurchase.quotesInDiscount', discounted(line.unitPrice, discount), { none: '' }),
    ),
    fact('cg.sparePurchase.subtotalAfterTax', quotedTotal(line.unitPrice, line.applQuantity, discount), {
      none: '',
      sum: true,
    }),
    attached('cg.oilPurchase.appendix', line.appendixId),
    fact('cg.sparePurchase.remark', line.remark, { none: '' }),
  ],
})

/** How the lines for materials and for publications end: their subtotals stand before the discount. */
const lineEnd = (line: PurchaseLine): FieldRow[] => [
  fact('cg.materialPurchase.subtotal', quotedTotal(line.unitPrice, line.applQuantity), {
    none: '',
    sum: true,
  }),
  attached('cg.oilPurchase.appendix', line.appendixId),
  fact('cg.sparePurchase.remark', line.remark, { none: '' }),
]

export const MaterialQuotationDetail = quotationOf({
  title: 'cg.materialPurchase.materialQuotationDetail',
  ask: purMaQuotesInfo.selectDetail,
  term: (days) => `${days} ${unitOf(days, t('common.day').trim())}`,
  head: (group) => [fact('cg.materialPurchase.maTypeName', group.maTypeName)],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halves(
      fact('cg.materialPurchase.applQuantity', line.applQuantity, { none: '' }),
      fact('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { none: '' }),
      fact('cg.materialPurchase.unitPrice', line.unitPrice, { none: '' }),
      fact('cg.sparePurchase.quotationBrandName', line.brandName, { none: '' }),
    ),
    ...lineEnd(line),
  ],
})

export const VoyageQuotationDetail = quotationOf({
  title: 'cg.voyagePurchase.mapQuotationDetail',
  ask: purMapQuotesInfo.selectDetail,
  head: (group) => [fact('cg.materialPurchase.maTypeName', group.mcTypeName)],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halves(fact('cg.voyagePurchase.unitPrice', line.unitPrice, { none: '' })),
    ...lineEnd(line),
  ],
})
