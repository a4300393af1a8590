import { defineComponent, h } from 'vue'
import { repairVoyageParityInfo, repairYardParityInfo } from '../../api/repair'
import { ownCompany } from '../../utils/options'
import { attached, fact, halves, priced } from '../common/rows/fields'
import { percent } from './documents'
import PriceComparison, { type ComparisonKind } from './PriceComparison.vue'

const comparisonOf = (kind: ComparisonKind) =>
  defineComponent({
    needs: ['id'],
    props: { id: { type: String, required: true } },
    render() {
      return h(PriceComparison, { kind, id: this.id })
    },
  })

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
  offers: 'cg.materialParity.quotationInformation',
  rows: (offer) => [
    ...halves(
      fact('route.voyageRepairParity.quoteCurrency', offer.currency),
      fact('route.voyageRepairParity.quotationPrice', offer.totalPrice, { zero: '--', unit: offer.currency }),
      fact('route.voyageRepairQuotation.discount', `${offer.discount || '--'}%`),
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
  compId: (comparison) => comparison.compId ?? '',
  facts: (comparison, currency) => [
    fact('route.plantRepairParity.vesselName', comparison.vesselName),
    fact('route.plantRepairParity.projectName', comparison.projectName),
    fact('route.plantRepairParity.organizeLocalCurrency', currency),
    fact('route.plantRepairParity.comparisonResults', comparison.parityResult),
  ],
  offers: 'route.plantRepairParity.quotationInformation',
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
    {
      ...priced('route.plantRepairParity.totalRepairCost', offer.repairTotalCost, offer.currency),
      sum: true,
    },
    fact('route.plantRepairParity.organizationLocalCurrencyExchange', offer.exchangeRate, {
      zero: '--',
      sum: true,
    }),
  ],
  opens: 'plantRepairQuotationDetail',
  isOpen: ({ statusFlag }) => String(statusFlag) === '1',
})
