import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { i18n } from '../../../i18n'
import RecordCard from './RecordCard.vue'

it('handles a tap on a value separately from one on the card, and cuts long values only if it can be opened', async () => {
  const [onClick, onPhoneTap] = [vi.fn(), vi.fn()]
  // Two rows may have the same label.
  const rows = [
    { label: 'Phone', value: '0580-1', onTap: onPhoneTap },
    { label: 'Phone', value: '0580-2' },
  ]
  const card = mount(RecordCard, {
    props: { title: 'Mate', rows, onClick },
    global: { plugins: [i18n] },
  })
  await card.find('button').trigger('click')
  expect([onPhoneTap.mock.calls.length, onClick.mock.calls.length]).toEqual([1, 0])
  await card.find('.nv-row:last-child').trigger('click')
  expect(onClick).toHaveBeenCalledTimes(1)
  expect(card.find('.is-cut').exists()).toBe(true)

  await card.setProps({ onClick: undefined })
  expect(card.attributes('role')).toBeUndefined()
  expect(card.find('.is-cut').exists()).toBe(false)
})
