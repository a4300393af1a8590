import { nextTick, ref, watch } from 'vue'
import { startTimeout } from '../../../async'
import { limitConcurrency } from '../../../utils/limitConcurrency'

/** Browsers open at most six connections to a server. Two for slow pictures leave four for everything else. */
const twoAtATime = limitConcurrency(2)

/** Long enough for two large pictures on a slow link. Without a limit, a stalled picture would block the others. */
const timeout = 1_200_000

/** Safari continues a download even if `src` is removed, so there the picture keeps its slot. */
const canAbort = !navigator.vendor?.startsWith('Apple')

/**
 * Queues picture downloads. Returns the `src` for the image: empty until it is this picture's turn. The next picture
 * starts when this one has loaded or failed, or is no longer wanted.
 */
export function useImageQueue(getUrl: () => string, getImage: () => HTMLImageElement | null | undefined) {
  const src = ref('')
  watch(
    getUrl,
    async (url, _oldUrl, onCleanup) => {
      const needsDownload = url && !url.startsWith('blob:')
      src.value = needsDownload ? '' : url
      if (!needsDownload) return
      let isCancelled = false
      let abort = () => {}
      onCleanup(() => {
        isCancelled = true
        if (canAbort) abort()
      })
      await twoAtATime(async () => {
        if (isCancelled) return
        src.value = url
        await nextTick()
        const image = getImage()
        if (!image) return
        const settled = new Promise((resolve) => {
          image.onload = image.onerror = resolve
          abort = () => {
            image.removeAttribute('src')
            resolve(undefined)
          }
        })
        const cancelTimeout = startTimeout(timeout, abort)
        await settled
        cancelTimeout()
      })
    },
    { immediate: true },
  )
  return src
}
