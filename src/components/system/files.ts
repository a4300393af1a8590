import type { Appendix } from '../../api/files'
import { currentUser } from '../../app/account'
import { addressAtServer } from '../../utils/download'
import { shownFile } from '../common/files/files'
import type { FilesOf } from '../common/files/useFiles'

/** The files of inspections and photo records stand at the server itself. */
export const serverFile = (file: Appendix) => shownFile(file, addressAtServer)

/** What they are saved as. */
export const filesOf = (fromTableName: string): FilesOf => ({
  fromTableName,
  modelId: 'ism',
  appendixType: 'V',
  renewedType: 'B',
  uid: currentUser().staffId ?? undefined,
  addressOf: addressAtServer,
})
