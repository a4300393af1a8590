import { defineComponent, h } from 'vue'
import { dispatchShipSchedulPlanInfo } from '../../api/dispatch'
import { currentUser, ownCompany } from '../../app/account'
import TransportPower from './TransportPower.vue'

/** The voyages of chartered ships. */
export const ForeignCharteringTransportPower = defineComponent({
  render: () =>
    h(TransportPower, {
      title: 'dispatch.title.foreignCharteringTransportPower',
      ask: dispatchShipSchedulPlanInfo.getRentShipStatisticsInfo,
      ...ownCompany(),
    }),
})
/** The voyages of the whole fleet. */
export const TotalTransportPower = defineComponent({
  render: () =>
    h(TransportPower, {
      title: 'dispatch.title.totalTransportPower',
      ask: dispatchShipSchedulPlanInfo.getAllShipStatisticsInfo,
      compId: currentUser().compId ?? '',
    }),
})
