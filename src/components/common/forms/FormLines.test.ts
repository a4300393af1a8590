import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { type Component, defineComponent, h } from 'vue'
import { i18n } from '../../../i18n'
import FormLines from './FormLines.vue'
import { useForm } from './useForm'

it('says on every folded line what was entered, or after a refused save that it is missing', async () => {
  let send = async () => {}
  const lines = [{ quantity: '1' }, { quantity: '24' }, { quantity: '' }]
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      await form.send(async () => ({}), { checks: ['incomplete'], tell: () => {} })
    }
    return () =>
      h(FormLines as Component, {
        head: [{ label: 'Device', value: 'Pump' }],
        lines,
        title: () => ({ label: 'Part' }),
        rows: () => [],
        entered: (line: (typeof lines)[number]) => line.quantity,
      })
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  const beside = () => page.findAll('.van-collapse-item__title .van-cell__value').map((one) => one.text())
  expect(beside()).toEqual(['', '24', ''])
  await send()
  await flushPromises()
  expect(beside()).toEqual(['', '24', 'common.required'])
})
