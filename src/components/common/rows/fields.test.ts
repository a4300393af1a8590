import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import FieldValue from './FieldValue.vue'
import { fact } from './fields'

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
