import { dispatchShipSchedulPlanInfo } from '../../api/dispatch'
import { currentUser, ownCompany } from '../../app/account'
import { defineScreen } from '../common/frames/defineScreen'
import TransportPower from './TransportPower.vue'

/** The voyages of chartered ships. */
export const ForeignCharteringTransportPower = defineScreen(TransportPower, {
  title: 'dispatch.title.foreignCharteringTransportPower',
  ask: dispatchShipSchedulPlanInfo.getRentShipStatisticsInfo,
  company: ownCompany,
})
/** The voyages of the whole fleet. */
export const TotalTransportPower = defineScreen(TransportPower, {
  title: 'dispatch.title.totalTransportPower',
  ask: dispatchShipSchedulPlanInfo.getAllShipStatisticsInfo,
  company: () => ({ compId: currentUser().compId ?? '' }),
})
