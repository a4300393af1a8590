import { shallowRef, watch } from 'vue'
import { waitForPaint } from '../../../utils/idle'

/** Shown while a name is loading: "--" would mean that there is none. */
export const loadingMark = '…'

/**
 * Looks up additional data for a record, such as the name for one of its keys, without delaying the record itself.
 * Returns a ref with `meanwhile` until the answer arrives, and with undefined if the request fails. When the record is
 * reloaded, the previous result stays until the new one is there.
 */
export function useLookup<Source extends object, Result>(
  source: () => Source | undefined,
  lookUp: (source: Source) => Promise<Result | null | undefined>,
  meanwhile?: NoInfer<Result>,
) {
  const result = shallowRef<Result>()
  async function update(current?: Source) {
    result.value = current && (result.value ?? meanwhile)
    if (!current) return
    const answer = await lookUp(current).catch(() => undefined)
    if (current === source()) result.value = answer ?? undefined
  }
  // Synchronous, so that the result for one record is never shown beside the next one.
  watch(source, update, { immediate: true, flush: 'sync' })
  return result
}

/** Looks up a name. The request waits until the record has been rendered. */
export const useName = <Source extends object>(
  source: () => Source | undefined,
  lookUp: (source: Source) => Promise<string | null | undefined>,
) => useLookup(source, (current) => waitForPaint().then(() => lookUp(current)), loadingMark)
