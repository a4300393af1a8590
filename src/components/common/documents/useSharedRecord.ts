import { nextTick, toRaw, watch } from 'vue'
import { type FormerVersions, mergeChanges, remember } from './mergeChanges'
import type { LoadedRecord } from './useRecord'

type Fields = Record<string, unknown>

export interface SharedRecord {
  /** Merges what others have saved into the form. */
  merge(): Promise<void>
  /** Remembers what is about to be sent. Call the returned function after the answer. */
  startSave(): (wasSaved?: boolean) => void
}

/**
 * For a document that several people fill in at the same time, each on their own phone. The form sends the whole
 * document, which would overwrite what others have saved since it was loaded. So their changes are merged into it first.
 */
export function useSharedRecord<Data extends object>(record: LoadedRecord<Data>): SharedRecord {
  const data = () => toRaw(record.data ?? {}) as Fields
  let former: FormerVersions
  const setStored = (stored: FormerVersions['stored']) => {
    former = { stored, sent: new Map() }
  }
  watch(
    () => record.data,
    () => setStored(remember(data())),
    { flush: 'sync', immediate: true },
  )
  return {
    async merge() {
      const latest = await record.fetchLatest()
      mergeChanges(data(), latest as Fields, former)
      former.sent = new Map()
      // Watchers compute totals from the merged fields.
      await nextTick()
    },
    startSave() {
      const sent = remember(data())
      former.sent = sent
      // Unless the document has been loaded again.
      return (wasSaved = true) => {
        if (former.sent !== sent) return
        if (wasSaved) setStored(sent)
        else former.sent = new Map()
      }
    },
  }
}
