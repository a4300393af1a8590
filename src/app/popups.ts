import { nextTick, onScopeDispose, type Ref, ref, shallowReactive, watch } from 'vue'
import { findTrigger, labelTopLayer, moveFocus, topLayer } from '../platform/keyboard'
import { currentVisit, delayNavigation, goBack, isNavigating, onHistoryStep, router } from './navigation'
import { isSending } from './sending'
import { isLoginExpired } from './session'

/** What lies open over the screen, the topmost last, and what had the focus before. */
const openPopups = shallowReactive<{ shown: Ref<boolean>; from: Element | null }[]>([])

/** Whether something hides the screen from those who have it read out. */
export const hasOverlay = ref(false)
watch(
  () => openPopups.at(-1),
  async (now, before) => {
    await nextTick()
    const top = topLayer()
    hasOverlay.value = Boolean(top)
    if (before && !openPopups.includes(before)) moveFocus(before.from)
    labelTopLayer(top, now?.from)
    if (!top?.contains(document.activeElement)) moveFocus(top)
  },
)

/** What the user would lose: whether something wasn't sent, and the screen with which it goes, if it goes with one. */
const unsavedSources = new Set<{ isUnsent: () => boolean; screen?: object; throwAway?: () => void }>()
export function warnBeforeReload(isUnsent: () => boolean, screen?: object, throwAway?: () => void) {
  const loss = { isUnsent, screen, throwAway }
  unsavedSources.add(loss)
  onScopeDispose(() => unsavedSources.delete(loss), true)
}
/** Asks also before the screen is left, as that of a form. What must not stay behind is thrown away then. */
export const warnIfUnsaved = (isUnsent: () => boolean, throwAway?: () => void) =>
  warnBeforeReload(isUnsent, currentVisit.value, throwAway)
const findUnsaved = (everywhere = false) =>
  [...unsavedSources].filter(
    ({ screen, isUnsent }) => (everywhere || screen === currentVisit.value) && isUnsent(),
  )
let confirmLeaving = async () => true
export function onUnsavedChanges(ask: typeof confirmLeaving) {
  confirmLeaving = ask
}

/** Leaves the screen, or all there is: what the user hasn't sent isn't lost without a question. */
export async function leaveScreen(go: () => unknown = () => goBack(), everywhere = false) {
  const screen = currentVisit.value
  const lost = findUnsaved(everywhere)
  if ((lost.length && !(await confirmLeaving())) || currentVisit.value !== screen) return
  for (const { throwAway } of lost) throwAway?.()
  // The browser would ask once more.
  if (everywhere) unsavedSources.clear()
  go()
}

/** A page that goes, as when it is loaded anew, takes all with it: the browser asks then, in its own words. */
addEventListener('beforeunload', (going) => {
  // Older browsers ask for nothing else.
  if (isSending.value || findUnsaved(true).length) going.returnValue = true
})

/**
 * Closes what is on top, or asks before something is lost. What is being sent keeps open what lies over the screen,
 * with the words that the user may need once more; nothing leads past an expired login.
 */
function closeTopPopup() {
  if (isSending.value) return true
  const top = openPopups.at(-1)
  if (top) top.shown.value = false
  else if (isLoginExpired.value) return true
  else if (findUnsaved().length) leaveScreen()
  else return false
  return true
}

/** The escape key of a keyboard: closes what is on top. */
export const handleEscapeKey = () => openPopups.length > 0 && closeTopPopup()

/** The back key of a phone: closes what is on top, else goes back. False on the first screen, where it leaves the app. */
export function handleBackKey() {
  if (closeTopPopup()) return true
  if (!currentVisit.value?.depth) return false
  goBack()
  return true
}

/**
 * A browser tells of its back key only after it has gone back, and not at all when that has left the page. So the
 * first screen gets a second entry below its own, as soon as something opens there.
 */
let hasDummyEntry = false
function addDummyEntry() {
  if (hasDummyEntry || currentVisit.value?.depth) return
  hasDummyEntry = true
  const { state } = history
  history.replaceState({ ...state, floor: true }, '')
  history.pushState({ ...state, floor: false }, '')
}

/** Settles the way back to where the back key has taken the page from. */
let onHistoryRestored: (() => void) | undefined

onHistoryStep((step) => {
  if (onHistoryRestored) {
    step.stopImmediatePropagation()
    onHistoryRestored()
    onHistoryRestored = undefined
    return
  }
  const onFloor = step.state?.floor && !currentVisit.value?.depth
  const steps = onFloor ? 1 : Number(router.options.history.state.position) - step.state?.position
  // A step that a tap began is not the back key.
  const isBackKey = onFloor || (steps > 0 && !isNavigating())
  if (isBackKey && closeTopPopup()) {
    step.stopImmediatePropagation()
    delayNavigation(
      new Promise((there) => {
        onHistoryRestored = there
      }),
    )
    history.go(steps)
  } else if (onFloor) {
    step.stopImmediatePropagation()
    hasDummyEntry = false
    history.back()
  }
})

/** The flag of something that opens over the screen: the back key closes it first, and leaving the screen closes it. */
export function usePopup() {
  const shown = ref(false)
  const layer = { shown, from: document.activeElement }
  const forget = () => {
    const at = openPopups.indexOf(layer)
    if (at >= 0) openPopups.splice(at, 1)
  }
  const add = () => {
    layer.from = findTrigger()
    openPopups.push(layer)
    addDummyEntry()
  }
  watch(shown, (now) => (now ? add() : forget()), { flush: 'sync' })
  watch(currentVisit, () => (shown.value = false), { flush: 'sync' })
  onScopeDispose(forget)
  return shown
}
