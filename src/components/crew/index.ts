export { default as AssessDetail } from './AssessDetail.vue'
export { default as AssessList } from './AssessList.vue'
