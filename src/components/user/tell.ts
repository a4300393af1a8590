import { showToast } from 'vant'
import { refusal } from '../../api/request'
import { t } from '../../i18n'
import { notice } from '../common/steps/sure'

/** Tells that the server refused, and why, when it is for one of these reasons. */
export function tell(failure: unknown, ...reasons: string[]) {
  const code = refusal(failure)
  if (code === undefined) return
  const reason = `message.${code}`
  if (reasons.includes(reason)) notice(reason)
  else showToast(t('message.message2'))
}
