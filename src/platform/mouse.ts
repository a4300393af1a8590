/** What is turned, wiped or drawn. Over anything else a mouse marks text. */
const draggable = '.van-picker-column, .van-image-preview, .van-swipe-cell'

/** The kit listens to fingers only: a mouse plays one, and so does a pen that a browser takes for a mouse. */
export function emulateTouch() {
  let held: Element | undefined
  const touch = (name: string, { clientX, clientY }: MouseEvent) => {
    const changedTouches = [{ clientX, clientY }]
    const touches = name === 'touchend' ? [] : changedTouches
    const event = new Event(name, { bubbles: true, cancelable: true })
    // The kit reads `touches`, a chart the others.
    return held?.dispatchEvent(Object.assign(event, { touches, targetTouches: touches, changedTouches }))
  }

  // A browser tells of a finger's tap once more as of a mouse's, when the finger has gone.
  let isDown = false
  for (const name of ['pointerdown', 'pointerup', 'pointercancel'])
    addEventListener(name, () => (isDown = name === 'pointerdown'), true)

  const press = (event: MouseEvent) => {
    if (!isDown || event.button || !(event.target instanceof Element)) return
    held = event.target
    if (!touch('touchstart', event)) event.preventDefault()
  }
  // What was let go outside the window is told by the next movement.
  const move = (event: MouseEvent) => {
    const isHeld = event.buttons & 1
    if (!isHeld || held?.closest(draggable)) touch(isHeld ? 'touchmove' : 'touchend', event)
    if (!isHeld) held = undefined
  }
  addEventListener('mousedown', press, true)
  for (const name of ['mousemove', 'mouseup'] as const) addEventListener(name, move, true)

  // What is drawn isn't marked besides, nor a picture taken along.
  const keep = (event: Event) => held?.closest(draggable) && event.preventDefault()
  for (const name of ['selectstart', 'dragstart']) addEventListener(name, keep, true)
}
