/*
 * Builds the detail pages of quotations for spare parts, materials and voyage publications.
 * defineQuotation holds what the three share: the facts, the groups with their lines, and the
 * totals. A QuotationKind supplies the rest, which is the endpoint, the formats and the rows.
 * defineDocument gets a loader, the name lookups and a `sheets` function that turns a loaded
 * quotation and its names into the page's content. Nothing here keeps state between quotations.
 */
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
import { moneyFormat, toNumber } from '../../utils/money'
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { discounted, quotedTotal } from './amounts'
import { parameterName } from './names'
import { deviceRows, materialRows, period, publicationRows } from './rows'

/** How quotations differ by the kind of goods. */
interface QuotationKind {
  title: string
  load: (query: { quotesId: string }) => Promise<Envelope<Quotation>>
  /**
   * Called only if toNumber gives a number other than 0 for the fee; otherwise that result goes
   * straight to the row, where 0 shows as "--". Without a formatter, or if it returns null or
   * undefined, the fee is shown as it was loaded.
   */
  formatFreight?: (fee: Quotation['transFee']) => unknown
  /** Formats the delivery time. Without it, the value is shown as it is. */
  formatDeliveryTime?: (days: Quotation['deliveryTerm']) => string
  groupRows: (group: PurchaseGroup) => FieldRow[]
  lineName: (line: PurchaseLine) => string | null | undefined
  /**
   * The discount belongs to the whole quotation, so it is handed to each line. A kind that shows
   * prices before the discount can leave the parameter out.
   */
  lineRows: (line: PurchaseLine, discount: Quotation['discount']) => FieldRow[]
}

/**
 * Takes the key first and the quotation later, which gives the one-argument functions that `names`
 * needs. The company is read at each lookup, not when this module is loaded.
 */
const nameOf = (key: Parameters<typeof parameterName>[1]) => (quotation: Quotation) =>
  parameterName(quotation, key, ownCompany().compId)

const defineQuotation = (kind: QuotationKind) =>
  defineDocument<Quotation, 'invoice' | 'currency' | 'settlement'>({
    title: kind.title,
    // Wraps the bare id in the query object that the endpoints take.
    load: (quotesId) => kind.load({ quotesId }),
    names: {
      invoice: nameOf('invoiceFlag'),
      currency: nameOf('currencyId'),
      settlement: nameOf('settlementFlag'),
    },
    // A missing deviceList or partList counts as empty, so the facts and totals still appear
    // without any lines. The last total is worked out here from the total and the discount, while
    // the other two are shown as loaded. `currency` is the looked-up name and not the id, because
    // it serves as the unit of the amounts.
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
            toNumber(quotation.transFee) && (kind.formatFreight?.(quotation.transFee) ?? quotation.transFee),
            { ifZero: '--' },
          ),
          fieldRow('cg.sparePurchase.deliveryPlace', quotation.deliveryPlace),
          fieldRow('cg.sparePurchase.originalCurrency', currency),
          fieldRow(
            'cg.sparePurchase.supplyPeriod',
            quotation.deliveryTerm &&
              (kind.formatDeliveryTime?.(quotation.deliveryTerm) ?? quotation.deliveryTerm),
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
          head: kind.groupRows(group),
          lines: (group.partList ?? []).map((line) => ({
            title: fieldRow('', kind.lineName(line)),
            rows: kind.lineRows(line, quotation.discount),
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

export const SpareQuotationDetail = defineQuotation({
  title: 'cg.sparePurchase.spareQuotationDetail',
  load: purSpQuotesInfo.selectDetail,
  formatFreight: moneyFormat,
  // No `ifMissing` is passed on, so a missing device value shows "--", while the rows of the lines
  // below stay blank.
  groupRows: (group) => deviceRows(group),
  lineName: (line) => line.spName,
  // The only kind that uses the discount in its lines: the unit price appears before and after it,
  // and the subtotal is after it. The subtotal starts from the original unit price and gets the
  // discount once, so don't pass it the discounted price.
  lineRows: (line, discount) => [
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

/** The last rows of a line for materials or publications. The subtotal is before the discount. */
const lastRows = (line: PurchaseLine): FieldRow[] => [
  fieldRow('cg.materialPurchase.subtotal', quotedTotal(line.unitPrice, line.applQuantity), {
    ifMissing: '',
    isTotal: true,
  }),
  filesRow('cg.oilPurchase.appendix', line.appendixId),
  fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
]

export const MaterialQuotationDetail = defineQuotation({
  title: 'cg.materialPurchase.materialQuotationDetail',
  load: purMaQuotesInfo.selectDetail,
  // The template sets the space between number and word itself, so the translation is trimmed
  // first. The number also goes to unitOf, so that the word can depend on it. The translation is
  // looked up at each call and follows the current language.
  formatDeliveryTime: (days) => `${days} ${unitOf(days, t('common.day').trim())}`,
  groupRows: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.maTypeName)],
  lineName: (line) => line.materialName,
  // Leaves out the discount: unit price and subtotal are before it, and it shows only in the
  // totals of the sheet. materialRows has no quantity, so it is added here.
  lineRows: (line) => [
    ...materialRows(line),
    ...halfRows(
      fieldRow('cg.materialPurchase.applQuantity', line.applQuantity, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.unitPrice', line.unitPrice, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.quotationBrandName', line.brandName, { ifMissing: '' }),
    ),
    ...lastRows(line),
  ],
})

/**
 * Has neither formatter, so freight and delivery time appear as they were loaded, apart from the
 * "--" for zero.
 */
export const VoyageQuotationDetail = defineQuotation({
  title: 'cg.voyagePurchase.mapQuotationDetail',
  load: purMapQuotesInfo.selectDetail,
  groupRows: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.mcTypeName)],
  lineName: (line) => line.mcName,
  // publicationRows already contains the quantity and its unit, so only the price is added before
  // the last rows.
  lineRows: (line) => [
    ...publicationRows(line),
    ...halfRows(fieldRow('cg.voyagePurchase.unitPrice', line.unitPrice, { ifMissing: '' })),
    ...lastRows(line),
  ],
})
