import { mount } from '@vue/test-utils'
import { DropdownMenu } from 'vant/es'
import { expect, it } from 'vitest'
import { h, nextTick } from 'vue'
import { i18n } from '../../i18n'
import type { TreePickResult } from '../common/pickers/DrillDownTreePicker.vue'
import TreeItem from './TreeItem.vue'

const loadTree = async () => {}

it('filters by a device after confirming, and clears the filter after a reset', async () => {
  const picked: (TreePickResult | undefined)[] = []
  const tree = [{ text: 'Propulsion', value: 't1', children: [{ deviceName: 'Engine', deviceId: 'd1' }] }]
  const slot = () =>
    h(TreeItem, {
      tree,
      loadTree,
      type: 'device',
      placeholder: 'Any device',
      onPick: (result) => picked.push(result),
    })
  const bar = mount(DropdownMenu, {
    slots: { default: slot },
    global: { plugins: [i18n], stubs: { teleport: true } },
  })
  await nextTick()
  const title = () => bar.find('.van-dropdown-menu__title').text()
  const tap = (selector: string) => bar.find(selector).trigger('click')
  expect(title()).toBe('Any device')

  await tap('.van-dropdown-menu__item')
  await tap('.van-cell')
  await tap('.van-cell')
  expect(picked).toEqual([])
  await tap('.van-button--primary')
  expect(picked).toEqual([expect.objectContaining({ deviceTypeId: 't1', deviceId: 'd1' })])
  expect(title()).toBe('Propulsion>Engine')

  await tap('.nv-decide .van-button--default')
  await tap('.van-button--primary')
  expect(picked.at(-1)).toBeUndefined()
  expect(title()).toBe('Any device')
})

it.each([
  ['device', ['t1', 't1/d1']],
  ['locale', ['d1']],
] as const)('filters by a %s with one tap if there is no confirm button', async (type, expected) => {
  const picked: (string | undefined)[] = []
  const child = { deviceName: 'Engine', deviceId: 'd1', locationName: 'Shelf', locationId: 'd1' }
  const tree = [{ text: 'Propulsion', value: 't1', children: [child] }]
  const onPick = (result?: TreePickResult) =>
    picked.push(result?.locationId ?? [result?.deviceTypeId, result?.deviceId].filter(Boolean).join('/'))
  const bar = mount(DropdownMenu, {
    slots: {
      default: () => h(TreeItem, { tree, loadTree, type, placeholder: 'Any', withoutConfirm: true, onPick }),
    },
    global: { plugins: [i18n], stubs: { teleport: true } },
  })
  await nextTick()
  await bar.find('.van-dropdown-menu__item').trigger('click')
  await bar.find('.van-cell').trigger('click')
  await bar.find('.van-cell').trigger('click')
  expect(picked).toEqual(expected)
  expect(bar.find('.van-dropdown-menu__title').text()).toMatch(/^Propulsion>/)
})
