import { defineComponent, h, type PropType } from 'vue'
import type { TenancyRecord } from '../../api/business'
import type { RouteName } from '../../routes'
import BusinessDetail from './BusinessDetail.vue'
import type { DetailKind } from './detailKind'
import {
  distanceRentIncome,
  foreignDomesticTradeFreight,
  foreignTradeDistanceRent,
  foreignTradeFreight,
  ownDomesticTradeFreight,
} from './freight'
import { lateAndDispatchMoney, portCharges } from './port'
import { distanceRentCost, foreignTradeTimeRent, timeRentIncome } from './rent'
import { tenancyKind } from './tenancy'

/** The screen of one kind of document. */
const detailOf = <Data extends object>(kind: DetailKind<Data>, keptFor?: RouteName[]) =>
  defineComponent({
    needs: ['id'],
    keptFor,
    props: { id: { type: String, required: true } },
    render() {
      return h(BusinessDetail<Data>, { kind, id: this.id })
    },
  })

export const TenancyDetail = defineComponent({
  needs: ['tenancy'],
  props: { tenancy: { type: Object as PropType<TenancyRecord>, required: true } },
  setup({ tenancy }) {
    const kind = tenancyKind(tenancy)
    return () => h(BusinessDetail, { kind, id: tenancy.id ?? '' })
  },
})
export const ForeignTradeFreightDetail = detailOf(foreignTradeFreight)
export const OwnDomesticTradeFreightDetail = detailOf(ownDomesticTradeFreight)
export const ForeignDomesticTradeFreightDetail = detailOf(foreignDomesticTradeFreight)
export const TimeRentIncomeDetail = detailOf(timeRentIncome)
export const ForeignTradeTimeRentDetail = detailOf(foreignTradeTimeRent)
export const DistanceRentIncomeDetail = detailOf(distanceRentIncome)
export const ForeignTradeDistanceRentDetail = detailOf(foreignTradeDistanceRent)
export const DistanceRentCostDetail = detailOf(distanceRentCost, ['RefuelList'])
export const LateAndDispatchMoneyDetail = detailOf(lateAndDispatchMoney)
export const PortChargesDetail = detailOf(portCharges)
