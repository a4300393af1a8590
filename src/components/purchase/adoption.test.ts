import { expect, it } from 'vitest'
import { adoptionOf, oilAdoptionOf } from './adoption'

const groups = (...ids: string[]) => ids.map((id) => ({ partList: [{ id }] }))
const quotations = [
  { deviceList: groups('a1', 'a2') },
  { deviceList: groups('b1', 'b2') },
  { deviceList: [{ partList: null }, {}] },
  {},
]
const chosen = (...ids: (string | undefined)[]) =>
  ids.map((quotesDetailId) => ({ partList: [{ quotesDetailId }, {}] }))

it.each([
  ['43', chosen('a2'), ['待采纳', 'no', 'no', 'no']],
  ['44', chosen('a1', 'b2'), ['待采纳', '待采纳', 'no', 'no']],
  ['45', chosen('a1', 'b2'), ['yes', 'yes', 'no', 'no']],
  ['45', chosen(undefined), ['no', 'no', 'no', 'no']],
  ['42', chosen('a1'), [undefined, undefined, undefined, undefined]],
  ['35', undefined, [undefined, undefined, undefined, undefined]],
])('adopts a quotation in status %s if any of its lines is chosen', (status, deviceList, words) => {
  const shortWords: Record<string, string> = {
    'waste.wastePriceratio.takeYes': 'yes',
    'waste.wastePriceratio.takeNo': 'no',
  }
  const adoptions = quotations.map((quotation) => adoptionOf({ status, deviceList }, quotation)?.text)
  expect(adoptions.map((word) => word && (shortWords[word] ?? word))).toEqual(words)
})

it('takes the adoption of an oil offer from its own status, once one has been chosen', () => {
  const isAccepted = (status: string, flag: string) => oilAdoptionOf(status, flag)?.isAccepted
  expect([isAccepted('13', '13'), isAccepted('14', '13'), isAccepted('14', '11')]).toEqual([
    undefined,
    true,
    false,
  ])
})
