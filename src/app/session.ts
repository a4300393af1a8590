import { ref, watch } from 'vue'
import { auth } from '../api/account'
import { halted, isStranger } from '../api/request'
import { changeUser, forgetLogin, loggedIn, userInfo } from './account'
import { sending } from './sending'
import { here, startOver, whenSettled } from './visits'

/**
 * The login has expired: it lies over what stands on the screen, and nobody but its user gets back there. What they had
 * typed is still there then.
 */
export const expired = ref(false)
const waiting: ((isBack: boolean) => void)[] = []
const tellWaiting = (isBack: boolean) => {
  for (const tell of waiting.splice(0)) tell(isBack)
}

/** The user whose data is on the screens. */
let shownTo = userInfo().userId

/** A logout is under way: if it is refused with 401, nobody has to log in for it. */
let isLeaving = false

/**
 * Has the user log in again after a 401. `isLate` says that the request went out before the latest login: when that is
 * done, the request can simply be repeated.
 */
export function askForLogin(isLate = false) {
  if (!loggedIn()) {
    if (!isLeaving) startOver('Login')
    return
  }
  if (isLate && !expired.value) return { isBack: Promise.resolve(true), canWait: true }
  expired.value ||= !isLeaving
  const isBack = new Promise<boolean>((tell) => waiting.push(tell))
  return { isBack, canWait: isLate || !sending.value }
}

/** Leaves everything behind that the former user had before them. */
function begin(name: 'Home' | 'Login') {
  shownTo = userInfo().userId
  tellWaiting(false)
  const former = here.value
  startOver(name)
  whenSettled(() => {
    // Where the next screen can't be had, the former user's gives way all the same.
    if (name === 'Home' && here.value === former) begin('Login')
    else expired.value = false
  })
}

/** Goes on after a login: where its user was interrupted, else at the beginning. */
export function goOn(isBack: boolean) {
  if (!expired.value || !isBack) return begin('Home')
  tellWaiting(true)
  expired.value = false
}

/** Ends the login at the server. Whom it doesn't know any more is out already. */
export async function endLogin() {
  isLeaving = true
  try {
    await auth.logout()
  } catch (failure) {
    if (!isStranger(failure)) throw failure
  } finally {
    isLeaving = false
  }
}

/** Ends the login on the phone: its user has nothing to come back to. */
export function logOut() {
  forgetLogin()
  begin('Login')
}

// The tabs of a browser share one login: who comes or goes in another one does so here.
function lookWhoIsHere() {
  if (userInfo().userId === shownTo) return
  changeUser()
  halted.value = sending.value
  begin(loggedIn() ? 'Home' : 'Login')
}
addEventListener('storage', ({ key }) => key === 'userInfo' && lookWhoIsHere())
// A page that the browser kept while it showed another one has heard of nothing meanwhile.
addEventListener('pageshow', ({ persisted }) => persisted && lookWhoIsHere())
watch(sending, () => {
  if (!halted.value) return
  halted.value = false
  begin(loggedIn() ? 'Home' : 'Login')
})
