export { default as AssessDetail } from './AssessDetail.vue'
export * from './lists'
