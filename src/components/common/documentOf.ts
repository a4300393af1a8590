import { type Component, defineComponent, h } from 'vue'
import type { OperationHistoryEntry } from '../../api/approval'
import type { Envelope } from '../../api/request'
import type { RouteName } from '../../routes'
import DocumentPage, { type Sheet } from './DocumentPage.vue'
import { type RecordKeys, useRecord } from './useRecord'

/** A document that is only read and decided on: where it comes from and what is shown of it. */
interface DocumentKind<Data extends object> {
  title: string
  ask: (id: string) => Promise<Envelope<Data>>
  /** By what its histories and its approval know it, if it has any. */
  keys?: (data: Partial<Data>, id: string) => RecordKeys
  /** Whose it is, and its number. */
  about?: (data: Partial<Data>) => [whose?: string | null, number?: string | null]
  /** What it says of itself, and whom it is about. */
  sheets: (data: Partial<Data>) => Sheet[]
  /** Reads the operations, where they are told in another way. */
  operations?: (id: string) => Promise<Envelope<OperationHistoryEntry[]>>
  /** The other documents that it opens. */
  opens?: RouteName[]
}

/** The screen of such documents. */
export const documentOf = <Data extends object>(kind: DocumentKind<Data>): Component =>
  defineComponent({
    needs: ['id'],
    keptFor: kind.opens,
    props: { id: { type: String, required: true } },
    setup({ id }) {
      const record = useRecord(
        () => kind.ask(id),
        (data) => kind.keys?.(data, id) ?? {},
      )
      return () => {
        const data = (record.data ?? {}) as Partial<Data>
        return h(DocumentPage, {
          title: kind.title,
          about: kind.about?.(data),
          record,
          sheets: kind.sheets(data),
          operations: kind.operations,
        })
      }
    },
  })
