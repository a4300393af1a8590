import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived, TransportError, withoutErrorDialog } from '../../../api/request'
import { coveredVisit, currentVisit, goBack } from '../../../app/navigation'
import { pingServer, sendOnce } from '../../../app/sending'
import { isLoginExpired } from '../../../app/session'
import { withTimeout } from '../../../async'
import { t } from '../../../i18n'
import { askToConfirm, showAlert } from './dialogs'

export const showFailed = () => showToast(t('showMessage.dragAndDropFailure'))

/** A save, or a deletion, is of what the server knows by its id, with all its lines. What is new would be there twice. */
export type SendKind = 'step' | 'save' | 'new'

export interface StepOptions {
  kind: SendKind
  /** What to say when the server refuses: a text for an alert, or something else to do. */
  onRefused?: string | ((failure: unknown) => unknown)
  /** What to say when it is done, before the screen is left. */
  onSuccess?: string | (() => unknown)
  /** How many are left: 2 from a page that lies over the document's, 0 when the user goes on here. */
  screensToClose?: number
  /** What it is about, where that isn't all that the screen holds: a step about something else is no second one. */
  subject?: object | string
  /** Looks whether the step has been taken, where the screen's document can't tell. */
  checkTaken?: StepCheck
  /** What is done before, such as saving files: when that fails nothing has been sent yet. */
  before?: () => Promise<unknown>
}

/** Looks at the server whether a step has been taken after all. Gives nothing when that can't be told. */
export type StepCheck = () => Promise<boolean | undefined>

/** What each screen's steps are taken on. */
const stepChecks = new WeakMap<object, StepCheck>()
/** Registers how the screen on show finds out after a failure whether a step was taken all the same. */
export function registerStepCheck(look: StepCheck) {
  if (currentVisit.value) stepChecks.set(currentVisit.value, look)
}
/** What is sent about a document that has gone on since its screen was opened. The user is told so. */
export class StaleDocumentError extends Error {}
/**
 * Lets a screen write into its document only as long as that offers the same step: one that has been returned and
 * corrected since would get back what an old screen still shows.
 */
export async function assertNotStale(screen = currentVisit.value) {
  if (screen && (await stepChecks.get(screen)?.())) throw new StaleDocumentError()
}

/** What may have arrived though nobody answered, by what it is about: a whole screen, or what it names. */
const unanswered = new Map<object | string, SendKind>()

/**
 * Looks after a failure: who has been told that there is no connection isn't kept waiting for another minute. While the
 * login has expired there is nothing to be seen.
 */
export const runStepCheck = async (look?: StepCheck) =>
  look && !isLoginExpired.value
    ? withoutErrorDialog(() => withTimeout(look(), 10_000)).catch(() => undefined)
    : undefined

/** A deletion that failed is done all the same when the item is gone. */
export const ensureDeleted = (sent: Promise<unknown>, isGone: StepCheck) =>
  sent.catch(async (failure) => {
    if (!(await runStepCheck(isGone))) throw failure
    showAlert('showMessage.dragTheSuccess')
  })

/**
 * The user has been told already why there was no answer. Who had to log in first only learns once they are back that
 * nothing was sent.
 */
export async function tellUnsent({ isBack }: TransportError) {
  if (await isBack) showAlert('登录已过期，刚才的操作没有提交，请重试。')
}

/** How many documents have gone on to somebody else, so that the lists that they were opened from know it. */
let takenSteps = 0
export const countTakenSteps = () => takenSteps

/**
 * Sends one thing and says how it went. After a step it is somebody else's turn and the screen is left; refused, it stays
 * as it is. Gives the server's answer, or nothing when there was none. A step that failed has been taken all the same when
 * it is no longer offered. Where that can't be told, and for what is new, the user is asked before it goes out again.
 */
export async function takeStep<Answer>(
  work: () => Promise<Answer>,
  {
    kind,
    onRefused: refused = showFailed,
    onSuccess: done = 'showMessage.dragTheSuccess',
    screensToClose: screens = 1,
    ...step
  }: StepOptions,
) {
  const screen = (screens > 1 ? coveredVisit.value : currentVisit.value) ?? {}
  const { checkTaken: look = stepChecks.get(screen) } = step
  const about = kind === 'save' ? {} : (step.subject ?? screen)
  /** What is refused may have come too late, whatever it is. */
  const isTaken = async (isRefused = false) => (kind === 'step' || isRefused) && runStepCheck(look)
  async function leaveAfter(tell: () => unknown) {
    if (screens && kind === 'step') takenSteps++
    const isOn = currentVisit.value
    await tell()
    if (screens && currentVisit.value === isOn) goBack(screens)
  }
  // The next step may be this user's as well, and so may the same one when the document has come back.
  const tellTaken = () => showAlert('该单据已处理，如仍有待办请从列表重新打开')

  const lost = unanswered.get(about)
  if (lost) {
    const looked = await sendOnce(isTaken)
    // Over a login that has expired nobody is asked: they tap again once they are back.
    if (!looked?.done || isLoginExpired.value) return
    if (looked.answer) return leaveAfter(tellTaken)
    const isOffered = lost === 'step' && looked.answer === false
    if (!isOffered && !(await askToConfirm('上次提交没有收到答复，可能已经送达。仍要再次提交吗？'))) return
  }

  let wasTaken: boolean | undefined
  const sent = await sendOnce(async () => {
    await step.before?.()
    if (kind === 'new') await pingServer()
    unanswered.delete(about)
    try {
      return await work()
    } catch (failure) {
      if (mayHaveArrived(failure)) unanswered.set(about, kind)
      wasTaken =
        failure instanceof StaleDocumentError || (await isTaken(!(failure instanceof TransportError)))
      throw failure
    }
  })
  if (!sent) return
  if (sent.done) {
    await leaveAfter(() => (typeof done === 'string' ? showSuccessToast(t(done)) : done()))
    return sent.answer
  }
  if (wasTaken && kind === 'step') return leaveAfter(tellTaken)
  if (sent.failure instanceof TransportError) tellUnsent(sent.failure)
  // What was typed stands, though it came too late.
  else if (wasTaken) tellTaken()
  else if (typeof refused === 'string') showAlert(refused)
  else refused(sent.failure)
}
