import { bothLanguages } from './words.ts'

/** The query of a GET request, or the body of a POST request. */
export type RequestFields = Record<string, unknown>

/** An error that the client recognises by its code, such as "AUTH_001". */
export class ApiError extends Error {
  constructor(
    readonly code: string,
    message = '',
  ) {
    super(message)
  }
}

export const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
/** Returns the value if it is an array, otherwise an empty one. */
export const rowsIn = <Row>(value: unknown): Row[] => (Array.isArray(value) ? value : [])

/** By field of the request: whether a row matches the field's value. An empty value matches all rows. */
export type Filters<Row> = { [field: string]: (row: Row, value: string) => boolean }

export const filterRows = <Row>(rows: Row[], request: RequestFields, filters: Filters<Row>) =>
  rows.filter((row) =>
    Object.entries(filters).every(
      ([field, matches]) => !text(request[field]) || matches(row, text(request[field])),
    ),
  )

/** Returns the requested page of the rows that match the filters. */
export function pageOf<Row>(rows: Row[], request: RequestFields, filters: Filters<Row> = {}) {
  const matching = filterRows(rows, request, filters)
  const size = Number(request.pageSize) || 10
  const first = (Math.max(Number(request.currentPage) || 1, 1) - 1) * size
  return { records: matching.slice(first, first + size), total: matching.length }
}

const fieldOf = (row: object, field: string) => text(row[field as keyof typeof row])

/** Returns the row with this id. Throws if there is none, so that the client gets the error code 404. */
export function byId<Row extends object>(rows: Row[], id: unknown, field = 'id') {
  const row = rows.find((row) => fieldOf(row, field) === text(id))
  if (!row) throw new ApiError('404', '记录不存在')
  return row
}

/** Whether the field equals the value. A bilingual text also matches in one of its languages. */
export const equals = (field: string) => (row: object, value: string) =>
  fieldOf(row, field) === value || bothLanguages(fieldOf(row, field)).includes(value)
/** Whether one of the fields contains the keyword, in either language. */
export const includesKeyword =
  (...fields: string[]) =>
  (row: object, value: string) =>
    fields.some((field) => bothLanguages(fieldOf(row, field)).some((text) => text.includes(value)))
/** The start of a date range. A date and a time are compared by their dates. */
export const notBefore = (field: string) => (row: object, value: string) =>
  fieldOf(row, field) >= value.slice(0, fieldOf(row, field).length)
/** The end of a date range. */
export const notAfter = (field: string) => (row: object, value: string) =>
  fieldOf(row, field).slice(0, value.length) <= value
