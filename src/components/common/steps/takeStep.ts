import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived, TransportError, withoutErrorDialog } from '../../../api/request'
import { coveredVisit, currentVisit, goBack } from '../../../app/navigation'
import { pingServer, sendOnce } from '../../../app/sending'
import { askForLogin, isLoginExpired } from '../../../app/session'
import { withTimeout } from '../../../async'
import { t } from '../../../i18n'
import { askToConfirm, showAlert } from './dialogs'

export const showFailed = () => showToast(t('showMessage.dragAndDropFailure'))

/**
 * - `step` moves a document through its workflow, for example by submitting or approving it.
 * - `save` changes or deletes a record that has an id, as do all its lines. It can safely be sent twice.
 * - `new` creates something, which would exist twice if it were sent twice.
 */
export type SendKind = 'step' | 'save' | 'new'

export interface StepOptions {
  kind: SendKind
  /** An alert to show, or a function to call, when the server rejects the request. */
  onRejected?: string | ((failure: unknown) => unknown)
  /** A toast to show, or a function to call, after success and before the screen closes. */
  onSuccess?: string | (() => unknown)
  /** How many screens to close after success: 2 from a screen that covers the document's, 0 to stay. */
  screensToClose?: number
  /**
   * What the request is about, if the screen can send several things. An unanswered request only affects its own
   * subject.
   */
  subject?: object | string
  /** Finds out whether the step has been taken, if the screen's document can't tell. */
  checkTaken?: StepCheck
  /** Runs first, for example to upload files. If it fails, the request isn't sent. */
  before?: () => Promise<unknown>
}

/** Whether a step has been taken, by this user or a colleague: `unknown` if the server's answer doesn't show it. */
export type StepState = 'taken' | 'not taken' | 'unknown'
/** Asks the server for the state of a step. */
export type StepCheck = () => Promise<StepState>

/** The step check of each screen, by its visit. */
const stepChecks = new WeakMap<object, StepCheck>()
/** Sets how the current screen finds out whether a failed step was taken all the same. */
export function registerStepCheck(check: StepCheck) {
  if (currentVisit.value) stepChecks.set(currentVisit.value, check)
}
/** The document has moved on since its screen was opened, for example because a colleague has approved it. */
export class StaleDocumentError extends Error {}
/**
 * Throws if the document no longer offers the step that its screen shows. Call it before writing into the document:
 * otherwise an old screen would overwrite corrections that were made since.
 */
export async function assertNotStale(screen = currentVisit.value) {
  if (screen && (await stepChecks.get(screen)?.()) === 'taken') throw new StaleDocumentError()
}

/** Requests that got no answer but may have reached the server, by their subject or screen. */
const unansweredRequests = new Map<object | string, SendKind>()

/**
 * Asks the server something after a failed request. The user has seen an error already, so this shows none and gives up
 * after ten seconds. Returns undefined without an answer, or if the login has expired.
 */
export const checkQuietly = async <Result>(check?: () => Promise<Result>) =>
  check && !isLoginExpired.value
    ? withoutErrorDialog(() => withTimeout(check(), 10_000)).catch(() => undefined)
    : undefined

/** Treats a failed deletion as successful if the item no longer exists. */
export const ensureDeleted = (deletion: Promise<unknown>, isGone: () => Promise<boolean>) =>
  deletion.catch(async (failure) => {
    if (!(await checkQuietly(isGone))) throw failure
    showAlert('showMessage.dragTheSuccess')
  })

/**
 * Connection errors have been shown already. But after an expired login the user doesn't know yet that nothing was
 * sent: this tells them once they have logged in again.
 */
export async function showUnsentAfterLogin({ pendingLogin }: Pick<TransportError, 'pendingLogin'>) {
  const isSameUser = await pendingLogin
  if (isSameUser) showAlert('登录已过期，刚才的操作没有提交，请重试。')
}

/** Grows with each step that closed its screen: the task list compares it to see whether a task is done. */
let takenSteps = 0
export const getTakenStepCount = () => takenSteps

/**
 * Sends one request and tells the user the outcome. Closes the screen after success; after a failure it stays as it is.
 * Returns the server's answer, or undefined if the request failed or wasn't sent.
 *
 * Nothing is sent twice by mistake. If a step fails, the document is checked: when it no longer offers the step, the
 * step was taken. If a step or a `new` record got no answer and no check can tell, the user must confirm before it is
 * sent again.
 */
export async function takeStep<Answer>(
  send: () => Promise<Answer>,
  {
    kind,
    onRejected = showFailed,
    onSuccess = 'showMessage.dragTheSuccess',
    screensToClose = 1,
    subject,
    checkTaken,
    before,
  }: StepOptions,
) {
  const screen = (screensToClose > 1 ? coveredVisit.value : currentVisit.value) ?? {}
  const check = checkTaken ?? stepChecks.get(screen)
  // A save can always be sent again: its key is never found.
  const key = kind === 'save' ? {} : (subject ?? screen)
  /** A save takes no step. But it is checked if the server rejects it: the document may have moved on. */
  const checkStep = async (isRejected = false) =>
    kind === 'step' || isRejected ? ((await checkQuietly(check)) ?? 'unknown') : 'not taken'
  async function closeAfter(showOutcome: () => unknown) {
    if (screensToClose && kind === 'step') takenSteps++
    const visit = currentVisit.value
    await showOutcome()
    if (screensToClose && currentVisit.value === visit) goBack(screensToClose)
  }
  // The user may have to take the next step as well, or the same one again if the document was returned.
  const showAlreadyTaken = () =>
    unansweredRequests.has(key)
      ? showAlert('该单据已处理，应是刚才的提交已送达。如仍有待办请从列表重新打开')
      : showAlert('该单据已处理，如仍有待办请从列表重新打开')

  const unansweredKind = unansweredRequests.get(key)
  if (unansweredKind) {
    const checked = await sendOnce(checkStep)
    // If the login has expired, ask nothing now: the user taps again after logging in.
    if (isLoginExpired.value) return void showUnsentAfterLogin(askForLogin() ?? {})
    if (!checked?.done) return
    if (checked.answer === 'taken') return closeAfter(showAlreadyTaken)
    const isStillOffered = unansweredKind === 'step' && checked.answer === 'not taken'
    if (!isStillOffered && !(await askToConfirm('上次提交没有收到答复，可能已经送达。仍要再次提交吗？')))
      return
  }

  let wasTaken = false
  const sent = await sendOnce(async () => {
    await before?.()
    if (kind === 'new') await pingServer()
    try {
      const answer = await send()
      unansweredRequests.delete(key)
      return answer
    } catch (failure) {
      if (mayHaveArrived(failure)) unansweredRequests.set(key, kind)
      wasTaken =
        failure instanceof StaleDocumentError ||
        (await checkStep(!(failure instanceof TransportError))) === 'taken'
      throw failure
    }
  })
  if (!sent) return
  if (sent.done) {
    await closeAfter(() => (typeof onSuccess === 'string' ? showSuccessToast(t(onSuccess)) : onSuccess()))
    return sent.answer
  }
  if (wasTaken && kind === 'step') return closeAfter(showAlreadyTaken)
  if (sent.failure instanceof TransportError) showUnsentAfterLogin(sent.failure)
  // The screen stays open, so that the user can still read what they typed.
  else if (wasTaken) showAlreadyTaken()
  else if (typeof onRejected === 'string') showAlert(onRejected)
  else onRejected(sent.failure)
}
