import { dispatchShipSchedulPlanInfo } from '../../api/dispatch'
import { currentUser, ownCompany } from '../../app/account'
import { defineScreen } from '../common/frames/defineScreen'
import TransportPower from './TransportPower.vue'

export const ForeignCharteringTransportPower = defineScreen(TransportPower, {
  title: 'dispatch.title.foreignCharteringTransportPower',
  load: dispatchShipSchedulPlanInfo.getRentShipStatisticsInfo,
  company: ownCompany,
})
export const TotalTransportPower = defineScreen(TransportPower, {
  title: 'dispatch.title.totalTransportPower',
  load: dispatchShipSchedulPlanInfo.getAllShipStatisticsInfo,
  company: () => ({ compId: currentUser().compId ?? '' }),
})
