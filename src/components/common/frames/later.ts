import { type Component, defineComponent, h, ref, shallowRef } from 'vue'
import { count } from '../../../api/request'
import { keepAnswer } from '../../../keepAnswer'
import FailurePage from './FailurePage.vue'
import RetryLine from './RetryLine.vue'

/**
 * A part of a screen that is large: it comes when it is first shown, and is under way like a request until then. Its place
 * says so, or that it didn't come.
 */
export function later<Part extends Component>(fetchPart: () => Promise<{ default: Part }>) {
  const part = shallowRef<Part>()
  const refused = ref(false)
  const fetchOnce = keepAnswer(async () => {
    refused.value = false
    count(1)
    try {
      part.value = (await fetchPart()).default
    } finally {
      count(-1)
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
