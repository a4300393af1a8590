import { showToast } from 'vant'
import { appendix } from '../api/files'
import { isUnexpectedPage, rowsOf, TransportError } from '../api/request'
import { sendWithStallTimeout } from '../api/stallTimeout'
import { t } from '../i18n'
import { isWebAddress } from '../platform/browser'
import { openOrSaveUrl, saveFile } from '../platform/download'
import { settings } from '../settings'
import { nameInAddress, pathInAddress } from './files'

/** The address of a path that stands at the root of the server, not below its API. */
export function addressAtServer(path: string) {
  if (isWebAddress(path)) return path
  return `${new URL(settings.server, location.href).origin}/${pathInAddress(path)}`
}

/** Says what has failed. Where there was no answer the user has been told already. */
export const showErrorOnce = (failure: unknown, words: string) => {
  if (!(failure instanceof TransportError)) showToast(t(words))
}

/** The bytes of a file; without its attachment they come from its address, where that server lets the client read it. */
export async function fetchFile(url: string, appendixId?: string | null) {
  const name = nameInAddress(url)
  if (appendixId) return appendix.singleDownLoadFile(appendixId, name)
  const { default: axios } = await import('axios')
  const { data: file } = await sendWithStallTimeout({ url, responseType: 'blob' }, (what) =>
    axios.request<Blob>(what),
  )
  if (isUnexpectedPage(file, name)) throw new Error(`${url} can't be read`)
  return file
}

/** What is being fetched isn't fetched a second time when the user loses patience. */
const fetching = new Set<string>()

/** Gives the user a file of the web, or says that it can't be had. */
export async function downloadAddress(address: string, name = '', appendixId?: string | null) {
  if (!address) return
  const { href } = new URL(address, location.href)
  if (!isWebAddress(href) || openOrSaveUrl(href, name) || fetching.has(href)) return
  fetching.add(href)
  try {
    await saveFile(await fetchFile(href, appendixId), name || nameInAddress(href))
  } catch (failure) {
    showErrorOnce(failure, 'cloudDisk.openFileFailed')
  } finally {
    fetching.delete(href)
  }
}

/** Downloads the first of a record's attachments, or says that it is gone; the file at the address when it has none. */
export async function downloadFile(appendixIds?: string | null, url?: string | null) {
  if (!appendixIds) return downloadAddress(url ?? '')
  try {
    const [file] = rowsOf((await appendix.getFileList({ appendixIds })).data)
    if (!file?.appendixPath) throw new Error(`the file of ${appendixIds} is gone`)
    await downloadAddress(addressAtServer(file.appendixPath), file.appendixName ?? '', file.appendixId)
  } catch (failure) {
    showErrorOnce(failure, 'cloudDisk.openFileFailed')
  }
}
