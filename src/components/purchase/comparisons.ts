import { defineComponent, h } from 'vue'
import { billOperateHis, type OperationHistoryEntry } from '../../api/approval'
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
import type { RouteName } from '../../routes'
import type { RecordKeys } from '../common/documents/useRecord'
import { type FieldRow, fact, halves, priced } from '../common/rows/fields'
import { type Adoption, adoptionOf, oilAdoptionOf } from './adoption'
import ComparisonDetail from './ComparisonDetail.vue'

/** One quotation of a comparison. */
interface Offer {
  id?: string | null
  vendorName?: string | null
  adoption?: Adoption
  rows: FieldRow[]
  /** Stand in the part of its card that opens it. */
  sums: FieldRow[]
}

/** The price comparison for one kind of goods. */
export interface ComparisonKind<Data> {
  title: string
  /** The group of texts that its labels stand in. */
  group: string
  ask: (id: string) => Promise<Envelope<Data>>
  keys: (comparison: Partial<Data>) => RecordKeys
  operations?: (id: string) => Promise<Envelope<OperationHistoryEntry[]>>
  read: (comparison: Partial<Data>) => {
    vesselName?: string | null
    number?: string | null
    compId?: string | null
    result?: string | null
    offers: Offer[]
  }
  /** The screen of a quotation. */
  opens: RouteName
}

const sum = (row: FieldRow): FieldRow => ({ ...row, sum: true })

const goodsComparison = (
  own: Pick<ComparisonKind<Comparison>, 'title' | 'group' | 'opens'> & {
    ask: (query: { enquiryId: string }) => Promise<Envelope<Comparison>>
    billType: string
    rows: (quotation: ComparedQuotation) => FieldRow[]
  },
) => {
  const kind: ComparisonKind<Comparison> = {
    ...own,
    ask: (enquiryId) => own.ask({ enquiryId }),
    keys: ({ enquiryId, workFlowId, taskId }) => ({ id: enquiryId, workflowId: workFlowId, taskId }),
    operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: own.billType }),
    read: (comparison) => ({
      vesselName: comparison.vesselName,
      number: comparison.enquiryNo,
      compId: comparison.compId,
      result: comparison.remark,
      offers: (comparison.quotesList ?? []).map((quotation) => ({
        id: quotation.quotesId,
        vendorName: quotation.vendorName,
        adoption: adoptionOf(comparison, quotation),
        rows: own.rows(quotation),
        sums: [
          sum(priced(`cg.${own.group}.bidAmount`, quotation.afterDiscountLower, quotation.currencyName)),
          sum(priced(`cg.${own.group}.PurchaseAmount`, quotation.selectMongy, quotation.currencyName)),
        ],
      })),
    }),
  }
  return defineComponent({
    needs: ['enquiryId'],
    keptFor: [own.opens],
    props: { enquiryId: { type: String, required: true } },
    render() {
      return h(ComparisonDetail<Comparison>, { kind, id: this.enquiryId })
    },
  })
}

/** The terms of a quotation for spare parts or materials. */
const terms = (group: string) => (quotation: ComparedQuotation) => [
  ...halves(
    fact(`cg.${group}.organizationCurrencyExchange`, quotation.exchangeRate, { zero: '--' }),
    fact(`cg.${group}.discount`, quotation.discount, { zero: '--' }),
    priced(`cg.${group}.freight`, quotation.transFee, quotation.currencyName),
    fact(`cg.${group}.clearingForm`, quotation.settlementFlagName),
    fact(`cg.${group}.deliveryDate`, quotation.demandDate),
    fact(`cg.${group}.supplyPeriod`, quotation.deliveryTerm, { zero: '--' }),
  ),
  fact(`cg.${group}.deliveryPoints`, quotation.deliveryPlace),
]

export const spareParityDetail = goodsComparison({
  title: 'cg.spareParity.spareParityDetail',
  group: 'spareParity',
  ask: purSpParityInfo.selectDetail,
  billType: 'PURCHASE-SP-TYPE-PARITY',
  rows: terms('spareParity'),
  opens: 'SpareQuotationDetail',
})
export const MaterialParityDetail = goodsComparison({
  title: 'cg.materialParity.materialParityDetail',
  group: 'materialParity',
  ask: purMaParityInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-PARITY',
  rows: terms('materialParity'),
  opens: 'MaterialQuotationDetail',
})
export const voyageParityDetail = goodsComparison({
  title: 'cg.voyageParity.voyageParityDetail',
  group: 'voyageParity',
  ask: purMapParityInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-PARITY',
  rows: (quotation) => [
    ...halves(
      fact('cg.voyageParity.quoteCurrency', quotation.currencyName),
      priced('cg.voyageParity.freight', quotation.transFee, quotation.currencyName),
      fact('cg.voyageParity.clearingForm', quotation.settlementFlagName),
      fact('cg.voyageParity.deliveryDate', quotation.deliveryTerm, { zero: '--' }),
    ),
    fact('cg.voyageParity.deliveryPoints', quotation.deliveryPlace),
  ],
  opens: 'VoyageQuotationDetail',
})

const oil: ComparisonKind<OilComparison> = {
  title: 'cg.oilParity.oilParityDetail',
  group: 'oilParity',
  ask: (id) => purchaseOilParityInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.enquiryId, workflowId: info?.workflowId, taskId }),
  read: ({ info, details, status }) => ({
    vesselName: info?.vesselName,
    number: info?.enquiryNo,
    compId: info?.compId,
    result: info?.parityResult,
    offers: (details ?? []).map((offer) => ({
      id: offer.id,
      vendorName: offer.vendorName,
      adoption: oilAdoptionOf(status, offer.statusFlag),
      rows: halves(
        fact('cg.oilParity.organizeCurrency', offer.exchangeRate, { zero: '--' }),
        priced('cg.oilParity.bidAmount', offer.taxOrderPrice, offer.currency),
        fact('cg.oilParity.discount', offer.discount, { zero: '--' }),
        priced('cg.oilParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
        priced('cg.oilParity.freight', offer.transFee, offer.currency),
        fact('cg.oilParity.addLocation', offer.applyFuelPlace),
      ),
      sums: [sum(priced('cg.oilParity.PurchaseAmount', offer.orderPrice, offer.currency))],
    })),
  }),
  opens: 'OilQuotationDetail',
}
export const OilParityDetail = defineComponent({
  needs: ['id'],
  keptFor: [oil.opens],
  props: { id: { type: String, required: true } },
  render() {
    return h(ComparisonDetail<OilComparison>, { kind: oil, id: this.id })
  },
})
