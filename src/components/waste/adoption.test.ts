import { expect, it } from 'vitest'
import { adoptionOf } from './adoption'

it.each([
  ['takeYes', 1, 5005],
  ['takeYes', 'true', '5005'],
  ['takeNo', 0, '5005'],
  ['takeWait', true, '5004'],
  ['takeWait', '1', 5006],
  ['takeNo', '0', 5003],
  ['takeNo', undefined, 5004],
  [undefined, true, 5002],
  [undefined, true, undefined],
])('returns the tag %s for an offer with the selection %j in status %j', (word, selected, status) => {
  expect(adoptionOf(selected, status)?.text).toBe(word && `waste.wastePriceratio.${word}`)
})
