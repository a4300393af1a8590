import { flushPromises, mount } from '@vue/test-utils'
import { afterAll, expect, it, vi } from 'vitest'
import { router } from '../../../app/navigation'
import { i18n } from '../../../i18n'
import ReplayReturn from './ReplayReturn.vue'

// Vant measures its bars with a delay and would fail without a document.
afterAll(() => new Promise((resolve) => setTimeout(resolve, 350)))

it('submits the reason as typed after a confirmation, and closes when the user leaves the screen', async () => {
  for (const path of ['/order', '/home']) router.addRoute({ path, component: { render: () => null } })
  await router.push('/order')
  const page = mount(ReplayReturn, {
    props: { title: 'Reason', placeHolder: 'Why' },
    global: { plugins: [i18n] },
  })
  const input = document.querySelector('textarea')
  const tap = async (selector: string) => {
    document.querySelector<HTMLElement>(selector)?.click()
    await flushPromises()
  }
  const emitted = () => {
    const { submit, leftClick } = page.emitted()
    return { submit, leftClick }
  }
  const isDialogOpen = () => document.querySelector<HTMLElement>('.van-dialog')?.style.display === ''

  await tap('.van-nav-bar__right button')
  expect(isDialogOpen()).toBe(false)

  if (input) input.value = '  '
  input?.dispatchEvent(new Event('input'))
  await flushPromises()
  await tap('.van-nav-bar__right button')
  expect(isDialogOpen()).toBe(true)
  await tap('.van-dialog__cancel')
  expect([emitted(), input?.value]).toEqual([{}, '  '])

  await tap('.van-nav-bar__right button')
  await tap('.van-dialog__confirm')
  expect(emitted()).toEqual({ submit: [['  ']] })

  await tap('.van-nav-bar__right button')
  await router.push('/home')
  await vi.waitFor(() => expect(emitted()).toEqual({ submit: [['  ']], leftClick: [[]] }))
  expect(isDialogOpen()).toBe(false)
})
