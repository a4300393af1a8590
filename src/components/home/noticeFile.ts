import type { Appendix } from '../../api/files'
import { labelled } from '../common/fields'
import { shownFile } from '../common/files'

/** A file of a notice: its size and the time of its upload stand with their labels. */
export const noticeFile = (file: Appendix) => ({
  ...shownFile(file),
  size: labelled('app.noticeMainFileKey.size') + (file.appendixSize ?? ''),
  day: labelled('app.noticeMainFileKey.upDate') + (file.createDate ?? ''),
})
