import { shallowRef, watch } from 'vue'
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
  async function load() {
    const vesselId = ship()
    tree.value = []
    const entries = vesselId ? await read(String(vesselId)) : []
    if (vesselId === ship()) tree.value = entries
  }
  watch(ship, () => load().catch(() => {}), { immediate: true })
  return { tree, load }
}

/** The entry that stands for all the others. Without others there is none. */
export const withAll = (entries: TreeEntry[], text: string, isLast?: boolean) => {
  if (!entries.length) return []
  const all = { text: t(text), value: '' }
  return isLast ? [...entries, all] : [all, ...entries]
}
