import { rowsOf } from '../../api/request'
import type { SelfInspectionItemRecord, SelfInspectionRecord } from '../../api/system'
import { operator } from '../../app/account'
import { today } from '../../utils/dates'

/** The possible results of a check, by the stored code. */
export const results: Record<string, { word: string; state: string }> = {
  1: { word: 'systemModular.systemSecurity.qualified', state: 'is-done' },
  2: { word: 'systemModular.systemSecurity.partiallyQualified', state: 'is-partly' },
  3: { word: 'systemModular.systemSecurity.unqualified', state: 'is-open' },
}

export const itemsOf = (record: SelfInspectionRecord) =>
  rowsOf(record.children).flatMap((subject) => rowsOf(subject.children))

/** The fields that the user fills in, in the checklist itself and in its checks. */
const editableFields = [
  ...['inspectionDate', 'inspectionResult', 'inspectionUser', 'remarks', 'appendixFileUrl'],
  ...['makeDate', 'makeUser'],
]
/** The checklist itself, then each subject followed by its checks. */
const entriesOf = (record: SelfInspectionRecord): Record<string, unknown>[] => [
  record,
  ...rowsOf(record.children).flatMap((subject) => [{ item: subject.item }, ...rowsOf(subject.children)]),
]
/** Returns the user's input as text, with the name of each check: the server may store them in another order. */
export const serializeEntries = (record: SelfInspectionRecord) =>
  JSON.stringify(
    entriesOf(record).map((entry) => ['item', ...editableFields].map((field) => entry[field] ?? '')),
  )
/** Copies the user's input into the server's version of the same checklist. */
export function copyEntries(stored: SelfInspectionRecord, record: SelfInspectionRecord) {
  const sources = entriesOf(record)
  for (const [index, target] of entriesOf(stored).entries())
    for (const field of editableFields) if (field in sources[index]) target[field] = sources[index][field]
  return stored
}

/** A check that isn't fully qualified needs a remark. Returns the error message if it is missing. */
export const missingRemarks = ({ inspectionResult }: SelfInspectionItemRecord) =>
  (inspectionResult === '2' || inspectionResult === '3') && "检查结果为'部分合格'或'不合格'时，请填写备注"

/** Sets the result of a check, or clears it if it is tapped again. Inspector and date default to the user and today. */
export function toggleResult(item: SelfInspectionItemRecord, result: string) {
  item.inspectionUser ||= operator()
  item.inspectionDate ||= today()
  item.inspectionResult = item.inspectionResult === result ? '' : result
}
