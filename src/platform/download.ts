import { isWebAddress, openAddress } from './browser'
import { inContainer } from './container'

function follow(link: Partial<HTMLAnchorElement>) {
  Object.assign(document.createElement('a'), link).click()
}

/**
 * Hands a file of the web to the phone or the browser, which shows or saves it, without leaving the screen. A file of
 * our own origin is always saved: it may be a page that somebody attached, whose scripts must not run as the client's.
 */
export function downloadAddress(address: string, name = '') {
  if (!address) return
  const { href } = new URL(address, location.href)
  if (!isWebAddress(href)) return
  if (inContainer) return openAddress(href)
  follow({ href, download: name, target: '_blank', rel: 'noopener noreferrer' })
}

/** Saves what the client has received. Gives the address that it had meanwhile. */
export function saveData(data: Blob, name: string) {
  const href = URL.createObjectURL(data)
  follow({ href, download: name })
  // Some browsers read it only after a while.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return href
}
