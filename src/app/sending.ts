import { allowMultipleToast, showLoadingToast } from 'vant'
import { ref } from 'vue'
import { system } from '../api/files'
import {
  hasJustAnswered,
  isHalted,
  showRequestError,
  TransportError,
  withoutErrorDialog,
} from '../api/request'
import { t } from '../i18n'
import { router } from './navigation'

type Outcome<Answer> = { done: true; answer: Answer } | { done: false; failure: unknown }

// Otherwise any other toast would close the loading toast, which blocks taps.
allowMultipleToast()

/** While true, the user can't leave the screen, close its popups or tap anything: the answer decides what comes next. */
export const isSending = ref(false)
// The login screen doesn't wait, for example after a logout in another tab.
router.beforeEach((to) => !isSending.value || to.name === 'Login')

let loadingToast: ReturnType<typeof showLoadingToast> | undefined
/** Shows the loading toast after half a second. Returns a function that hides it. */
function showToastWhenSlow() {
  const timer = setTimeout(() => {
    loadingToast = showLoadingToast({ message: t('提交中'), forbidClick: true, duration: 0 })
  }, 500)
  return () => {
    clearTimeout(timer)
    loadingToast?.close()
    loadingToast = undefined
  }
}
/** Shows the progress in the loading toast: the files themselves may be on another tab or a closed sheet. */
export const showUploadProgress = (fraction: number) =>
  loadingToast?.open({
    message: fraction < 1 ? `${t('上传中')} ${Math.floor(fraction * 100)}%` : t('提交中'),
    // Otherwise a screen reader would read out every change.
    'aria-live': 'off',
  })

/**
 * Sends one thing at a time: a second call meanwhile, such as a double tap, sends nothing and returns `undefined`. So does
 * a call during which another user has logged in, in another tab: the caller must not go on in their name.
 */
export async function sendOnce<Answer>(send: () => Promise<Answer>): Promise<Outcome<Answer> | undefined> {
  if (isSending.value) return
  isSending.value = true
  const hideToast = showToastWhenSlow()
  let outcome: Outcome<Answer>
  try {
    outcome = { done: true, answer: await send() }
  } catch (failure) {
    outcome = { done: false, failure }
  }
  hideToast()
  isSending.value = false
  return isHalted.value ? undefined : outcome
}

/**
 * Sends a small request before one that must not arrive twice, unless the server has just answered another one. Over HTTP/2
 * Chromium repeats a request by itself after ten seconds without an answer, unless the server has answered something in the
 * ten seconds before.
 */
export async function pingServer() {
  if (hasJustAnswered()) return
  await withoutErrorDialog(system.getComanyMgrUrl).catch((failure) => {
    // An error from the server is an answer, too.
    if (!(failure instanceof TransportError) || failure.status) return
    showRequestError(failure)
    throw failure
  })
}
