import type { Appendix } from '../../api/files'
import { currentUser } from '../../app/account'
import { addressAtServer } from '../../utils/download'
import { shownFile } from '../common/files/files'
import type { FilesOf } from '../common/files/useFiles'

/** The files of inspections and photo records are on the API server, not on the file server. */
export const serverFile = (file: Appendix) => shownFile(file, addressAtServer)

/** How their uploads are saved. */
export const filesOf = (fromTableName: string): FilesOf => ({
  fromTableName,
  modelId: 'ism',
  appendixType: 'V',
  renewedType: 'B',
  uid: currentUser().staffId ?? undefined,
  addressOf: addressAtServer,
})
