import { mount } from '@vue/test-utils'
import { DropdownMenu } from 'vant/es'
import { expect, it } from 'vitest'
import { h, nextTick } from 'vue'
import { i18n } from '../../../i18n'
import FilterItem from './FilterItem.vue'
import type { Filter } from './usePagedList'

/** Mounts a dropdown in its menu bar and opens it. */
async function open(filter: Filter, value: string | number) {
  const chosen: (string | number)[] = []
  const bar = mount(DropdownMenu, {
    props: { closeOnClickOverlay: false, closeOnClickOutside: false },
    slots: { default: () => h(FilterItem, { filter, value, onChoose: (choice) => chosen.push(choice) }) },
    global: { plugins: [i18n], stubs: { teleport: true } },
  })
  await nextTick()
  const title = () => bar.find('.van-dropdown-menu__title').text()
  await bar.find('.van-dropdown-menu__item').trigger('click')
  const tap = (selector: string) => bar.find(selector).trigger('click')
  const isOpen = () => bar.find('.van-dropdown-menu__title--active').exists()
  return { chosen, title, tap, isOpen }
}

const companies = ['a', 'b', 'c'].map((value) => ({ text: `Company ${value}`, value }))

it('joins several selected options in the order of the list, once the user confirms', async () => {
  const { chosen, title, tap } = await open(
    { field: 'compId', multiple: companies, placeholder: 'All' },
    'c;b',
  )
  expect(title()).toBe('Company b;Company c')
  await tap('li:nth-child(2) button')
  await tap('li:nth-child(1) button')
  expect(chosen).toEqual([])
  await tap('.van-button--primary')
  expect(chosen).toEqual(['a;c'])
})

it.each<[string, Filter, string, string, string[]]>([
  ['keeps the year', { field: 'year', by: 'year', title: (year) => `Year ${year}` }, '2024', 'Year 2024', []],
  [
    'clears the month',
    { field: 'month', by: 'month', placeholder: 'All months' },
    '2024-02',
    '2024-02',
    [''],
  ],
  [
    'changes nothing without a month',
    { field: 'month', by: 'month', placeholder: 'All months' },
    '',
    'All months',
    [],
  ],
])('%s when the picker is cancelled', async (_case, filter, value, expectedTitle, expectedChoices) => {
  const { chosen, title, tap } = await open(filter, value)
  expect(title()).toBe(expectedTitle)
  await tap('.van-picker__cancel')
  expect(chosen).toEqual(expectedChoices)
})

it('shows "all ships" while no ship is selected, and closes on a tap outside', async () => {
  const options = [{ text: 'Langang 1', value: 's1' }]
  const bar = await open({ field: 'vesselId', options }, '')
  expect(bar.title()).toBe('business.common.allShip')
  expect(bar.isOpen()).toBe(true)
  await bar.tap('.van-overlay')
  expect(bar.isOpen()).toBe(false)
  expect(bar.chosen).toEqual([])
  expect((await open({ field: 'vesselId', options }, 's1')).title()).toBe('Langang 1')
})
