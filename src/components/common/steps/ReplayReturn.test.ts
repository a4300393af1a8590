import { flushPromises, mount } from '@vue/test-utils'
import { afterAll, expect, it, vi } from 'vitest'
import { router } from '../../../app/navigation'
import { i18n } from '../../../i18n'
import ReplayReturn from './ReplayReturn.vue'

// The kit measures its bars for a while, and would find no page any more.
afterAll(() => new Promise((done) => setTimeout(done, 350)))

it('sends the reason as typed, once the user has said yes on the same screen', async () => {
  for (const path of ['/order', '/home']) router.addRoute({ path, component: { render: () => null } })
  await router.push('/order')
  const editor = mount(ReplayReturn, {
    props: { title: 'Reason', placeHolder: 'Why' },
    global: { plugins: [i18n] },
  })
  const box = document.querySelector('textarea')
  const tap = async (selector: string) => {
    document.querySelector<HTMLElement>(selector)?.click()
    await flushPromises()
  }
  const told = () => {
    const { submit, leftClick } = editor.emitted()
    return { submit, leftClick }
  }
  const asked = () => document.querySelector<HTMLElement>('.van-dialog')?.style.display === ''

  await tap('.van-nav-bar__right button')
  expect(asked()).toBe(false)

  if (box) box.value = '  '
  box?.dispatchEvent(new Event('input'))
  await flushPromises()
  await tap('.van-nav-bar__right button')
  expect(asked()).toBe(true)
  await tap('.van-dialog__cancel')
  expect([told(), box?.value]).toEqual([{}, '  '])

  await tap('.van-nav-bar__right button')
  await tap('.van-dialog__confirm')
  expect(told()).toEqual({ submit: [['  ']] })

  await tap('.van-nav-bar__right button')
  await router.push('/home')
  await vi.waitFor(() => expect(told()).toEqual({ submit: [['  ']], leftClick: [[]] }))
  expect(asked()).toBe(false)
})
