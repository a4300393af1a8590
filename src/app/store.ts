import { reactive } from 'vue'
import { rowsOf } from '../api/request'
import { readJson, writeJson } from '../utils/storage'

/** A function of the menu, by the code that grants it, and how often the user has opened it. */
interface Counted {
  name: string
  count: number
}

/** The functions that the user opens most, most tapped first. */
export const funClickCount = reactive(rowsOf(readJson<Counted[]>('store')))

export function clickFun(name: string) {
  const known = funClickCount.find((one) => one.name === name)
  if (known) known.count++
  else funClickCount.push({ name, count: 1 })
  funClickCount.sort((one, other) => other.count - one.count)
  // At once: a phone ends an app in the background without a word.
  writeJson('store', funClickCount)
}
