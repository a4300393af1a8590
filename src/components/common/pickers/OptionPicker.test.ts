import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { loadOptions, type OptionItem, option } from '../../../utils/options'
import OptionPicker from './OptionPicker.vue'

it.each([
  ['a string and the options have numbers', '3', [1, 2, 3]],
  ['a number and the options have strings', 3, ['1', '2', '3']],
])('preselects the value if it is %s', async (_case, value, values) => {
  const picker = mount(OptionPicker, {
    props: { show: false, value, options: values.map((value) => ({ text: `No. ${value}`, value })) },
    global: { stubs: { teleport: true } },
  })
  await picker.setProps({ show: true })
  await nextTick()
  await picker.find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([['3']])
})

/**
 * Opens a picker whose options failed to load at first. The second request is answered when the test calls `answer`.
 */
async function open(rows: string[], value?: string, ...fixedOptions: OptionItem[]) {
  document.body.replaceChildren()
  const load = vi.fn().mockRejectedValueOnce(new Error('offline'))
  const options = loadOptions<string>(load, (name) => option(name, name), ...fixedOptions)
  await flushPromises()
  let answer = () => {}
  load.mockReturnValue(new Promise((resolve) => (answer = () => resolve({ data: rows }))))
  const picker = mount(OptionPicker, {
    props: { show: false, options, value, 'onUpdate:show': (show) => picker.setProps({ show }) },
  })
  await picker.setProps({ show: true })
  return {
    picker,
    texts: () =>
      [...document.querySelectorAll('.van-picker-column__item')].map((element) => element.textContent),
    answer() {
      answer()
      return flushPromises()
    },
  }
}

it('loads failed options again, even if it has a fixed option', async () => {
  const { texts, answer } = await open(['Lin'], undefined, option('Myself', 'me'))
  expect(texts()).toEqual(['Myself'])
  await answer()
  expect(texts()).toEqual(['Myself', 'Lin'])
})

it('closes with a message if there are no options', async () => {
  const { picker, answer } = await open([])
  expect(picker.props('show')).toBe(true)
  await answer()
  expect(picker.props('show')).toBe(false)
  expect(document.querySelector('.van-toast')?.textContent).toBe('common.empty')
})

it('stays closed when the options arrive after the user has closed it', async () => {
  const { picker, answer } = await open(['Lin'])
  await picker.setProps({ show: false })
  await answer()
  expect(picker.props('show')).toBe(false)
  expect(document.querySelector('.van-toast')).toBeNull()
})

it.each<[string, string | undefined, string, ...OptionItem[]]>([
  ['first option', undefined, 'Lin'],
  ['current value', 'Wang', 'Wang'],
  ['current value, which the fixed options lack,', 'Wang', 'Wang', option('Myself', 'me')],
])('preselects the %s when the options arrive late', async (_case, value, expected, ...fixedOptions) => {
  const { picker, answer } = await open(['Lin', 'Wang'], value, ...fixedOptions)
  await answer()
  await picker.findComponent({ name: 'van-picker' }).find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([[expected]])
})

it('keeps the selection of the user when the value changes in the meantime', async () => {
  const { picker, answer } = await open(['Lin', 'Wang'], 'Lin')
  await answer()
  const vanPicker = picker.findComponent({ name: 'van-picker' })
  await vanPicker.findAll('.van-picker-column__item')[1].trigger('click')
  await picker.setProps({ value: '' })
  await vanPicker.find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([['Wang']])
})
