import { nextTick, onScopeDispose, type Ref, ref } from 'vue'
import { currentVisit } from '../../../app/navigation'
import { waitForIdle } from '../../../utils/idle'

interface DeferredPart {
  screen?: object
  isDue: Ref<boolean>
}
/** The parts of long screens that aren't rendered yet, from top to bottom. */
let waitingParts: DeferredPart[] = []

/** How many parts are rendered together with their screen: more than fit into the viewport. */
const partsRenderedAtOnce = 10
let partCounts = new WeakMap<object, number>()

/** Renders the next part, on the current screen first. The parts inside it are rendered before the remaining ones. */
async function renderNext() {
  const next = waitingParts.find(({ screen }) => screen === currentVisit.value) ?? waitingParts[0]
  const remaining = waitingParts.filter((part) => part !== next)
  waitingParts = []
  next.isDue.value = true
  await nextTick()
  waitingParts.push(...remaining)
}

let isRendering = false
async function renderInBackground() {
  if (isRendering) return
  isRendering = true
  await waitForIdle()
  while (waitingParts.length) {
    // Work for at most 30 ms at a time, so that the browser can react to taps in between.
    const end = performance.now() + 30
    while (waitingParts.length && performance.now() < end) await renderNext()
    await waitForIdle()
  }
  partCounts = new WeakMap()
  isRendering = false
}

/**
 * For a component that a long screen contains many times. Returns a ref that tells whether the component should render
 * its content: at once for the first ones, and for the others as soon as the browser is idle.
 */
export function useDeferredRender() {
  const screen = currentVisit.value ?? partCounts
  const count = partCounts.get(screen) ?? 0
  partCounts.set(screen, count + 1)
  const part: DeferredPart = { screen, isDue: ref(count < partsRenderedAtOnce) }
  if (!part.isDue.value) waitingParts.push(part)
  onScopeDispose(() => {
    waitingParts = waitingParts.filter((other) => other !== part)
  })
  renderInBackground()
  return part.isDue
}

/** Renders all waiting parts now. A form needs this before its check, which only finds fields that are rendered. */
export async function renderAllDeferred() {
  while (waitingParts.length) {
    for (const part of waitingParts.splice(0)) part.isDue.value = true
    await nextTick()
  }
}
