import { defineStore } from 'pinia'
import { store, stored } from './storage'

/** A function of the menu, by the code that grants it, and how often the user has opened it. */
interface Counted {
  name: string
  count: number
}

export const useApp = defineStore('app', {
  state: () => {
    const kept = stored<Counted[]>('store')
    return {
      /** The functions that the user opens most, most tapped first. */
      funClickCount: Array.isArray(kept) ? kept : [],
    }
  },
  actions: {
    clickFun(name: string) {
      const known = this.funClickCount.find((one) => one.name === name)
      if (known) known.count++
      else this.funClickCount.push({ name, count: 1 })
      this.funClickCount.sort((one, other) => other.count - one.count)
    },
    /** Keeps the counts over a restart. */
    save() {
      store('store', this.funClickCount)
    },
  },
})
