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

/** Saves what the client has received, and gives the address that it has on the phone. */
export async function saveData(data: Blob, name: string) {
  if (inContainer) return saveOnPhone(data, name)
  const href = URL.createObjectURL(data)
  follow({ href, download: name })
  // Some browsers read it only after a while.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return href
}

/** A phone takes files as text only: piece by piece, a large one doesn't fill the memory. */
const pieceSize = 3 * 2 ** 20

const asText = (piece: Blob) =>
  new Promise<string>((done, refuse) => {
    const reader = new FileReader()
    reader.onload = () => done(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => refuse(reader.error)
    reader.readAsDataURL(piece)
  })

/** Puts a file among the user's documents, beside those that have its name already. */
async function saveOnPhone(data: Blob, name: string) {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const directory = Directory.Documents
  const plain = name.replace(/[\\/:*?"<>|]/g, '_')
  let path = plain
  const exists = () =>
    Filesystem.stat({ directory, path }).then(
      () => true,
      () => false,
    )
  for (let copy = 1; await exists(); copy++) path = plain.replace(/(\.[^.]*)?$/, ` (${copy})$1`)
  const { uri } = await Filesystem.writeFile({ directory, path, data: '' })
  for (let from = 0; from < data.size; from += pieceSize)
    await Filesystem.appendFile({ directory, path, data: await asText(data.slice(from, from + pieceSize)) })
  return uri
}
