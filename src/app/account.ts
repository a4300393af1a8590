import type { MenuRuleNode, UserInfoRecord } from '../api/account'
import { newLogin } from '../api/request'
import type { Company, StaffRecord } from '../api/shared'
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

export function enter(user: UserInfoRecord, rules: MenuRuleNode[]) {
  // What the home screen reads of the new user may come late, or not at all.
  localStorage.removeItem('user')
  store('userInfo', user)
  store('rules', rules)
  newLogin()
}

export function leave() {
  localStorage.removeItem('userInfo')
  newLogin()
}
