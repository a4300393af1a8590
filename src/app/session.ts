import { ref, watch } from 'vue'
import { auth } from '../api/account'
import { isHalted, isUnauthorized } from '../api/request'
import { clearLogin, discardUserRequests, isLoggedIn, userInfo } from './account'
import { afterNavigation, currentVisit, resetHistoryTo } from './navigation'
import { isSending } from './sending'

/**
 * The login has expired: it lies over what stands on the screen, and nobody but its user gets back there. What they had
 * typed is still there then.
 */
export const isLoginExpired = ref(false)
const waiting: ((isBack: boolean) => void)[] = []
const resolveWaiting = (isBack: boolean) => {
  for (const tell of waiting.splice(0)) tell(isBack)
}

/** The user whose data is on the screens. */
let displayedUserId = userInfo().userId

/** A logout is under way: if it is refused with 401, nobody has to log in for it. */
let isLoggingOut = false

/**
 * Has the user log in again after a 401. `isLate` says that the request went out before the latest login: when that is
 * done, the request can simply be repeated.
 */
export function askForLogin(isLate = false) {
  if (!isLoggedIn()) {
    if (!isLoggingOut) resetHistoryTo('Login')
    return
  }
  if (isLate && !isLoginExpired.value) return { isBack: Promise.resolve(true), canWait: true }
  isLoginExpired.value ||= !isLoggingOut
  const isBack = new Promise<boolean>((tell) => waiting.push(tell))
  return { isBack, canWait: isLate || !isSending.value }
}

/** Leaves everything behind that the former user had before them. */
function startOverAt(name: 'Home' | 'Login') {
  displayedUserId = userInfo().userId
  resolveWaiting(false)
  const former = currentVisit.value
  resetHistoryTo(name)
  afterNavigation(() => {
    // Where the next screen can't be had, the former user's gives way all the same.
    if (name === 'Home' && currentVisit.value === former) startOverAt('Login')
    else isLoginExpired.value = false
  })
}

/** Goes on after a login: where its user was interrupted, else at the beginning. */
export function resumeAfterLogin(isBack: boolean) {
  if (!isLoginExpired.value || !isBack) return startOverAt('Home')
  resolveWaiting(true)
  isLoginExpired.value = false
}

/** Ends the login at the server. Whom it doesn't know any more is out already. */
export async function logOutAtServer() {
  isLoggingOut = true
  try {
    await auth.logout()
  } catch (failure) {
    if (!isUnauthorized(failure)) throw failure
  } finally {
    isLoggingOut = false
  }
}

/** Ends the login on the phone: its user has nothing to come back to. */
export function logOut() {
  clearLogin()
  startOverAt('Login')
}

// The tabs of a browser share one login: who comes or goes in another one does so here.
function checkUserChanged() {
  if (userInfo().userId === displayedUserId) return
  discardUserRequests()
  isHalted.value = isSending.value
  startOverAt(isLoggedIn() ? 'Home' : 'Login')
}
addEventListener('storage', ({ key }) => key === 'userInfo' && checkUserChanged())
// A page that the browser kept while it showed another one has heard of nothing meanwhile.
addEventListener('pageshow', ({ persisted }) => persisted && checkUserChanged())
watch(isSending, () => {
  if (!isHalted.value) return
  isHalted.value = false
  startOverAt(isLoggedIn() ? 'Home' : 'Login')
})
