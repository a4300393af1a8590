import type { MenuRuleNode, UserInfoRecord } from '../api/account'
import { system } from '../api/files'
import { dataOf, newLogin } from '../api/request'
import { type Company, company, type StaffRecord, staff } from '../api/shared'
import { byLanguage } from '../i18n'
import { store, stored } from '../utils/storage'

/** The user as the home screen last read them, with the names in the language of this run. */
export type CurrentUserRecord = StaffRecord & { roleName?: string; compName?: string; company?: Company }

/** Who is logged in; an empty record when nobody is. */
export const userInfo = () => stored<UserInfoRecord>('userInfo') ?? {}
export const loggedIn = () => Object.keys(userInfo()).length > 0
/** Their company, as most requests for a list name it. */
export const ownCompany = () => ({ compId: userInfo().compId ?? '' })
export const currentUser = () => stored<CurrentUserRecord>('user') ?? {}

/** A ship's account sees its own ships only. */
export const aboard = () => userInfo().vesselBankFlag === 'V'

/** Who does something, as documents name them: their role and their name. */
export const operator = (person: StaffRecord) =>
  `${person.majorRole?.roleName ?? ''} ${person.staffName ?? ''}`.trim()

let reading: Promise<void> | undefined
/** Reads who the user is and keeps it, with names in the language of this run, for the screens that show it. */
export function readUser() {
  reading ??= read().finally(() => {
    reading = undefined
  })
  return reading
}
async function read() {
  const { userId } = userInfo()
  const { data: user } = await staff.getCurrentUserInfo()
  if (!user) throw new Error('the user has no record')
  const firm = await dataOf(company.companyInfo({ compId: user.compId ?? '' }))
  // Somebody else may have logged in meanwhile.
  if (userInfo().userId !== userId) return
  store('user', {
    ...user,
    staffName: byLanguage(user.staffName, user.staffNameEn),
    roleName: byLanguage(user.majorRole?.roleName, user.majorRole?.roleNameEn),
    // One that was refused now may have come before.
    ...((firm ?? currentUser().company) && {
      company: firm ?? currentUser().company,
      compName: firm ? byLanguage(firm.compName, firm.compNameEn) : currentUser().compName,
    }),
  })
}

let asking: Promise<void> | undefined
/** Finds out where the files are, unless the login has done so. Until it is known none can be opened. */
export async function findFileServer() {
  if (localStorage.getItem('systemFileUrl')) return
  asking ??= system
    .getComanyMgrUrl()
    .then(({ data }) => {
      if (!data?.pcUrl) throw new Error('nobody knows where the files are')
      localStorage.setItem('systemFileUrl', `${data.pcUrl}/`)
    })
    .finally(() => {
      asking = undefined
    })
  await asking
}

/** Forgets what was kept of the former user, unless it is the same one who logs in. */
export function forgetFormer({ userId }: UserInfoRecord) {
  if (userId === userInfo().userId) return
  for (const kept of ['user', 'systemFileUrl']) localStorage.removeItem(kept)
}

export function enter(user: UserInfoRecord, rules: MenuRuleNode[]) {
  store('userInfo', user)
  store('rules', rules)
  newLogin()
}

export function leave() {
  localStorage.removeItem('userInfo')
  newLogin()
}
