import { isNativeApp } from './nativeApp'

/** Handles Android's back key in the native app. If `handle` returns false, the app goes into the background. */
export async function onBackKey(handle: () => boolean) {
  if (!isNativeApp) return
  const { App } = await import('@capacitor/app')
  App.addListener('backButton', () => handle() || App.minimizeApp())
}
