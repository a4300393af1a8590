import { refusal } from '../../api/request'
import { notice } from '../common/steps/sure'

/** Tells why the server refused, when it is for one of these reasons; others show nothing. */
export function tell(failure: unknown, ...codes: string[]) {
  const code = refusal(failure)
  if (typeof code === 'string' && codes.includes(code)) notice(`message.${code}`)
}
