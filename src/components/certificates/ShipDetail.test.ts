import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { addTexts, i18n } from '../../i18n'
import texts from '../../i18n/en.json'
import ShipDetail from './ShipDetail.vue'

addTexts(texts)
// The kit measures its bars for a while, and would find no page any more.
vi.useFakeTimers()

/** The ship's type, what it is doing and when it was last heard, as they are shown. */
function shown(heard?: object) {
  const screen = mount(ShipDetail, { props: { ship: JSON.stringify(heard) }, global: { plugins: [i18n] } })
  const values = screen.findAll('dd').map((value) => value.text())
  return [values[3], values[4], values[13]]
}

it('names codes of both kinds, reads times in seconds and in milliseconds, and takes no blank for a 0', () => {
  const time = new Date(2026, 2, 18, 9, 5, 7).getTime()
  const heard = '2026-03-18 09:05:07'
  expect(shown({ shiptype: 70, navistat: 0, lasttime: time })).toEqual([
    'Cargo, all ships of this type',
    'Under way using engine',
    heard,
  ])
  expect(shown({ shiptype: '110100', navistat: '5', lasttime: String(time / 1000) })).toEqual([
    'Cargo Ship',
    'Moored',
    heard,
  ])
  for (const nothing of [{ shiptype: '', navistat: '', lasttime: '' }, { navistat: null }, undefined])
    expect(shown(nothing)).toEqual(['--', '--', '--'])
})
