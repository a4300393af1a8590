import { defineAsyncComponent } from 'vue'

/** What a drawing takes from the page: a colour by its variable, a size in rem as pixels, the room there is. */
export interface Look {
  colour: (name: string) => string
  rem: (size: number) => number
  width: number
}

/** What draws is large: it comes with the first chart. */
export const Chart = defineAsyncComponent(() => import('./Chart.vue'))
