import { reactive } from 'vue'
import type { Envelope } from '../../../api/request'
import { dropHoles, lookupsHere } from './useLookup'

/** What a document is known by to its workflow and its histories. A key that it doesn't name, it never has. */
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
  /** It is still on its way. */
  readonly loading: boolean
  /** The names that are looked up for it have come as well. */
  readonly complete: boolean
  /** Some of those names were refused. */
  readonly lacksNames: boolean
  /** Looks them up again; what the user has edited stays. */
  askNames(): void
  /** The server didn't give it. */
  refused: boolean
  /** Reads it; nothing of a former one stays. */
  load(): Promise<void>
}
export interface RecordOf<Data> extends ShownRecord {
  /** The document as the user edits it; nothing until it has come. */
  data?: Data
  /** Reads it again after a step that the user stays for. What is on show stands until the answer is there. */
  renew(): Promise<void>
}

/** One document: read when its screen opens, with the tab on show and what its workflow knows it by. */
export function useRecord<Data extends object>(
  ask: () => Promise<Envelope<Data>>,
  keysIn: (data: Partial<Data>) => RecordKeys = () => ({}),
) {
  const lookups = lookupsHere()
  let turn = 0
  async function read() {
    const mine = ++turn
    const answer = await ask().catch(() => undefined)
    if (mine !== turn) return
    dropHoles(answer?.data)
    if (answer?.data) record.data = answer.data
    record.refused = !record.data
  }
  const record: RecordOf<Data> = reactive({
    data: undefined,
    tab: '',
    refused: false,
    get keys() {
      return keysIn(record.data ?? {})
    },
    get loading() {
      return !record.data && !record.refused
    },
    get complete() {
      return Boolean(record.data) && !lookups.waiting
    },
    get lacksNames() {
      return lookups.refused.size > 0
    },
    askNames() {
      for (const again of [...lookups.refused]) again()
    },
    load() {
      record.data = undefined
      record.refused = false
      return read()
    },
    renew: read,
  })
  record.load()
  return record
}
