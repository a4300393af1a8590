import { reactive } from 'vue'
import { rowsOf } from '../api/request'
import { readJson, writeJson } from '../utils/storage'

interface ClickCount {
  /** The permission code of a menu function. */
  name: string
  count: number
}

/** How often the user has opened each menu function, the most used first. */
export const funClickCount = reactive(rowsOf(readJson<ClickCount[]>('store')))

export function clickFun(name: string) {
  const counted = funClickCount.find((entry) => entry.name === name)
  if (counted) counted.count++
  else funClickCount.push({ name, count: 1 })
  funClickCount.sort((a, b) => b.count - a.count)
  // At once: a phone may end an app in the background without any event.
  writeJson('store', funClickCount)
}
