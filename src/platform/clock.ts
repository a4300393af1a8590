import { ref } from 'vue'

const visibilityChanges = ref(0)
document.addEventListener('visibilitychange', () => {
  visibilityChanges.value++
})

/**
 * The current time for templates, for example to show the days that are left. They render again when the user comes back
 * to the client: it may have been in the background since yesterday.
 */
export function now() {
  visibilityChanges.value
  return new Date()
}
