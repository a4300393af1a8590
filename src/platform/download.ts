import { memoizeAsync } from '../async'
import { openUrl } from './browser'
import { isNativeApp } from './nativeApp'

function clickLink(link: Partial<HTMLAnchorElement>) {
  Object.assign(document.createElement('a'), link).click()
}

/** Removes Unicode direction marks: with them "report\u202efdp.exe" is displayed as "reportexe.pdf". */
export const stripDirectionMarks = (name: string) =>
  name.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')

/**
 * Opens a file in the native app, or saves it in a browser. Returns false if the browser can't save it: it ignores
 * `download` for other origins and would open the file. An attached HTML page could then act with the user's login.
 */
export function openOrSaveUrl(url: string, name: string) {
  const { href, origin } = new URL(url, location.href)
  if (isNativeApp) openUrl(href)
  else if (origin === location.origin)
    clickLink({ href, download: stripDirectionMarks(name), target: '_blank', rel: 'noopener noreferrer' })
  else return false
  return true
}

/** In milliseconds. Browsers silently drop downloads that start more quickly one after the other. */
const pauseBetweenDownloads = 150
let lastDownload = Promise.resolve()

/** Saves a file on the device and returns its URL there. */
export async function saveFile(data: Blob, name: string) {
  if (isNativeApp) return (await writeFile(data, name)).uri
  const previousDownload = lastDownload
  lastDownload = previousDownload.then(
    () => new Promise((resolve) => setTimeout(resolve, pauseBetweenDownloads)),
  )
  await previousDownload
  const href = URL.createObjectURL(data)
  clickLink({ href, download: stripDirectionMarks(name) })
  // Some browsers read the blob only after a while.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return href
}

/** Saves an image in the phone's photo album. Browsers save it as a file. */
export async function savePicture(data: Blob, name: string) {
  if (!isNativeApp) return saveFile(data, name)
  const { Media } = await import('@capacitor-community/media')
  // The album chooses its own name. We don't use `name`, since a "#" in it would break the URL.
  const { uri, remove } = await writeFile(data, `picture${/\.[^.]*$/.exec(name) ?? ''}`, 'CACHE')
  try {
    await Media.savePhoto({ path: uri, albumIdentifier: await findOrCreateAlbum() })
  } finally {
    await remove()
  }
}

/** Returns the album for our images on Android, `undefined` on an iPhone, which needs none. */
async function findOrCreateAlbum() {
  const { Media } = await import('@capacitor-community/media')
  const albums = await Media.getAlbumsPath().catch(() => undefined)
  if (!albums) return
  const name = 'Navora'
  // This fails if the album exists already.
  await Media.createAlbum({ name }).catch(() => {})
  return `${albums.path}/${name}`
}

/** In bytes. The native app writes files as Base64: as a whole, a large one would fill the memory. */
const partSize = 3 * 2 ** 20

const toBase64 = (data: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(data)
  })

const loadFilesystem = memoizeAsync(() => import('@capacitor/filesystem'))

/** Files that are being written, in lower case: phones don't distinguish it from upper case. */
const pathsInUse = new Set<string>()
const isInUse = (path: string) => pathsInUse.has(path.toLowerCase())

/**
 * Writes a file on the phone. If the name exists, the new file gets a number, such as "plan (1).pdf". If writing fails, no
 * partial file stays behind.
 */
async function writeFile(data: Blob, name: string, folder: 'DOCUMENTS' | 'CACHE' = 'DOCUMENTS') {
  const { Directory, Filesystem } = await loadFilesystem()
  const directory = folder === 'CACHE' ? Directory.Cache : Directory.Documents
  const exists = (path: string) =>
    Filesystem.stat({ directory, path }).then(
      () => true,
      () => false,
    )

  let validName = stripDirectionMarks(name).replace(/[\\/:*?"<>|]/g, '_')
  // A phone allows 255 bytes, and the number needs a few. The file extension stays.
  while (new Blob([validName]).size > 240) validName = validName.replace(/.(?=(\.[^.]*)?$)/u, '')
  let path = validName
  // `isInUse` again, since another file may have taken the name during the `await`.
  for (let number = 1; isInUse(path) || (await exists(path)) || isInUse(path); number++)
    path = validName.replace(/(\.[^.]*)?$/, ` (${number})$1`)
  pathsInUse.add(path.toLowerCase())
  const remove = () => Filesystem.deleteFile({ directory, path }).catch(() => {})
  try {
    const { uri } = await Filesystem.writeFile({ directory, path, data: '' })
    for (let from = 0; from < data.size; from += partSize)
      await Filesystem.appendFile({
        directory,
        path,
        data: await toBase64(data.slice(from, from + partSize)),
      })
    return { uri, remove }
  } catch (failure) {
    await remove()
    throw failure
  } finally {
    pathsInUse.delete(path.toLowerCase())
  }
}
