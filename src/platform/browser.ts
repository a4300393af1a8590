import { isNativeApp } from './nativeApp'

/** Whether an address from outside may be opened: only pages of the web. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)

/** Opens an address outside the app. Anything but a page of the web stays closed. */
export async function openAddress(address: string) {
  if (!isWebAddress(address)) return
  if (isNativeApp) await (await import('@capacitor/browser')).Browser.open({ url: address })
  else window.open(address, '_blank', 'noopener,noreferrer')
}
