import type { RepairBill, RepairBillRecord, RepairHeader, RepairItem } from '../../api/repair'
import type { Envelope, ServerRecord } from '../../api/request'
import { t } from '../../i18n'
import { type DocumentOptions, defineDocument } from '../common/documents/defineDocument'
import type { RecordKeys } from '../common/documents/useRecord'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** The screen of a document of a repair. */
export const repairDocument = <Data extends object>({
  ask: load,
  header,
  ...own
}: Omit<DocumentOptions<Data>, 'load' | 'about'> & {
  ask: (query: { id: string }) => Promise<Envelope<Data>>
  /** What it says of itself. */
  header: (document: Partial<Data>) => RepairHeader
}) =>
  defineDocument<Data>({
    ...own,
    load: (id) => load({ id }),
    about: (document) => [header(document).vesselName, header(document).projectName],
  })

/** The server sends some documents in parts and others in one piece. */
export const inParts = {
  keys: ({ info, taskId }: ServerRecord<{ info: RecordKeys; taskId: string }>) => ({
    id: info?.id,
    workflowId: info?.workflowId,
    taskId,
  }),
  header: ({ info }: RepairBillRecord) => info ?? {},
}
export const inOnePiece = {
  keys: ({ id, workflowId, taskId }: RepairBill) => ({ id, workflowId, taskId }),
  header: (document: RepairBill) => document,
}

export const percent = (discount: unknown) => (discount ? `${discount}%` : undefined)
/** A flag comes as a number, a text or true. */
export const isSet = (flag: unknown) => ['1', 'true'].includes(String(flag))

/** The words that a bill is filled in with. */
const states: Record<string, string | undefined> = { 已完成: '1', 部分完成: '2', 未完成: '3' }

/** Whether a piece of work is done. Its word counts before its code: the same codes mean others in a bill. */
export function completion(label: string, { completionState, completionStateId }: RepairItem): FieldRow {
  const state = states[completionState ?? ''] ?? completionStateId
  if (state === '1') return fieldRow(label, t('已完工'), { state: 'done' })
  if (state === '2') return fieldRow(label, t('部分完工'), { state: 'partly' })
  return fieldRow(label, t('未完工'), { state: 'open' })
}
