import { appendix } from '../api/files'
import { dataOf } from '../api/request'
import { isWebAddress } from '../platform/browser'
import { downloadAddress } from '../platform/download'
import { settings } from '../settings'
import { pathInAddress } from './files'

/** The address of a path that stands at the root of the server, not below its API. */
export function addressAtServer(path: string) {
  if (isWebAddress(path)) return path
  return `${new URL(settings.server, location.href).origin}/${pathInAddress(path)}`
}

/** Downloads the first of a record's attachments; the file at the address when the record has none. */
export async function downloadFile(appendixIds?: string | null, url?: string | null) {
  if (!appendixIds) return downloadAddress(url ?? '')
  const files = await dataOf(appendix.getFileList({ appendixIds }))
  const path = files?.[0]?.appendixPath
  if (path) downloadAddress(addressAtServer(path))
}
