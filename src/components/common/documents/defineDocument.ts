import { defineComponent, h, watch } from 'vue'
import type { OperationHistoryEntry } from '../../../api/approval'
import type { Envelope } from '../../../api/request'
import type { RouteName } from '../../../routes'
import { useName } from '../rows/useLookup'
import DocumentPage, { type Group, type Line, type Sheet } from './DocumentPage.vue'
import { type RecordKeys, useRecord } from './useRecord'

/** A document that is only read and decided on: where it comes from and what is shown of it. */
export interface DocumentOptions<Data extends object, Name extends string = never> {
  title: string
  load: (id: string) => Promise<Envelope<Data>>
  /** By what its histories and its approval know it, if it has any. */
  keys?: (data: Partial<Data>, id: string) => RecordKeys
  /** Whose it is, and its number. */
  about?: (data: Partial<Data>) => [whose?: string | null, number?: string | null]
  /** The names that are looked up for it, each by itself, such as those of its currencies. */
  names?: Record<Name, (data: Data) => Promise<string | null | undefined>>
  /** What it says of itself, and whom it is about. */
  sheets: (data: Partial<Data>, names: Partial<Record<Name, string>>) => Sheet[]
  /** Reads the operations, where they are told in another way. Null where the server keeps none. */
  operations?: ((id: string, data?: Data) => Promise<Envelope<OperationHistoryEntry[]>>) | null
  /** The other documents that it opens. */
  opens?: RouteName[]
  /** Opens the form on which the user decides about it, where that shows more. */
  openDecision?: (id: string) => void
}

/** The groups of a sheet whose lines share nothing above them. It says so when there are none. */
export const singleGroup = (lines?: Line[] | null): Group[] => (lines?.length ? [{ lines }] : [])

/** The groups of a sheet that has a card for each row. */
export const groupPerRow = <Row>(rows: Row[] | null | undefined, line: (row: Row) => Line): Group[] =>
  (rows ?? []).map((row) => ({ lines: [line(row)] }))

/** The screen of such documents. */
export const defineDocument = <Data extends object, Name extends string = never>(
  kind: DocumentOptions<Data, Name>,
) =>
  defineComponent({
    requiredArgs: ['id'],
    keepAliveFor: kind.opens,
    props: { id: { type: String, required: true } },
    setup({ id }) {
      const record = useRecord(
        () => kind.load(id),
        (data) => kind.keys?.(data, id) ?? {},
      )
      watch(
        () => record.keys.taskId,
        (taskId) => taskId && kind.openDecision?.(id),
      )
      const document = () => record.data as Data | undefined
      const looks = Object.entries<(data: Data) => Promise<string | null | undefined>>(kind.names ?? {})
      const names = looks.map(([name, find]) => ({ name, found: useName(document, find) }))
      const known = () => Object.fromEntries(names.map(({ name, found }) => [name, found.value]))
      const { operations } = kind
      const readOperations = operations && ((key: string) => operations(key, document()))
      return () => {
        const data = document() ?? ({} as Partial<Data>)
        return h(DocumentPage, {
          title: kind.title,
          about: kind.about?.(data),
          record,
          sheets: kind.sheets(data, known() as Partial<Record<Name, string>>),
          operations: readOperations,
        })
      }
    },
  })
