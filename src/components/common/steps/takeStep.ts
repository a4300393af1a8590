import { allowMultipleToast, showLoadingToast, showSuccessToast, showToast } from 'vant'
import { TransportFailure } from '../../../api/request'
import { sendOnce } from '../../../app/sending'
import { back } from '../../../app/visits'
import { t } from '../../../i18n'
import { notice } from './sure'

// Other messages may come and go while the notice that takes the taps stands.
allowMultipleToast()

const failed = () => showToast(t('showMessage.dragAndDropFailure'))

export interface StepOptions {
  /** What to say when the server refuses: a text for an alert, or something else to do. */
  refused?: string | ((failure: unknown) => unknown)
  /** What to say when it is done. */
  done?: string | (() => unknown)
  /** How many are left: 2 from a page that lies over the document's, 0 when the user goes on here. */
  screens?: number
}

/**
 * Sends one step of a document and says how it went. Then it is somebody else's turn and the screen is left; refused,
 * it stays as it is. A notice stands as long as leaving has to wait for the answer. Gives the server's answer, or
 * nothing when there was none.
 */
export async function takeStep<Answer>(
  work: () => Promise<Answer>,
  { refused = failed, done = 'showMessage.dragTheSuccess', screens = 1 }: StepOptions = {},
) {
  const sent = await sendOnce(async () => {
    const message = t('提交中')
    const notice = showLoadingToast({ message, forbidClick: true, duration: 0 })
    try {
      return await work()
    } finally {
      notice.close()
    }
  })
  if (!sent) return
  if (sent.done) {
    if (typeof done === 'string') showSuccessToast(t(done))
    else done()
    if (screens) back(screens)
    return sent.answer
  }
  // The user has been told already why there was no answer.
  if (sent.failure instanceof TransportFailure) return
  if (typeof refused === 'string') notice(refused)
  else refused(sent.failure)
}
