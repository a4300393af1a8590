import {
  type PurchaseGroup,
  type PurchaseLine,
  purMapQuotesInfo,
  purMaQuotesInfo,
  purSpQuotesInfo,
  type Quotation,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { ownCompany } from '../../utils/options'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, halves, known, sent } from '../common/rows/fields'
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
  documentOf<Quotation, { invoice: string; currency: string; settlement: string }>({
    title: kind.title,
    ask: (quotesId) => kind.ask({ quotesId }),
    looks: {
      invoice: nameOf('invoiceFlag'),
      currency: nameOf('currencyId'),
      settlement: nameOf('settlementFlag'),
    },
    sheets: (quotation, { invoice, currency, settlement }) => [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          known('cg.sparePurchase.vesselName', quotation.vesselName),
          known('cg.sparePurchase.supplier', quotation.vendorName),
          known('cg.sparePurchase.demandDate', quotation.demandDate),
          known(
            'cg.oilPurchase.inquiryStartEnd',
            period(quotation.inquiryEffectiveStart, quotation.inquiryEffectiveEnd),
          ),
          known('cg.sparePurchase.InvoiceType', invoice),
          known('cg.sparePurchase.validPeriod', quotation.quotesValid),
          known(
            'cg.sparePurchase.freight',
            Number(quotation.transFee) && (kind.freight?.(quotation.transFee) ?? quotation.transFee),
          ),
          known('cg.sparePurchase.deliveryPlace', quotation.deliveryPlace),
          known('cg.sparePurchase.originalCurrency', currency),
          known(
            'cg.sparePurchase.supplyPeriod',
            quotation.deliveryTerm && (kind.term?.(quotation.deliveryTerm) ?? quotation.deliveryTerm),
          ),
          known('cg.sparePurchase.clearingForm', settlement),
          known('cg.sparePurchase.deliveryType', quotation.deliveryType),
          known('cg.sparePurchase.remark', quotation.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: quotation.appendixId },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: (quotation.deviceList ?? []).map((group) => ({
          head: kind.head(group),
          lines: (group.partList ?? []).map((line) => ({
            title: { label: '', value: kind.name(line), empty: '' },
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
      sent('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
      sent('cg.sparePurchase.measurementUnit', line.measurementUnit),
      sent('cg.sparePurchase.spCode', line.spCode),
      sent('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName),
      sent('cg.sparePurchase.drawNumber', line.drawNumber),
      sent('cg.sparePurchase.quotationBrandName', line.brandName),
      sent('cg.sparePurchase.specification', line.specification),
      sent('cg.sparePurchase.applQuantity', line.applQuantity),
      sent('cg.sparePurchase.quotesNoTax', line.unitPrice),
      sent('cg.sparePurchase.quotesInDiscount', discounted(line.unitPrice, discount)),
    ),
    {
      ...sent('cg.sparePurchase.subtotalAfterTax', quotedTotal(line.unitPrice, line.applQuantity, discount)),
      sum: true,
    },
    { label: 'cg.oilPurchase.appendix', files: line.appendixId },
    sent('cg.sparePurchase.remark', line.remark),
  ],
})

/** How the lines for materials and for publications end: their subtotals stand before the discount. */
const lineEnd = (line: PurchaseLine): FieldRow[] => [
  { ...sent('cg.materialPurchase.subtotal', quotedTotal(line.unitPrice, line.applQuantity)), sum: true },
  { label: 'cg.oilPurchase.appendix', files: line.appendixId },
  sent('cg.sparePurchase.remark', line.remark),
]

export const MaterialQuotationDetail = quotationOf({
  title: 'cg.materialPurchase.materialQuotationDetail',
  ask: purMaQuotesInfo.selectDetail,
  term: (days) => `${days} ${t('common.day').trim()}`,
  head: (group) => [known('cg.materialPurchase.maTypeName', group.maTypeName)],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halves(
      sent('cg.materialPurchase.applQuantity', line.applQuantity),
      sent('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName),
      sent('cg.materialPurchase.unitPrice', line.unitPrice),
      sent('cg.sparePurchase.quotationBrandName', line.brandName),
    ),
    ...lineEnd(line),
  ],
})

export const VoyageQuotationDetail = quotationOf({
  title: 'cg.voyagePurchase.mapQuotationDetail',
  ask: purMapQuotesInfo.selectDetail,
  head: (group) => [known('cg.materialPurchase.maTypeName', group.mcTypeName)],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halves(sent('cg.voyagePurchase.unitPrice', line.unitPrice)),
    ...lineEnd(line),
  ],
})
