import { defineLazyComponent } from '../frames/defineLazyComponent'

export const Chart = defineLazyComponent(() => import('./Chart.vue'))
