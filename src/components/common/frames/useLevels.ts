import { reactive, shallowRef, watch } from 'vue'
import { usePopup } from '../../../app/popups'
import { here, onReturn } from '../../../app/visits'

/** What the frame of a screen needs of its levels. */
export interface Levels {
  /** Below the first one. */
  readonly below: boolean
  up(): void
}

/**
 * Levels within one screen, such as folders in folders. The back key goes up one level before it leaves the screen,
 * and so does the arrow of a frame that is given them.
 */
export function useLevels<Level>(first: Level) {
  /** The way from the first level to the one on show. */
  const way = shallowRef([first])
  const below = usePopup()
  const visit = here.value
  watch(
    below,
    (now) => {
      // An aside of the screen leaves it where it is.
      if (now || here.value !== visit) return
      way.value = way.value.slice(0, -1)
      below.value = way.value.length > 1
    },
    { flush: 'sync' },
  )
  onReturn(() => {
    below.value = way.value.length > 1
  })

  return reactive({
    way,
    below,
    enter(level: Level) {
      way.value = [...way.value, level]
      below.value = true
    },
    up() {
      below.value = false
    },
    /** Goes up all the way. */
    top() {
      way.value = way.value.slice(0, 2)
      below.value = false
    },
  })
}
