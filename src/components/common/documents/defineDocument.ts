import { defineComponent, h, watch } from 'vue'
import type { OperationHistoryEntry } from '../../../api/approval'
import type { Envelope } from '../../../api/request'
import type { RouteName } from '../../../routes'
import { useName } from '../rows/useLookup'
import DocumentPage, { type Group, type Line, type Sheet } from './DocumentPage.vue'
import { type RecordKeys, useRecord } from './useRecord'

/** Describes the screen of a document that is read and approved, but not edited. */
export interface DocumentOptions<Data extends object, Name extends string = never> {
  title: string
  load: (id: string) => Promise<Envelope<Data>>
  keys?: (data: Partial<Data>, id: string) => RecordKeys
  /** See `ListPage`. */
  about?: (data: Partial<Data>) => [owner?: string | null, number?: string | null]
  /** Names that are loaded separately, such as those of its currencies. */
  names?: Record<Name, (data: Data) => Promise<string | null | undefined>>
  sheets: (data: Partial<Data>, names: Partial<Record<Name, string>>) => Sheet[]
  /** Loads the operation history, if the usual request doesn't fit. Null if there is none. */
  loadOperations?: ((id: string, data?: Data) => Promise<Envelope<OperationHistoryEntry[]>>) | null
  /** The screens that can be opened from here. Coming back from them restores this one. */
  opens?: RouteName[]
  /** Opens a form for the decision while the document waits for this user. */
  openDecision?: (id: string) => void
}

/** All lines in one group without a head; without lines the page for "no data" is shown. */
export const singleGroup = (lines?: Line[] | null): Group[] => (lines?.length ? [{ lines }] : [])

/** A group, and so a card, for each row. */
export const groupPerRow = <Row>(rows: Row[] | null | undefined, line: (row: Row) => Line): Group[] =>
  (rows ?? []).map((row) => ({ lines: [line(row)] }))

export const defineDocument = <Data extends object, Name extends string = never>(
  kind: DocumentOptions<Data, Name>,
) =>
  defineComponent({
    requiredArgs: ['id'],
    keepAliveFor: kind.opens,
    props: { id: { type: String, required: true } },
    setup({ id }) {
      const record = useRecord(() => kind.load(id), {
        keysOf: (data) => kind.keys?.(data, id) ?? {},
      })
      watch(
        () => record.keys.taskId,
        (taskId) => taskId && kind.openDecision?.(id),
      )
      const document = () => record.data as Data | undefined
      const lookups = Object.entries<(data: Data) => Promise<string | null | undefined>>(kind.names ?? {})
      const names = lookups.map(([name, fetchName]) => ({ name, result: useName(document, fetchName) }))
      const loadedNames = () => Object.fromEntries(names.map(({ name, result }) => [name, result.value]))
      const { loadOperations } = kind
      const loadWithData = loadOperations && ((key: string) => loadOperations(key, document()))
      return () => {
        const data = document() ?? ({} as Partial<Data>)
        return h(DocumentPage, {
          title: kind.title,
          about: kind.about?.(data),
          record,
          sheets: kind.sheets(data, loadedNames() as Partial<Record<Name, string>>),
          loadOperations: loadWithData,
        })
      }
    },
  })
