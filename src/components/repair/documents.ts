import { defineComponent, h } from 'vue'
import type { RepairBill, RepairBillRecord, RepairHeader, RepairItem } from '../../api/repair'
import type { Envelope, Sent } from '../../api/request'
import { t } from '../../i18n'
import type { Sheet } from '../common/DocumentPage.vue'
import { type FieldRow, some } from '../common/fields'
import type { RecordKeys } from '../common/useRecord'
import RepairDocument from './RepairDocument.vue'

/** A kind of document: where it comes from and what is shown of it. */
export interface DocumentKind<Data extends object> {
  title: string
  ask: (query: { id: string }) => Promise<Envelope<Data>>
  keys: (document: Partial<Data>) => RecordKeys
  /** What it says of itself. */
  header: (document: Partial<Data>) => RepairHeader
  /** The server keeps no history of what was done with it. */
  unlogged?: boolean
  /** Lines that are asked for once the document says that it has them elsewhere. */
  linesElsewhere?: (document: Data, query: { id: string }) => Promise<RepairItem[] | null | undefined>
  sheets: (document: Partial<Data>, elsewhere?: RepairItem[]) => Sheet[]
}

export const documentOf = <Data extends object>(kind: DocumentKind<Data>) =>
  defineComponent({
    needs: ['id'],
    props: { id: { type: String, required: true } },
    render() {
      return h(RepairDocument<Data>, { kind, id: this.id })
    },
  })

/** The server sends some documents in parts and others in one piece. */
export const inParts = {
  keys: ({ info, taskId }: Sent<{ info: RecordKeys; taskId: string }>) => ({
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

export const percent = (discount: unknown, blank = '') => some(discount) && `${discount}${blank}%`
export const yesOrNo = (yes: boolean) => t(yes ? 'common.yes' : 'common.no')
/** A flag comes as a number, a text or true. */
export const isSet = (flag: unknown) => ['1', 'true'].includes(String(flag))

/** Whether a piece of work is done. */
export function completion(label: string, state: unknown): FieldRow {
  if (state === '1') return { label, value: t('已完工'), state: 'done' }
  if (state === '2') return { label, value: t('部分完工'), state: 'partly' }
  return { label, value: t('未完工'), state: 'open' }
}
