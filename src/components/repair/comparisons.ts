import {
  type ComparedOffer,
  type PriceComparison,
  type RepairHeader,
  repairVoyageParityInfo,
  repairYardParityInfo,
} from '../../api/repair'
import type { Envelope } from '../../api/request'
import { ownCompany } from '../../app/account'
import ComparisonPage from '../common/documents/ComparisonPage.vue'
import { type ComparisonKind, left, taken } from '../common/documents/comparisons'
import { screenOf } from '../common/frames/screenOf'
import { attached, type FieldRow, fact, halves, priced } from '../common/rows/fields'
import { inParts, isSet, percent } from './documents'

const comparisonOf = (
  own: Pick<ComparisonKind<PriceComparison>, 'title' | 'tab' | 'heading' | 'opens'> & {
    ask: (query: { id: string }) => Promise<Envelope<PriceComparison>>
    compId: (comparison: RepairHeader) => string | null | undefined
    facts: (comparison: RepairHeader, currency?: string | null) => FieldRow[]
    rows: (offer: ComparedOffer) => FieldRow[]
    costs: (offer: ComparedOffer) => FieldRow[]
    /** Nothing has been decided yet, so nothing is said of it. */
    isOpen?: (comparison: RepairHeader) => boolean
  },
) => {
  const kind: ComparisonKind<PriceComparison> = {
    ...own,
    ask: (id) => own.ask({ id }),
    keys: inParts.keys,
    about: ({ info }) => [info?.vesselName, info?.projectName],
    compId: ({ info }) => own.compId(info ?? {}),
    facts: ({ info }, currency) => own.facts(info ?? {}, currency),
    offers: ({ info, details }) =>
      (details ?? []).map((offer) => ({
        id: offer.id,
        from: offer.shipyardName,
        adoption: own.isOpen?.(info ?? {}) ? undefined : isSet(offer.selectionFlag) ? taken : left,
        rows: own.rows(offer),
        sums: own.costs(offer),
      })),
  }
  return screenOf(ComparisonPage<PriceComparison>, { kind }, [own.opens])
}

export const VoyageRepairParityDetail = comparisonOf({
  title: 'route.voyageRepairParity.voyageRepairParityDetail',
  tab: 'cg.materialParity.ParityInfo',
  ask: repairVoyageParityInfo.getOneById,
  compId: () => ownCompany().compId,
  facts: (comparison, currency) => [
    fact('route.shipRepair.vesselName', comparison.vesselName),
    fact('route.voyageRepairParity.projectName', comparison.projectName),
    fact('route.voyageRepairParity.organizeCurrency', currency),
    fact('route.voyageRepairParity.parityResult', comparison.parityResult),
  ],
  heading: 'cg.materialParity.quotationInformation',
  rows: (offer) => [
    ...halves(
      fact('route.voyageRepairParity.quoteCurrency', offer.currency),
      fact('route.voyageRepairParity.quotationPrice', offer.totalPrice, { zero: '--', unit: offer.currency }),
      fact('route.voyageRepairQuotation.discount', percent(offer.discount)),
      fact('route.voyageRepairParity.discountAmount', offer.discountTotalPrice, {
        zero: '--',
        unit: offer.currency,
      }),
    ),
    fact('route.voyageRepairQuotation.payMethod', offer.payMethod),
  ],
  costs: (offer) => [
    fact('route.voyageRepairQuotation.repairFeeTotal', offer.repairTotalCost, {
      zero: '--',
      unit: offer.currency,
      sum: true,
    }),
    fact('route.voyageRepairParity.organizeCurrencyRate', offer.exchangeRate, { zero: '--', sum: true }),
  ],
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairParityDetail = comparisonOf({
  title: 'route.plantRepairParity.plantRepairParityDetail',
  tab: 'route.plantRepairParity.parityInfo',
  ask: repairYardParityInfo.getOneById,
  compId: (comparison) => comparison.compId,
  facts: (comparison, currency) => [
    fact('route.plantRepairParity.vesselName', comparison.vesselName),
    fact('route.plantRepairParity.projectName', comparison.projectName),
    fact('route.plantRepairParity.organizeLocalCurrency', currency),
    fact('route.plantRepairParity.comparisonResults', comparison.parityResult),
  ],
  heading: 'route.plantRepairParity.quotationInformation',
  rows: (offer) => [
    ...halves(
      fact('route.plantRepairParity.quoteCurrency', offer.currency),
      fact('route.plantRepairParity.bidAmount', offer.totalPrice, { zero: '--' }),
      fact('route.plantRepairParity.discount', percent(offer.discount)),
      priced('route.plantRepairParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
    ),
    fact('route.plantRepairParity.paymentMethod', offer.payMethod),
    attached('route.plantRepairApply.appendix', offer.appendixFlag),
  ],
  costs: (offer) => [
    priced('route.plantRepairParity.totalRepairCost', offer.repairTotalCost, offer.currency, { sum: true }),
    fact('route.plantRepairParity.organizationLocalCurrencyExchange', offer.exchangeRate, {
      zero: '--',
      sum: true,
    }),
  ],
  opens: 'plantRepairQuotationDetail',
  isOpen: ({ statusFlag }) => String(statusFlag) === '1',
})
