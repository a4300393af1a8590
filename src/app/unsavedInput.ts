import { onScopeDispose } from 'vue'
import { currentVisit, goBack } from './navigation'
import { isSending } from './sending'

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
export const findUnsaved = (onAllScreens = false) =>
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
  // Otherwise `beforeunload` would ask a second time.
  if (isWholePage) unsavedInputs.clear()
  leave()
}

addEventListener('beforeunload', (event) => {
  // Older browsers ignore `preventDefault` here.
  if (isSending.value || findUnsaved(true).length) event.returnValue = true
})
