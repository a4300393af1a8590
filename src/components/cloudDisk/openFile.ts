import { openScreen } from '../../app/navigation'
import type { TransferTask } from '../../app/transfers'
import { downloadUrl } from '../../utils/download'
import { extensionOf, isImage } from '../../utils/files'

/** A file of the cloud disk, or the file of a finished transfer. */
export type OpenedFile =
  | { fileId: string; appendixId: string; folderId: string; task?: undefined }
  | { task: TransferTask; fileId?: undefined }

/** Shows pictures and PDF files in the app, and downloads everything else. */
export function openFile(title: string, url: string, extension: string, file: OpenedFile) {
  if (isImage(extension)) openScreen('CloudDiskImg', { title, url, ...file })
  else if (extensionOf(url) === 'pdf') openScreen('FileShowPage', { title, url, canEdit: true, ...file })
  else downloadUrl(url, title, (file.task ?? file).appendixId)
}
