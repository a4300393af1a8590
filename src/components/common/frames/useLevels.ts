import { reactive, shallowRef, watch } from 'vue'
import { currentVisit, onReturn } from '../../../app/navigation'
import { usePopup } from '../../../app/popups'

/** What the frame of a screen needs of its levels. */
export interface Levels {
  /** Below the first one. */
  readonly isNested: boolean
  up(): void
}

/**
 * Levels within one screen, such as folders in folders. The back key goes up one level before it leaves the screen,
 * and so does the arrow of a frame that is given them.
 */
export function useLevels<Level>(first: Level) {
  /** The path from the first level to the one on show. */
  const path = shallowRef([first])
  const isNested = usePopup()
  const visit = currentVisit.value
  watch(
    isNested,
    (now) => {
      // An aside of the screen leaves it where it is.
      if (now || currentVisit.value !== visit) return
      path.value = path.value.slice(0, -1)
      isNested.value = path.value.length > 1
    },
    { flush: 'sync' },
  )
  onReturn(() => {
    isNested.value = path.value.length > 1
  })

  return reactive({
    path,
    isNested,
    enter(level: Level) {
      path.value = [...path.value, level]
      isNested.value = true
    },
    up() {
      isNested.value = false
    },
    /** Goes up all the path. */
    toRoot() {
      path.value = path.value.slice(0, 2)
      isNested.value = false
    },
  })
}
