import type { Appendix } from '../../api/files'
import { shownFile } from '../common/files/files'
import { withColon } from '../common/rows/fields'

/** A file of a notice: its size and the time of its upload stand with their labels. */
export const noticeFile = (file: Appendix) => ({
  ...shownFile(file),
  size: withColon('app.noticeMainFileKey.size') + (file.appendixSize ?? ''),
  day: withColon('app.noticeMainFileKey.upDate') + (file.createDate ?? ''),
})
