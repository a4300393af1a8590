import type { Appendix } from '../../api/files'
import { byLanguage, t } from '../../i18n'
import { shownFile } from '../common/files'

const colon = byLanguage('：', ': ')

/** A file of a notice: its size and the time of its upload stand with their labels. */
export const noticeFile = (file: Appendix) => ({
  ...shownFile(file),
  size: t('app.noticeMainFileKey.size') + colon + (file.appendixSize ?? ''),
  day: t('app.noticeMainFileKey.upDate') + colon + (file.createDate ?? ''),
})
