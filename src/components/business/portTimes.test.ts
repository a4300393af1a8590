import { expect, it } from 'vitest'
import { monthBefore, timesIn, timesInOrder } from './portTimes'

const entry = (timeType: string, monthTime: number | null) => ({ timeType, monthTime, monthPercent: 50 })

it('finds each time by its word, wherever it stands, and the total by any other', () => {
  const sent = [
    entry('装货耗时', 1.2),
    entry('平均总耗时', 3.65),
    entry('等货耗时', 0.8),
    entry('等泊耗时', null),
  ]
  const { total, parts } = timesIn(sent, 2, 'month')
  expect([total, ...parts.map((part) => part.days)]).toEqual([3.65, 0.8, null, 1.2])
  expect(timesIn(sent, 3, 'month').total).toBe(3.65)
})

it('takes times that come as a row by their place, and only those that are named', () => {
  const days = (named?: string[]) => timesInOrder(2, [1, 2, 3], 6, named).parts.map((part) => part.days)
  expect(days()).toEqual([1, 2, 3])
  expect(days(['等泊耗时'])).toEqual([undefined, 2, undefined])
})

it('compares January with the December before', () => {
  expect(['2026-01', '2026-11', '2026-10'].map(monthBefore)).toEqual(['2025-12', '2026-10', '2026-09'])
})
