import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { i18n } from '../../../i18n'
import OptionPicker from '../pickers/OptionPicker.vue'
import PickRow from './PickRow.vue'
import { useForm } from './useForm'

it('clears the name when the value is cleared', async () => {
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
  ['fails the required check', {}, ['Which?']],
  ['passes it with `acceptsNameOnly`', { acceptsNameOnly: true }, []],
])('a name without a value %s', async (_title, props, expected) => {
  const errors: string[] = []
  let check = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    check = async () => void (await form.check([], (message) => errors.push(message)))
    return () => h(PickRow, { label: 'Body', text: 'Register', required: 'Which?', options: [], ...props })
  })
  mount(screen, { global: { plugins: [i18n] } })
  await check()
  expect(errors).toEqual(expected)
})
