export { default as SummaryList } from './SummaryList.vue'
