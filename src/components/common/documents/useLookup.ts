import { type EffectScope, getCurrentScope, reactive, shallowReactive, shallowRef, watch } from 'vue'

/** How the look-ups of one screen stand. */
interface Lookups {
  /** How many are under way. */
  waiting: number
  /** Those that were refused, each to be tried again. */
  refused: Set<() => unknown>
}

/** A screen makes its record and its look-ups in one setup, so the record finds them here. */
const lookups = new WeakMap<EffectScope, Lookups>()
export function lookupsHere() {
  const scope = getCurrentScope()
  const known = scope && lookups.get(scope)
  if (known) return known
  const made = reactive({ waiting: 0, refused: shallowReactive(new Set<() => unknown>()) })
  if (scope) lookups.set(scope, made)
  return made
}

/** A null among the lines of a document is no line: no screen has to look out for it. */
export function dropHoles(value: unknown) {
  if (typeof value !== 'object' || value === null) return
  const isLine = (one: unknown) => typeof one === 'object' && one !== null
  if (Array.isArray(value) && value.some(isLine)) value.splice(0, value.length, ...value.filter(isLine))
  Object.values(value).forEach(dropHoles)
}

/**
 * What is looked up for a record, such as the name behind one of its keys. It is nothing until the answer is there,
 * and again as soon as the record is gone; one that is read again keeps it until it is known anew. The document says
 * when a look-up was refused: what it can do without is asked for with `dataOf`.
 */
export function useLookup<Source extends object, Found>(
  source: () => Source | undefined,
  find: (source: Source) => Promise<Found | null | undefined>,
) {
  const found = shallowRef<Found>()
  const mine = lookupsHere()
  const again = () => look(source(), true)

  async function look(now: Source | undefined, isAwaited: boolean) {
    mine.refused.delete(again)
    if (!now) {
      found.value = undefined
      return
    }
    if (isAwaited) mine.waiting++
    try {
      const answer = await find(now)
      dropHoles(answer)
      if (now === source()) found.value = answer ?? undefined
    } catch {
      if (now !== source()) return
      found.value = undefined
      mine.refused.add(again)
    } finally {
      if (isAwaited) mine.waiting--
    }
  }
  // At once: a record never stands without its look-ups being counted.
  watch(source, (now, before) => look(now, !before), { immediate: true, flush: 'sync' })
  return found
}
