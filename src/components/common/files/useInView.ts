import { onBeforeUnmount, onMounted, ref } from 'vue'

/** Whether an element can be seen; with a margin also shortly before, in the box that scrolls it. */
export function useInView(find: () => Element | undefined, options?: () => IntersectionObserverInit) {
  const inView = ref(false)
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    const element = find()
    if (!element) return
    observer = new IntersectionObserver((seen) => {
      inView.value = seen.at(-1)?.isIntersecting ?? false
    }, options?.())
    observer.observe(element)
  })
  onBeforeUnmount(() => observer?.disconnect())
  return inView
}
