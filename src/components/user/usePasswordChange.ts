import { auth } from '../../api/account'
import { errorCodeOf, mayHaveArrived, TransportError, withoutErrorDialog } from '../../api/request'
import { sendOnce } from '../../app/sending'
import { logOutAtServer } from '../../app/session'
import { isAllDigits } from '../../utils/validators'
import { showAlert } from '../common/steps/dialogs'
import { checkQuietly, showUnsentAfterLogin } from '../common/steps/takeStep'
import { showKnownError } from './showKnownError'

const logOutQuietly = () => withoutErrorDialog(logOutAtServer).catch(() => {})

/** Returns a check that logs in with a password, and out again. */
const canLogIn = (account: string, password: string) => () =>
  (isAllDigits(account) ? auth.phoneLogin : auth.loginEnhanced)({
    domainName: 'xt',
    username: isAllDigits(account) ? '' : account,
    mobilePhone: account,
    password,
  }).then(
    () => logOutQuietly().then(() => true),
    (failure) => (errorCodeOf(failure) ? false : undefined),
  )

/**
 * Returns a function that sends a new password, and returns whether it is valid now; the user is then logged out on the
 * server. If no answer arrives, it finds that out by logging in with the new password. `reasons` are the errors of the
 * server that have a message of their own.
 */
export function usePasswordChange(...reasons: string[]) {
  /** An attempt got no answer, and may have changed the password. */
  let mayBeValid = false
  return async (send: () => Promise<unknown>, account: string, password: string) => {
    let isValid: boolean | undefined = false
    const outcome = await sendOnce(async () => {
      try {
        await send()
        await logOutQuietly()
      } catch (failure) {
        mayBeValid ||= mayHaveArrived(failure)
        if (mayBeValid) isValid = await checkQuietly(canLogIn(account, password))
        if (!isValid) throw failure
      }
    })
    if (!outcome || outcome.done) return Boolean(outcome)
    mayBeValid = isValid === undefined
    if (mayBeValid) showAlert('没有收到答复，新密码可能已经生效。')
    else if (outcome.failure instanceof TransportError) showUnsentAfterLogin(outcome.failure)
    else showKnownError(outcome.failure, ...reasons)
    return false
  }
}
