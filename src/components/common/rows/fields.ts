import type { ServerRecord } from '../../../api/request'
import type { DocumentState } from '../../../api/shared'
import { byLanguage, type GivenName, t } from '../../../i18n'

/** One label and its value, in a card, a group or a document. */
export interface FieldRow {
  /** A key of the catalogue, a finished text, or a name that somebody gave. */
  label: string | GivenName
  value?: unknown
  /** What stands for an absent value, if not "--". */
  ifMissing?: string
  /** Follows the figure, such as a currency. */
  unit?: string | null
  /** Shares its line with the next half. */
  half?: boolean
  /** A long text: it has the lines below its label to itself. */
  fullWidth?: boolean
  /** An amount: bold, at the right edge. */
  isTotal?: boolean
  /** The ids of attachments, comma-separated: their number opens them. The `value` is that number where it was sent. */
  files?: string | null
  /** What the page of these files is called, where it isn't called as everywhere. */
  filesTitle?: string
  /** Some of these files may have been deleted: those count that are still there. */
  mayBeDeleted?: boolean
  /** Colours the value as a state. */
  state?: 'flow' | 'done' | 'partly' | 'open'
  /**
   * A tap on the value does this, such as opening what it names, and nothing of the card that it stands in. With null
   * it does nothing at all.
   */
  onTap?: (() => void) | null
}

/** The text of a label with its colon. Some texts of the catalogue bring one along. */
export const withColon = (label: string | GivenName) =>
  t(label).replace(/\s*[：:]\s*$/, '') + byLanguage('：', ': ')

/** What a heading says. It is never blank, which would read as still loading. */
export const textOrDash = (name: unknown) => String(name ?? '').trim() || '--'
/** The same after the label of what it is. */
export const labelledHeading = (label: string, name: unknown) => withColon(label) + textOrDash(name)

/** Rows of which two share a line. */
export const halfRows = (...rows: FieldRow[]) => rows.map((row) => ({ ...row, half: true }))

/** What a row shows besides its label and its value. */
type RowOptions<Value> = Omit<FieldRow, 'label' | 'value' | 'files' | 'filesTitle' | 'mayBeDeleted'> & {
  /** What stands for an empty text, where an absent one shows otherwise. */
  ifEmpty?: string
  /** What stands for a 0, where that says no more than an absent value. */
  ifZero?: 0 extends Value ? string : never
}

/** A row. "--" stands for an absent value, and a 0 is a 0, unless it says otherwise. */
export function fieldRow<Value>(
  label: string | GivenName,
  value: Value,
  { ifEmpty: blank, ifZero: zero, ...more }: RowOptions<NoInfer<Value>> = {},
): FieldRow {
  const instead = value === '' ? blank : value || isEmpty(value) ? undefined : zero
  return instead === undefined
    ? { label, value, ...more }
    : { label, value: undefined, ...more, ifMissing: instead }
}

/** A row that opens attachments: their ids, comma-separated, and their number where it was sent. */
export const filesRow = (
  label: string,
  files?: string | null,
  { count, title, ...more }: { count?: unknown; title?: string; half?: boolean; mayBeDeleted?: boolean } = {},
): FieldRow => ({ label, files, value: count, filesTitle: title, ...more })

/** An amount in its currency, each of which may be missing. */
export const priceRow = (
  label: string,
  value: unknown,
  currency?: string | null,
  more?: Pick<FieldRow, 'isTotal'>,
): FieldRow => fieldRow(label, value || '--', { unit: currency || '--', ...more })

/** Whether something holds, in a word. */
export const yesOrNo = (holds: boolean) => t(holds ? 'common.yes' : 'common.no')

export const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** The state of a document: that of its approval while there is one, which stands out, else its own. */
export function stateRow(
  label: string,
  row: ServerRecord<DocumentState>,
  own = byLanguage(row.status, row.statusEn),
): FieldRow {
  const approval = byLanguage(row.approveStatus, row.approveStatusEn)
  return approval ? fieldRow(label, approval, { state: 'flow' }) : fieldRow(label, own)
}

/** The rows line by line: two halves that follow each other share a line. */
export function groupHalves(rows: FieldRow[]) {
  const lines: FieldRow[][] = []
  for (const row of rows) {
    const line = lines.at(-1)
    if (row.half && line?.length === 1 && line[0].half) line.push(row)
    else lines.push([row])
  }
  return lines
}
