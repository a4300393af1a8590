import { defineStore } from 'pinia'
import { rowsOf } from '../api/request'
import { store, stored } from '../utils/storage'

/** A function of the menu, by the code that grants it, and how often the user has opened it. */
interface Counted {
  name: string
  count: number
}

export const useApp = defineStore('app', {
  state: () => ({
    /** The functions that the user opens most, most tapped first. */
    funClickCount: rowsOf(stored<Counted[]>('store')),
  }),
  actions: {
    clickFun(name: string) {
      const known = this.funClickCount.find((one) => one.name === name)
      if (known) known.count++
      else this.funClickCount.push({ name, count: 1 })
      this.funClickCount.sort((one, other) => other.count - one.count)
      // At once: a phone ends an app in the background without a word.
      store('store', this.funClickCount)
    },
  },
})
