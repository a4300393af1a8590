import { describe, expect, it, vi } from 'vitest'
import { Format, format, toDate } from './dates'
import { countCommaSeparated, encodePath, isImage, sizeTextToBytes, uuid } from './files'
import { isNull } from './index'
import { moneyFormat, moneyFormatFour, normalizeDecimalComma, twoDecimals } from './money'
import { isAllDigits, isMobilePhone, isValidPassword, isVerificationCode } from './validators'

describe('money', () => {
  it.each([
    [1234.5, '1,234.50'],
    ['-1,234.567', '-1,234.57'],
    ['$12', '12.00'],
    ['none', '0.00'],
    ['', '0.00'],
    [undefined, '0.00'],
    [1.005, '1.01'],
    [-0.001, '-0.00'],
    [1234567, '1,234,567.00'],
  ])('formats %s as %s', (value, text) => expect(moneyFormat(value)).toBe(text))

  it('formats amounts with four decimals, and without thousands separators', () => {
    expect([0.0123, 12.34565, 1234.5].map(moneyFormatFour)).toEqual(['0.0123', '12.3457', '1,234.5000'])
    expect([1.5 * 0.35, 1.15 * 1.7, '1,200.005'].map(twoDecimals)).toEqual(['0.53', '1.96', '1200.01'])
  })

  it.each([
    ['12,', '12', '12.'],
    ['12,5', '', '12.5'],
    ['0,125', '', '0.125'],
    ['1250,5', '', '1250.5'],
    // Pasted or from the server: it may be 1250.
    ['1,250', '', '1,250'],
    ['1,250', 1250, '1,250'],
    [' €1,250 ', undefined, '€1,250'],
    ['1,250', '1,250.', '1,250'],
    ['1,250.50', '', '1,250.50'],
    ['1.250,50', '', '1.250,50'],
    ['1,234,567', '', '1,234,567'],
  ])('turns %j, typed after %j, into %j in a locale with a decimal comma', (typed, previous, result) => {
    expect(normalizeDecimalComma(typed, previous)).toBe(typed.trim())
    vi.spyOn(Number.prototype, 'toLocaleString').mockReturnValue('0,5')
    expect(normalizeDecimalComma(typed, previous)).toBe(result)
    vi.restoreAllMocks()
  })
})

describe('dates', () => {
  const tuesday = new Date(2024, 4, 7, 9, 5, 3)
  it.each([
    ['yyyy-MM-dd hh:mm:ss', '2024-05-07 09:05:03'],
    ['M/d', '5/7'],
    ['yy', '24'],
    ['qq', '02'],
    ['w', '2'],
    ['MM-dd MM', '05-07 MM'],
  ])('formats %s as %s', (pattern, text) => expect(format(tuesday, pattern)).toBe(text))
  it('leaves the weekday out in `Format`', () => expect(Format(tuesday, 'w')).toBe('w'))
  it.each(['2024-05-07 09:05:03', '2024-05-07T09:05:03', tuesday.toISOString()])('parses %s', (text) =>
    expect(toDate(text)).toEqual(tuesday),
  )
  it('parses a date without a time as local, and rejects other texts', () => {
    expect(toDate('2024-05-07')).toEqual(new Date(2024, 4, 7))
    expect([null, '', 'soon', 20240507 as never].map(toDate)).toEqual([
      undefined,
      undefined,
      undefined,
      undefined,
    ])
  })
})

describe('validators', () => {
  it.each([
    [
      isValidPassword,
      ['abc123', 'a1234567890123456789'],
      ['123456', 'abcdef', 'ab123', 'abc_123', 'abc 123', ''],
    ],
    [
      isMobilePhone,
      ['13900001268', '16900001268', '19900001268'],
      ['12900001268', '1390000126', '139000012688'],
    ],
    [isVerificationCode, ['123456'], ['12345', '1234567', '12345a']],
    [isAllDigits, ['1'], ['', '+1', '1 2', undefined]],
  ])('%o', (validate, valid, invalid) => {
    expect(valid.every(validate)).toBe(true)
    expect((invalid as string[]).some(validate)).toBe(false)
  })
})

it('recognises images, sizes and lists of ids', () => {
  expect(['12.50KB', '1.5MB', '512B', 'B', ''].map(sizeTextToBytes)).toEqual([12800, 1572864, 512, 0, 0])
  expect(['photo.PNG', 'scan.jpeg', 'a.tar.gif', 'gif.', 7].map(isImage)).toEqual([
    false,
    true,
    true,
    false,
    false,
  ])
  expect([undefined, '', 'a', 'a,b,c', 7].map(countCommaSeparated)).toEqual([0, 0, 1, 3, 1])
  expect(uuid()).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/)
})

it('isNull is true for empty values, but not for "0"', () => {
  expect([0, '', null, undefined, false, []].every(isNull)).toBe(true)
  expect(['0', [0], {}].some(isNull)).toBe(false)
})

it.each([
  ['files\\1#主机 50%.png', 'files/1%23主机%2050%25.png'],
  ['files/主机 50%AC.png', 'files/主机%2050%25AC.png'],
  ['files/50%AC.png', 'files/50%25AC.png'],
  // A file saved from the web may have such a name.
  ['files/Engine%20Manual, why?.png', 'files/Engine%2520Manual,%20why%3F.png'],
  ['files/图?b=c.png', 'files/图%3Fb=c.png'],
  ['file?id=7&v=1.5', 'file?id=7&v=1.5'],
  ['/saas/1%23%E4%B8%BB%E6%9C%BA.png', '/saas/1%23%E4%B8%BB%E6%9C%BA.png'],
])('encodes the path %s for a URL', (path, url) => expect(encodePath(path)).toBe(url))
