import { allowMultipleToast, showLoadingToast } from 'vant'
import { ref } from 'vue'
import { t } from '../i18n'
import { router } from './visits'

type Outcome<Answer> = { done: true; answer: Answer } | { done: false; failure: unknown }

// Other messages may come and go while the notice that takes the taps stands.
allowMultipleToast()

/** Whether something is being sent: the screen is left, and what lies over it closed, only after the answer. */
export const sending = ref(false)
// An expired login doesn't wait.
router.beforeEach((to) => !sending.value || to.name === 'Login')

/** Says that something is being sent, once that takes a while, and takes the taps until it is called off. */
function sayWhenSlow() {
  let callOff = () => {}
  const timer = setTimeout(() => {
    const notice = showLoadingToast({ message: t('提交中'), forbidClick: true, duration: 0 })
    callOff = () => notice.close()
  }, 500)
  return () => {
    clearTimeout(timer)
    callOff()
  }
}

/** Sends one thing at a time: while one is under way, a second call does nothing and gives nothing. */
export async function sendOnce<Answer>(work: () => Promise<Answer>): Promise<Outcome<Answer> | undefined> {
  if (sending.value) return
  sending.value = true
  const stopSaying = sayWhenSlow()
  try {
    return { done: true, answer: await work() }
  } catch (failure) {
    return { done: false, failure }
  } finally {
    stopSaying()
    sending.value = false
  }
}
