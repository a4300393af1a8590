import { ensureFileServerKnown } from '../../app/account'
import { fileUrlOf } from '../../app/attachments'
import { settings } from '../../settings'

/** Uses an anchor, since `new URL` throws for an invalid URL. */
const originOf = (url: string) => Object.assign(document.createElement('a'), { href: url }).origin

/**
 * Whether a file is on the origin of this app, the API server or the file server. Otherwise anybody could send a link
 * that shows a foreign file as ours.
 */
export async function isOwnFile(url: string) {
  const isAt = (...urls: string[]) => urls.map(originOf).includes(originOf(url))
  if (isAt('.', settings.server)) return true
  await ensureFileServerKnown().catch(() => {})
  return isAt(fileUrlOf(''))
}
