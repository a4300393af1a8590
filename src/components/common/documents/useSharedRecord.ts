import { nextTick, toRaw, watch } from 'vue'
import { mayHaveArrived } from '../../../api/request'
import { type FormerVersions, mergeChanges, remember } from './mergeChanges'
import type { LoadedRecord } from './useRecord'

type Fields = Record<string, unknown>

export interface SharedRecord {
  /** Merges what others have saved into the form. */
  merge(): Promise<void>
  /** Sends the form. Without an answer, later merges take into account that the request may have arrived. */
  send<Answer>(request: () => Promise<Answer>): Promise<Answer>
  /**
   * Whether a save may leave the line incomplete: it has been added since the form was opened, and the user hasn't changed
   * it. Somebody else may still be filling it in.
   */
  isOptional(line: object): boolean
}

/**
 * For a document that several people fill in at the same time, each on their own phone. The form sends the whole
 * document, which would overwrite what others have saved since it was loaded. So their changes are merged into it first.
 */
export function useSharedRecord<Data extends object>(
  record: Pick<LoadedRecord<Data>, 'data' | 'fetchLatest'>,
): SharedRecord {
  const data = () => toRaw(record.data ?? {}) as Fields
  let former: FormerVersions
  /** The ids of the lines that were there when the form was opened. A reload replaces the lines themselves. */
  let firstIds: Set<unknown> | undefined
  const setStored = (stored: FormerVersions['stored']) => {
    former = { stored, sent: new Map() }
  }
  watch(
    () => record.data,
    () => {
      setStored(remember(data()))
      if (record.data) firstIds ??= new Set([...former.stored.keys()].map(({ id }) => id))
    },
    { flush: 'sync', immediate: true },
  )
  return {
    async merge() {
      const latest = await record.fetchLatest()
      mergeChanges(data(), latest as Fields, former)
      // Watchers compute totals from the merged fields.
      await nextTick()
    },
    async send(request) {
      const sent = remember(data())
      former.sent = sent
      /** False if the request has also loaded the document again. */
      const isCurrent = () => former.sent === sent
      try {
        const answer = await request()
        if (isCurrent()) setStored(sent)
        return answer
      } catch (failure) {
        if (isCurrent() && !mayHaveArrived(failure)) former.sent = new Map()
        throw failure
      }
    },
    isOptional(line) {
      const fields = toRaw(line) as Fields
      const stored = former.stored.get(fields) ?? {}
      const isChanged = ([field, value]: [string, unknown]) =>
        Object(value) !== value && String(value ?? '') !== String(stored[field] ?? '')
      return Boolean(fields.id) && !firstIds?.has(fields.id) && !Object.entries(fields).some(isChanged)
    },
  }
}
