/** Controls that aren't native ones: for these the browser handles no keys, so `tapByKeys` does. */
const controls = '[role=button], [role=tab], [role=checkbox], [role=radio], [role=switch], [role=menuitem]'
const entry = '.van-picker-column__item'
/** What lies over the screen: not what stands in it, nor what is just closing or told in passing. */
const layer = '[role=dialog]:not([style*="display: none"], [class*="-leave-"], .van-notify, .van-toast)'

/**
 * What lies on top of the screen, if anything does. The kit lifts each layer above those before it. They hang on the
 * body: the screen itself, which may be long, isn't searched.
 */
export const topLayer = () =>
  [...document.body.children]
    .flatMap((one) => [one, ...one.children])
    .filter((one): one is HTMLElement => one.matches(layer))
    .sort((one, other) => Number(one.style.zIndex) - Number(other.style.zIndex))
    .at(-1)

/**
 * Leads a keyboard, and what reads the screen out, to where the user goes on. Tells whether that can be: a field for
 * text would bring up the keyboard of a phone.
 */
export function moveFocus(to?: Element | null) {
  if (!(to instanceof HTMLElement) || to.matches('body, input, textarea')) return false
  // A title takes the focus from here alone.
  if (to.tabIndex < 0) to.tabIndex = -1
  to.focus({ preventScroll: true })
  return document.activeElement === to
}

let labelledLayer: Element | undefined
/**
 * Gives the topmost layer the name of its title, else of what opened it, and to that alone. The shade around it has
 * none, and says nothing.
 */
export function labelTopLayer(layer?: Element, from?: Element | null) {
  labelledLayer?.removeAttribute('aria-label')
  labelledLayer = layer
  if (!layer) return
  for (const shade of document.querySelectorAll('.van-overlay')) shade.setAttribute('aria-hidden', 'true')
  // The login over a screen has no title but its button.
  const titles = 'h1, .van-picker__title, .van-dialog__header, .van-dialog__message, [type=submit]'
  const title = layer.querySelector(titles)
  const heading = from?.closest('[role=group]')?.ariaLabel
  const name = title?.textContent || heading || (from?.querySelector('label') ?? from)?.textContent
  layer.setAttribute('aria-label', name?.trim() ?? '')
}

/** The control that was tapped last. */
let lastTapped: Element | null = null
/** What opens something: what has the focus, else what was tapped, since a field that is only read doesn't keep it. */
export const findTrigger = () =>
  document.activeElement === document.body ? lastTapped : document.activeElement

/** Everything that can be tapped is a stop of the Tab key, once; of a wheel it is the entry that is chosen. */
function setTabStops() {
  const lay = (stops: string, tabIndex: number) => {
    for (const one of document.querySelectorAll<HTMLElement>(stops)) one.tabIndex = tabIndex
  }
  lay(`:is(${controls}):not(button)`, 0)
  lay(`[readonly], .van-overlay, ${entry}:not(${entry}--selected)`, -1)
}

/** A keyboard taps what has the focus, and turns wheels with its arrows. Its escape key closes what is on top. */
export function handleKeyboard(close: () => unknown) {
  const press = (event: KeyboardEvent) => {
    const { target, key } = event
    if (key === 'Tab') {
      setTabStops()
      document.documentElement.classList.add('nv-keys')
    }
    if (key === 'Escape') {
      // The kit would close its own besides. While a word is being composed the key gives up that alone.
      event.stopPropagation()
      if (!event.isComposing) close()
    }
    if (!(target instanceof HTMLElement) || !target.matches(controls) || target.matches('button')) return
    const beside = { ArrowUp: target.previousElementSibling, ArrowDown: target.nextElementSibling }[key]
    const to = key === 'Enter' || key === ' ' ? target : target.matches(entry) && beside
    if (!(to instanceof HTMLElement)) return
    event.preventDefault()
    to.click()
    if (to !== target) moveFocus(to)
  }
  addEventListener('keydown', press, true)
  const noteTap = ({ target }: Event) => {
    lastTapped = target instanceof Element ? target.closest(`button, ${controls}`) : null
  }
  addEventListener('click', noteTap, true)

  // Where something is deleted the next one moves up, with its own button under a finger that taps twice: another tap
  // counts once the user has seen that.
  let seen = 0
  const deleteOne = (tap: Event) => {
    if (!(tap.target instanceof Element && tap.target.closest('button:has(.tabler-icon-trash)'))) return
    if (tap.timeStamp < seen) return tap.stopPropagation()
    seen = Number.POSITIVE_INFINITY
    requestAnimationFrame(() =>
      setTimeout(() => {
        seen = performance.now() + 400
      }),
    )
  }
  addEventListener('click', deleteOne, true)

  // The kit lays its choice of files over a button, and would have it met twice: it is hidden, and the button opens it.
  addEventListener('click', ({ target }) => {
    const button = target instanceof Element && target.closest('.van-uploader button')
    if (button && button.nextElementSibling instanceof HTMLElement) button.nextElementSibling.click()
  })

  addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return
    const top = topLayer()
    if (top && !top.contains(target)) top.focus()
    // What is wrong with a field is said with it.
    const wrong = target.closest('.van-field')?.querySelector('.van-field__error-message')
    if (!wrong || !target.matches('input, textarea')) return
    wrong.id = `${target.id}-wrong`
    target.setAttribute('aria-describedby', wrong.id)
  })
}
