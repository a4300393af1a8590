/** The placeholders of a pattern with their values, in the order in which they are replaced. */
const placeholders: [RegExp, (date: Date) => number][] = [
  [/M+/, (date) => date.getMonth() + 1],
  [/d+/, (date) => date.getDate()],
  [/h+/, (date) => date.getHours()],
  [/m+/, (date) => date.getMinutes()],
  [/s+/, (date) => date.getSeconds()],
  [/q+/, (date) => Math.floor(date.getMonth() / 3) + 1],
]
const weekday: (typeof placeholders)[number] = [/w+/, (date) => date.getDay()]

function replacePlaceholders(date: Date, pattern: string, used: typeof placeholders) {
  const withYear = pattern.replace(/y+/, (match) => String(date.getFullYear()).slice(-match.length))
  return used
    .reduce((text, [placeholder, getValue]) => {
      const value = String(getValue(date))
      return text.replace(placeholder, (match) => (match.length > 1 ? value.padStart(2, '0') : value))
    }, withYear)
    .replace(/S/, () => String(date.getMilliseconds()))
}

/** Formats a date. The pattern may contain yyyy, MM, dd, hh, mm, ss, q, w and S, each once. */
export const format = (date: Date, pattern: string) =>
  replacePlaceholders(date, pattern, [...placeholders, weekday])
/** Like `format`, without the weekday (w). */
export const Format = (date: Date, pattern: string) => replacePlaceholders(date, pattern, placeholders)

/** Parses a date of the server as local time; undefined if it isn't one. */
export function toDate(text?: string | null) {
  const value = String(text ?? '')
  // `new Date('2024-05-07')` would be midnight UTC, with slashes it is local. ISO times with a "T" need the dashes.
  const date = new Date(value.includes('T') ? value : value.replaceAll('-', '/'))
  return Number.isNaN(date.getTime()) ? undefined : date
}

export function formatTimeToStr(time: number | string, pattern = 'yyyy-MM-dd hh:mm:ss') {
  const date = typeof time === 'number' ? new Date(time) : toDate(time)
  return date ? Format(date, pattern) : ''
}

export const today = () => Format(new Date(), 'yyyy-MM-dd')
