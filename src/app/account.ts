import type { MenuRuleNode, UserInfoRecord } from '../api/account'
import { file, system } from '../api/files'
import { dataOf, newLogin, quietly } from '../api/request'
import { type Company, company, type StaffRecord, staff } from '../api/shared'
import { keepAnswer } from '../keepAnswer'
import { forget, keep, kept, store, stored } from '../utils/storage'

/** The user as the home screen last read them. */
export type CurrentUserRecord = StaffRecord & { company?: Company }

/** Who is logged in; an empty record when nobody is. */
export const userInfo = () => stored<UserInfoRecord>('userInfo') ?? {}
export const loggedIn = () => Object.keys(userInfo()).length > 0
/** Their company, as most requests for a list name it. */
export const ownCompany = () => ({ compId: userInfo().compId ?? '' })
export const currentUser = () => stored<CurrentUserRecord>('user') ?? {}

/** A ship's account sees its own ships only. */
export const aboard = () => userInfo().vesselBankFlag === 'V'

/** Who does something, as documents keep it: the user's role and name, in Chinese whatever they read. */
export function operator() {
  const { majorRole, staffName } = currentUser()
  return `${majorRole?.roleName ?? ''} ${staffName ?? ''}`.trim()
}

/** What is asked about the user, once at a time. Nobody waits for an answer about the former one. */
const questions = () => ({
  user: keepAnswer(readNow, () => false),
  fileServer: keepAnswer(readServerNow, () => false),
})
let asked = questions()

/** Reads who the user is and keeps it. */
export const readUser = () => asked.user()
async function readNow() {
  const { userId } = userInfo()
  const { data: user } = await staff.getCurrentUserInfo()
  if (!user) throw new Error('the user has no record')
  const firm = await dataOf(quietly(() => company.companyInfo({ compId: user.compId ?? '' })))
  // Somebody else may have logged in meanwhile.
  if (userInfo().userId !== userId) return
  // A company that was refused now may have come before.
  store('user', { ...user, company: firm ?? currentUser().company })
}

/** Asks where the files are, as every login does. What was known holds until the answer has come. */
export const readFileServer = () => asked.fileServer()
async function readServerNow() {
  const mine = asked
  const { data } = await system.getComanyMgrUrl()
  if (!data?.pcUrl) throw new Error('nobody knows where the files are')
  if (mine === asked) keep('systemFileUrl', `${data.pcUrl}/`)
}
/** Finds out where the files are, unless that is known. Until then none can be opened. */
export async function findFileServer() {
  if (!kept('systemFileUrl')) await readFileServer()
}

/** Keeps what leads to the object store of the user's company. */
export async function findStore() {
  const mine = asked
  const access = await dataOf(file.accessConfig())
  if (access && mine === asked) keepAccess(encodeURIComponent(JSON.stringify(access)))
}
const keepAccess = (access: string, until = '') => {
  document.cookie = `ossAccessConfig=${access}; path=/${until}`
}

/** From now on no late answer about the former user counts. */
export function changeUser() {
  asked = questions()
  newLogin()
}

/** The server has let somebody in. Of another user nothing is left, whatever becomes of the rest of this login. */
export function forgetFormer({ userId }: UserInfoRecord) {
  asked = questions()
  if (userId === userInfo().userId) return
  for (const key of ['userInfo', 'rules', 'user', 'systemFileUrl']) forget(key)
  keepAccess('', '; max-age=0')
  changeUser()
}

/** Tells whether it is the user who was here before. */
export function enter(user: UserInfoRecord, rules: MenuRuleNode[]) {
  const isBack = user.userId === userInfo().userId
  store('userInfo', user)
  store('rules', rules)
  newLogin(isBack)
  return isBack
}

export function forgetLogin() {
  forget('userInfo')
  changeUser()
}
