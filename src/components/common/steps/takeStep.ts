import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived, quietly, TransportFailure } from '../../../api/request'
import { hearFirst, sendOnce } from '../../../app/sending'
import { expired } from '../../../app/session'
import { back, here, under } from '../../../app/visits'
import { t } from '../../../i18n'
import { inTime } from '../../../keepAnswer'
import { notice, sure } from './sure'

export const failed = () => showToast(t('showMessage.dragAndDropFailure'))

/** A save, or a deletion, is of what the server knows by its id, with all its lines. What is new would be there twice. */
export type Kind = 'step' | 'save' | 'new'

export interface StepOptions {
  kind: Kind
  /** What to say when the server refuses: a text for an alert, or something else to do. */
  refused?: string | ((failure: unknown) => unknown)
  /** What to say when it is done, before the screen is left. */
  done?: string | (() => unknown)
  /** How many are left: 2 from a page that lies over the document's, 0 when the user goes on here. */
  screens?: number
  /** What it is about, where that isn't all that the screen holds: a step about something else is no second one. */
  about?: object | string
  /** Looks whether the step has been taken, where the screen's document can't tell. */
  look?: Look
  /** What is done before, such as saving files: when that fails nothing has been sent yet. */
  before?: () => Promise<unknown>
}

/** Looks at the server whether a step has been taken after all. Gives nothing when that can't be told. */
export type Look = () => Promise<boolean | undefined>

/** What each screen's steps are taken on. */
const documents = new WeakMap<object, Look>()
/** Registers how the screen on show finds out after a failure whether a step was taken all the same. */
export function lookForSteps(look: Look) {
  if (here.value) documents.set(here.value, look)
}
/** What is sent about a document that has gone on since its screen was opened. The user is told so. */
export class GoneOn extends Error {}
/**
 * Lets a screen write into its document only as long as that offers the same step: one that has been returned and
 * corrected since would get back what an old screen still shows.
 */
export async function mustStand(screen = here.value) {
  if (screen && (await documents.get(screen)?.())) throw new GoneOn()
}

/** What may have arrived though nobody answered, by what it is about: a whole screen, or what it names. */
const unanswered = new Map<object | string, Kind>()

/**
 * Looks after a failure: who has been told that there is no connection isn't kept waiting for another minute. While the
 * login has expired there is nothing to be seen.
 */
export const lookFor = async (look?: Look) =>
  look && !expired.value ? quietly(() => inTime(look(), 10_000)).catch(() => undefined) : undefined

/** A deletion that failed is done all the same when the item is gone. */
export const deleted = (sent: Promise<unknown>, isGone: Look) =>
  sent.catch(async (failure) => {
    if (!(await lookFor(isGone))) throw failure
    notice('showMessage.dragTheSuccess')
  })

/**
 * The user has been told already why there was no answer. Who had to log in first only learns once they are back that
 * nothing was sent.
 */
export async function tellUnsent({ isBack }: TransportFailure) {
  if (await isBack) notice('登录已过期，刚才的操作没有提交，请重试。')
}

/** How many documents have gone on to somebody else, so that the lists that they were opened from know it. */
let settled = 0
export const settledSofar = () => settled

/**
 * Sends one thing and says how it went. After a step it is somebody else's turn and the screen is left; refused, it stays
 * as it is. Gives the server's answer, or nothing when there was none. A step that failed has been taken all the same when
 * it is no longer offered. Where that can't be told, and for what is new, the user is asked before it goes out again.
 */
export async function takeStep<Answer>(
  work: () => Promise<Answer>,
  { kind, refused = failed, done = 'showMessage.dragTheSuccess', screens = 1, ...step }: StepOptions,
) {
  const screen = (screens > 1 ? under.value : here.value) ?? {}
  const { look = documents.get(screen) } = step
  const about = kind === 'save' ? {} : (step.about ?? screen)
  /** What is refused may have come too late, whatever it is. */
  const isTaken = async (isRefused = false) => (kind === 'step' || isRefused) && lookFor(look)
  async function leaveAfter(tell: () => unknown) {
    if (screens && kind === 'step') settled++
    const isOn = here.value
    await tell()
    if (screens && here.value === isOn) back(screens)
  }
  // The next step may be this user's as well, and so may the same one when the document has come back.
  const tellTaken = () => notice('该单据已处理，如仍有待办请从列表重新打开')

  const lost = unanswered.get(about)
  if (lost) {
    const looked = await sendOnce(isTaken)
    // Over a login that has expired nobody is asked: they tap again once they are back.
    if (!looked?.done || expired.value) return
    if (looked.answer) return leaveAfter(tellTaken)
    const isOffered = lost === 'step' && looked.answer === false
    if (!isOffered && !(await sure('上次提交没有收到答复，可能已经送达。仍要再次提交吗？'))) return
  }

  let wasTaken: boolean | undefined
  const sent = await sendOnce(async () => {
    await step.before?.()
    if (kind === 'new') await hearFirst()
    unanswered.delete(about)
    try {
      return await work()
    } catch (failure) {
      if (mayHaveArrived(failure)) unanswered.set(about, kind)
      wasTaken = failure instanceof GoneOn || (await isTaken(!(failure instanceof TransportFailure)))
      throw failure
    }
  })
  if (!sent) return
  if (sent.done) {
    await leaveAfter(() => (typeof done === 'string' ? showSuccessToast(t(done)) : done()))
    return sent.answer
  }
  if (wasTaken && kind === 'step') return leaveAfter(tellTaken)
  if (sent.failure instanceof TransportFailure) tellUnsent(sent.failure)
  // What was typed stands, though it came too late.
  else if (wasTaken) tellTaken()
  else if (typeof refused === 'string') notice(refused)
  else refused(sent.failure)
}
