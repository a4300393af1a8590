import { expect, test } from 'vitest'
import { weekOf, weeksOf } from './periods'

test('lists the weeks whose Thursday is in the year', () => {
  const ends = [2015, 2020, 2021, 2024, 2026].map((year) => {
    const weeks = weeksOf(year).map((week) => week.text)
    return [year, weeks[0], weeks.at(-1)]
  })
  expect(ends).toEqual([
    [2015, 'Week 1 (12/29-01/04)', 'Week 53 (12/28-01/03)'],
    [2020, 'Week 1 (12/30-01/05)', 'Week 53 (12/28-01/03)'],
    [2021, 'Week 1 (01/04-01/10)', 'Week 52 (12/27-01/02)'],
    [2024, 'Week 1 (01/01-01/07)', 'Week 52 (12/23-12/29)'],
    [2026, 'Week 1 (12/29-01/04)', 'Week 53 (12/28-01/03)'],
  ])
})

test('assigns the days around New Year to the week and year of their Thursday', () => {
  expect(weekOf(new Date(2019, 11, 30))).toEqual(['2020', '第1周'])
  expect(weekOf(new Date(2021, 0, 3))).toEqual(['2020', '第53周'])
  expect(weekOf(new Date(2026, 6, 1))).toEqual(['2026', '第27周'])
})
