import { expect, it } from 'vitest'
import { entriesIn } from './checks'

it('takes checks in another order for another checklist: no answer goes to the wrong one', () => {
  const open = (...items: string[]) =>
    entriesIn({ children: [{ children: items.map((item) => ({ item })) }] })
  expect(open('alarm', 'lights')).toBe(open('alarm', 'lights'))
  expect(open('alarm', 'lights')).not.toBe(open('lights', 'alarm'))
})
