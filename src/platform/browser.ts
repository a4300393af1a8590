import { isNativeApp } from './nativeApp'

/** Only http and https URLs may be opened: one from the server could also be a script (`javascript:`). */
export const isWebUrl = (url: string) => /^https?:\/\//i.test(url)

/** Opens a URL in a new tab, or in the phone's browser. */
export async function openUrl(url: string) {
  if (!isWebUrl(url)) return
  if (isNativeApp) await (await import('@capacitor/browser')).Browser.open({ url })
  else window.open(url, '_blank', 'noopener,noreferrer')
}
