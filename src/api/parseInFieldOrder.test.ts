/*
 * Checks that parseInFieldOrder keeps the sent order of fields and hands back text that yields no
 * record.
 */
import { expect, it } from 'vitest'
import { parseInFieldOrder } from './parseInFieldOrder'

it('keeps the order of fields, also with numeric names', () => {
  const sent = `{"code": "200", "message": "\\"2\\": 1", "data": {
    "上半年累计": {"合计": 7.5, "10": 0, "2" : "0"}, "2102": null, "2101": {}, "a \\"b\\": c": {"__proto__": 1}}}`
  expect(parseInFieldOrder(sent)).toEqual({
    code: '200',
    message: '"2": 1',
    data: [
      [
        '上半年累计',
        [
          ['合计', 7.5],
          ['10', 0],
          ['2', '0'],
        ],
      ],
      ['2102', null],
      ['2101', []],
      ['a "b": c', [['__proto__', 1]]],
    ],
  })
})

// The text null is valid JSON, but Object.fromEntries(null) throws, so it reaches the same catch
// as the others.
it.each(['<!doctype html><p class="a">', '', 'null'])(
  'returns %j unchanged, which is no JSON answer',
  (answer) => {
    expect(parseInFieldOrder(answer)).toBe(answer)
  },
)
