import { type Component, defineComponent, h, ref, shallowRef } from 'vue'
import { changePendingRequests } from '../../../api/request'
import { memoizeAsync } from '../../../async'
import FailurePage from './FailurePage.vue'
import RetryLine from './RetryLine.vue'

/**
 * A part of a screen that is large: it comes when it is first shown, and is under way like a request until then. Its place
 * says so, or that it didn't come.
 */
export function defineLazyComponent<Part extends Component>(fetchPart: () => Promise<{ default: Part }>) {
  const part = shallowRef<Part>()
  const refused = ref(false)
  const fetchOnce = memoizeAsync(async () => {
    refused.value = false
    changePendingRequests(1)
    try {
      part.value = (await fetchPart()).default
    } finally {
      changePendingRequests(-1)
    }
  })
  const read = () =>
    fetchOnce().catch(() => {
      refused.value = true
    })
  const place = defineComponent({
    inheritAttrs: false,
    setup(_props, { attrs }) {
      read()
      return () => {
        if (part.value) return h(part.value, attrs)
        if (refused.value) return h(RetryLine, { onRetry: read })
        const look = { class: attrs.class, style: [attrs.style, { boxSizing: 'border-box' }] }
        return h(FailurePage, look as object)
      }
    },
  })
  return place as unknown as Part
}
