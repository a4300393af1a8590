import { ref, watch } from 'vue'
import { auth } from '../api/account'
import { isHalted, isUnauthorized } from '../api/request'
import { accountHolder, clearLogin, discardUserRequests, isLoggedIn, userInfo } from './account'
import { afterNavigation, currentVisit, resetHistoryTo } from './navigation'
import { isSending } from './sending'

/**
 * While true, App.vue shows a login form over the current screen. If the same user logs in again, the screen is still
 * there with all that was typed; for another user everything starts over.
 */
export const isLoginExpired = ref(false)

/** Requests that wait for the next login. */
const pendingRelogins: ((isSameUser: boolean) => void)[] = []
const resolveRelogins = (isSameUser: boolean) => {
  for (const resolve of pendingRelogins.splice(0)) resolve(isSameUser)
}

/** The user whose data the screens show. */
let displayedUserId = userInfo().userId

/** If the logout itself fails with 401, nobody has to log in for it. */
let isLoggingOut = false

/**
 * Called after a 401: shows the login form, or the login screen if nobody is logged in. If the user has logged in again
 * since the request was sent, it can be repeated at once.
 */
export function askForLogin(hasLoggedInAgain = false) {
  if (!isLoggedIn()) {
    if (!isLoggingOut) resetHistoryTo('Login')
    return
  }
  if (hasLoggedInAgain && !isLoginExpired.value) return { pendingLogin: Promise.resolve(true), canWait: true }
  isLoginExpired.value ||= !isLoggingOut
  const pendingLogin = new Promise<boolean>((resolve) => pendingRelogins.push(resolve))
  return { pendingLogin, canWait: hasLoggedInAgain || !isSending.value }
}

/** Removes everything of the previous user from the screen and the history. */
function startOverAt(name: 'Home' | 'Login' = isLoggedIn() ? 'Home' : 'Login') {
  displayedUserId = userInfo().userId
  resolveRelogins(false)
  const previousScreen = currentVisit.value
  resetHistoryTo(name)
  afterNavigation(() => {
    // The home screen couldn't be loaded: the previous user's screen must not stay.
    if (name === 'Home' && currentVisit.value === previousScreen) startOverAt('Login')
    else isLoginExpired.value = false
  })
}

/** Uncovers the interrupted screen if it was the same user's, else opens the home screen. */
export function resumeAfterLogin(isSameUser: boolean) {
  if (!isLoginExpired.value || !isSameUser) return startOverAt('Home')
  resolveRelogins(true)
  isLoginExpired.value = false
}

/** A 401 counts as success: the server has ended the login already. */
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

/** Ends the login on this device and opens the login screen. */
export function logOut() {
  clearLogin()
  startOverAt('Login')
}

/** The tabs of a browser share one login: another tab may have logged out, or logged in as somebody else. */
function checkUserChanged(hasNewHolder = false) {
  if (userInfo().userId === displayedUserId && !hasNewHolder) return
  discardUserRequests()
  isHalted.value = isSending.value
  startOverAt()
}
addEventListener('storage', ({ key, oldValue, newValue }) => {
  if (key === 'userInfo') checkUserChanged()
  // Another captain may have logged in with the same account.
  if (key === 'user' && oldValue && newValue)
    checkUserChanged(accountHolder(JSON.parse(oldValue)) !== accountHolder(JSON.parse(newValue)))
})
// A page in the browser's back/forward cache gets no `storage` events.
addEventListener('pageshow', ({ persisted }) => persisted && checkUserChanged())
watch(isSending, () => {
  if (!isHalted.value) return
  isHalted.value = false
  startOverAt()
})
