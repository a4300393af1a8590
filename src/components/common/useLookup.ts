import { type EffectScope, getCurrentScope, type Ref, ref, shallowRef, watch } from 'vue'

/** How many names each screen still waits for. A screen makes its record and its look-ups in one setup. */
const waiting = new WeakMap<EffectScope, Ref<number>>()
export function lookupsHere() {
  const scope = getCurrentScope()
  const count = (scope && waiting.get(scope)) ?? ref(0)
  if (scope) waiting.set(scope, count)
  return count
}

/**
 * What is looked up for a record, such as the name behind one of its keys. It is nothing until the answer is there,
 * and again as soon as the record is gone; one that is read again keeps it until it is known anew.
 */
export function useLookup<Source extends object, Found>(
  source: () => Source | undefined,
  find: (source: Source) => Promise<Found | undefined>,
) {
  const found = shallowRef<Found>()
  const lookups = lookupsHere()
  watch(
    source,
    async (now, before) => {
      if (!now) found.value = undefined
      if (!now) return
      const isFirst = !before
      if (isFirst) lookups.value++
      const answer = await find(now).catch(() => undefined)
      if (now === source()) found.value = answer
      if (isFirst) lookups.value--
    },
    // At once: a record never stands without its look-ups being counted.
    { immediate: true, flush: 'sync' },
  )
  return found
}
