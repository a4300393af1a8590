import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { type Component, defineComponent, h, reactive } from 'vue'
import { i18n } from '../../i18n'
import NumberBox from '../common/forms/NumberBox.vue'
import { useForm } from '../common/forms/useForm'
import FormLines from './FormLines.vue'

// Vant's toast would otherwise close after the test environment is gone.
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

interface Line {
  quantity: string
  price?: string
}

it('checks the fields of folded lines, opens the first incomplete one and marks the others', async () => {
  const errors: string[] = []
  let send = async () => {}
  const lines = reactive<Line[]>([
    { quantity: '1', price: '8' },
    { quantity: '24' },
    { quantity: '3', price: '8' },
    { quantity: '' },
  ])
  const required = { quantity: 'No quantity', price: 'No price' }
  const Screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      await form.send(async () => ({}), {
        kind: 'save',
        showError: (message) => errors.push(message),
        screensToClose: 0,
      })
    }
    return () =>
      h(
        FormLines as Component,
        {
          head: [{ label: 'Device', value: 'Pump' }],
          lines,
          title: () => ({ label: 'Part' }),
          rows: () => [],
          required: () => required,
          summary: (line: Line) => line.quantity,
        },
        {
          default: (slot: { line: Line; required: typeof required }) =>
            h(NumberBox, { label: 'Price', required: slot.required.price, modelValue: slot.line.price }),
        },
      )
  })
  const page = mount(Screen, { global: { plugins: [i18n] } })
  const titleValues = () =>
    page.findAll('.van-collapse-item__title .van-cell__value').map((value) => value.text())
  expect(titleValues()).toEqual(['', '24', '3', ''])
  await send()
  await flushPromises()
  expect(titleValues()).toEqual(['', '', '3', 'common.required'])
  lines[1].price = '8'
  await send()
  expect(errors).toEqual(['No price', 'No quantity'])
})

it('opens a folded line with an invalid number', async () => {
  let check = async () => false
  const lines = reactive<Line[]>([{ quantity: '1' }, { quantity: '2' }])
  const Screen = defineComponent(() => {
    const form = useForm()
    check = () => form.check([], () => {})
    return () =>
      h(
        FormLines as Component,
        { head: [{ label: 'Device' }], lines, title: () => ({ label: 'Part' }), rows: () => [] },
        {
          default: ({ line }: { line: Line }) =>
            h(NumberBox, {
              label: 'Quantity',
              modelValue: line.quantity,
              'onUpdate:modelValue': (value) => (line.quantity = String(value)),
            }),
        },
      )
  })
  const page = mount(Screen, { global: { plugins: [i18n] } })
  const second = page.findAll('.van-collapse-item')[1]
  const toggle = () => second.find('.van-collapse-item__title').trigger('click')
  await toggle()
  await second.find('input').setValue('1.2.3')
  await toggle()
  expect(second.find('[aria-expanded=true]').exists()).toBe(false)
  expect(await check()).toBe(false)
  expect(second.find('[aria-expanded=true]').exists()).toBe(true)
})
