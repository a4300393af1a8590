import { byLanguage } from '../../i18n'
import { Format } from '../../utils/dates'
import type { OptionItem } from '../../utils/options'

// An inspection covers a day, a week, a month or a quarter. The server stores the Chinese name of the period.

export type PeriodKind = 'day' | 'week' | 'month' | 'quarter'

/** The kind of period by the code of a template. */
export const periodKinds: Partial<Record<string, PeriodKind>> = {
  t0001: 'day',
  t0002: 'week',
  t0003: 'month',
  t0004: 'quarter',
}

const quarters = ['第一季度', '第二季度', '第三季度', '第四季度']
const quarterOptions = (): OptionItem[] =>
  quarters.map((name, index) => ({ text: byLanguage(name, `Q${index + 1}`), value: name }))

function daysAfter(date: Date, days: number) {
  const later = new Date(date)
  later.setDate(date.getDate() + days)
  return later
}
/** The Thursday of a date's week (Monday to Sunday). As in ISO 8601, a week belongs to the year of its Thursday. */
const thursdayOf = (date: Date) => daysAfter(date, 3 - ((date.getDay() + 6) % 7))

/** The 52 or 53 weeks of a year. */
export function weeksOf(year: number): OptionItem[] {
  const weeks: OptionItem[] = []
  // 4 January is always in week 1.
  for (let thursday = thursdayOf(new Date(year, 0, 4)); thursday.getFullYear() === year; ) {
    const number = weeks.length + 1
    const days = [-3, 3].map((days) => Format(daysAfter(thursday, days), 'MM/dd')).join('-')
    weeks.push({ text: `${byLanguage(`第${number}周`, `Week ${number}`)} (${days})`, value: `第${number}周` })
    thursday = daysAfter(thursday, 7)
  }
  return weeks
}

/** The year and the week of a date, as values of the picker columns. */
export function weekOf(date: Date): [year: string, week: string] {
  const thursday = thursdayOf(date)
  const year = thursday.getFullYear()
  const number =
    1 + Math.round((thursday.getTime() - thursdayOf(new Date(year, 0, 4)).getTime()) / 604_800_000)
  return [String(year), `第${number}周`]
}

/** The options of the second picker column for a year. */
export const secondColumn = (kind: 'week' | 'quarter', year: string) =>
  kind === 'week' ? weeksOf(Number(year)) : quarterOptions()

/** Translates the server's name of a period: `2026年第一季度` → `Q1 2026`. */
export function periodText(name?: string | null) {
  const [, year, quarter, week, month] = /^(\d{4})年(?:(第.季度)|第(\d+)周|(\d\d)月)$/.exec(name ?? '') ?? []
  if (!year) return name
  const english = quarter
    ? `Q${quarters.indexOf(quarter) + 1} ${year}`
    : week
      ? `Week ${week}, ${year}`
      : `${year}-${month}`
  return byLanguage(name, english)
}
