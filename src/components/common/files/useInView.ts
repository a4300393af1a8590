import { onBeforeUnmount, onMounted, ref } from 'vue'

/** Tells whether an element is visible. With `root` and `rootMargin` it can also be true shortly before. */
export function useInView(getElement: () => Element | undefined, options?: () => IntersectionObserverInit) {
  const inView = ref(false)
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    const element = getElement()
    if (!element) return
    observer = new IntersectionObserver((entries) => {
      inView.value = entries.at(-1)?.isIntersecting ?? false
    }, options?.())
    observer.observe(element)
  })
  onBeforeUnmount(() => observer?.disconnect())
  return inView
}
