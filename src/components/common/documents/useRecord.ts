import { reactive } from 'vue'
import type { Envelope } from '../../../api/request'
import { currentVisit } from '../../../app/navigation'
import { registerStepCheck, StaleDocumentError } from '../steps/takeStep'

/**
 * The ids with which the workflow and the histories of a record are requested. A kind of record that never has one of
 * them leaves out the key; then the tab of that history isn't shown while the record loads, either.
 */
export interface RecordKeys {
  id?: string | null
  workflowId?: string | null
  /** The task that waits for this user, if any. */
  taskId?: string | null
}

/** What `ListPage` needs to know about a record. */
export interface RecordStatus {
  /** The active tab; empty for the first one. */
  tab: string
  readonly keys: RecordKeys
  readonly loading: boolean
  hasFailed: boolean
  /** Clears the data and loads it. */
  load(): Promise<void>
  /** Loads it again after a failure, and keeps what else the screen holds, such as picked files. */
  retry(): Promise<void>
}
export interface LoadedRecord<Data> extends RecordStatus {
  /** The record, which forms edit in place. Undefined until it has loaded. */
  data?: Data
  /** Reloads after a step that keeps the screen open. The old data stays until the new data arrives. */
  refresh(): Promise<void>
  /**
   * Reloads when the next save needs something that the server has added, such as the ids of new lines. `hasFailed` is
   * set if the request fails: a save without the ids would add the lines again.
   */
  refreshOrFail(): Promise<void>
  /** Returns the server's version and leaves `data` alone. Throws if the server no longer offers the same step. */
  fetchLatest(): Promise<Data>
}

interface RecordOptions<Data> {
  keysOf?: (data: Partial<Data>) => RecordKeys
  /** Whatever the buttons depend on. If it has changed after a failed request, the step was taken all the same. */
  stepOf?: (data: Data) => unknown
  /** Opens the read-only screen in place of a form without a step to take, which old messages and lists still open. */
  openReadOnly?: () => void
}

/** Loads a record when its screen opens, and holds its state: data, active tab and ids. */
export function useRecord<Data extends object>(
  request: () => Promise<Envelope<Data>>,
  { keysOf = () => ({}), stepOf = (data) => keysOf(data).taskId, openReadOnly }: RecordOptions<Data> = {},
) {
  const screen = currentVisit.value
  let lastRequestId = 0
  const stepTextOf = (data: Data) => String(stepOf(data) || '')
  /** The step in the last answer. It can't be read from `record.data`, which forms edit. */
  let offeredStep = ''
  async function fetchData(isRequired = false) {
    const requestId = ++lastRequestId
    const answer = await request().catch(() => undefined)
    if (requestId !== lastRequestId) return
    if (answer?.data) {
      offeredStep = stepTextOf(answer.data)
      if (openReadOnly && !offeredStep && !record.data && currentVisit.value === screen) return openReadOnly()
      record.data = answer.data
    }
    record.hasFailed = !record.data || (isRequired && !answer?.data)
  }
  const refreshOrFail = () => fetchData(true)

  registerStepCheck(async () => {
    const { data } = await request()
    if (!data || !offeredStep) return 'unknown'
    return stepTextOf(data) === offeredStep ? 'not taken' : 'taken'
  })

  const record: LoadedRecord<Data> = reactive({
    data: undefined,
    tab: '',
    hasFailed: false,
    get keys() {
      return keysOf(record.data ?? {})
    },
    get loading() {
      return !record.data && !record.hasFailed
    },
    load() {
      record.data = undefined
      record.hasFailed = false
      return fetchData()
    },
    retry: () => (record.data ? refreshOrFail() : record.load()),
    refresh: () => fetchData(),
    refreshOrFail,
    async fetchLatest() {
      const { data } = await request()
      if (!data || stepTextOf(data) !== offeredStep) throw new StaleDocumentError()
      return data
    },
  })
  record.load()
  return record
}
