import { nextTick, onScopeDispose, type Ref, ref, shallowReactive, watch } from 'vue'
import { lead, nameLayer, onTop, opener } from '../platform/keys'
import { sending } from './sending'
import { expired } from './session'
import { back, here, isUnderWay, onStep, router, waitFor } from './visits'

/** What lies open over the screen, the topmost last, and what had the focus before. */
const open = shallowReactive<{ shown: Ref<boolean>; from: Element | null }[]>([])

/** Whether something hides the screen from those who have it read out. */
export const covered = ref(false)
watch(
  () => open.at(-1),
  async (now, before) => {
    await nextTick()
    const top = onTop()
    covered.value = Boolean(top)
    if (before && !open.includes(before)) lead(before.from)
    nameLayer(top, now?.from)
    if (!top?.contains(document.activeElement)) lead(top)
  },
)

/** What the user would lose: whether something wasn't sent, and the screen with which it goes, if it goes with one. */
const losses = new Set<{ isUnsent: () => boolean; screen?: object; throwAway?: () => void }>()
export function askBeforeReload(isUnsent: () => boolean, screen?: object, throwAway?: () => void) {
  const loss = { isUnsent, screen, throwAway }
  losses.add(loss)
  onScopeDispose(() => losses.delete(loss), true)
}
/** Asks also before the screen is left, as that of a form. What must not stay behind is thrown away then. */
export const askBeforeLoss = (isUnsent: () => boolean, throwAway?: () => void) =>
  askBeforeReload(isUnsent, here.value, throwAway)
const atRisk = (everywhere = false) =>
  [...losses].filter(({ screen, isUnsent }) => (everywhere || screen === here.value) && isUnsent())
let maySurelyGo = async () => true
export function onLoss(ask: typeof maySurelyGo) {
  maySurelyGo = ask
}

/** Leaves the screen, or all there is: what the user hasn't sent isn't lost without a question. */
export async function leave(go: () => unknown = () => back(), everywhere = false) {
  const screen = here.value
  const lost = atRisk(everywhere)
  if ((lost.length && !(await maySurelyGo())) || here.value !== screen) return
  for (const { throwAway } of lost) throwAway?.()
  // The browser would ask once more.
  if (everywhere) losses.clear()
  go()
}

/** A page that goes, as when it is loaded anew, takes all with it: the browser asks then, in its own words. */
addEventListener('beforeunload', (going) => {
  // Older browsers ask for nothing else.
  if (sending.value || atRisk(true).length) going.returnValue = true
})

/**
 * Closes what is on top, or asks before something is lost. What is being sent keeps open what lies over the screen,
 * with the words that the user may need once more; nothing leads past an expired login.
 */
function closeTop() {
  if (sending.value) return true
  const top = open.at(-1)
  if (top) top.shown.value = false
  else if (expired.value) return true
  else if (atRisk().length) leave()
  else return false
  return true
}

/** The escape key of a keyboard: closes what is on top. */
export const pressEscape = () => open.length > 0 && closeTop()

/** The back key of a phone: closes what is on top, else goes back. False on the first screen, where it leaves the app. */
export function pressBack() {
  if (closeTop()) return true
  if (!here.value?.depth) return false
  back()
  return true
}

/**
 * A browser tells of its back key only after it has gone back, and not at all when that has left the page. So the
 * first screen gets a second entry below its own, as soon as something opens there.
 */
let hasFloor = false
function layFloor() {
  if (hasFloor || here.value?.depth) return
  hasFloor = true
  const { state } = history
  history.replaceState({ ...state, floor: true }, '')
  history.pushState({ ...state, floor: false }, '')
}

/** Settles the way back to where the back key has taken the page from. */
let returned: (() => void) | undefined

onStep((step) => {
  if (returned) {
    step.stopImmediatePropagation()
    returned()
    returned = undefined
    return
  }
  const onFloor = step.state?.floor && !here.value?.depth
  const steps = onFloor ? 1 : Number(router.options.history.state.position) - step.state?.position
  // A step that a tap began is not the back key.
  const isBackKey = onFloor || (steps > 0 && !isUnderWay())
  if (isBackKey && closeTop()) {
    step.stopImmediatePropagation()
    waitFor(
      new Promise((there) => {
        returned = there
      }),
    )
    history.go(steps)
  } else if (onFloor) {
    step.stopImmediatePropagation()
    hasFloor = false
    history.back()
  }
})

/** The flag of something that opens over the screen: the back key closes it first, and leaving the screen closes it. */
export function usePopup() {
  const shown = ref(false)
  const layer = { shown, from: document.activeElement }
  const forget = () => {
    const at = open.indexOf(layer)
    if (at >= 0) open.splice(at, 1)
  }
  const add = () => {
    layer.from = opener()
    open.push(layer)
    layFloor()
  }
  watch(shown, (now) => (now ? add() : forget()), { flush: 'sync' })
  watch(here, () => (shown.value = false), { flush: 'sync' })
  onScopeDispose(forget)
  return shown
}
