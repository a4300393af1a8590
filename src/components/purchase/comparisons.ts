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
import { screenOf } from '../common/frames/screenOf'
import { type FieldRow, fact, halves, priced } from '../common/rows/fields'
import { adoptionOf, oilAdoptionOf } from './adoption'

/** What every comparison says of itself. */
const shared = {
  tab: 'cg.spareParity.ParityInfo',
  heading: 'cg.spareParity.quotationInformation',
}
const factsOf = (vesselName?: string | null, currency?: string | null, result?: string | null) => [
  fact('cg.spareParity.vesselName', vesselName),
  fact('cg.spareParity.organizeCurrency', currency),
  fact('cg.spareParity.comparisonResults', result),
]

const goodsComparison = (
  own: Pick<ComparisonKind<Comparison>, 'title' | 'opens'> & {
    ask: (query: { enquiryId: string }) => Promise<Envelope<Comparison>>
    billType: string
    rows: (quotation: ComparedQuotation) => FieldRow[]
    /** The label of what is bought of a quotation. */
    bought: string
  },
) => {
  const kind: ComparisonKind<Comparison> = {
    ...shared,
    ...own,
    ask: (enquiryId) => own.ask({ enquiryId }),
    keys: ({ enquiryId, workFlowId, taskId }) => ({ id: enquiryId, workflowId: workFlowId, taskId }),
    operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: own.billType }),
    about: ({ vesselName, enquiryNo }) => [vesselName, enquiryNo],
    compId: ({ compId }) => compId,
    facts: ({ vesselName, remark }, currency) => factsOf(vesselName, currency, remark),
    offers: (comparison) =>
      (comparison.quotesList ?? []).map((quotation) => ({
        id: quotation.quotesId,
        from: quotation.vendorName,
        adoption: adoptionOf(comparison, quotation),
        rows: own.rows(quotation),
        sums: [
          priced('cg.spareParity.bidAmount', quotation.afterDiscountLower, quotation.currencyName, {
            sum: true,
          }),
          priced(own.bought, quotation.selectMongy, quotation.currencyName, { sum: true }),
        ],
      })),
  }
  return defineComponent({
    needs: ['enquiryId'],
    keptFor: [own.opens],
    props: { enquiryId: { type: String, required: true } },
    render() {
      return h(ComparisonPage<Comparison>, { kind, id: this.enquiryId })
    },
  })
}

/** The terms of a quotation for spare parts or materials. */
const terms = (quotation: ComparedQuotation) => [
  ...halves(
    fact('cg.spareParity.organizationCurrencyExchange', quotation.exchangeRate, { zero: '--' }),
    fact('cg.spareParity.discount', quotation.discount, { zero: '--' }),
    priced('cg.spareParity.freight', quotation.transFee, quotation.currencyName),
    fact('cg.spareParity.clearingForm', quotation.settlementFlagName),
    fact('cg.spareParity.deliveryDate', quotation.demandDate),
    fact('cg.spareParity.supplyPeriod', quotation.deliveryTerm, { zero: '--' }),
  ),
  fact('cg.spareParity.deliveryPoints', quotation.deliveryPlace),
]

export const spareParityDetail = goodsComparison({
  title: 'cg.spareParity.spareParityDetail',
  ask: purSpParityInfo.selectDetail,
  billType: 'PURCHASE-SP-TYPE-PARITY',
  rows: terms,
  bought: 'cg.spareParity.PurchaseAmount',
  opens: 'SpareQuotationDetail',
})
export const MaterialParityDetail = goodsComparison({
  title: 'cg.materialParity.materialParityDetail',
  ask: purMaParityInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-PARITY',
  rows: terms,
  bought: 'cg.spareParity.PurchaseAmount',
  opens: 'MaterialQuotationDetail',
})
export const voyageParityDetail = goodsComparison({
  title: 'cg.voyageParity.voyageParityDetail',
  ask: purMapParityInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-PARITY',
  rows: (quotation) => [
    ...halves(
      fact('cg.voyageParity.quoteCurrency', quotation.currencyName),
      priced('cg.spareParity.freight', quotation.transFee, quotation.currencyName),
      fact('cg.spareParity.clearingForm', quotation.settlementFlagName),
      fact('cg.spareParity.deliveryDate', quotation.deliveryTerm, { zero: '--' }),
    ),
    fact('cg.spareParity.deliveryPoints', quotation.deliveryPlace),
  ],
  bought: 'cg.voyageParity.PurchaseAmount',
  opens: 'VoyageQuotationDetail',
})

const oil: ComparisonKind<OilComparison> = {
  ...shared,
  title: 'cg.oilParity.oilParityDetail',
  ask: (id) => purchaseOilParityInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.enquiryId, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.enquiryNo],
  compId: ({ info }) => info?.compId,
  facts: ({ info }, currency) => factsOf(info?.vesselName, currency, info?.parityResult),
  offers: ({ details, status }) =>
    (details ?? []).map((offer) => ({
      id: offer.id,
      from: offer.vendorName,
      adoption: oilAdoptionOf(status, offer.statusFlag),
      rows: halves(
        fact('cg.spareParity.organizationCurrencyExchange', offer.exchangeRate, { zero: '--' }),
        priced('cg.oilParity.bidAmount', offer.taxOrderPrice, offer.currency),
        fact('cg.oilParity.discount', offer.discount, { zero: '--' }),
        priced('cg.oilParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
        priced('cg.oilParity.freight', offer.transFee, offer.currency),
        fact('cg.oilParity.addLocation', offer.applyFuelPlace),
      ),
      sums: [priced('cg.oilParity.PurchaseAmount', offer.orderPrice, offer.currency, { sum: true })],
    })),
  opens: 'OilQuotationDetail',
}
export const OilParityDetail = screenOf(ComparisonPage<OilComparison>, { kind: oil }, [oil.opens])
