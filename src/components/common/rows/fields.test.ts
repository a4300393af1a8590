import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { addTexts, untranslated } from '../../../i18n'
import FieldValue from './FieldValue.vue'
import { type FieldRow, fieldRow, textOrDash, withColon } from './fields'

const textOf = (row: ReturnType<typeof fieldRow>) => mount(FieldValue, { props: { row } }).text()

it('shows "--" for a missing value and 0 for a 0, unless the options say otherwise', () => {
  const days = (value?: number | string | null, options?: Parameters<typeof fieldRow<typeof value>>[2]) =>
    textOf(fieldRow('Days', value, { unit: ' days', ...options }))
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
  // A replaced value has no unit.
  expect([undefined, 0, '0', 3].map((value) => days(value, { ifMissing: '', ifZero: '--' }))).toEqual([
    '',
    '--',
    '0 days',
    '3 days',
  ])
})

it('handles a tap on a value, even an empty one, without triggering the card around it', async () => {
  const [onTap, onCardTap] = [vi.fn(), vi.fn()]
  const tap = (row: FieldRow) =>
    mount({ render: () => h('article', { onClick: onCardTap }, h(FieldValue, { row })) })
      .get('article > *')
      .trigger('click')
  await tap(fieldRow('Interview', 'passed', { onTap }))
  await tap(fieldRow('Interview', '', { onTap }))
  await tap(fieldRow('History', '', { onTap: null }))
  expect([onTap.mock.calls.length, onCardTap.mock.calls.length]).toEqual([2, 0])
  await tap(fieldRow('Interview', ''))
  expect([onTap.mock.calls.length, onCardTap.mock.calls.length]).toEqual([2, 1])
})

it('shows "--" instead of a blank heading', () => {
  expect([undefined, '', ' ', 0, 'B-12'].map(textOrDash)).toEqual(['--', '--', '--', '0', 'B-12'])
})

it('translates labels but not names that users entered', () => {
  addTexts({ 部门: 'Department' })
  expect([withColon('部门'), withColon(untranslated('部门'))]).toEqual(['Department: ', '部门: '])
})
