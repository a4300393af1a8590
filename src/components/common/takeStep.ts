import { allowMultipleToast, showLoadingToast, showSuccessToast, showToast } from 'vant'
import { TransportFailure } from '../../api/request'
import { sendOnce } from '../../app/sending'
import { back } from '../../app/visits'
import { byLanguage, t } from '../../i18n'

// Other messages may come and go while the notice that takes the taps stands.
allowMultipleToast()

const succeeded = () => showSuccessToast(t('showMessage.dragTheSuccess'))
const failed = () => showToast(t('showMessage.dragAndDropFailure'))

/**
 * Sends one step of a document and says how it went. Then it is somebody else's turn and the screen is left; refused,
 * it stays as it is. A notice stands as long as leaving has to wait for the answer.
 */
export async function takeStep(
  work: () => Promise<unknown>,
  {
    refused = failed,
    done = succeeded,
    screens = 1,
  }: {
    refused?: () => unknown
    done?: () => unknown
    /** How many are left: 2 from a page that lies over the document's. */
    screens?: number
  } = {},
) {
  const sent = await sendOnce(async () => {
    const message = byLanguage('提交中', 'Submitting')
    const notice = showLoadingToast({ message, forbidClick: true, duration: 0 })
    try {
      return await work()
    } finally {
      notice.close()
    }
  })
  if (!sent) return
  if (sent.done) {
    done()
    back(screens)
    // The user has been told already why there was no answer.
  } else if (!(sent.failure instanceof TransportFailure)) refused()
}
