import { openAddress } from './browser'
import { inContainer } from './container'

/** How long a download may take to begin, before the frame that asked for it goes away. */
const patience = 60_000

/** Hands a file of the web to the phone, which saves or shows it, without leaving the screen. */
export function downloadAddress(address: string) {
  const { protocol, href } = new URL(address, location.href)
  if (protocol !== 'http:' && protocol !== 'https:') return
  if (inContainer) return openAddress(href)
  const frame = document.createElement('iframe')
  frame.hidden = true
  frame.src = href
  document.body.append(frame)
  setTimeout(() => frame.remove(), patience)
}
