import { showFailToast, showToast } from 'vant'
import { appendix } from '../api/files'
import { rowsOf, TransportFailure } from '../api/request'
import { t } from '../i18n'
import { isWebAddress } from '../platform/browser'
import { downloadAddress } from '../platform/download'
import { settings } from '../settings'
import { pathInAddress } from './files'

/** The address of a path that stands at the root of the server, not below its API. */
export function addressAtServer(path: string) {
  if (isWebAddress(path)) return path
  return `${new URL(settings.server, location.href).origin}/${pathInAddress(path)}`
}

/** Says what has failed. Where there was no answer the user has been told already. */
export const unlessTold = (failure: unknown, words: string) => {
  if (!(failure instanceof TransportFailure)) showToast(t(words))
}

/** Waits for what there is to choose. Gives what says why there is nothing: it was refused, or `none` are there. */
export const reasonFor = (asked: Promise<unknown> | undefined, none: string): Promise<() => unknown> =>
  Promise.resolve(asked).then(
    () => () => showFailToast(t(none)),
    (failure) => () => unlessTold(failure, 'common.loadFailed'),
  )

/** Downloads the first of a record's attachments, or says that it is gone; the file at the address when it has none. */
export async function downloadFile(appendixIds?: string | null, url?: string | null) {
  if (!appendixIds) return downloadAddress(url ?? '')
  try {
    const [file] = rowsOf((await appendix.getFileList({ appendixIds })).data)
    if (!file?.appendixPath) throw new Error(`the file of ${appendixIds} is gone`)
    downloadAddress(addressAtServer(file.appendixPath), file.appendixName ?? '')
  } catch (failure) {
    unlessTold(failure, 'cloudDisk.openFileFailed')
  }
}
