import { allowMultipleToast, showLoadingToast } from 'vant'
import { ref } from 'vue'
import { system } from '../api/files'
import { showRequestError, TransportError, withoutErrorDialog } from '../api/request'
import { t } from '../i18n'
import { router } from './navigation'

type Outcome<Answer> = { done: true; answer: Answer } | { done: false; failure: unknown }

// Other messages may come and go while the notice that takes the taps stands.
allowMultipleToast()

/** Whether something is being sent: the screen is left, and what lies over it closed, only after the answer. */
export const isSending = ref(false)
// An expired login doesn't wait.
router.beforeEach((to) => !isSending.value || to.name === 'Login')

let notice: ReturnType<typeof showLoadingToast> | undefined
/** Says that something is being sent, once that takes a while, and takes the taps until it is called off. */
function showNoticeWhenSlow() {
  const timer = setTimeout(() => {
    notice = showLoadingToast({ message: t('提交中'), forbidClick: true, duration: 0 })
  }, 500)
  return () => {
    clearTimeout(timer)
    notice?.close()
    notice = undefined
  }
}
/** Says how far the files have come, which may lie on another tab or a closed sheet. It isn't read out each time. */
export const showUploadProgress = (part: number) =>
  notice?.open({
    message: part < 1 ? `${t('上传中')} ${Math.floor(part * 100)}%` : t('提交中'),
    'aria-live': 'off',
  })

/** Sends one thing at a time: while one is under way, a second call does nothing and gives nothing. */
export async function sendOnce<Answer>(work: () => Promise<Answer>): Promise<Outcome<Answer> | undefined> {
  if (isSending.value) return
  isSending.value = true
  const stopSaying = showNoticeWhenSlow()
  try {
    return { done: true, answer: await work() }
  } catch (failure) {
    return { done: false, failure }
  } finally {
    stopSaying()
    isSending.value = false
  }
}

/**
 * Asks the server for something small, before what must not arrive twice. Over HTTP/2 Chromium sends by itself again what
 * nobody has answered in ten seconds, unless it has heard from the server in the ten before.
 */
export const pingServer = () =>
  withoutErrorDialog(system.getComanyMgrUrl).catch((failure) => {
    // Who refuses has been heard, too.
    if (!(failure instanceof TransportError) || failure.status) return
    showRequestError(failure)
    throw failure
  })
