import { shallowRef, watch } from 'vue'
import { memoizeAsync } from '../../../async'
import { t } from '../../../i18n'
import type { TreeEntry } from './DrillDownTreePicker.vue'

/**
 * Loads a tree that differs from ship to ship, whenever the ship changes. An answer for a previous ship is ignored.
 * After a failure, `load` tries again.
 */
export function useShipTree(
  ship: () => string | number | null | undefined,
  loadTree: (vesselId: string) => Promise<TreeEntry[]>,
) {
  const tree = shallowRef<TreeEntry[]>([])
  let loadCurrent: () => Promise<unknown> = async () => {}
  watch(
    ship,
    (vesselId) => {
      tree.value = []
      const loadForShip = memoizeAsync(async () => {
        const entries = vesselId ? await loadTree(String(vesselId)) : []
        if (loadCurrent === loadForShip) tree.value = entries
        return entries.length
      }, Boolean)
      loadCurrent = loadForShip
      loadForShip().catch(() => {})
    },
    { immediate: true },
  )
  /** Waits for the tree. If the ship changes in the meantime, waits for the tree of the new one. */
  async function load(): Promise<void> {
    const loadForShip = loadCurrent
    await loadForShip().catch((failure) => {
      if (loadForShip === loadCurrent) throw failure
    })
    if (loadForShip !== loadCurrent) await load()
  }
  return { tree, load }
}

/** Adds an entry for "all" to a tree, unless the tree is empty. */
export const withAllEntry = (entries: TreeEntry[], text: string, isLast?: boolean) => {
  if (!entries.length) return []
  const all = { text: t(text), value: '' }
  return isLast ? [...entries, all] : [all, ...entries]
}
