import { reactive } from 'vue'
import type { Envelope } from '../../../api/request'
import { currentVisit } from '../../../app/navigation'
import { registerStepCheck, StaleDocumentError } from '../steps/takeStep'

/** What a document is known by to its workflow and its histories. A key that it doesn't name, it never has. */
export interface RecordKeys {
  id?: string | null
  workflowId?: string | null
  /** The task that waits for this user, if any. */
  taskId?: string | null
}

/** What the frame of a document needs of it. */
export interface RecordStatus {
  /** The tab on show; none stands for the first. */
  tab: string
  readonly keys: RecordKeys
  /** It is still on its way. */
  readonly loading: boolean
  /** The server didn't give it. */
  hasFailed: boolean
  /** Reads it; nothing of a former one stays. */
  load(): Promise<void>
  /** Reads it again after it was refused. What the screen holds besides, such as picked files, stays. */
  retry(): Promise<void>
}
export interface LoadedRecord<Data> extends RecordStatus {
  /** The document as the user edits it; nothing until it has come. */
  data?: Data
  /** Reads it again after a step that the user stays for. What is on show stands until the answer is there. */
  refresh(): Promise<void>
  /**
   * The same where the server has added to it, such as the ids of new lines. Until that is known it counts as refused:
   * whatever was written without it would be added once more.
   */
  refreshOrFail(): Promise<void>
  /** What the server has by now, if that still offers the same step. What is on show stays. */
  fetchLatest(): Promise<Data>
}

/** One document: read when its screen opens, with the tab on show and what its workflow knows it by. */
export function useRecord<Data extends object>(
  ask: () => Promise<Envelope<Data>>,
  keysIn: (data: Partial<Data>) => RecordKeys = () => ({}),
  /** What it offers the user: whatever its buttons hang on. A step has been taken when that is no longer the same. */
  offers: (data: Data) => unknown = (data) => keysIn(data).taskId,
  /** Opens the screen that only shows it: a form is still led to by messages and old lists when it has gone on. */
  giveWay?: () => void,
) {
  const screen = currentVisit.value
  let turn = 0
  const offerIn = (data: Data) => String(offers(data) || '')
  /** As the server sent it last: forms write into the record. */
  let offer = ''
  async function read(isNeeded = false) {
    const mine = ++turn
    const answer = await ask().catch(() => undefined)
    if (mine !== turn) return
    if (answer?.data) {
      offer = offerIn(answer.data)
      if (giveWay && !offer && !record.data && currentVisit.value === screen) return giveWay()
      record.data = answer.data
    }
    record.hasFailed = !record.data || (isNeeded && !answer?.data)
  }
  const refreshOrFail = () => read(true)

  registerStepCheck(async () => {
    const { data } = await ask()
    return data && offer ? offerIn(data) !== offer : undefined
  })

  const record: LoadedRecord<Data> = reactive({
    data: undefined,
    tab: '',
    hasFailed: false,
    get keys() {
      return keysIn(record.data ?? {})
    },
    get loading() {
      return !record.data && !record.hasFailed
    },
    load() {
      record.data = undefined
      record.hasFailed = false
      return read()
    },
    retry: () => (record.data ? refreshOrFail() : record.load()),
    refresh: () => read(),
    refreshOrFail,
    async fetchLatest() {
      const { data } = await ask()
      if (!data || offerIn(data) !== offer) throw new StaleDocumentError()
      return data
    },
  })
  record.load()
  return record
}
