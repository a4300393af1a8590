import type { Appendix } from '../../../api/files'
import { fileUrlOf } from '../../../app/attachments'
import { t } from '../../../i18n'
import { now } from '../../../platform/clock'
import { Format, toDate } from '../../../utils/dates'

/** A file as the lists show it. */
export interface ShownFile {
  /** The attachment's id; a file that isn't saved yet has none. */
  id?: string
  name: string
  url: string
  path: string
  size: string
  day: string
  /** The part of it that has reached the server, while it is on its way. */
  progress?: number
  /** It didn't reach the server. */
  failed?: boolean
}

function dayText(created?: string | null) {
  const date = toDate(String(created ?? '').slice(0, 19))
  if (!date) return ''
  const yesterday = now()
  yesterday.setDate(yesterday.getDate() - 1)
  return date.toDateString() === yesterday.toDateString() ? t('昨天') : Format(date, 'yyyy/MM/dd')
}

export const shownFile = (file: Appendix, addressOf = fileUrlOf): ShownFile => ({
  id: String(file.appendixId ?? ''),
  name: String(file.appendixName ?? ''),
  url: addressOf(file.appendixPath ?? ''),
  path: file.appendixPath ?? '',
  size: file.appendixSize ?? '',
  /** A list that stands since yesterday tells it anew. */
  get day() {
    return dayText(file.createDate)
  },
})
