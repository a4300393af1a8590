import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { i18n } from '../../../i18n'
import { usePagedList } from './usePagedList'
import WbSearch from './WbSearch.vue'

it('keeps filtering by the last searched keyword while the user types another one', async () => {
  const load = vi.fn(async () => ({ data: [] }))
  const page = mount(
    {
      setup() {
        const list = usePagedList({ load, query: { searchKeyword: '', state: '' } })
        return () => [
          h(WbSearch, {
            modelValue: list.query.searchKeyword,
            'onUpdate:modelValue': (keyword) => (list.query.searchKeyword = keyword),
            onGetSearchKeyword: () => list.reload(),
          }),
          h('i', { onClick: () => list.choose('state', 'open') }),
        ]
      },
    },
    { global: { plugins: [i18n] } },
  )
  const requestedKeywords = async () => {
    await flushPromises()
    return load.mock.calls.splice(0).map(([query]: unknown[]) => Object(query).searchKeyword)
  }
  const input = page.find('input')
  await input.setValue('pump')
  await page.find('i').trigger('click')
  expect(await requestedKeywords()).toEqual(['', ''])
  await page.find('button').trigger('click')
  expect(await requestedKeywords()).toEqual(['pump'])
  await input.setValue('valve')
  await page.find('i').trigger('click')
  expect(await requestedKeywords()).toEqual(['pump'])
  expect(input.element.value).toBe('valve')
})
