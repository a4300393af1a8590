import { t, unitOf } from '../i18n'
import { now } from '../platform/clock'
import { toDate } from './dates'

const day = 86_400_000
const formatDays = (days: number) => days + unitOf(days, t('common.day'))

/** The full days until a deadline, as text; empty if the deadline isn't a date. */
export function getDeadlineText(deadline?: string | Date | null) {
  // A date without a time starts at midnight UTC.
  const date = deadline instanceof Date ? deadline : toDate(deadline?.replace(/^[\d-]{10}$/, '$&T00:00Z'))
  if (!date) return ''
  const days = Math.floor((date.getTime() - now().getTime()) / day)
  if (days < 0) return t('common.deadline')
  return days ? formatDays(days) : t('common.todayDeadline')
}

/** The same for ship offers: they show "0 days" on the last day, and end at the exact time. */
export function getOfferDeadlineText(deadline?: string | null) {
  const date = toDate(deadline)
  if (!date) return ''
  const remaining = date.getTime() - now().getTime()
  return remaining < 0 ? t('common.deadline') : formatDays(Math.floor(remaining / day))
}
