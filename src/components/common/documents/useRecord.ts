import { reactive } from 'vue'
import type { Envelope } from '../../../api/request'
import { here } from '../../../app/visits'
import { GoneOn, lookForSteps } from '../steps/takeStep'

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
  /** The server didn't give it. */
  refused: boolean
  /** Reads it; nothing of a former one stays. */
  load(): Promise<void>
  /** Reads it again after it was refused. What the screen holds besides, such as picked files, stays. */
  retry(): Promise<void>
}
export interface RecordOf<Data> extends ShownRecord {
  /** The document as the user edits it; nothing until it has come. */
  data?: Data
  /** Reads it again after a step that the user stays for. What is on show stands until the answer is there. */
  renew(): Promise<void>
  /**
   * The same where the server has added to it, such as the ids of new lines. Until that is known it counts as refused:
   * whatever was written without it would be added once more.
   */
  follow(): Promise<void>
  /** What the server has by now, if that still offers the same step. What is on show stays. */
  latest(): Promise<Data>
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
  const screen = here.value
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
      if (giveWay && !offer && !record.data && here.value === screen) return giveWay()
      record.data = answer.data
    }
    record.refused = !record.data || (isNeeded && !answer?.data)
  }
  const follow = () => read(true)

  lookForSteps(async () => {
    const { data } = await ask()
    return data && offer ? offerIn(data) !== offer : undefined
  })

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
    load() {
      record.data = undefined
      record.refused = false
      return read()
    },
    retry: () => (record.data ? follow() : record.load()),
    renew: () => read(),
    follow,
    async latest() {
      const { data } = await ask()
      if (!data || offerIn(data) !== offer) throw new GoneOn()
      return data
    },
  })
  record.load()
  return record
}
