import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, reactive, ref } from 'vue'
import { i18n } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import ConsumedSpare from './ConsumedSpare.vue'

it('takes a quantity as it was stored, and nothing but a whole number where one is typed', async () => {
  const spare = reactive({ spId: 'valve', outStoreQuantity: '1,250.50' })
  const typed = new WeakSet()
  const opening = ref(1)
  let check = async () => false
  const screen = defineComponent(() => {
    const form = useForm()
    check = () => form.check([], () => {})
    return () => h(ConsumedSpare, { key: opening.value, spare, typed, editable: true })
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  expect(await check()).toBe(true)
  await page.find('input').setValue('2.5')
  expect(await check()).toBe(false)
  // The list is read anew whenever it is opened.
  opening.value++
  expect(await check()).toBe(false)
  await page.find('input').setValue('2')
  expect(await check()).toBe(true)
})
