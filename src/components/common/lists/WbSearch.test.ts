import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { i18n } from '../../../i18n'
import { usePagedList } from './usePagedList'
import WbSearch from './WbSearch.vue'

it('filters by what was searched for, whatever has been typed since', async () => {
  const ask = vi.fn(async () => ({ data: [] }))
  const page = mount(
    {
      setup() {
        const list = usePagedList({ load: ask, query: { searchKeyword: '', state: '' } })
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
  const asked = async () => {
    await flushPromises()
    return ask.mock.calls.splice(0).map(([query]: unknown[]) => Object(query).searchKeyword)
  }
  const box = page.find('input')
  await box.setValue('pump')
  await page.find('i').trigger('click')
  expect(await asked()).toEqual(['', ''])
  await page.find('button').trigger('click')
  expect(await asked()).toEqual(['pump'])
  await box.setValue('valve')
  await page.find('i').trigger('click')
  expect(await asked()).toEqual(['pump'])
  expect(box.element.value).toBe('valve')
})
