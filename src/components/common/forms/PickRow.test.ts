import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { i18n } from '../../../i18n'
import OptionPicker from '../pickers/OptionPicker.vue'
import PickRow from './PickRow.vue'
import { useForm } from './useForm'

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

it.each([
  ['is no choice', {}, ['Which?']],
  ['is one where records come like that', { named: true }, []],
])('a name without its key %s', async (_what, props, expected) => {
  const told: string[] = []
  let check = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    check = async () => void (await form.check([], (message) => told.push(message)))
    return () => h(PickRow, { label: 'Body', text: 'Register', required: 'Which?', options: [], ...props })
  })
  mount(screen, { global: { plugins: [i18n] } })
  await check()
  expect(told).toEqual(expected)
})
