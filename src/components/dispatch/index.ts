export { default as DispatchHome } from './DispatchHome.vue'
export { default as ShipSchedulingDetail } from './ShipSchedulingDetail.vue'
export { default as ShipSchedulingHome } from './ShipSchedulingHome.vue'
export { default as ShipSchedulingList } from './ShipSchedulingList.vue'
