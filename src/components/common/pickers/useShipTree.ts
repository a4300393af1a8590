import { shallowRef, watch } from 'vue'
import { memoizeAsync } from '../../../async'
import { t } from '../../../i18n'
import type { TreeEntry } from './DrillDownTreePicker.vue'

/**
 * A tree that each ship has of its own. What comes late for one is never offered for another; what didn't come can be
 * asked for again.
 */
export function useShipTree(
  ship: () => string | number | null | undefined,
  read: (vesselId: string) => Promise<TreeEntry[]>,
) {
  const tree = shallowRef<TreeEntry[]>([])
  let load: () => Promise<unknown> = async () => {}
  watch(
    ship,
    (vesselId) => {
      tree.value = []
      const mine = memoizeAsync(async () => {
        const entries = vesselId ? await read(String(vesselId)) : []
        if (load === mine) tree.value = entries
        return entries.length
      }, Boolean)
      load = mine
      mine().catch(() => {})
    },
    { immediate: true },
  )
  /** Waits for the tree: for another ship's when that has been chosen meanwhile. */
  async function wait(): Promise<void> {
    const mine = load
    await mine().catch((failure) => {
      if (mine === load) throw failure
    })
    if (mine !== load) await wait()
  }
  return { tree, load: wait }
}

/** The entry that stands for all the others. Without others there is none. */
export const withAllEntry = (entries: TreeEntry[], text: string, isLast?: boolean) => {
  if (!entries.length) return []
  const all = { text: t(text), value: '' }
  return isLast ? [...entries, all] : [all, ...entries]
}
