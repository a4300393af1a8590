import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { loadOptions, type OptionItem, option } from '../../../utils/options'
import OptionPicker from './OptionPicker.vue'

it.each([
  ['text for a number', '3', [1, 2, 3]],
  ['a number for text', 3, ['1', '2', '3']],
])('opens at the choice when it is held as %s, and confirming keeps it', async (_how, value, values) => {
  const picker = mount(OptionPicker, {
    props: { show: false, value, options: values.map((one) => ({ text: `No. ${one}`, value: one })) },
    global: { stubs: { teleport: true } },
  })
  await picker.setProps({ show: true })
  await nextTick()
  await picker.find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([['3']])
})

/** A picker whose list is refused at first, and then comes when `answer` is called. */
async function open(rows: string[], value?: string, ...own: OptionItem[]) {
  document.body.replaceChildren()
  const ask = vi.fn().mockRejectedValueOnce(new Error('refused'))
  const options = loadOptions<string>(ask, (name) => option(name, name), ...own)
  await flushPromises()
  let answer = () => {}
  ask.mockReturnValue(new Promise((come) => (answer = () => come({ data: rows }))))
  const picker = mount(OptionPicker, {
    props: { show: false, options, value, 'onUpdate:show': (show) => picker.setProps({ show }) },
  })
  await picker.setProps({ show: true })
  return {
    picker,
    entries: () => [...document.querySelectorAll('.van-picker-column__item')].map((one) => one.textContent),
    answer() {
      answer()
      return flushPromises()
    },
  }
}

it('asks again for what was refused, though it has an entry of its own', async () => {
  const { entries, answer } = await open(['Lin'], undefined, option('Myself', 'me'))
  expect(entries()).toEqual(['Myself'])
  await answer()
  expect(entries()).toEqual(['Myself', 'Lin'])
})

it('says that there is nothing to choose from, and closes', async () => {
  const { picker, answer } = await open([])
  expect(picker.props('show')).toBe(true)
  await answer()
  expect(picker.props('show')).toBe(false)
  expect(document.querySelector('.van-toast')?.textContent).toBe('common.empty')
})

it("doesn't open by itself when its entries come late", async () => {
  const { picker, answer } = await open(['Lin'])
  await picker.setProps({ show: false })
  await answer()
  expect(picker.props('show')).toBe(false)
  expect(document.querySelector('.van-toast')).toBeNull()
})

it.each<[string, string | undefined, string, ...OptionItem[]]>([
  ['the first', undefined, 'Lin'],
  ['the chosen', 'Wang', 'Wang'],
  ['the chosen, which its own ones lack,', 'Wang', 'Wang', option('Myself', 'me')],
])('stands at %s of its entries though they come late', async (_which, value, taken, ...own) => {
  const { picker, answer } = await open(['Lin', 'Wang'], value, ...own)
  await answer()
  await picker.findComponent({ name: 'van-picker' }).find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([[taken]])
})

it('keeps what was turned when the value changes under it', async () => {
  const { picker, answer } = await open(['Lin', 'Wang'], 'Lin')
  await answer()
  const wheel = picker.findComponent({ name: 'van-picker' })
  await wheel.findAll('.van-picker-column__item')[1].trigger('click')
  await picker.setProps({ value: '' })
  await wheel.find('.van-picker__confirm').trigger('click')
  expect(picker.emitted('confirm')).toEqual([['Wang']])
})
