import { refusal } from '../../api/request'
import { notice } from '../common/steps/sure'

/** Tells why the server refused, when it is for one of these reasons; others show nothing. */
export function tell(failure: unknown, ...reasons: string[]) {
  const reason = `message.${refusal(failure)}`
  if (reasons.includes(reason)) notice(reason)
}
