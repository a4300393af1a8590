import { defineComponent, h, proxyRefs } from 'vue'
import type { OperationHistoryEntry } from '../../../api/approval'
import type { Envelope } from '../../../api/request'
import type { RouteName } from '../../../routes'
import DocumentPage, { type Sheet } from './DocumentPage.vue'
import { useLookup } from './useLookup'
import { type RecordKeys, useRecord } from './useRecord'

type Look<Data, Found = unknown> = (data: Data, id: string) => Promise<Found | null | undefined>

/** A document that is only read and decided on: where it comes from and what is shown of it. */
export interface DocumentKind<Data extends object, Found extends object = object> {
  title: string
  ask: (id: string) => Promise<Envelope<Data>>
  /** By what its histories and its approval know it, if it has any. */
  keys?: (data: Partial<Data>, id: string) => RecordKeys
  /** Whose it is, and its number. */
  about?: (data: Partial<Data>) => [whose?: string | null, number?: string | null]
  /** What is looked up for it, each by itself, such as the names of its currencies. */
  looks?: { [Name in keyof Found]: Look<Data, Found[Name]> }
  /** What it says of itself, and whom it is about. */
  sheets: (data: Partial<Data>, found: Partial<Found>) => Sheet[]
  /** Reads the operations, where they are told in another way. */
  operations?: (id: string, data?: Data) => Promise<Envelope<OperationHistoryEntry[]>>
  /** The server keeps no operations. */
  unlogged?: boolean
  /** The other documents that it opens. */
  opens?: RouteName[]
}

/** The screen of such documents. */
export const documentOf = <Data extends object, Found extends object = object>(
  kind: DocumentKind<Data, Found>,
) =>
  defineComponent({
    needs: ['id'],
    keptFor: kind.opens,
    props: { id: { type: String, required: true } },
    setup({ id }) {
      const record = useRecord(
        () => kind.ask(id),
        (data) => kind.keys?.(data, id) ?? {},
      )
      const document = () => record.data as Data | undefined
      const looks = Object.entries((kind.looks ?? {}) as Record<string, Look<Data>>)
      const found = proxyRefs(
        Object.fromEntries(
          looks.map(([name, find]) => [name, useLookup(document, (data) => find(data, id))]),
        ),
      ) as Partial<Found>
      const { operations } = kind
      const readOperations = operations && ((key: string) => operations(key, document()))
      return () => {
        const data = document() ?? ({} as Partial<Data>)
        return h(DocumentPage, {
          title: kind.title,
          about: kind.about?.(data),
          record,
          sheets: kind.sheets(data, found),
          operations: readOperations,
          unlogged: kind.unlogged,
        })
      }
    },
  })
