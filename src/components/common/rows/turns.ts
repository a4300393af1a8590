import { nextTick, onScopeDispose, type Ref, ref } from 'vue'
import { here } from '../../../app/visits'
import { idle } from '../../../utils/idle'

interface Turn {
  screen?: object
  isDue: Ref<boolean>
}
/** Long screens are drawn in slices of time, so that no tap waits: these parts are still to come, the top first. */
let waiting: Turn[] = []

/** So many parts of a screen are drawn with it: more than it shows at first. */
const atOnce = 10
let drawn = new WeakMap<object, number>()

/** Draws the next part. Those that it holds itself come before the others. */
async function drawNext() {
  const next = waiting.find(({ screen }) => screen === here.value) ?? waiting[0]
  const later = waiting.filter((turn) => turn !== next)
  waiting = []
  next.isDue.value = true
  await nextTick()
  waiting.push(...later)
}

let isDrawing = false
async function drawOn() {
  if (isDrawing) return
  isDrawing = true
  await idle()
  while (waiting.length) {
    // Short enough for a tap not to be kept waiting.
    const end = performance.now() + 30
    while (waiting.length && performance.now() < end) await drawNext()
    await idle()
  }
  drawn = new WeakMap()
  isDrawing = false
}

/** Whether a part of the screen is drawn yet. */
export function useTurn() {
  const screen = here.value ?? drawn
  const before = drawn.get(screen) ?? 0
  drawn.set(screen, before + 1)
  const turn: Turn = { screen, isDue: ref(before < atOnce) }
  if (!turn.isDue.value) waiting.push(turn)
  onScopeDispose(() => {
    waiting = waiting.filter((one) => one !== turn)
  })
  drawOn()
  return turn.isDue
}

/** Draws all that still waits, such as the fields of a form that is to be checked. */
export async function drawAll() {
  while (waiting.length) {
    for (const turn of waiting.splice(0)) turn.isDue.value = true
    await nextTick()
  }
}
