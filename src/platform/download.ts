import { isWebAddress, openAddress } from './browser'
import { inContainer } from './container'

/**
 * Hands a file of the web to the phone or the browser, which shows or saves it, without leaving the screen. A file of
 * our own origin is always saved: it may be a page that somebody attached, whose scripts must not run as the client's.
 */
export function downloadAddress(address: string) {
  if (!address) return
  const { href } = new URL(address, location.href)
  if (!isWebAddress(href)) return
  if (inContainer) return openAddress(href)
  const link = document.createElement('a')
  Object.assign(link, { href, download: '', target: '_blank', rel: 'noopener noreferrer' })
  link.click()
}
