import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { addTexts, givenName } from '../../../i18n'
import FieldValue from './FieldValue.vue'
import { type FieldRow, fieldRow, textOrDash, withColon } from './fields'

const shown = (row: ReturnType<typeof fieldRow>) => mount(FieldValue, { props: { row } }).text()

it('shows "--" for an absent value and a 0 as it is, unless the row says otherwise', () => {
  const days = (value?: number | string | null, more?: Parameters<typeof fieldRow<typeof value>>[2]) =>
    shown(fieldRow('Days', value, { unit: ' days', ...more }))
  expect([undefined, null, '', 0, '0', 3].map((value) => days(value))).toEqual([
    '--',
    '--',
    '--',
    '0 days',
    '0 days',
    '3 days',
  ])
  expect(days(1)).toBe('1 day')
  expect([undefined, '', 0].map((value) => days(value, { ifMissing: '' }))).toEqual(['', '', '0 days'])
  expect([undefined, '', 0].map((value) => days(value, { ifEmpty: '' }))).toEqual(['--', '', '0 days'])
  // What counts as absent has no unit.
  expect([undefined, 0, '0', 3].map((value) => days(value, { ifMissing: '', ifZero: '--' }))).toEqual([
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
  await tap(fieldRow('Interview', 'passed', { onTap: value }))
  await tap(fieldRow('Interview', '', { onTap: value }))
  await tap(fieldRow('History', '', { onTap: null }))
  expect([value.mock.calls.length, card.mock.calls.length]).toEqual([2, 0])
  await tap(fieldRow('Interview', ''))
  expect([value.mock.calls.length, card.mock.calls.length]).toEqual([2, 1])
})

it('never leaves a heading blank', () => {
  expect([undefined, '', ' ', 0, 'B-12'].map(textOrDash)).toEqual(['--', '--', '--', '0', 'B-12'])
})

it('translates its own labels, and no name that somebody gave', () => {
  addTexts({ 部门: 'Department' })
  expect([withColon('部门'), withColon(givenName('部门'))]).toEqual(['Department: ', '部门: '])
})
