import { rowsOf } from '../../api/request'
import type { SelfInspectionItemRecord, SelfInspectionRecord } from '../../api/system'
import { operator } from '../../app/account'
import { today } from '../../utils/dates'

/** What a check can come to, by the code that is stored. */
export const results: Record<string, { word: string; state: string }> = {
  1: { word: 'systemModular.systemSecurity.qualified', state: 'is-done' },
  2: { word: 'systemModular.systemSecurity.partiallyQualified', state: 'is-partly' },
  3: { word: 'systemModular.systemSecurity.unqualified', state: 'is-open' },
}

export const itemsOf = (record: SelfInspectionRecord) =>
  rowsOf(record.children).flatMap((subject) => rowsOf(subject.children))

/** What the user enters, of the whole checklist and of each check. */
const entered = [
  ...['inspectionDate', 'inspectionResult', 'inspectionUser', 'remarks', 'appendixFileUrl'],
  ...['makeDate', 'makeUser'],
]
const entriesOf = (record: SelfInspectionRecord): Record<string, unknown>[] => [
  record,
  ...rowsOf(record.children).flatMap((subject) => [{ item: subject.item }, ...rowsOf(subject.children)]),
]
/** Each with what is checked, since the server may keep the subjects and their checks in another order. */
export const serializeEntries = (record: SelfInspectionRecord) =>
  JSON.stringify(entriesOf(record).map((one) => ['item', ...entered].map((field) => one[field] ?? '')))
/** Puts what the user has entered into the same checklist as the server has it. */
export function copyEntries(stored: SelfInspectionRecord, record: SelfInspectionRecord) {
  const now = entriesOf(record)
  for (const [place, one] of entriesOf(stored).entries())
    for (const field of entered) if (field in now[place]) one[field] = now[place][field]
  return stored
}

/** Who didn't find everything in order says why. Gives what to tell who doesn't. */
export const missingRemarks = ({ inspectionResult }: SelfInspectionItemRecord) =>
  (inspectionResult === '2' || inspectionResult === '3') && "检查结果为'部分合格'或'不合格'时，请填写备注"

/** Takes the answer to a check, or takes it back when it is given again. Who answers has inspected it, today. */
export function toggleResult(item: SelfInspectionItemRecord, result: string) {
  item.inspectionUser ||= operator()
  item.inspectionDate ||= today()
  item.inspectionResult = item.inspectionResult === result ? '' : result
}
