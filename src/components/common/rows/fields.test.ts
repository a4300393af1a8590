import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { addTexts, given } from '../../../i18n'
import FieldValue from './FieldValue.vue'
import { type FieldRow, fact, labelled, named } from './fields'

const shown = (row: ReturnType<typeof fact>) => mount(FieldValue, { props: { row } }).text()

it('shows "--" for an absent value and a 0 as it is, unless the row says otherwise', () => {
  const days = (value?: number | string | null, more?: Parameters<typeof fact<typeof value>>[2]) =>
    shown(fact('Days', value, { unit: ' days', ...more }))
  expect([undefined, null, '', 0, '0', 3].map((value) => days(value))).toEqual([
    '--',
    '--',
    '--',
    '0 days',
    '0 days',
    '3 days',
  ])
  expect(days(1)).toBe('1 day')
  expect([undefined, '', 0].map((value) => days(value, { none: '' }))).toEqual(['', '', '0 days'])
  expect([undefined, '', 0].map((value) => days(value, { blank: '' }))).toEqual(['--', '', '0 days'])
  // What counts as absent has no unit.
  expect([undefined, 0, '0', 3].map((value) => days(value, { none: '', zero: '--' }))).toEqual([
    '',
    '--',
    '0 days',
    '3 days',
  ])
})

it('opens what a value stands for, also where that has no name, and never the card beneath', async () => {
  const [value, card] = [vi.fn(), vi.fn()]
  const tap = (row: FieldRow) =>
    mount({ render: () => h('article', { onClick: card }, h(FieldValue, { row })) })
      .get('article > *')
      .trigger('click')
  await tap(fact('Interview', 'passed', { tap: value }))
  await tap(fact('Interview', '', { tap: value }))
  await tap(fact('History', '', { tap: null }))
  expect([value.mock.calls.length, card.mock.calls.length]).toEqual([2, 0])
  await tap(fact('Interview', ''))
  expect([value.mock.calls.length, card.mock.calls.length]).toEqual([2, 1])
})

it('never leaves a heading blank', () => {
  expect([undefined, '', ' ', 0, 'B-12'].map(named)).toEqual(['--', '--', '--', '0', 'B-12'])
})

it('translates its own labels, and no name that somebody gave', () => {
  addTexts({ 部门: 'Department' })
  expect([labelled('部门'), labelled(given('部门'))]).toEqual(['Department: ', '部门: '])
})
