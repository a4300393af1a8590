import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n'
import OptionPicker from '../pickers/OptionPicker.vue'
import PickRow from './PickRow.vue'

it('shows no name any more when the choice is taken back', async () => {
  const options = [{ text: 'Weekly', value: 'w' }]
  const row = mount(PickRow, { props: { label: 'Template', options }, global: { plugins: [i18n] } })
  const shown = () => row.find('textarea').element.value
  row.findComponent(OptionPicker).vm.$emit('confirm', 'w')
  await row.setProps({ modelValue: 'w' })
  expect(shown()).toBe('Weekly')
  await row.setProps({ modelValue: '' })
  expect(shown()).toBe('')
})
