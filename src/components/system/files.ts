import type { Appendix } from '../../api/files'
import { currentUser } from '../../app/account'
import { serverUrlOf } from '../../utils/download'
import { toShownFile } from '../common/files/files'
import type { AttachmentOwner } from '../common/files/useFiles'

/** The files of inspections and photo records are on the API server, not on the file server. */
export const serverFile = (file: Appendix) => toShownFile(file, serverUrlOf)

/** How their uploads are saved. */
export const filesOf = (fromTableName: string): AttachmentOwner => ({
  fromTableName,
  modelId: 'ism',
  appendixType: 'V',
  uid: currentUser().staffId ?? undefined,
  urlOf: serverUrlOf,
})
