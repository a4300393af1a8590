/** The parts of a pattern in the order in which they are filled in, with what stands for each. */
const parts: [RegExp, (date: Date) => number][] = [
  [/M+/, (date) => date.getMonth() + 1],
  [/d+/, (date) => date.getDate()],
  [/h+/, (date) => date.getHours()],
  [/m+/, (date) => date.getMinutes()],
  [/s+/, (date) => date.getSeconds()],
  [/q+/, (date) => Math.floor(date.getMonth() / 3) + 1],
]
const weekday: (typeof parts)[number] = [/w+/, (date) => date.getDay()]

function fill(date: Date, pattern: string, places: typeof parts) {
  const dated = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length))
  return places
    .reduce((text, [place, value]) => {
      const figure = String(value(date))
      return text.replace(place, (run) => (run.length > 1 ? figure.padStart(2, '0') : figure))
    }, dated)
    .replace(/S/, () => String(date.getMilliseconds()))
}

/** A date by a pattern of yyyy, MM, dd, hh, mm, ss, q, w and S, each filled in once. */
export const format = (date: Date, pattern: string) => fill(date, pattern, [...parts, weekday])
/** As `format`, without the weekday. */
export const Format = (date: Date, pattern: string) => fill(date, pattern, parts)

/** A date text of the server as a local time; nothing when it is none. */
export function toDate(text?: string | null) {
  const sent = String(text ?? '')
  // With dashes a day alone would be one of Greenwich; the form with a "T" is only known with them.
  const date = new Date(sent.includes('T') ? sent : sent.replaceAll('-', '/'))
  return Number.isNaN(date.getTime()) ? undefined : date
}

export function formatTimeToStr(time: number | string, pattern = 'yyyy-MM-dd hh:mm:ss') {
  const date = typeof time === 'number' ? new Date(time) : toDate(time)
  return date ? Format(date, pattern) : ''
}

export const today = () => Format(new Date(), 'yyyy-MM-dd')
