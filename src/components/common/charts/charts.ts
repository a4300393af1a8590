import { later } from '../frames/later'

export const Chart = later(() => import('./Chart.vue'))
