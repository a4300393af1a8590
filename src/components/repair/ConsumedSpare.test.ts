/*
 * Mounts ConsumedSpare inside a small screen that owns the form, because the outcome is read from
 * the form's check and not from the component.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, reactive, ref } from 'vue'
import { i18n } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import ConsumedSpare from './ConsumedSpare.vue'

it('accepts any stored quantity, but only whole numbers from the user', async () => {
  const spare = reactive({ spId: 'valve', outStoreQuantity: '1,250.50' })
  // Created outside the screen, so it outlives each instance. The new one can thus still tell that
  // 2.5 was typed and not stored.
  const edited = new WeakSet()
  const openCount = ref(1)
  let check = async () => false
  const Screen = defineComponent(() => {
    const form = useForm()
    check = () => form.check([], () => {})
    return () => h(ConsumedSpare, { key: openCount.value, spare, edited, editable: true })
  })
  const page = mount(Screen, { global: { plugins: [i18n] } })
  expect(await check()).toBe(true)
  await page.find('input').setValue('2.5')
  expect(await check()).toBe(false)
  // The component is created again whenever the list is opened.
  openCount.value++
  expect(await check()).toBe(false)
  await page.find('input').setValue('2')
  expect(await check()).toBe(true)
})
