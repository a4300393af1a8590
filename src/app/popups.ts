import { nextTick, onScopeDispose, type Ref, ref, shallowReactive, watch } from 'vue'
import { findTrigger, labelTopLayer, moveFocus, topLayer } from '../platform/keyboard'
import { currentVisit, delayNavigation, goBack, isNavigating, onPopState, router } from './navigation'
import { isSending } from './sending'
import { isLoginExpired } from './session'

/** The open popups, the topmost last, each with the element that opened it. */
const openPopups = shallowReactive<{ isOpen: Ref<boolean>; trigger: Element | null }[]>([])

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

/** Input that may be lost. With a `screen` it is lost when that screen is left, else only when the page is reloaded. */
interface UnsavedInput {
  isUnsaved: () => boolean
  screen?: object
  discard?: () => void
}
const unsavedInputs = new Set<UnsavedInput>()
/** Asks the user before the page is reloaded or closed. */
export function warnBeforeReload(isUnsaved: () => boolean, screen?: object, discard?: () => void) {
  const input = { isUnsaved, screen, discard }
  unsavedInputs.add(input)
  onScopeDispose(() => unsavedInputs.delete(input), true)
}
/** Asks also before the current screen is left. `discard` runs if the user leaves all the same. */
export const warnIfUnsaved = (isUnsaved: () => boolean, discard?: () => void) =>
  warnBeforeReload(isUnsaved, currentVisit.value, discard)
const findUnsaved = (onAllScreens = false) =>
  [...unsavedInputs].filter(
    ({ screen, isUnsaved }) => (onAllScreens || screen === currentVisit.value) && isUnsaved(),
  )
let confirmLeaving = async () => true
export function onUnsavedChanges(confirm: typeof confirmLeaving) {
  confirmLeaving = confirm
}

/** Leaves the current screen, or the whole page. Asks first if unsaved input would be lost. */
export async function leaveScreen(leave: () => unknown = () => goBack(), isWholePage = false) {
  const screen = currentVisit.value
  const unsaved = findUnsaved(isWholePage)
  if ((unsaved.length && !(await confirmLeaving())) || currentVisit.value !== screen) return
  for (const { discard } of unsaved) discard?.()
  // Or `beforeunload` would ask a second time.
  if (isWholePage) unsavedInputs.clear()
  leave()
}

addEventListener('beforeunload', (event) => {
  // Older browsers ignore `preventDefault` here.
  if (isSending.value || findUnsaved(true).length) event.returnValue = true
})

/**
 * Closes the topmost popup, or asks before unsaved input is lost. Returns false if there was nothing to do.
 * While something is being sent, popups stay open: if it fails, the user needs their input again. And nothing goes back
 * behind the login form of an expired login.
 */
function closeTopPopup() {
  if (isSending.value) return true
  const top = openPopups.at(-1)
  if (top) top.isOpen.value = false
  else if (isLoginExpired.value) return true
  else if (findUnsaved().length) leaveScreen()
  else return false
  return true
}

export const handleEscapeKey = () => openPopups.length > 0 && closeTopPopup()

/** Android's back key in the native app. Returns false on the first screen, where it leaves the app. */
export function handleBackKey() {
  if (closeTopPopup()) return true
  if (!currentVisit.value?.depth) return false
  goBack()
  return true
}

/**
 * In a browser the back key fires `popstate` after the browser has gone back, and nothing if that leaves the page. So
 * the first screen gets a dummy entry below its own as soon as a popup opens there.
 */
let hasDummyEntry = false
function addDummyEntry() {
  if (hasDummyEntry || currentVisit.value?.depth) return
  hasDummyEntry = true
  const { state } = history
  history.replaceState({ ...state, isDummy: true }, '')
  history.pushState({ ...state, isDummy: false }, '')
}

/** Set while the browser returns to the entry that the back key has left. */
let onHistoryRestored: (() => void) | undefined

onPopState((event) => {
  if (onHistoryRestored) {
    event.stopImmediatePropagation()
    onHistoryRestored()
    onHistoryRestored = undefined
    return
  }
  const isOnDummy = event.state?.isDummy && !currentVisit.value?.depth
  const steps = isOnDummy ? 1 : Number(router.options.history.state.position) - event.state?.position
  // While `isNavigating`, the event comes from a tap and not from the back key.
  const isBackKey = isOnDummy || (steps > 0 && !isNavigating())
  if (isBackKey && closeTopPopup()) {
    event.stopImmediatePropagation()
    delayNavigation(
      new Promise((resolve) => {
        onHistoryRestored = resolve
      }),
    )
    history.go(steps)
  } else if (isOnDummy) {
    event.stopImmediatePropagation()
    hasDummyEntry = false
    history.back()
  }
})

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
