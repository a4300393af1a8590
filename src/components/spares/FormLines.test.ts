import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { type Component, defineComponent, h, reactive } from 'vue'
import { i18n } from '../../i18n'
import NumberBox from '../common/forms/NumberBox.vue'
import { useForm } from '../common/forms/useForm'
import FormLines from './FormLines.vue'

// A message of the kit would close only when the test's window has gone.
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

interface Line {
  quantity: string
  price?: string
}

it('asks the fields of folded lines, unfolds the first that lacks something and marks the others', async () => {
  const told: string[] = []
  let send = async () => {}
  const lines = reactive<Line[]>([
    { quantity: '1', price: '8' },
    { quantity: '24' },
    { quantity: '3', price: '8' },
    { quantity: '' },
  ])
  const required = { quantity: 'No quantity', price: 'No price' }
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      await form.send(async () => ({}), {
        kind: 'save',
        showError: (message) => told.push(message),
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
          entered: (line: Line) => line.quantity,
        },
        {
          default: (slot: { line: Line; required: typeof required }) =>
            h(NumberBox, { label: 'Price', required: slot.required.price, modelValue: slot.line.price }),
        },
      )
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  const beside = () => page.findAll('.van-collapse-item__title .van-cell__value').map((one) => one.text())
  expect(beside()).toEqual(['', '24', '3', ''])
  await send()
  await flushPromises()
  expect(beside()).toEqual(['', '', '3', 'common.required'])
  lines[1].price = '8'
  await send()
  expect(told).toEqual(['No price', 'No quantity'])
})

it('unfolds a line with a figure that is none', async () => {
  let check = async () => false
  const lines = reactive<Line[]>([{ quantity: '1' }, { quantity: '2' }])
  const screen = defineComponent(() => {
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
              'onUpdate:modelValue': (now) => (line.quantity = String(now)),
            }),
        },
      )
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  const second = page.findAll('.van-collapse-item')[1]
  const fold = () => second.find('.van-collapse-item__title').trigger('click')
  await fold()
  await second.find('input').setValue('1.2.3')
  await fold()
  expect(second.find('[aria-expanded=true]').exists()).toBe(false)
  expect(await check()).toBe(false)
  expect(second.find('[aria-expanded=true]').exists()).toBe(true)
})
