import { get, type PageResult, post, type ServerRecord } from './request'

// Login, password and rights of the user.

export interface LoginRequest {
  domainName: string
  username: string
  mobilePhone: string
  password: string
}

/** Who is logged in. A `vesselBankFlag` of "V" marks a ship's account; any other one is ashore. */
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

/** A node of the tree of what the user may do. */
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

/** A member of the crew, or somebody who may become one. */
export type SeafarerRecord = ServerRecord<{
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
}> & {
  /** All that a record says of a person besides. */
  [fact: string]: string | number | null | undefined
}

export const crewSeafarerInfo = {
  getPageBySeafarer: get<PageResult<SeafarerRecord>>('/crewSeafarerInfo/query/getPageBySeafarer'),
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
