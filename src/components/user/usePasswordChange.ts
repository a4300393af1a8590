import { auth } from '../../api/account'
import { errorCodeOf, mayHaveArrived, TransportError, withoutErrorDialog } from '../../api/request'
import { sendOnce } from '../../app/sending'
import { logOutAtServer } from '../../app/session'
import { isAllDigits } from '../../utils/validators'
import { showAlert } from '../common/steps/dialogs'
import { runStepCheck, tellUnsent } from '../common/steps/takeStep'
import { showKnownError } from './showKnownError'

const logOutQuietly = () => withoutErrorDialog(logOutAtServer).catch(() => {})

/** Whether somebody can log in with a password. Nobody stays logged in by that. */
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
 * Gives what sends a new password and tells whether it holds: then the server knows nobody until they log in with it.
 * Where the answer was lost that is tried: the old one would be refused from then on. Of the server's reasons these are
 * told.
 */
export function usePasswordChange(...reasons: string[]) {
  let mayHold = false
  return async (send: () => Promise<unknown>, account: string, password: string) => {
    let holds: boolean | undefined = false
    const sent = await sendOnce(async () => {
      try {
        await send()
        await logOutQuietly()
      } catch (failure) {
        mayHold ||= mayHaveArrived(failure)
        if (mayHold) holds = await runStepCheck(canLogIn(account, password))
        if (!holds) throw failure
      }
    })
    if (!sent || sent.done) return Boolean(sent)
    mayHold = holds === undefined
    if (mayHold) showAlert('没有收到答复，新密码可能已经生效。')
    else if (sent.failure instanceof TransportError) tellUnsent(sent.failure)
    else showKnownError(sent.failure, ...reasons)
    return false
  }
}
