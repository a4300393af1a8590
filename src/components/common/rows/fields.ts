import type { ServerRecord } from '../../../api/request'
import type { DocumentState } from '../../../api/shared'
import { byLanguage, t, type UntranslatedText } from '../../../i18n'

/** A label with its value, as cards, groups and documents show it. */
export interface FieldRow {
  /** A key of the catalogue, a text, or a name that a user entered, which isn't translated. */
  label: string | UntranslatedText
  value?: unknown
  /** Shown instead of a missing value. Default: "--". */
  ifMissing?: string
  /** Shown after the value, such as a currency. */
  unit?: string | null
  /** Takes half the width: two consecutive half rows share a line. */
  half?: boolean
  /** Shows a long text below its label instead of beside it. */
  fullWidth?: boolean
  /** Shows a total in bold at the right edge. */
  isTotal?: boolean
  /**
   * Comma-separated attachment ids. The row shows their number, or `value` if the server sent it, and a tap opens them.
   */
  files?: string | null
  /** The title of the attachment page, if it isn't the usual one. */
  filesTitle?: string
  /** Some of these files may have been deleted. The server is asked how many still exist. */
  mayBeDeleted?: boolean
  /** Shows the value as a coloured status. */
  state?: 'flow' | 'done' | 'partly' | 'open'
  /** Runs on a tap on the value, instead of the card's own handler. With null, such a tap does nothing. */
  onTap?: (() => void) | null
}

/** Translates a label and adds a colon, unless the text has one already. */
export const withColon = (label: string | UntranslatedText) =>
  t(label).replace(/\s*[：:]\s*$/, '') + byLanguage('：', ': ')

/** For headings: a blank one would look as if it were still loading. */
export const textOrDash = (name: unknown) => String(name ?? '').trim() || '--'
export const labelledHeading = (label: string, name: unknown) => withColon(label) + textOrDash(name)

export const halfRows = (...rows: FieldRow[]) => rows.map((row) => ({ ...row, half: true }))

type RowOptions<Value> = Omit<FieldRow, 'label' | 'value' | 'files' | 'filesTitle' | 'mayBeDeleted'> & {
  /** Shown instead of an empty string, if that differs from a missing value. */
  ifEmpty?: string
  /** Shown instead of a 0, where 0 means that there is no value. */
  ifZero?: 0 extends Value ? string : never
}

/** Creates a row. By default a missing value is shown as "--" and a 0 as 0. */
export function fieldRow<Value>(
  label: string | UntranslatedText,
  value: Value,
  { ifEmpty, ifZero, ...options }: RowOptions<NoInfer<Value>> = {},
): FieldRow {
  const replacement = value === '' ? ifEmpty : value || isEmpty(value) ? undefined : ifZero
  return replacement === undefined
    ? { label, value, ...options }
    : { label, value: undefined, ...options, ifMissing: replacement }
}

/** Creates a row that opens attachments. `files` holds their comma-separated ids. */
export const filesRow = (
  label: string,
  files?: string | null,
  {
    count,
    title,
    ...options
  }: { count?: unknown; title?: string; half?: boolean; mayBeDeleted?: boolean } = {},
): FieldRow => ({ label, files, value: count, filesTitle: title, ...options })

/** Creates a row with an amount and its currency. Either may be missing. */
export const priceRow = (
  label: string,
  value: unknown,
  currency?: string | null,
  options?: Pick<FieldRow, 'isTotal'>,
): FieldRow => fieldRow(label, value || '--', { unit: currency || '--', ...options })

export const yesOrNo = (value: boolean) => t(value ? 'common.yes' : 'common.no')

export const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** Shows the approval status of a document if it has one, otherwise the document's own status. */
export function stateRow(
  label: string,
  row: ServerRecord<DocumentState>,
  ownStatus = byLanguage(row.status, row.statusEn),
): FieldRow {
  const approval = byLanguage(row.approveStatus, row.approveStatusEn)
  return approval ? fieldRow(label, approval, { state: 'flow' }) : fieldRow(label, ownStatus)
}

/** Groups the rows into lines: two consecutive half rows share one. */
export function groupHalves(rows: FieldRow[]) {
  const lines: FieldRow[][] = []
  for (const row of rows) {
    const line = lines.at(-1)
    if (row.half && line?.length === 1 && line[0].half) line.push(row)
    else lines.push([row])
  }
  return lines
}
