import { defineComponent, h } from 'vue'
import { billOperateHis } from '../../api/approval'
import {
  type ComparedQuotation,
  type Comparison,
  type OilComparison,
  purchaseOilParityInfo,
  purMaParityInfo,
  purMapParityInfo,
  purSpParityInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import ComparisonPage from '../common/documents/ComparisonPage.vue'
import type { ComparisonKind } from '../common/documents/comparisons'
import { defineScreen } from '../common/frames/defineScreen'
import { type FieldRow, fieldRow, halfRows, priceRow } from '../common/rows/fields'
import { adoptionOf, oilAdoptionOf } from './adoption'

// Price comparisons. The names of their screens and endpoints contain "parity".

const commonOptions = {
  tab: 'cg.spareParity.ParityInfo',
  heading: 'cg.spareParity.quotationInformation',
}
const factsOf = (vesselName?: string | null, currency?: string | null, result?: string | null) => [
  fieldRow('cg.spareParity.vesselName', vesselName),
  fieldRow('cg.spareParity.organizeCurrency', currency),
  fieldRow('cg.spareParity.comparisonResults', result),
]

const defineComparison = (
  options: Pick<ComparisonKind<Comparison>, 'title' | 'opens'> & {
    load: (query: { enquiryId: string }) => Promise<Envelope<Comparison>>
    billType: string
    rows: (quotation: ComparedQuotation) => FieldRow[]
    /** The label of the amount that is bought from a supplier. */
    purchaseLabel: string
  },
) => {
  const kind: ComparisonKind<Comparison> = {
    ...commonOptions,
    ...options,
    load: (enquiryId) => options.load({ enquiryId }),
    keys: ({ enquiryId, workFlowId, taskId }) => ({ id: enquiryId, workflowId: workFlowId, taskId }),
    loadOperations: (id) => billOperateHis.commonBillOperateHis({ id, billType: options.billType }),
    about: ({ vesselName, enquiryNo }) => [vesselName, enquiryNo],
    compId: ({ compId }) => compId,
    facts: ({ vesselName, remark }, currency) => factsOf(vesselName, currency, remark),
    offers: (comparison) =>
      (comparison.quotesList ?? []).map((quotation) => ({
        id: quotation.quotesId,
        from: quotation.vendorName,
        adoption: adoptionOf(comparison, quotation),
        rows: options.rows(quotation),
        sums: [
          priceRow('cg.spareParity.bidAmount', quotation.afterDiscountLower, quotation.currencyName, {
            isTotal: true,
          }),
          priceRow(options.purchaseLabel, quotation.selectMongy, quotation.currencyName, { isTotal: true }),
        ],
      })),
  }
  return defineComponent({
    requiredArgs: ['enquiryId'],
    keepAliveFor: [options.opens],
    props: { enquiryId: { type: String, required: true } },
    render() {
      return h(ComparisonPage<Comparison>, { kind, id: this.enquiryId })
    },
  })
}

const commonRows = (quotation: ComparedQuotation) => [
  ...halfRows(
    fieldRow('cg.spareParity.organizationCurrencyExchange', quotation.exchangeRate, { ifZero: '--' }),
    fieldRow('cg.spareParity.discount', quotation.discount, { ifZero: '--' }),
    priceRow('cg.spareParity.freight', quotation.transFee, quotation.currencyName),
    fieldRow('cg.spareParity.clearingForm', quotation.settlementFlagName),
    fieldRow('cg.spareParity.deliveryDate', quotation.demandDate),
    fieldRow('cg.spareParity.supplyPeriod', quotation.deliveryTerm, { ifZero: '--' }),
  ),
  fieldRow('cg.spareParity.deliveryPoints', quotation.deliveryPlace),
]

export const spareParityDetail = defineComparison({
  title: 'cg.spareParity.spareParityDetail',
  load: purSpParityInfo.selectDetail,
  billType: 'PURCHASE-SP-TYPE-PARITY',
  rows: commonRows,
  purchaseLabel: 'cg.spareParity.PurchaseAmount',
  opens: 'SpareQuotationDetail',
})
export const MaterialParityDetail = defineComparison({
  title: 'cg.materialParity.materialParityDetail',
  load: purMaParityInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-PARITY',
  rows: commonRows,
  purchaseLabel: 'cg.spareParity.PurchaseAmount',
  opens: 'MaterialQuotationDetail',
})
export const voyageParityDetail = defineComparison({
  title: 'cg.voyageParity.voyageParityDetail',
  load: purMapParityInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-PARITY',
  rows: (quotation) => [
    ...halfRows(
      fieldRow('cg.voyageParity.quoteCurrency', quotation.currencyName),
      priceRow('cg.spareParity.freight', quotation.transFee, quotation.currencyName),
      fieldRow('cg.spareParity.clearingForm', quotation.settlementFlagName),
      fieldRow('cg.spareParity.deliveryDate', quotation.deliveryTerm, { ifZero: '--' }),
    ),
    fieldRow('cg.spareParity.deliveryPoints', quotation.deliveryPlace),
  ],
  purchaseLabel: 'cg.voyageParity.PurchaseAmount',
  opens: 'VoyageQuotationDetail',
})

const oil: ComparisonKind<OilComparison> = {
  ...commonOptions,
  title: 'cg.oilParity.oilParityDetail',
  load: (id) => purchaseOilParityInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.enquiryId, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.enquiryNo],
  compId: ({ info }) => info?.compId,
  facts: ({ info }, currency) => factsOf(info?.vesselName, currency, info?.parityResult),
  offers: ({ details, status }) =>
    (details ?? []).map((offer) => ({
      id: offer.id,
      from: offer.vendorName,
      adoption: oilAdoptionOf(status, offer.statusFlag),
      rows: halfRows(
        fieldRow('cg.spareParity.organizationCurrencyExchange', offer.exchangeRate, { ifZero: '--' }),
        priceRow('cg.oilParity.bidAmount', offer.taxOrderPrice, offer.currency),
        fieldRow('cg.oilParity.discount', offer.discount, { ifZero: '--' }),
        priceRow('cg.oilParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
        priceRow('cg.oilParity.freight', offer.transFee, offer.currency),
        fieldRow('cg.oilParity.addLocation', offer.applyFuelPlace),
      ),
      sums: [priceRow('cg.oilParity.PurchaseAmount', offer.orderPrice, offer.currency, { isTotal: true })],
    })),
  opens: 'OilQuotationDetail',
}
export const OilParityDetail = defineScreen(ComparisonPage<OilComparison>, { kind: oil }, [oil.opens])
