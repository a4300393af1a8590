export { default as ApplyDetail } from './ApplyDetail.vue'
export * from './lists'
