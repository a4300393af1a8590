import { keepAnswer } from '../keepAnswer'
import { openAddress } from './browser'
import { inContainer } from './container'

function follow(link: Partial<HTMLAnchorElement>) {
  Object.assign(document.createElement('a'), link).click()
}

/** A name without the marks that turn the direction of writing: with them "exe" can read as "pdf". */
export const plainName = (name: string) => name.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')

/**
 * Hands a file of the web to the phone, which shows it, or to the browser, which saves it, without leaving the screen.
 * Tells whether it could: a browser saves only what stands on the client's own origin. Anything else it would open, and a
 * page that somebody attached there would act in its reader's name.
 */
export function handOver(address: string, name: string) {
  const { href, origin } = new URL(address, location.href)
  if (inContainer) openAddress(href)
  else if (origin === location.origin)
    follow({ href, download: plainName(name), target: '_blank', rel: 'noopener noreferrer' })
  else return false
  return true
}

/** A browser drops files that it is handed more quickly than this, and nobody learns of it. */
const pause = 150
let handedOver = Promise.resolve()

/** Saves what the client has received, and gives the address that it has on the phone. */
export async function saveData(data: Blob, name: string) {
  if (inContainer) return (await writeFile(data, name)).uri
  const turn = handedOver
  handedOver = turn.then(() => new Promise((next) => setTimeout(next, pause)))
  await turn
  const href = URL.createObjectURL(data)
  follow({ href, download: plainName(name) })
  // Some browsers read it only after a while.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return href
}

/** Saves a picture in the phone's album. A browser knows none. */
export async function savePicture(data: Blob, name: string) {
  if (!inContainer) return saveData(data, name)
  const { Media } = await import('@capacitor-community/media')
  // The album gives it a name of its own; a "#" in this one could cut the address short.
  const { uri, remove } = await writeFile(data, `picture${/\.[^.]*$/.exec(name) ?? ''}`, 'CACHE')
  try {
    await Media.savePhoto({ path: uri, albumIdentifier: await ownAlbum() })
  } finally {
    await remove()
  }
}

/** Android asks for an album; elsewhere there is nothing to name. */
async function ownAlbum() {
  const { Media } = await import('@capacitor-community/media')
  const albums = await Media.getAlbumsPath().catch(() => undefined)
  if (!albums) return
  const name = 'Navora'
  // It may be there already.
  await Media.createAlbum({ name }).catch(() => {})
  return `${albums.path}/${name}`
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

const phoneFiles = keepAnswer(() => import('@capacitor/filesystem'))

/** What is being written at this moment: nothing else may take the same name, in capitals or not. */
const taken = new Set<string>()
const isTaken = (path: string) => taken.has(path.toLowerCase())

/**
 * Puts a file among the user's documents, or where the phone keeps what is needed for a moment, beside those that have
 * its name already. It is there as a whole or not at all.
 */
async function writeFile(data: Blob, name: string, place: 'DOCUMENTS' | 'CACHE' = 'DOCUMENTS') {
  const { Directory, Filesystem } = await phoneFiles()
  const directory = place === 'CACHE' ? Directory.Cache : Directory.Documents
  const exists = (path: string) =>
    Filesystem.stat({ directory, path }).then(
      () => true,
      () => false,
    )

  let plain = plainName(name).replace(/[\\/:*?"<>|]/g, '_')
  // A phone's names end at 255 bytes, and a copy needs a few more. The ending stays.
  while (new Blob([plain]).size > 240) plain = plain.replace(/.(?=(\.[^.]*)?$)/u, '')
  let path = plain
  for (let copy = 1; isTaken(path) || (await exists(path)) || isTaken(path); copy++)
    path = plain.replace(/(\.[^.]*)?$/, ` (${copy})$1`)
  taken.add(path.toLowerCase())
  const remove = () => Filesystem.deleteFile({ directory, path }).catch(() => {})
  try {
    const { uri } = await Filesystem.writeFile({ directory, path, data: '' })
    for (let from = 0; from < data.size; from += pieceSize)
      await Filesystem.appendFile({ directory, path, data: await asText(data.slice(from, from + pieceSize)) })
    return { uri, remove }
  } catch (failure) {
    await remove()
    throw failure
  } finally {
    taken.delete(path.toLowerCase())
  }
}
