import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { i18n } from '../../../i18n'
import RecordCard from './RecordCard.vue'

it('opens its record, but not when a value with a way of its own is tapped, and cuts nothing that opens nowhere', async () => {
  const [open, call] = [vi.fn(), vi.fn()]
  // Two rows may have the same label.
  const rows = [
    { label: 'Phone', value: '0580-1', onTap: call },
    { label: 'Phone', value: '0580-2' },
  ]
  const card = mount(RecordCard, {
    props: { title: 'Mate', rows, onClick: open },
    global: { plugins: [i18n] },
  })
  await card.find('button').trigger('click')
  expect([call.mock.calls.length, open.mock.calls.length]).toEqual([1, 0])
  await card.find('.nv-row:last-child').trigger('click')
  expect(open).toHaveBeenCalledTimes(1)
  expect(card.find('.is-cut').exists()).toBe(true)

  await card.setProps({ onClick: undefined })
  expect(card.attributes('role')).toBeUndefined()
  expect(card.find('.is-cut').exists()).toBe(false)
})
