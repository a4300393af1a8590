import { expect, it } from 'vitest'
import { serializeEntries } from './checks'

it('treats checklists whose checks or subjects have another order as different', () => {
  const serialize = (...subjects: string[][]) =>
    serializeEntries({
      children: subjects.map(([item, ...checks]) => ({ item, children: checks.map((item) => ({ item })) })),
    })
  const [engine, deck] = [
    ['engine', 'alarm', 'lights'],
    ['deck', 'alarm', 'lights'],
  ]
  expect(serialize(engine, deck)).toBe(serialize(engine, deck))
  expect(serialize(engine, deck)).not.toBe(serialize(deck, engine))
  expect(serialize(engine)).not.toBe(serialize(['engine', 'lights', 'alarm']))
})
