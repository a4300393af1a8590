import { nextTick, toRaw, watch } from 'vue'
import { mergeChanges, rememberAncestor } from './mergeChanges'
import type { LoadedRecord } from './useRecord'

/**
 * For a document that several people fill in at the same time, each on their own phone. The form sends the whole
 * document, which would overwrite what others have saved since it was loaded. So it first awaits the returned function,
 * which merges their changes into it.
 */
export function useSharedRecord<Data extends object>(record: LoadedRecord<Data>) {
  watch(
    () => record.data,
    (data) => rememberAncestor(toRaw(data)),
    { flush: 'sync' },
  )
  return async () => {
    const latest = await record.fetchLatest()
    if (record.data) mergeChanges(record.data as Record<string, unknown>, latest as Record<string, unknown>)
    // Watchers compute totals from the merged fields.
    await nextTick()
  }
}
