import { isNativeApp } from './nativeApp'

/** Android's own back key. Where the client has nothing to do for it, the app goes into the background. */
export async function onBackKey(press: () => boolean) {
  if (!isNativeApp) return
  const { App } = await import('@capacitor/app')
  App.addListener('backButton', () => press() || App.minimizeApp())
}
