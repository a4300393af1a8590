import { defineComponent, h } from 'vue'
import { repairVoyageParityInfo, repairYardParityInfo } from '../../api/repair'
import { ownCompany } from '../../utils/options'
import { halves, known, priced, some } from '../common/rows/fields'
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
    { label: 'route.shipRepair.vesselName', value: comparison.vesselName },
    { label: 'route.voyageRepairParity.projectName', value: comparison.projectName },
    { label: 'route.voyageRepairParity.organizeCurrency', value: currency },
    { label: 'route.voyageRepairParity.parityResult', value: comparison.parityResult },
  ],
  offers: 'cg.materialParity.quotationInformation',
  rows: (offer) => [
    ...halves(
      known('route.voyageRepairParity.quoteCurrency', offer.currency),
      { ...known('route.voyageRepairParity.quotationPrice', offer.totalPrice), unit: offer.currency },
      { label: 'route.voyageRepairQuotation.discount', value: `${some(offer.discount) ?? '--'}%` },
      { ...known('route.voyageRepairParity.discountAmount', offer.discountTotalPrice), unit: offer.currency },
    ),
    known('route.voyageRepairQuotation.payMethod', offer.payMethod),
  ],
  costs: (offer) => [
    {
      ...known('route.voyageRepairQuotation.repairFeeTotal', offer.repairTotalCost),
      unit: offer.currency,
      sum: true,
    },
    { ...known('route.voyageRepairParity.organizeCurrencyRate', offer.exchangeRate), sum: true },
  ],
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairParityDetail = comparisonOf({
  title: 'route.plantRepairParity.plantRepairParityDetail',
  tab: 'route.plantRepairParity.parityInfo',
  ask: repairYardParityInfo.getOneById,
  compId: (comparison) => comparison.compId ?? '',
  facts: (comparison, currency) => [
    { label: 'route.plantRepairParity.vesselName', value: comparison.vesselName },
    { label: 'route.plantRepairParity.projectName', value: comparison.projectName },
    { label: 'route.plantRepairParity.organizeLocalCurrency', value: currency },
    { label: 'route.plantRepairParity.comparisonResults', value: comparison.parityResult },
  ],
  offers: 'route.plantRepairParity.quotationInformation',
  rows: (offer) => [
    ...halves(
      known('route.plantRepairParity.quoteCurrency', offer.currency),
      known('route.plantRepairParity.bidAmount', offer.totalPrice),
      known('route.plantRepairParity.discount', percent(offer.discount)),
      priced('route.plantRepairParity.totalAmountAfterDiscount', offer.discountTotalPrice, offer.currency),
    ),
    known('route.plantRepairParity.paymentMethod', offer.payMethod),
    { label: 'route.plantRepairApply.appendix', files: offer.appendixFlag },
  ],
  costs: (offer) => [
    {
      ...priced('route.plantRepairParity.totalRepairCost', offer.repairTotalCost, offer.currency),
      sum: true,
    },
    { ...known('route.plantRepairParity.organizationLocalCurrencyExchange', offer.exchangeRate), sum: true },
  ],
  opens: 'plantRepairQuotationDetail',
  isOpen: ({ statusFlag }) => String(statusFlag) === '1',
})
