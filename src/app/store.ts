import { defineStore } from 'pinia'
import type { RouteName } from '../routes'
import { store, stored } from './storage'

/** An entry of the function menu. */
export interface FunctionMenuEntry {
  name: string
  zhName: string
  url: RouteName
}
type Counted = FunctionMenuEntry & { count: number }

export const useApp = defineStore('app', {
  state: () => {
    const kept = stored<Counted[]>('store')
    return {
      /** The functions that the user opens most, most tapped first. */
      funClickCount: Array.isArray(kept) ? kept : [],
    }
  },
  actions: {
    clickFun(entry: FunctionMenuEntry) {
      const known = this.funClickCount.find((one) => one.name === entry.name)
      if (known) known.count++
      else this.funClickCount.push({ ...entry, count: 1 })
      this.funClickCount.sort((one, other) => other.count - one.count)
    },
    /** Keeps the counts over a restart. */
    save() {
      store('store', this.funClickCount)
    },
  },
})
