export { default as ApplyDetail } from './ApplyDetail.vue'
