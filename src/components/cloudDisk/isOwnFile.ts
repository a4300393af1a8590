import { ensureFileServerKnown } from '../../app/account'
import { fileUrlOf } from '../../app/attachments'
import { settings } from '../../settings'

/** An anchor reads a broken address as well. */
const originOf = (address: string) => Object.assign(document.createElement('a'), { href: address }).origin

/**
 * Whether a file lies where the client, the server or the file server does. A link may name any other one, which would
 * then show as ours.
 */
export async function isOwnFile(url: string) {
  const isAt = (...places: string[]) => places.map(originOf).includes(originOf(url))
  if (isAt('.', settings.server)) return true
  await ensureFileServerKnown().catch(() => {})
  return isAt(fileUrlOf(''))
}
