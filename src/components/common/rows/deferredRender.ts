import { nextTick, onScopeDispose, type Ref, ref } from 'vue'
import { currentVisit } from '../../../app/navigation'
import { waitForIdle } from '../../../utils/idle'

interface DeferredPart {
  screen?: object
  isDue: Ref<boolean>
}
/** Long screens are drawn in slices of time, so that no tap waits: these parts are still to come, the top first. */
let waitingParts: DeferredPart[] = []

/** So many parts of a screen are drawn with it: more than it shows at first. */
const partsRenderedAtOnce = 10
let renderedParts = new WeakMap<object, number>()

/** Draws the next part. Those that it holds itself come before the others. */
async function renderNext() {
  const next = waitingParts.find(({ screen }) => screen === currentVisit.value) ?? waitingParts[0]
  const later = waitingParts.filter((turn) => turn !== next)
  waitingParts = []
  next.isDue.value = true
  await nextTick()
  waitingParts.push(...later)
}

let isRendering = false
async function renderInBackground() {
  if (isRendering) return
  isRendering = true
  await waitForIdle()
  while (waitingParts.length) {
    // Short enough for a tap not to be kept waiting.
    const end = performance.now() + 30
    while (waitingParts.length && performance.now() < end) await renderNext()
    await waitForIdle()
  }
  renderedParts = new WeakMap()
  isRendering = false
}

/** Whether a part of the screen is drawn yet. */
export function useDeferredRender() {
  const screen = currentVisit.value ?? renderedParts
  const before = renderedParts.get(screen) ?? 0
  renderedParts.set(screen, before + 1)
  const turn: DeferredPart = { screen, isDue: ref(before < partsRenderedAtOnce) }
  if (!turn.isDue.value) waitingParts.push(turn)
  onScopeDispose(() => {
    waitingParts = waitingParts.filter((one) => one !== turn)
  })
  renderInBackground()
  return turn.isDue
}

/** Draws all that still waits, such as the fields of a form that is to be checked. */
export async function renderAllDeferred() {
  while (waitingParts.length) {
    for (const turn of waitingParts.splice(0)) turn.isDue.value = true
    await nextTick()
  }
}
