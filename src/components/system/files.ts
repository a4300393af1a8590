import type { Appendix } from '../../api/files'
import { addressAtServer } from '../../utils/download'
import { shownFile } from '../common/files'
import type { FilesOf } from '../common/useFiles'

/** The files of inspections and photo records stand at the server itself. */
export const serverFile = (file: Appendix) => ({
  ...shownFile(file),
  url: addressAtServer(file.appendixPath ?? ''),
})

/** What they are saved as. */
export const filesOf = (fromTableName: string): FilesOf => ({
  fromTableName,
  modelId: 'ism',
  appendixType: 'V',
  renewedType: 'B',
})
export const inspectionFiles = filesOf('ism_self_inspection_info')
