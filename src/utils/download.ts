import { showToast } from 'vant'
import { appendix } from '../api/files'
import { isUnexpectedPage, rowsOf, TransportError } from '../api/request'
import { sendWithStallTimeout } from '../api/stallTimeout'
import { t } from '../i18n'
import { isWebUrl } from '../platform/browser'
import { openOrSaveUrl, saveFile } from '../platform/download'
import { settings } from '../settings'
import { encodePath, fileNameInUrl } from './files'

/** Returns the URL of a file path, which is relative to the server's root and not to its API. */
export function serverUrlOf(path: string) {
  if (isWebUrl(path)) return path
  return `${new URL(settings.server, location.href).origin}/${encodePath(path)}`
}

/** Shows an error message, unless `request` has already shown one. */
export const showErrorOnce = (failure: unknown, message: string) => {
  if (!(failure instanceof TransportError)) showToast(t(message))
}

/** Loads a file by its attachment id, or else by its URL if that server allows it (CORS). */
export async function fetchFile(url: string, appendixId?: string | null) {
  const name = fileNameInUrl(url)
  if (appendixId) return appendix.singleDownLoadFile(appendixId, name)
  const { default: axios } = await import('axios')
  const { data: file } = await sendWithStallTimeout({ url, responseType: 'blob' }, (config) =>
    axios.request<Blob>(config),
  )
  if (isUnexpectedPage(file, name)) throw new Error(`${url} can't be read`)
  return file
}

/** The URLs that are being downloaded: a second tap must not start again. */
const pendingUrls = new Set<string>()

/** Opens or saves a web file, or shows an error. */
export async function downloadUrl(url: string, name = '', appendixId?: string | null) {
  if (!url) return
  const { href } = new URL(url, location.href)
  if (!isWebUrl(href) || openOrSaveUrl(href, name) || pendingUrls.has(href)) return
  pendingUrls.add(href)
  try {
    await saveFile(await fetchFile(href, appendixId), name || fileNameInUrl(href))
  } catch (failure) {
    showErrorOnce(failure, 'cloudDisk.openFileFailed')
  } finally {
    pendingUrls.delete(href)
  }
}

/** Downloads the first attachment of a record, or the file at the URL if it has none. */
export async function downloadFile(appendixIds?: string | null, url?: string | null) {
  if (!appendixIds) return downloadUrl(url ?? '')
  try {
    const [file] = rowsOf((await appendix.getFileList({ appendixIds })).data)
    if (!file?.appendixPath) throw new Error(`the file of ${appendixIds} was not found`)
    await downloadUrl(serverUrlOf(file.appendixPath), file.appendixName ?? '', file.appendixId)
  } catch (failure) {
    showErrorOnce(failure, 'cloudDisk.openFileFailed')
  }
}
