import { reactive } from 'vue'
import type { Envelope } from '../../api/request'

/** What a document is known by to its workflow and its histories. */
export interface RecordKeys {
  id?: string | null
  workflowId?: string | null
  /** The task that waits for this user, if any. */
  taskId?: string | null
}

/** What the frame of a document needs of it. */
export interface ShownRecord {
  /** The tab on show; none stands for the first. */
  tab: string
  readonly keys: RecordKeys
  /** The server didn't give it. */
  refused: boolean
  load(): Promise<void>
}
export interface RecordOf<Data> extends ShownRecord {
  /** The document as the user edits it; nothing until it has come. */
  data?: Data
}

/** One document: read when its screen opens, with the tab on show and what its workflow knows it by. */
export function useRecord<Data extends object>(
  ask: () => Promise<Envelope<Data>>,
  keysIn: (data: Data) => RecordKeys = () => ({}),
) {
  let turn = 0
  const record: RecordOf<Data> = reactive({
    data: undefined,
    tab: '',
    refused: false,
    get keys() {
      return record.data ? keysIn(record.data) : {}
    },
    async load() {
      const mine = ++turn
      record.data = undefined
      record.refused = false
      const answer = await ask().catch(() => undefined)
      if (mine !== turn) return
      record.data = answer?.data ?? undefined
      record.refused = !answer
    },
  })
  record.load()
  return record
}
