import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { watch } from 'vue'
import { usePopup } from '../../../app/popups'

/** Shows a picture over the screen, by its address. The back key closes it. */
export function usePreview() {
  const shown = usePopup()
  let close: (() => void) | undefined
  watch(shown, (now) => now || close?.())
  const onClose = () => {
    shown.value = false
    // Otherwise a browser goes on fetching it.
    for (const picture of document.querySelectorAll<HTMLImageElement>('.van-image-preview img'))
      if (!picture.complete) picture.removeAttribute('src')
  }
  return (picture: string) => {
    close = showImagePreview({ images: [picture], closeOnPopstate: false, onClose })?.close
    shown.value = true
  }
}
