import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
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
