import type { Appendix } from '../../../api/files'
import { fileUrlOf } from '../../../app/attachments'
import { t } from '../../../i18n'
import { now } from '../../../platform/clock'
import { Format, toDate } from '../../../utils/dates'

export interface ShownFile {
  /** The id of the attachment; undefined until it has been saved. */
  id?: string
  name: string
  url: string
  path: string
  size: string
  day: string
  /** The fraction that has been uploaded, from 0 to 1. Undefined unless it is being uploaded. */
  progress?: number
  /** Whether the upload has failed. */
  failed?: boolean
}

function dayText(created?: string | null) {
  const date = toDate(String(created ?? '').slice(0, 19))
  if (!date) return ''
  const yesterday = now()
  yesterday.setDate(yesterday.getDate() - 1)
  return date.toDateString() === yesterday.toDateString() ? t('昨天') : Format(date, 'yyyy/MM/dd')
}

/** Converts an attachment for `FileList`. */
export const toShownFile = (file: Appendix, urlOf = fileUrlOf): ShownFile => ({
  id: String(file.appendixId ?? ''),
  name: String(file.appendixName ?? ''),
  url: urlOf(file.appendixPath ?? ''),
  path: file.appendixPath ?? '',
  size: file.appendixSize ?? '',
  /** A getter, so that "yesterday" is still right when the list is rendered on a later day. */
  get day() {
    return dayText(file.createDate)
  },
})
