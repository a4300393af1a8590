import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { watch } from 'vue'
import { usePopup } from '../../../app/popups'

/** Returns a function that shows a picture over the screen. The back key closes it. */
export function usePreview() {
  const isOpen = usePopup()
  let close: (() => void) | undefined
  watch(isOpen, (value) => value || close?.())
  const onClose = () => {
    isOpen.value = false
    // Otherwise the browser would continue the download.
    for (const image of document.querySelectorAll<HTMLImageElement>('.van-image-preview img'))
      if (!image.complete) image.removeAttribute('src')
  }
  return (url: string) => {
    close = showImagePreview({ images: [url], closeOnPopstate: false, onClose })?.close
    isOpen.value = true
  }
}
