import type { PortTimeEntry } from '../../api/business'

type Figure = string | number | null | undefined

/**
 * The reasons for the time in a port of loading (2) or discharge (3): the server's Chinese name and the key of the
 * text. Some answers only contain figures, in this order.
 */
const reasons = {
  2: {
    等货耗时: 'business.timeStatistics.waitForGoods',
    等泊耗时: 'business.timeStatistics.waitForStop',
    装货耗时: 'business.timeStatistics.waitForLoad',
  },
  3: { 等泊耗时: 'business.timeStatistics.waitForStop', 卸货耗时: 'business.timeStatistics.waitForUnload' },
}
export type Port = keyof typeof reasons
const isReason = (name?: string | null) => Object.values(reasons).some((names) => name && name in names)

/** The average days in port, in total and for each reason. */
export interface PortTimes {
  total: Figure
  parts: { name: string; days: Figure; share?: Figure }[]
}

const createParts = (
  port: Port,
  timeOf: (chineseName: string, index: number) => { days: Figure; share?: Figure },
) =>
  Object.entries(reasons[port]).map(([chineseName, name], index) => ({ name, ...timeOf(chineseName, index) }))

/** The times of the year so far, or of the last month. */
export function timesFromEntries(entries: PortTimeEntry[], port: Port, period: 'year' | 'month'): PortTimes {
  const lastEntry = (matches: (timeType?: string | null) => boolean) =>
    entries.filter(({ timeType }) => matches(timeType)).at(-1)
  return {
    total: lastEntry((timeType) => !isReason(timeType))?.[`${period}Time`],
    parts: createParts(port, (chineseName) => {
      const entry = lastEntry((timeType) => timeType === chineseName)
      return { days: entry?.[`${period}Time`], share: entry?.[`${period}Percent`] }
    }),
  }
}

/** The times of an answer that only contains figures. If it names the reasons, the others are missing. */
export const timesFromFigures = (
  port: Port,
  days?: Figure[] | null,
  total?: Figure,
  names?: string[] | null,
): PortTimes => ({
  total,
  parts: createParts(port, (chineseName, index) => ({
    days: !names || names.includes(chineseName) ? days?.[index] : undefined,
  })),
})

/** Returns "2025-12" for "2026-01". */
export function previousMonth(month: string) {
  const [year, number] = month.split('-').map(Number)
  return number > 1 ? `${year}-${String(number - 1).padStart(2, '0')}` : `${year - 1}-12`
}
