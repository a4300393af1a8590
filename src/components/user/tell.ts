import { showDialog } from 'vant'
import { refusal } from '../../api/request'
import { t } from '../../i18n'

export const alert = (key: string) => showDialog({ message: t(key) })

/** Tells why the server refused, when it is for one of these reasons; others show nothing. */
export function tell(failure: unknown, ...codes: string[]) {
  const code = refusal(failure)
  if (typeof code === 'string' && codes.includes(code)) alert(`message.${code}`)
}
