import { inContainer } from './container'

/** Takes or chooses a picture; nothing when the user thinks better of it. */
export const takePicture = (): Promise<File | undefined> => (inContainer ? phonePicture() : browserPicture())

async function phonePicture() {
  const { Camera, CameraResultType } = await import('@capacitor/camera')
  try {
    const photo = await Camera.getPhoto({ resultType: CameraResultType.Uri, quality: 80 })
    const bytes = await (await fetch(photo.webPath ?? '')).blob()
    return new File([bytes], `${Date.now()}.${photo.format}`, { type: bytes.type })
  } catch {
    return
  }
}

function browserPicture() {
  return new Promise<File | undefined>((taken) => {
    const picker = document.createElement('input')
    picker.type = 'file'
    picker.accept = 'image/*'
    picker.addEventListener('change', () => taken(picker.files?.[0]))
    picker.addEventListener('cancel', () => taken(undefined))
    picker.click()
  })
}
