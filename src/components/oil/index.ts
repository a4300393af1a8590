export { default as ApplyDetail } from './ApplyDetail.vue'
export { default as OilApplyList } from './OilApplyList.vue'
