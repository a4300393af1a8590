import { isWebAddress, openAddress } from './browser'
import { inContainer } from './container'

/** How long a download may take to begin, before the frame that asked for it goes away. */
const patience = 60_000

/** Hands a file of the web to the phone, which saves or shows it, without leaving the screen. */
export function downloadAddress(address: string) {
  if (!address) return
  const { href } = new URL(address, location.href)
  if (!isWebAddress(href)) return
  if (inContainer) return openAddress(href)
  const frame = document.createElement('iframe')
  frame.hidden = true
  // What it loads may be a page that somebody attached: its scripts must not run as the client's own.
  frame.setAttribute('sandbox', 'allow-downloads')
  frame.src = href
  document.body.append(frame)
  setTimeout(() => frame.remove(), patience)
}
