import { type Ref, shallowReactive } from 'vue'
import { currentVisit, delayNavigation, goBack, isNavigating, onPopState, router } from './navigation'
import { isSending } from './sending'
import { isLoginExpired } from './session'
import { findUnsaved, leaveScreen } from './unsavedInput'

/** The open popups, the topmost last, each with the element that opened it. */
export const openPopups = shallowReactive<{ isOpen: Ref<boolean>; trigger: Element | null }[]>([])

/**
 * Closes the topmost popup, or asks before unsaved input is lost. Returns false if nothing keeps the user on the screen.
 * While something is being sent, popups stay open: if it fails, the user needs their input again. And nothing goes back
 * behind the login form of an expired login.
 */
function interceptBack() {
  if (isSending.value) return true
  const top = openPopups.at(-1)
  if (top) top.isOpen.value = false
  else if (isLoginExpired.value) return true
  else if (findUnsaved().length) leaveScreen()
  else return false
  return true
}

export const handleEscapeKey = () => openPopups.length > 0 && interceptBack()

/** Android's back key in the native app. Returns false on the first screen, where it leaves the app. */
export function handleBackKey() {
  if (interceptBack()) return true
  if (!currentVisit.value?.depth) return false
  goBack()
  return true
}

/**
 * In a browser the back key fires `popstate` after the browser has gone back, and nothing if that leaves the page. So
 * the first screen gets a dummy entry below its own as soon as a popup opens there.
 */
let hasDummyEntry = false
export function addDummyEntry() {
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
  if (isBackKey && interceptBack()) {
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
