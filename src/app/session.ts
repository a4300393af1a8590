import { ref } from 'vue'
import { leave, loggedIn } from './account'
import { sending } from './sending'
import { startOver, whenSettled } from './visits'

/**
 * The login has expired: it lies over what stands on the screen, and nobody but its user gets back there. What they had
 * typed is still there then.
 */
export const expired = ref(false)
const waiting: ((isBack: boolean) => void)[] = []

/**
 * Has the user log in again, and tells whether it is the same one who is back. What is being sent can't wait for it. What
 * was asked before a login that is on its way, or done, is told late that it was needed.
 */
export function askForLogin(isLate = false) {
  if (!loggedIn()) {
    startOver('Login')
    return
  }
  if (isLate && !expired.value) return Promise.resolve(true)
  expired.value = true
  if (isLate || !sending.value) return new Promise<boolean>((tell) => waiting.push(tell))
}

/** Goes on after a login: where its user was interrupted, else at the beginning. */
export function goOn(isBack: boolean) {
  for (const tell of waiting.splice(0)) tell(isBack)
  const uncover = () => {
    expired.value = false
  }
  if (expired.value && isBack) return uncover()
  startOver('Home')
  whenSettled(uncover)
}

/** Ends the login of the user who wants it: they have nothing to come back to. */
export function logOut() {
  leave()
  startOver('Login')
  whenSettled(() => {
    expired.value = false
  })
}
