import { get, type PageResult, post, type ServerRecord } from './request'

// Login, password and rights of the user.

export interface LoginRequest {
  domainName: string
  username: string
  mobilePhone: string
  password: string
}

/** The logged-in user. `vesselBankFlag` is "V" for ship accounts; all others are shore accounts. */
export type UserInfoRecord = ServerRecord<{
  compId: string
  userId: string
  staffId: string
  vesselBankFlag: string
  vesselId: string
  vesselName: string
  deptId: string
  deptName: string
  tenantId: string
}>

/** A node in the tree of the user's rights. */
export interface MenuRuleNode {
  name: string
  children?: MenuRuleNode[] | null
}

export const auth = {
  changePassword: post<unknown, { originalPassword: string; password: string }>('/auth/api/changePassword'),
  loginEnhanced: post<UserInfoRecord, LoginRequest>('/auth/api/loginEnhanced'),
  logout: post<unknown, never>('/auth/api/logout'),
  phoneLogin: post<UserInfoRecord, LoginRequest>('/auth/api/phoneLogin'),
  retrievePassword: post<unknown, { mobilePhone: string; veriCode: string; password: string }>(
    '/auth/api/retrievePassword',
  ),
}

/** A crew member or candidate in a list. */
type SeafarerRow = ServerRecord<{
  seafarerId: string
  seafarerName: string
  seafarerNameEn: string
  statusKey: string
  crtDutyName: string
  vesselName: string
  birthday: string
  mobilePhone: string
  homeAddress: string
  remark: string
  seafarerHeadimgAddress: string
}>
export type SeafarerRecord = SeafarerRow & {
  /** All other fields. */
  [fact: string]: string | number | null | undefined
}

export const crewSeafarerInfo = {
  getPageBySeafarer: get<PageResult<SeafarerRow>>('/crewSeafarerInfo/query/getPageBySeafarer'),
  getSeafarerBySeafarerId: get<SeafarerRecord, { seafarerId: string }>(
    '/crewSeafarerInfo/query/getSeafarerBySeafarerId',
  ),
  getSeafarerDept: get<ServerRecord<{ deptId: string; deptName: string }>[], { compId: string }>(
    '/crewSeafarerInfo/query/getSeafarerDept',
  ),
  updateIncompetence: post<unknown, never>('/crewSeafarerInfo/api/updateIncompetence'),
}

export const roleMenu = {
  getListByUserId: get<MenuRuleNode[], never>('/roleMenu/query/getListByUserId'),
}

export const veriCode = {
  send: post<unknown, { mobilePhone: string }>('/veriCode/api/send'),
}
