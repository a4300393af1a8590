import { reactive, shallowRef, watch } from 'vue'
import { currentVisit, onReturn } from '../../../app/navigation'
import { usePopup } from '../../../app/popups'

/** The part of `useLevels` that the title bar needs. */
export interface Levels {
  /** Whether the current level is below the first one. */
  readonly isNested: boolean
  up(): void
}

/**
 * Nested levels within one screen, such as folders. The back key goes up one level before it leaves the screen, and so
 * does the arrow of a `ViewPage` that gets the levels.
 */
export function useLevels<Level>(first: Level) {
  /** The levels from the first one to the current one. */
  const path = shallowRef([first])
  // A popup, because the back key closes popups first.
  const isNested = usePopup()
  const visit = currentVisit.value
  watch(
    isNested,
    (value) => {
      // Opening a child screen closes popups, too, but must not change the level.
      if (value || currentVisit.value !== visit) return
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
    toRoot() {
      path.value = path.value.slice(0, 2)
      isNested.value = false
    },
  })
}
