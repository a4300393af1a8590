/** These can be dragged with a mouse. Anywhere else a drag selects text. */
const draggable = '.van-picker-column, .van-image-preview, .van-swipe-cell'

/** Turns mouse events into touch events: Vant listens only to those. Some browsers treat a pen as a mouse, too. */
export function emulateTouch() {
  let pressed: Element | undefined
  const touch = (name: string, { clientX, clientY }: MouseEvent) => {
    const changedTouches = [{ clientX, clientY }]
    const touches = name === 'touchend' ? [] : changedTouches
    const event = new Event(name, { bubbles: true, cancelable: true })
    // Vant reads `touches`, the charts read the other two.
    return pressed?.dispatchEvent(Object.assign(event, { touches, targetTouches: touches, changedTouches }))
  }

  // After a touch browsers fire mouse events for it, too. Those come after `pointerup` and are ignored.
  let isDown = false
  for (const name of ['pointerdown', 'pointerup', 'pointercancel'])
    addEventListener(name, () => (isDown = name === 'pointerdown'), true)

  const press = (event: MouseEvent) => {
    if (!isDown || event.button || !(event.target instanceof Element)) return
    pressed = event.target
    if (!touch('touchstart', event)) event.preventDefault()
  }
  // If the button is released outside the window, only the next `mousemove` shows it.
  const moveOrRelease = (event: MouseEvent) => {
    const isPressed = event.buttons & 1
    if (!isPressed || pressed?.closest(draggable)) touch(isPressed ? 'touchmove' : 'touchend', event)
    if (!isPressed) pressed = undefined
  }
  addEventListener('mousedown', press, true)
  for (const name of ['mousemove', 'mouseup'] as const) addEventListener(name, moveOrRelease, true)

  // While something is dragged, the browser must not select text or drag an image.
  const preventWhileDragging = (event: Event) => pressed?.closest(draggable) && event.preventDefault()
  for (const name of ['selectstart', 'dragstart']) addEventListener(name, preventWhileDragging, true)
}
