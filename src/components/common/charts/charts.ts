import { defineAsyncComponent } from 'vue'

/** What draws is large: it comes with the first chart. */
export const Chart = defineAsyncComponent(() => import('./Chart.vue'))
