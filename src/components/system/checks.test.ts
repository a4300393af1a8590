import { expect, it } from 'vitest'
import { serializeEntries } from './checks'

it('takes checks or subjects in another order for another checklist: no answer goes to the wrong one', () => {
  const open = (...subjects: string[][]) =>
    serializeEntries({
      children: subjects.map(([item, ...checks]) => ({ item, children: checks.map((item) => ({ item })) })),
    })
  const [engine, deck] = [
    ['engine', 'alarm', 'lights'],
    ['deck', 'alarm', 'lights'],
  ]
  expect(open(engine, deck)).toBe(open(engine, deck))
  expect(open(engine, deck)).not.toBe(open(deck, engine))
  expect(open(engine)).not.toBe(open(['engine', 'lights', 'alarm']))
})
