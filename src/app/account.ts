import type { MenuRuleNode, UserInfoRecord } from '../api/account'
import { file, system } from '../api/files'
import { dataOrUndefined, startNewLogin, withoutErrorDialog } from '../api/request'
import { type Company, company, type StaffRecord, staff } from '../api/shared'
import { memoizeAsync } from '../async'
import { readJson, readText, removeStored, writeJson, writeText } from '../utils/storage'

/** The user as the home screen last read them. */
export type CurrentUserRecord = StaffRecord & { company?: Company }

/** Who is logged in; an empty record when nobody is. */
export const userInfo = () => readJson<UserInfoRecord>('userInfo') ?? {}
export const isLoggedIn = () => Object.keys(userInfo()).length > 0
/** Their company, as most requests for a list name it. */
export const ownCompany = () => ({ compId: userInfo().compId ?? '' })
export const currentUser = () => readJson<CurrentUserRecord>('user') ?? {}

/** A ship's account sees its own ships only. */
export const isShipAccount = () => userInfo().vesselBankFlag === 'V'

/** Who does something, as documents keep it: the user's role and name, in Chinese whatever they read. */
export function operator() {
  const { majorRole, staffName } = currentUser()
  return `${majorRole?.roleName ?? ''} ${staffName ?? ''}`.trim()
}

/** What is asked about the user, once at a time. Nobody waits for an answer about the former one. */
const newUserRequests = () => ({
  user: memoizeAsync(fetchUser, () => false),
  fileServer: memoizeAsync(fetchFileServer, () => false),
})
let userRequests = newUserRequests()

/** Reads who the user is and keeps it. */
export const loadUser = () => userRequests.user()
async function fetchUser() {
  const { userId } = userInfo()
  const { data: user } = await staff.getCurrentUserInfo()
  if (!user) throw new Error('the user has no record')
  const firm = await dataOrUndefined(
    withoutErrorDialog(() => company.companyInfo({ compId: user.compId ?? '' })),
  )
  // Somebody else may have logged in meanwhile.
  if (userInfo().userId !== userId) return
  // A company that was refused now may have come before.
  writeJson('user', { ...user, company: firm ?? currentUser().company })
}

/** Asks where the files are, as every login does. What was known holds until the answer has come. */
export const loadFileServer = () => userRequests.fileServer()
async function fetchFileServer() {
  const mine = userRequests
  const { data } = await system.getComanyMgrUrl()
  if (!data?.pcUrl) throw new Error('nobody knows where the files are')
  if (mine === userRequests) writeText('systemFileUrl', `${data.pcUrl}/`)
}
/** Finds out where the files are, unless that is known. Until then none can be opened. */
export async function ensureFileServerKnown() {
  if (!readText('systemFileUrl')) await loadFileServer()
}

/** Keeps what leads to the object store of the user's company. */
export async function loadStoreAccess() {
  const mine = userRequests
  const access = await dataOrUndefined(file.accessConfig())
  if (access && mine === userRequests) saveStoreAccess(encodeURIComponent(JSON.stringify(access)))
}
const saveStoreAccess = (access: string, until = '') => {
  document.cookie = `ossAccessConfig=${access}; path=/${until}`
}

/** From now on no late answer about the former user counts. */
export function discardUserRequests() {
  userRequests = newUserRequests()
  startNewLogin()
}

/** The server has let somebody in. Of another user nothing is left, whatever becomes of the rest of this login. */
export function clearPreviousUser({ userId }: UserInfoRecord) {
  userRequests = newUserRequests()
  if (userId === userInfo().userId) return
  for (const key of ['userInfo', 'rules', 'user', 'systemFileUrl']) removeStored(key)
  saveStoreAccess('', '; max-age=0')
  discardUserRequests()
}

/** Tells whether it is the user who was here before. */
export function saveLogin(user: UserInfoRecord, rules: MenuRuleNode[]) {
  const isBack = user.userId === userInfo().userId
  writeJson('userInfo', user)
  writeJson('rules', rules)
  startNewLogin(isBack)
  return isBack
}

export function clearLogin() {
  removeStored('userInfo')
  discardUserRequests()
}
