import { nextTick, onScopeDispose, ref, watch } from 'vue'
import { findTrigger, labelTopLayer, moveFocus, topLayer } from '../platform/keyboard'
import { addDummyEntry, openPopups } from './backNavigation'
import { currentVisit } from './navigation'

/** Whether a popup covers the screen: App.vue then hides the screen from screen readers. */
export const hasOverlay = ref(false)
watch(
  () => openPopups.at(-1),
  async (popup, previous) => {
    await nextTick()
    const top = topLayer()
    hasOverlay.value = Boolean(top)
    if (previous && !openPopups.includes(previous)) moveFocus(previous.trigger)
    labelTopLayer(top, popup?.trigger)
    if (!top?.contains(document.activeElement)) moveFocus(top)
  },
)

/** Returns the flag that opens and closes a popup. The back key closes it, and so does any navigation. */
export function usePopup() {
  const isOpen = ref(false)
  const popup = { isOpen, trigger: document.activeElement }
  const remove = () => {
    const index = openPopups.indexOf(popup)
    if (index >= 0) openPopups.splice(index, 1)
  }
  const add = () => {
    popup.trigger = findTrigger()
    openPopups.push(popup)
    addDummyEntry()
  }
  watch(isOpen, (value) => (value ? add() : remove()), { flush: 'sync' })
  watch(currentVisit, () => (isOpen.value = false), { flush: 'sync' })
  onScopeDispose(remove)
  return isOpen
}
