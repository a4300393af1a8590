import { t } from '../i18n'
import { toDate } from './dates'

const day = 86_400_000

/** The whole days left until a deadline, as the lists show them; nothing for a text that is no date. */
export function getDeadlineText(deadline?: string | Date | null) {
  const date = deadline instanceof Date ? deadline : toDate(deadline)
  if (!date) return ''
  const days = Math.floor((date.getTime() - Date.now()) / day)
  if (days < 0) return t('common.deadline')
  return days ? `${days}${t('common.day')}` : t('common.todayDeadline')
}
