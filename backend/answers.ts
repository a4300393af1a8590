import { bothLanguages } from './words.ts'

/** What a request brought: the query of a GET, or the fields of a POST's body. */
export type RequestFields = Record<string, unknown>

/** A failure that the client is told by its code, such as "AUTH_001". */
export class ApiError extends Error {
  constructor(
    readonly code: string,
    message = '',
  ) {
    super(message)
  }
}

export const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
/** The rows that a POST's body brought in one of its fields. */
export const rowsIn = <Row>(value: unknown): Row[] => (Array.isArray(value) ? value : [])

/** Each filter names a field of the request and tells whether a row matches its value; an empty value matches all. */
export type Filters<Row> = { [field: string]: (row: Row, value: string) => boolean }

export const filterRows = <Row>(rows: Row[], asked: RequestFields, filters: Filters<Row>) =>
  rows.filter((row) =>
    Object.entries(filters).every(
      ([field, matches]) => !text(asked[field]) || matches(row, text(asked[field])),
    ),
  )

/** One page of the rows that match the request. */
export function pageOf<Row>(rows: Row[], asked: RequestFields, filters: Filters<Row> = {}) {
  const found = filterRows(rows, asked, filters)
  const size = Number(asked.pageSize) || 10
  const first = (Math.max(Number(asked.currentPage) || 1, 1) - 1) * size
  return { records: found.slice(first, first + size), total: found.length }
}

const fieldOf = (row: object, field: string) => text(row[field as keyof typeof row])

/** The row with that id, which may stand in a field of another name; a request for one that isn't there is refused. */
export function byId<Row extends object>(rows: Row[], id: unknown, field = 'id') {
  const row = rows.find((one) => fieldOf(one, field) === text(id))
  if (!row) throw new ApiError('404', '记录不存在')
  return row
}

/** Whether a field of the row equals the value, in both languages or in either. */
export const equals = (field: string) => (row: object, value: string) =>
  fieldOf(row, field) === value || bothLanguages(fieldOf(row, field)).includes(value)
/** Whether one of the fields holds the keyword. */
export const includesKeyword =
  (...fields: string[]) =>
  (row: object, value: string) =>
    fields.some((field) => bothLanguages(fieldOf(row, field)).some((text) => text.includes(value)))
/** Whether a row's time lies in the range that a request gives; a day and a time are compared by their days. */
export const notBefore = (field: string) => (row: object, value: string) =>
  fieldOf(row, field) >= value.slice(0, fieldOf(row, field).length)
export const notAfter = (field: string) => (row: object, value: string) =>
  fieldOf(row, field).slice(0, value.length) <= value
