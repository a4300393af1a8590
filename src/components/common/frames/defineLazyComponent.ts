import { type Component, defineComponent, h, ref, shallowRef } from 'vue'
import { changePendingRequests } from '../../../api/request'
import { memoizeAsync } from '../../../async'
import FailurePage from './FailurePage.vue'
import RetryLine from './RetryLine.vue'

/**
 * Loads a large component when it is first rendered. Until then a spinner takes its place, and after a failure a retry
 * button. Unlike Vue's `defineAsyncComponent`, it counts as a pending request while it loads.
 */
export function defineLazyComponent<LazyComponent extends Component>(
  importComponent: () => Promise<{ default: LazyComponent }>,
) {
  const component = shallowRef<LazyComponent>()
  const hasFailed = ref(false)
  const loadOnce = memoizeAsync(async () => {
    hasFailed.value = false
    changePendingRequests(1)
    try {
      component.value = (await importComponent()).default
    } finally {
      changePendingRequests(-1)
    }
  })
  const load = () =>
    loadOnce().catch(() => {
      hasFailed.value = true
    })
  const wrapper = defineComponent({
    inheritAttrs: false,
    setup(_props, { attrs }) {
      load()
      return () => {
        if (component.value) return h(component.value, attrs)
        if (hasFailed.value) return h(RetryLine, { onRetry: load })
        const placeholderAttrs = { class: attrs.class, style: [attrs.style, { boxSizing: 'border-box' }] }
        return h(FailurePage, placeholderAttrs as object)
      }
    },
  })
  return wrapper as unknown as LazyComponent
}
