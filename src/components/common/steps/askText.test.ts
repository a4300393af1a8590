import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { askText } from './askText'

it('holds what the user typed, whether they confirm or not', async () => {
  const name = ref('New folder')
  const answer = async (typed: string, button: string) => {
    const asked = askText(name, { title: 'Folder', placeholder: 'Name' })
    await flushPromises()
    const box = document.querySelector<HTMLInputElement>('.van-dialog input')
    const shown = box?.value
    if (box) box.value = typed
    box?.dispatchEvent(new Event('input'))
    document.querySelector<HTMLElement>(`.van-dialog__${button}`)?.click()
    return [shown, await asked, name.value]
  }
  expect(await answer('Charts', 'cancel')).toEqual(['New folder', false, 'Charts'])
  expect(await answer('Charts 2026', 'confirm')).toEqual(['Charts', true, 'Charts 2026'])
})
