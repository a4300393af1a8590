import { showToast } from 'vant'
import { errorCodeOf } from '../../api/request'
import { t } from '../../i18n'
import { showAlert } from '../common/steps/dialogs'

/** Shows why the server rejected a request if it is one of these reasons, otherwise a general message. */
export function showKnownError(failure: unknown, ...reasons: string[]) {
  const code = errorCodeOf(failure)
  if (code === undefined) return
  const reason = `message.${code}`
  if (reasons.includes(reason)) showAlert(reason)
  else showToast(t('message.message2'))
}
