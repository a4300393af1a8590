import { ref } from 'vue'

/** How often the phone has been laid down or taken up. */
const visibilityChanges = ref(0)
document.addEventListener('visibilitychange', () => {
  visibilityChanges.value++
})

/**
 * The present moment, for what is told by it, such as the days that are left: whatever was drawn with it is drawn anew
 * once the phone is taken up. It may have lain in a pocket since yesterday.
 */
export function now() {
  visibilityChanges.value
  return new Date()
}
