/*
 * Defines the two screens that compare the offers of yards, one for voyage repairs and one for
 * yard repairs. `comparisonOf` adapts a set of options to the `ComparisonKind` that the shared
 * page expects: it takes the loaded record apart into header and offers, and hands each part to
 * the matching callback. The currency from the page goes to the header facts, while prices are
 * labelled with the currency of their offer. Both screens differ only in their options.
 */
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
import { accepted, type ComparisonKind, declined } from '../common/documents/comparisons'
import { defineScreen } from '../common/frames/defineScreen'
import { type FieldRow, fieldRow, filesRow, halfRows, priceRow } from '../common/rows/fields'
import { isSet, nestedRecord, percent } from './documents'

const comparisonOf = (
  options: Pick<ComparisonKind<PriceComparison>, 'title' | 'tab' | 'heading' | 'opens'> & {
    load: (query: { id: string }) => Promise<Envelope<PriceComparison>>
    /**
     * The two screens take the company from different places: a voyage comparison uses the user's
     * own, a yard comparison the one in its header.
     */
    compId: (comparison: RepairHeader) => string | null | undefined
    facts: (comparison: RepairHeader, currency?: string | null) => FieldRow[]
    rows: (offer: ComparedOffer) => FieldRow[]
    costs: (offer: ComparedOffer) => FieldRow[]
    /** Whether no offer has been chosen yet, so that none is marked as adopted or rejected. */
    isUndecided?: (comparison: RepairHeader) => boolean
  },
) => {
  // The spread must come first. `load`, `compId` and `facts` have the same names in the options
  // but other signatures, and the properties below replace them with adapted versions.
  const kind: ComparisonKind<PriceComparison> = {
    ...options,
    // The page passes a bare id, but the API functions expect a query object.
    load: (id) => options.load({ id }),
    keys: nestedRecord.keys,
    about: ({ info }) => [info?.vesselName, info?.projectName],
    // A record without `info` yields an empty header, so the callbacks can read its fields without
    // checking for it.
    compId: ({ info }) => options.compId(info ?? {}),
    facts: ({ info }, currency) => options.facts(info ?? {}, currency),
    // An undecided comparison leaves every adoption undefined. Otherwise a `selectionFlag` of 1,
    // '1' or true means accepted, and anything else, such as 0 or a missing flag, means declined.
    // Without an `isUndecided` option, as for voyage repairs, the offers are always marked one way
    // or the other. Missing details give an empty list.
    offers: ({ info, details }) =>
      (details ?? []).map((offer) => ({
        id: offer.id,
        from: offer.shipyardName,
        adoption: options.isUndecided?.(info ?? {})
          ? undefined
          : isSet(offer.selectionFlag)
            ? accepted
            : declined,
        rows: options.rows(offer),
        sums: options.costs(offer),
      })),
  }
  return defineScreen(ComparisonPage<PriceComparison>, { kind }, [options.opens])
}

export const VoyageRepairParityDetail = comparisonOf({
  title: 'route.voyageRepairParity.voyageRepairParityDetail',
  tab: 'cg.materialParity.ParityInfo',
  load: repairVoyageParityInfo.getOneById,
  compId: () => ownCompany().compId,
  facts: (comparison, currency) => [
    fieldRow('route.shipRepair.vesselName', comparison.vesselName),
    fieldRow('route.voyageRepairParity.projectName', comparison.projectName),
    fieldRow('route.voyageRepairParity.organizeCurrency', currency),
    fieldRow('route.voyageRepairParity.parityResult', comparison.parityResult),
  ],
  heading: 'cg.materialParity.quotationInformation',
  // A discount of 10 becomes `10%`, while 0 or a missing one becomes undefined, because `percent`
  // treats both as no discount.
  rows: (offer) => [
    ...halfRows(
      fieldRow('route.voyageRepairParity.quoteCurrency', offer.currency),
      fieldRow('route.voyageRepairParity.quotationPrice', offer.totalPrice, {
        ifZero: '--',
        unit: offer.currency,
      }),
      fieldRow('route.voyageRepairQuotation.discount', percent(offer.discount)),
      fieldRow('route.voyageRepairParity.discountAmount', offer.discountTotalPrice, {
        ifZero: '--',
        unit: offer.currency,
      }),
    ),
    fieldRow('route.voyageRepairQuotation.payMethod', offer.payMethod),
  ],
  // The exchange rate is a ratio, so it gets no unit, unlike the repair cost above it.
  costs: (offer) => [
    fieldRow('route.voyageRepairQuotation.repairFeeTotal', offer.repairTotalCost, {
      ifZero: '--',
      unit: offer.currency,
      isTotal: true,
    }),
    fieldRow('route.voyageRepairParity.organizeCurrencyRate', offer.exchangeRate, {
      ifZero: '--',
      isTotal: true,
    }),
  ],
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairParityDetail = comparisonOf({
  title: 'route.plantRepairParity.plantRepairParityDetail',
  tab: 'route.plantRepairParity.parityInfo',
  load: repairYardParityInfo.getOneById,
  compId: (comparison) => comparison.compId,
  facts: (comparison, currency) => [
    fieldRow('route.plantRepairParity.vesselName', comparison.vesselName),
    fieldRow('route.plantRepairParity.projectName', comparison.projectName),
    fieldRow('route.plantRepairParity.organizeLocalCurrency', currency),
    fieldRow('route.plantRepairParity.comparisonResults', comparison.parityResult),
  ],
  heading: 'route.plantRepairParity.quotationInformation',
  rows: (offer) => [
    ...halfRows(
      fieldRow('route.plantRepairParity.quoteCurrency', offer.currency),
      fieldRow('route.plantRepairParity.bidAmount', offer.totalPrice, { ifZero: '--' }),
      fieldRow('route.plantRepairParity.discount', percent(offer.discount)),
      priceRow('route.plantRepairParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
    ),
    fieldRow('route.plantRepairParity.paymentMethod', offer.payMethod),
    filesRow('route.plantRepairApply.appendix', offer.appendixFlag),
  ],
  costs: (offer) => [
    priceRow('route.plantRepairParity.totalRepairCost', offer.repairTotalCost, offer.currency, {
      isTotal: true,
    }),
    fieldRow('route.plantRepairParity.organizationLocalCurrencyExchange', offer.exchangeRate, {
      ifZero: '--',
      isTotal: true,
    }),
  ],
  opens: 'plantRepairQuotationDetail',
  // At status 1 an offer with a `selectionFlag` of 0 stays unmarked; at any other status the same
  // offer counts as declined. `String` lets the status be a number or a text.
  isUndecided: ({ statusFlag }) => String(statusFlag) === '1',
})
