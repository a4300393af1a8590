import { expect, it } from 'vitest'
import { previousMonth, timesFromEntries, timesFromFigures } from './portTimes'

const entry = (timeType: string, monthTime: number | null) => ({ timeType, monthTime, monthPercent: 50 })

it('finds each time by its Chinese name in any order; any other name is the total', () => {
  const entries = [
    entry('装货耗时', 1.2),
    entry('平均总耗时', 3.65),
    entry('等货耗时', 0.8),
    entry('等泊耗时', null),
  ]
  const { total, parts } = timesFromEntries(entries, 2, 'month')
  expect([total, ...parts.map((part) => part.days)]).toEqual([3.65, 0.8, null, 1.2])
  expect(timesFromEntries(entries, 3, 'month').total).toBe(3.65)
})

it('assigns figures by their order, and ignores those whose name is missing from a given list', () => {
  const daysOf = (names?: string[]) => timesFromFigures(2, [1, 2, 3], 6, names).parts.map((part) => part.days)
  expect(daysOf()).toEqual([1, 2, 3])
  expect(daysOf(['等泊耗时'])).toEqual([undefined, 2, undefined])
})

it('returns December of the previous year for January', () => {
  expect(['2026-01', '2026-11', '2026-10'].map(previousMonth)).toEqual(['2025-12', '2026-10', '2026-09'])
})
