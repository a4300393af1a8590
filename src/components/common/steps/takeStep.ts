import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived, quietly, TransportFailure } from '../../../api/request'
import { sendOnce } from '../../../app/sending'
import { expired } from '../../../app/session'
import { back, here, under } from '../../../app/visits'
import { t } from '../../../i18n'
import { inTime } from '../../../keepAnswer'
import { notice, sure } from './sure'

export const failed = () => showToast(t('showMessage.dragAndDropFailure'))

export interface StepOptions {
  /** What to say when the server refuses: a text for an alert, or something else to do. */
  refused?: string | ((failure: unknown) => unknown)
  /** What to say when it is done, before the screen is left. */
  done?: string | (() => unknown)
  /** How many are left: 2 from a page that lies over the document's, 0 when the user goes on here. */
  screens?: number
  /** What it is about, where that isn't all that the screen holds: a step about something else is no second one. */
  about?: string
  /** Looks whether the step has been taken, where that isn't seen from the screen's document. */
  look?: Look
  /** What is done before, such as saving files: when that fails nothing has been sent yet. */
  before?: () => Promise<unknown>
}

/** Looks at the server whether a step has been taken after all. Gives nothing when that can't be told. */
export type Look = () => Promise<boolean | undefined>

/** What each screen's steps are taken on. */
const documents = new WeakMap<object, Look>()
/** Has the steps of the screen on show be looked for after a failure. */
export function lookForSteps(look: Look) {
  if (here.value) documents.set(here.value, look)
}

/** What something was sent about that may have arrived, though nobody answered: a whole screen, or what it names. */
const unanswered = new Set<object | string>()
const nowhere = {}

/** Looks after a failure: who has been told that there is no connection isn't kept waiting for another minute. */
export const lookFor = async (look?: Look) =>
  look && quietly(() => inTime(look(), 10_000)).catch(() => undefined)

/** How many documents have gone on to somebody else, so that the lists that they were opened from know it. */
let settled = 0
export const settledSofar = () => settled

/** Somebody has taken the step, perhaps this user with a tap that nobody answered. */
async function leaveSettled(screens: number) {
  if (screens) settled++
  const screen = here.value
  await notice('该单据已处理，无需再次操作')
  if (screens && here.value === screen) back(screens)
}

/**
 * Sends one step of a document and says how it went. Then it is somebody else's turn and the screen is left; refused,
 * it stays as it is. Gives the server's answer, or nothing when there was none.
 *
 * A step that failed may have been taken all the same: its document is looked at again, and left when that is so. Where
 * it can't be told, the user is asked before the same is sent a second time.
 */
export async function takeStep<Answer>(
  work: () => Promise<Answer>,
  { refused = failed, done = 'showMessage.dragTheSuccess', screens = 1, ...step }: StepOptions = {},
) {
  const screen = (screens > 1 ? under.value : here.value) ?? nowhere
  const { about = screen, look = screens ? documents.get(screen) : undefined } = step
  const isTaken = () => lookFor(look)
  if (unanswered.has(about)) {
    const looked = await sendOnce(isTaken)
    // Over a login that has expired nobody is asked: they tap again once they are back.
    if (!looked?.done || expired.value) return
    if (looked.answer) return leaveSettled(screens)
    if (looked.answer === undefined && !(await sure('上次提交没有收到答复，可能已经送达。仍要再次提交吗？')))
      return
  }

  let wasTaken: boolean | undefined = false
  const sent = await sendOnce(async () => {
    await step.before?.()
    try {
      return await work()
    } catch (failure) {
      wasTaken = await isTaken()
      throw failure
    }
  })
  if (!sent) return
  if (sent.done) {
    unanswered.delete(about)
    if (screens) settled++
    const isOn = here.value
    if (typeof done === 'string') showSuccessToast(t(done))
    else await done()
    if (screens && here.value === isOn) back(screens)
    return sent.answer
  }
  if (wasTaken) return leaveSettled(screens)
  if (wasTaken === undefined && mayHaveArrived(sent.failure)) unanswered.add(about)
  // The user has been told already why there was no answer.
  if (sent.failure instanceof TransportFailure) return
  if (typeof refused === 'string') notice(refused)
  else refused(sent.failure)
}
