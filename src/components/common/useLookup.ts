import { shallowRef, watch } from 'vue'

/**
 * What is looked up for a record, such as the name behind one of its keys. It is nothing until the answer is there,
 * and again as soon as the record is another one.
 */
export function useLookup<Source extends object, Found>(
  source: () => Source | undefined,
  find: (source: Source) => Promise<Found | undefined>,
) {
  const found = shallowRef<Found>()
  watch(
    source,
    async (now) => {
      found.value = undefined
      if (!now) return
      const answer = await find(now).catch(() => undefined)
      if (now === source()) found.value = answer
    },
    { immediate: true },
  )
  return found
}
