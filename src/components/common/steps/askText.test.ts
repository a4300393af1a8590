import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { askText } from './askText'

it('keeps the typed text whether the user confirms or cancels', async () => {
  const name = ref('New folder')
  const typeAndTap = async (typed: string, button: string) => {
    const isConfirmed = askText(name, { title: 'Folder', placeholder: 'Name' })
    await flushPromises()
    const input = document.querySelector<HTMLInputElement>('.van-dialog input')
    const initialText = input?.value
    if (input) input.value = typed
    input?.dispatchEvent(new Event('input'))
    document.querySelector<HTMLElement>(`.van-dialog__${button}`)?.click()
    return [initialText, await isConfirmed, name.value]
  }
  expect(await typeAndTap('Charts', 'cancel')).toEqual(['New folder', false, 'Charts'])
  expect(await typeAndTap('Charts 2026', 'confirm')).toEqual(['Charts', true, 'Charts 2026'])
})
