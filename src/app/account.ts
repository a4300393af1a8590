import type { MenuRuleNode, UserInfoRecord } from '../api/account'
import { file, system } from '../api/files'
import { dataOrUndefined, startNewLogin, withoutErrorDialog } from '../api/request'
import { type Company, company, type StaffRecord, staff } from '../api/shared'
import { memoizeAsync } from '../async'
import { readJson, readText, removeStored, writeJson, writeText } from '../utils/storage'

/** The user's record as it was last loaded. */
export type CurrentUserRecord = StaffRecord & { company?: Company }

/** The login of the current user; an empty object if nobody is logged in. */
export const userInfo = () => readJson<UserInfoRecord>('userInfo') ?? {}
export const isLoggedIn = () => Object.keys(userInfo()).length > 0
/** The user's company as a request parameter: most lists need it. */
export const ownCompany = () => ({ compId: userInfo().compId ?? '' })
export const currentUser = () => readJson<CurrentUserRecord>('user') ?? {}

/** The account of a ship sees only its own ships; a shore account may see the whole fleet. */
export const isShipAccount = () => userInfo().vesselBankFlag === 'V'

/** The user's role and name as documents store them: in Chinese, whatever the display language. */
export const operator = ({ majorRole, staffName } = currentUser()) =>
  `${majorRole?.roleName ?? ''} ${staffName ?? ''}`.trim()

/**
 * Who has the account, and on which ship. Open screens contain this, so they are wrong once another captain has taken over
 * the account. A shore account has many ships: if one of them changes, the screens are still right.
 */
export function accountHolder(user = currentUser()) {
  const ships = isShipAccount() ? user.vessels : []
  // The server may send the ships in another order.
  return [operator(user), ...(ships ?? []).map(({ vesselId }) => vesselId).sort()].join()
}

/**
 * Requests about the user. Simultaneous callers share one request. Another user's login replaces the whole object, so
 * that late answers about the previous user can be recognised and dropped.
 */
const newUserRequests = () => ({
  user: memoizeAsync(fetchUser, () => false),
  fileServer: memoizeAsync(fetchFileServer, () => false),
})
let userRequests = newUserRequests()

/** Loads the user's record into `currentUser`. The caller tells the user about a failure, if at all. */
export const loadUser = () => withoutErrorDialog(userRequests.user)
async function fetchUser() {
  const { userId } = userInfo()
  const { data: user } = await staff.getCurrentUserInfo()
  if (!user) throw new Error('the user has no record')
  const userCompany = await dataOrUndefined(
    withoutErrorDialog(() => company.companyInfo({ compId: user.compId ?? '' })),
  )
  // Another user may have logged in meanwhile.
  if (userInfo().userId !== userId) return
  // If the request for the company failed, the stored one is still right.
  writeJson('user', { ...user, company: userCompany ?? currentUser().company })
}

/** Loads the URL of the file server, as every login does. The stored one stays valid until then. */
export const loadFileServer = () => userRequests.fileServer()
async function fetchFileServer() {
  const requests = userRequests
  const { data } = await system.getComanyMgrUrl()
  if (!data?.pcUrl) throw new Error('the URL of the file server is missing')
  if (requests === userRequests) writeText('systemFileUrl', `${data.pcUrl}/`)
}
/** No file can be opened before this has resolved. */
export async function ensureFileServerKnown() {
  if (!readText('systemFileUrl')) await loadFileServer()
}

/** Loads the access data of the company's object store. */
export async function loadStoreAccess() {
  const requests = userRequests
  const access = await dataOrUndefined(file.accessConfig())
  if (access && requests === userRequests) saveStoreAccess(encodeURIComponent(JSON.stringify(access)))
}
const saveStoreAccess = (access: string, attributes = '') => {
  document.cookie = `ossAccessConfig=${access}; path=/${attributes}`
}

/** Late answers to requests of the previous user are ignored from now on. */
export function discardUserRequests() {
  userRequests = newUserRequests()
  startNewLogin()
}

/** Called as soon as the server accepts a login: deletes the data of another user, even if the login fails later. */
export function clearPreviousUser({ userId }: UserInfoRecord) {
  userRequests = newUserRequests()
  if (userId === userInfo().userId) return
  for (const key of ['userInfo', 'rules', 'user', 'systemFileUrl']) removeStored(key)
  saveStoreAccess('', '; max-age=0')
  discardUserRequests()
}

/** Returns whether it is the same user as before. */
export function saveLogin(user: UserInfoRecord, rules: MenuRuleNode[]) {
  const isSameUser = user.userId === userInfo().userId
  writeJson('userInfo', user)
  writeJson('rules', rules)
  startNewLogin(isSameUser)
  return isSameUser
}

export function clearLogin() {
  removeStored('userInfo')
  discardUserRequests()
}
