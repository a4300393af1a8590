import type { Appendix } from '../../api/files'
import { toShownFile } from '../common/files/files'
import { withColon } from '../common/rows/fields'

/** A file of a notice, with labels for its size and its upload time. */
export const noticeFile = (file: Appendix) => ({
  ...toShownFile(file),
  size: withColon('app.noticeMainFileKey.size') + (file.appendixSize ?? ''),
  day: withColon('app.noticeMainFileKey.upDate') + (file.createDate ?? ''),
})
