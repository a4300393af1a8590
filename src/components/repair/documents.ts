import type { FlatRepairBill, RepairBillRecord, RepairHeader, RepairItem } from '../../api/repair'
import type { Envelope, ServerRecord } from '../../api/request'
import { t } from '../../i18n'
import { type DocumentOptions, defineDocument } from '../common/documents/defineDocument'
import type { RecordKeys } from '../common/documents/useRecord'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Defines the screen of a repair document. */
export const repairDocument = <Data extends object>({
  load,
  header,
  ...options
}: Omit<DocumentOptions<Data>, 'load' | 'about'> & {
  load: (query: { id: string }) => Promise<Envelope<Data>>
  /** The part of the record that holds the ship and the project. */
  header: (document: Partial<Data>) => RepairHeader
}) =>
  defineDocument<Data>({
    ...options,
    load: (id) => load({ id }),
    about: (document) => [header(document).vesselName, header(document).projectName],
  })

/** The server sends some documents as `{ info, details, taskId }` and others as one flat object. */
export const nestedRecord = {
  keys: ({ info, taskId }: ServerRecord<{ info: RecordKeys; taskId: string }>) => ({
    id: info?.id,
    workflowId: info?.workflowId,
    taskId,
  }),
  header: ({ info }: RepairBillRecord) => info ?? {},
}
export const flatRecord = {
  keys: ({ id, workflowId, taskId }: FlatRepairBill) => ({ id, workflowId, taskId }),
  header: (document: FlatRepairBill) => document,
}

export const percent = (discount: unknown) => (discount ? `${discount}%` : undefined)
/** The server sends a flag as a number, a text or a boolean. */
export const isSet = (flag: unknown) => ['1', 'true'].includes(String(flag))

/** The codes of the texts that bills store. */
const completionCodes: Record<string, string | undefined> = { 已完成: '1', 部分完成: '2', 未完成: '3' }

/** The text decides before the code, since bills use other codes for the same states. */
export function completionRow(label: string, { completionState, completionStateId }: RepairItem): FieldRow {
  const state = completionCodes[completionState ?? ''] ?? completionStateId
  if (state === '1') return fieldRow(label, t('已完工'), { state: 'done' })
  if (state === '2') return fieldRow(label, t('部分完工'), { state: 'partly' })
  return fieldRow(label, t('未完工'), { state: 'open' })
}
