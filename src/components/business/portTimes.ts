import type { PortTimeEntry } from '../../api/business'

type Figure = string | number | null | undefined

/**
 * Why ships lie in port, by the word that the server has for it, with the key of its text. Figures without words come
 * in this order.
 */
const reasons = {
  2: {
    等货耗时: 'business.timeStatistics.waitForGoods',
    等泊耗时: 'business.timeStatistics.waitForStop',
    装货耗时: 'business.timeStatistics.waitForLoad',
  },
  3: { 等泊耗时: 'business.timeStatistics.waitForStop', 卸货耗时: 'business.timeStatistics.waitForUnload' },
}
/** The port of loading, or that of discharge. */
export type Port = keyof typeof reasons
const isReason = (word?: string | null) => Object.values(reasons).some((known) => word && word in known)

/** How long ships lay in port on average: in all, and for each reason. */
export interface PortTimes {
  total: Figure
  parts: { name: string; days: Figure; share?: Figure }[]
}

const partsOf = (port: Port, days: (word: string, place: number) => { days: Figure; share?: Figure }) =>
  Object.entries(reasons[port]).map(([word, name], place) => ({
    name,
    ...days(word, place),
  }))

/** The times of the year so far, or of its last month. */
export function timesIn(entries: PortTimeEntry[], port: Port, period: 'year' | 'month'): PortTimes {
  const last = (fits: (word?: string | null) => boolean) => entries.filter((one) => fits(one.timeType)).at(-1)
  return {
    total: last((word) => !isReason(word))?.[`${period}Time`],
    parts: partsOf(port, (word) => {
      const entry = last((one) => one === word)
      return { days: entry?.[`${period}Time`], share: entry?.[`${period}Percent`] }
    }),
  }
}

/** Times that come as a row of figures. Where the reasons are named, only those count. */
export const timesInOrder = (
  port: Port,
  days?: Figure[] | null,
  total?: Figure,
  named?: string[] | null,
): PortTimes => ({
  total,
  parts: partsOf(port, (word, place) => ({
    days: !named || named.includes(word) ? days?.[place] : undefined,
  })),
})

/** "2025-12" for "2026-01". */
export function monthBefore(month: string) {
  const [year, number] = month.split('-').map(Number)
  return number > 1 ? `${year}-${String(number - 1).padStart(2, '0')}` : `${year - 1}-12`
}
