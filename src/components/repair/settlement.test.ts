import { expect, test } from 'vitest'
import { byProjectType, sumOfLines } from './settlement'

test('groups the lines of a statement by project type and rounds only the sum of each group', () => {
  const line = (projectTypeId: string, project: string, amountMoney: string | number | null) => ({
    projectTypeId,
    project,
    amountMoney,
  })
  const groups = byProjectType([
    line('hull', 'plates', '0.125'),
    line('engine', 'pump', 10.5),
    line('hull', 'paint', null),
    line('engine', 'valve', '1,002'),
    line('deck', 'winch', 1.005),
  ])
  expect(groups.map((lines) => [lines.map(({ project }) => project).join(), sumOfLines(lines)])).toEqual([
    ['winch', '1.01'],
    ['pump,valve', '1012.50'],
    ['plates,paint', '0.13'],
  ])
  expect(byProjectType(null)).toEqual([])
})
