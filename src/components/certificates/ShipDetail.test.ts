import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { addTexts, i18n } from '../../i18n'
import texts from '../../i18n/en.json'
import ShipDetail from './ShipDetail.vue'

addTexts(texts)
// Vant's navigation bar measures itself with a delay, when the test has already removed the page.
vi.useFakeTimers()

/** Returns the displayed ship type, navigation status and time of the last signal. */
function displayedValues(ship?: object) {
  const screen = mount(ShipDetail, { props: { ship: JSON.stringify(ship) }, global: { plugins: [i18n] } })
  const values = screen.findAll('dd').map((value) => value.text())
  return [values[3], values[4], values[13]]
}

it('translates both kinds of codes, reads times in s and ms, and shows an empty value as missing', () => {
  const time = new Date(2026, 2, 18, 9, 5, 7).getTime()
  const formattedTime = '2026-03-18 09:05:07'
  expect(displayedValues({ shiptype: 70, navistat: 0, lasttime: time })).toEqual([
    'Cargo, all ships of this type',
    'Under way using engine',
    formattedTime,
  ])
  expect(displayedValues({ shiptype: '110100', navistat: '5', lasttime: String(time / 1000) })).toEqual([
    'Cargo Ship',
    'Moored',
    formattedTime,
  ])
  for (const ship of [{ shiptype: '', navistat: '', lasttime: '' }, { navistat: null }, undefined])
    expect(displayedValues(ship)).toEqual(['--', '--', '--'])
})
