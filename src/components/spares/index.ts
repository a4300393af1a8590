export { default as SparesApply } from './SparesApply.vue'
export { default as SparesApplyDetail } from './SparesApplyDetail.vue'
export { default as SparesManage } from './SparesManage.vue'
