import { shallowRef, watch } from 'vue'
import { waitForPaint } from '../../../utils/idle'

/** Stands in place of a name that is still on its way: nobody is told that there is none. */
export const loadingMark = '…'

/**
 * What is looked up for a record, such as the name behind one of its keys. The document doesn't wait for it, and what
 * it can't be without it reads itself. Nothing stands for what was refused, and `meanwhile` for what may still come;
 * a record that is read again keeps what it had until that is known anew.
 */
export function useLookup<Source extends object, Found>(
  source: () => Source | undefined,
  find: (source: Source) => Promise<Found | null | undefined>,
  meanwhile?: NoInfer<Found>,
) {
  const found = shallowRef<Found>()
  async function look(now?: Source) {
    found.value = now && (found.value ?? meanwhile)
    if (!now) return
    const answer = await find(now).catch(() => undefined)
    if (now === source()) found.value = answer ?? undefined
  }
  // At once: nothing of a former record stands beside the next one.
  watch(source, look, { immediate: true, flush: 'sync' })
  return found
}

/** The same for a name. The record is drawn before it is asked for. */
export const useName = <Source extends object>(
  source: () => Source | undefined,
  find: (source: Source) => Promise<string | null | undefined>,
) => useLookup(source, (one) => waitForPaint().then(() => find(one)), loadingMark)
