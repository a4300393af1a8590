/** Custom controls: browsers handle keys only for native ones, so `handleKeyboard` does it for these. */
const controls = '[role=button], [role=tab], [role=checkbox], [role=radio], [role=switch], [role=menuitem]'
const pickerItem = '.van-picker-column__item'
/** Open popups and dialogs, without those that are just closing, and without toasts. */
const openLayer = '[role=dialog]:not([style*="display: none"], [class*="-leave-"], .van-notify, .van-toast)'

/**
 * The topmost popup or dialog, if one is open. Vant gives each a higher z-index than those before. All are teleported to
 * the body, so the search skips the screen, which may be long.
 */
export const topLayer = () =>
  [...document.body.children]
    .flatMap((element) => [element, ...element.children])
    .filter((element): element is HTMLElement => element.matches(openLayer))
    .sort((a, b) => Number(a.style.zIndex) - Number(b.style.zIndex))
    .at(-1)

/**
 * Moves the focus for keyboards and screen readers. Returns whether the element took it. Text fields never do: a phone
 * would open its keyboard.
 */
export function moveFocus(target?: Element | null) {
  if (!(target instanceof HTMLElement) || target.matches('body, input, textarea')) return false
  // Makes a heading focusable, but no stop of the Tab key.
  if (target.tabIndex < 0) target.tabIndex = -1
  target.focus({ preventScroll: true })
  return document.activeElement === target
}

let labelledLayer: Element | undefined
/**
 * Names the topmost popup for screen readers: after its title, else after the element that opened it. Only that one has a
 * name, and the shades behind the popups are hidden.
 */
export function labelTopLayer(layer?: Element, trigger?: Element | null) {
  labelledLayer?.removeAttribute('aria-label')
  labelledLayer = layer
  if (!layer) return
  for (const shade of document.querySelectorAll('.van-overlay')) shade.setAttribute('aria-hidden', 'true')
  // The login form over an expired screen has no title: it is named after its button.
  const titles = 'h1, .van-picker__title, .van-dialog__header, .van-dialog__message, [type=submit]'
  const title = layer.querySelector(titles)
  const groupLabel = trigger?.closest('[role=group]')?.ariaLabel
  const name = title?.textContent || groupLabel || (trigger?.querySelector('label') ?? trigger)?.textContent
  layer.setAttribute('aria-label', name?.trim() ?? '')
}

let lastTapped: Element | null = null
/** The element that opens a popup: the focused one, else the one tapped last, since read-only fields lose the focus. */
export const findTrigger = () =>
  document.activeElement === document.body ? lastTapped : document.activeElement

/** The Tab key stops once at each control, and in a picker column only at the selected item. */
function setTabStops() {
  const setTabIndex = (selector: string, tabIndex: number) => {
    for (const element of document.querySelectorAll<HTMLElement>(selector)) element.tabIndex = tabIndex
  }
  setTabIndex(`:is(${controls}):not(button)`, 0)
  setTabIndex(`[readonly], .van-overlay, ${pickerItem}:not(${pickerItem}--selected)`, -1)
}

/** Enter and Space tap the focused control, arrows move picker columns, Escape calls `close`. */
export function handleKeyboard(close: () => unknown) {
  const onKeyDown = (event: KeyboardEvent) => {
    const { target, key } = event
    if (key === 'Tab') {
      setTabStops()
      document.documentElement.classList.add('nv-keys')
    }
    if (key === 'Escape') {
      // Vant would close its own popup, too. In an input method, Escape only cancels the word being composed.
      event.stopPropagation()
      if (!event.isComposing) close()
    }
    if (!(target instanceof HTMLElement) || !target.matches(controls) || target.matches('button')) return
    const sibling = { ArrowUp: target.previousElementSibling, ArrowDown: target.nextElementSibling }[key]
    const toClick = key === 'Enter' || key === ' ' ? target : target.matches(pickerItem) && sibling
    if (!(toClick instanceof HTMLElement)) return
    event.preventDefault()
    toClick.click()
    if (toClick !== target) moveFocus(toClick)
  }
  addEventListener('keydown', onKeyDown, true)
  const rememberTapped = ({ target }: Event) => {
    lastTapped = target instanceof Element ? target.closest(`button, ${controls}`) : null
  }
  addEventListener('click', rememberTapped, true)

  // When an item is deleted, the next one moves up with its own delete button: a double tap would delete both. So delete
  // buttons ignore taps until 400 ms after the list has been painted again.
  let ignoreTapsUntil = 0
  const preventDoubleDelete = (event: Event) => {
    if (!(event.target instanceof Element && event.target.closest('button:has(.tabler-icon-trash)'))) return
    if (event.timeStamp < ignoreTapsUntil) return event.stopPropagation()
    ignoreTapsUntil = Number.POSITIVE_INFINITY
    requestAnimationFrame(() =>
      setTimeout(() => {
        ignoreTapsUntil = performance.now() + 400
      }),
    )
  }
  addEventListener('click', preventDoubleDelete, true)

  // Vant puts its file input over our button, and the Tab key would stop at both. So components.css hides the input, and
  // the button opens it.
  addEventListener('click', ({ target }) => {
    const button = target instanceof Element && target.closest('.van-uploader button')
    if (button && button.nextElementSibling instanceof HTMLElement) button.nextElementSibling.click()
  })

  addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return
    const top = topLayer()
    if (top && !top.contains(target)) top.focus()
    // Screen readers read out the error of a field together with it.
    const error = target.closest('.van-field')?.querySelector('.van-field__error-message')
    if (!error || !target.matches('input, textarea')) return
    error.id = `${target.id}-wrong`
    target.setAttribute('aria-describedby', error.id)
  })
}
