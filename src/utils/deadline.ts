import { t, unitOf } from '../i18n'
import { now } from '../platform/clock'
import { toDate } from './dates'

const day = 86_400_000
const counted = (days: number) => days + unitOf(days, t('common.day'))

/** The whole days left until a deadline, as the lists show them; nothing for a text that is no date. */
export function getDeadlineText(deadline?: string | Date | null) {
  // A day alone is the server's, which begins at midnight UTC.
  const date = deadline instanceof Date ? deadline : toDate(deadline?.replace(/^[\d-]{10}$/, '$&T00:00Z'))
  if (!date) return ''
  const days = Math.floor((date.getTime() - now().getTime()) / day)
  if (days < 0) return t('common.deadline')
  return days ? counted(days) : t('common.todayDeadline')
}

/** The same for offers of ships: the last day counts as 0 there, and ends with the deadline. */
export function getOfferDeadlineText(deadline?: string | null) {
  const date = toDate(deadline)
  if (!date) return ''
  const left = date.getTime() - now().getTime()
  return left < 0 ? t('common.deadline') : counted(Math.floor(left / day))
}
