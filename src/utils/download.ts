import { showToast } from 'vant'
import { appendix } from '../api/files'
import { dataOf, rowsOf } from '../api/request'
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

/** Downloads the first of a record's attachments; the file at the address when the record has none. Says when it is gone. */
export async function downloadFile(appendixIds?: string | null, url?: string | null) {
  if (!appendixIds) return downloadAddress(url ?? '')
  const [file] = rowsOf(await dataOf(appendix.getFileList({ appendixIds })))
  if (file?.appendixPath) downloadAddress(addressAtServer(file.appendixPath), file.appendixName ?? '')
  else showToast(t('cloudDisk.openFileFailed'))
}
