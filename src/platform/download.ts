import { memoizeAsync } from '../async'
import { openAddress } from './browser'
import { isNativeApp } from './nativeApp'

function clickLink(link: Partial<HTMLAnchorElement>) {
  Object.assign(document.createElement('a'), link).click()
}

/** A name without the marks that turn the direction of writing: with them "exe" can read as "pdf". */
export const stripDirectionMarks = (name: string) =>
  name.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')

/**
 * Hands a file of the web to the phone, which shows it, or to the browser, which saves it, without leaving the screen.
 * Tells whether it could: a browser saves only what stands on the client's own origin. Anything else it would open, and a
 * page that somebody attached there would act in its reader's name.
 */
export function openOrSaveUrl(address: string, name: string) {
  const { href, origin } = new URL(address, location.href)
  if (isNativeApp) openAddress(href)
  else if (origin === location.origin)
    clickLink({ href, download: stripDirectionMarks(name), target: '_blank', rel: 'noopener noreferrer' })
  else return false
  return true
}

/** A browser drops files that it is handed more quickly than this, and nobody learns of it. */
const pauseBetweenDownloads = 150
let lastDownload = Promise.resolve()

/** Saves what the client has received, and gives the address that it has on the phone. */
export async function saveFile(data: Blob, name: string) {
  if (isNativeApp) return (await writeFile(data, name)).uri
  const turn = lastDownload
  lastDownload = turn.then(() => new Promise((next) => setTimeout(next, pauseBetweenDownloads)))
  await turn
  const href = URL.createObjectURL(data)
  clickLink({ href, download: stripDirectionMarks(name) })
  // Some browsers read it only after a while.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return href
}

/** Saves a picture in the phone's album. A browser knows none. */
export async function savePicture(data: Blob, name: string) {
  if (!isNativeApp) return saveFile(data, name)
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
const chunkSize = 3 * 2 ** 20

const toBase64 = (piece: Blob) =>
  new Promise<string>((done, refuse) => {
    const reader = new FileReader()
    reader.onload = () => done(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => refuse(reader.error)
    reader.readAsDataURL(piece)
  })

const loadFilesystem = memoizeAsync(() => import('@capacitor/filesystem'))

/** What is being written at this moment: nothing else may take the same name, in capitals or not. */
const pathsInUse = new Set<string>()
const isInUse = (path: string) => pathsInUse.has(path.toLowerCase())

/**
 * Puts a file among the user's documents, or where the phone keeps what is needed for a moment, beside those that have
 * its name already. It is there as a whole or not at all.
 */
async function writeFile(data: Blob, name: string, place: 'DOCUMENTS' | 'CACHE' = 'DOCUMENTS') {
  const { Directory, Filesystem } = await loadFilesystem()
  const directory = place === 'CACHE' ? Directory.Cache : Directory.Documents
  const exists = (path: string) =>
    Filesystem.stat({ directory, path }).then(
      () => true,
      () => false,
    )

  let plain = stripDirectionMarks(name).replace(/[\\/:*?"<>|]/g, '_')
  // A phone's names end at 255 bytes, and a copy needs a few more. The ending stays.
  while (new Blob([plain]).size > 240) plain = plain.replace(/.(?=(\.[^.]*)?$)/u, '')
  let path = plain
  for (let copy = 1; isInUse(path) || (await exists(path)) || isInUse(path); copy++)
    path = plain.replace(/(\.[^.]*)?$/, ` (${copy})$1`)
  pathsInUse.add(path.toLowerCase())
  const remove = () => Filesystem.deleteFile({ directory, path }).catch(() => {})
  try {
    const { uri } = await Filesystem.writeFile({ directory, path, data: '' })
    for (let from = 0; from < data.size; from += chunkSize)
      await Filesystem.appendFile({
        directory,
        path,
        data: await toBase64(data.slice(from, from + chunkSize)),
      })
    return { uri, remove }
  } catch (failure) {
    await remove()
    throw failure
  } finally {
    pathsInUse.delete(path.toLowerCase())
  }
}
