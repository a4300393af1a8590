import { onScopeDispose, type Ref, ref, watch } from 'vue'
import { here, moving, router } from './visits'

/** What lies open over the screen, the topmost last. */
const open: Ref<boolean>[] = []

let backKey = false
router.options.history.listen((_to, _from, { delta }) => {
  // A step that a tap began is not the back key.
  backKey = delta < 0 && !moving.value
})
router.beforeEach(() => {
  const top = backKey ? open.at(-1) : undefined
  backKey = false
  if (!top) return
  top.value = false
  return false
})

/** The flag of something that opens over the screen: the back key closes it first, and leaving the screen closes it. */
export function usePopup() {
  const shown = ref(false)
  const forget = () => {
    const at = open.indexOf(shown)
    if (at >= 0) open.splice(at, 1)
  }
  watch(shown, (now) => (now ? open.push(shown) : forget()), { flush: 'sync' })
  watch(here, () => (shown.value = false), { flush: 'sync' })
  onScopeDispose(forget)
  return shown
}
