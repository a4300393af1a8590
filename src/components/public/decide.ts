import { allowMultipleToast, showLoadingToast, showToast } from 'vant'
import { type WorkflowHandleRequest, workflow } from '../../api/approval'
import { sendOnce } from '../../app/sending'
import { back } from '../../app/visits'
import { byLanguage, t } from '../../i18n'

// Other notices may come and go while the one that blocks the taps stands.
allowMultipleToast()

/**
 * Saves what has to be saved first, sends the decision, and goes back past the document to where it was opened from.
 * A failed save sends no decision.
 */
export async function decide(decision: WorkflowHandleRequest, save?: () => Promise<unknown>) {
  const sent = await sendOnce(async () => {
    const notice = showLoadingToast({
      message: byLanguage('提交中', 'Submitting'),
      forbidClick: true,
      duration: 10_000,
    })
    try {
      await save?.()
      await workflow.handle(decision)
    } finally {
      notice.close()
    }
  })
  if (!sent) return
  showToast(t(sent.done ? 'showMessage.dragTheSuccess' : 'showMessage.dragAndDropFailure'))
  if (sent.done) back(2)
}
