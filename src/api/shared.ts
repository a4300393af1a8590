import { type Envelope, type PageResult, read, type Sent, write } from './request'

// What nearly every area looks up: people, ships, companies, parameters.

export type Vessel = Sent<{ vesselId: string; vesselName: string; vesselNameEn: string; mmsiCode: string }>
export type Dept = Sent<{ deptId: string; deptName: string; deptNameEn: string }>
export type Role = Sent<{ roleId: string; roleName: string; roleNameEn: string }>
export type Company = Sent<{
  compId: string
  compName: string
  compNameEn: string
  organizationMonetaryValue: string
}>

/** The user as the server describes them. */
export type StaffRecord = Sent<{
  compId: string
  staffId: string
  staffName: string
  staffNameEn: string
  majorRole: Sent<{
    roleId: string
    roleName: string
    roleNameEn: string
    vesselBankFlag: string
    deptId: string
    dutyId: string
  }>
  majorRoleId: string
  deptId: string
  deptName: string
  vessels: Vessel[]
  staffHeadimg: string
  staffAccount: string
  staffMobilePhone: string
}>

/** Asks for what belongs to a company. */
export interface OfCompany {
  compId: string
}
/** Asks for one record. */
export interface ById {
  id: string
}

/** The server sends some figures as numbers and others as texts. */
export type Figure = string | number

/** How a document stands: in its approval, and by itself. */
export interface DocumentState {
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
}

/** Takes the company's id by itself as well as in an object. */
const ofCompany =
  <Row>(ask: (query: OfCompany) => Promise<Envelope<Row[]>>) =>
  (of: OfCompany | string) =>
    ask(typeof of === 'string' ? { compId: of } : of)

export const staff = {
  deptListByCompId: read<Dept[], OfCompany & { vesselBankFlag?: string | null }>(
    '/staff/query/deptListByCompId',
  ),
  getCurrentUserInfo: read<StaffRecord, never>('/staff/query/getCurrentUserInfo'),
  getDeptPageByCompId: read<
    PageResult<Dept>,
    OfCompany & { currentPage: number; pageSize: number; enforcementFlag: string }
  >('/staff/query/getDeptPageByCompId'),
  staffListByVesselAndDeptId: read<StaffRecord[], { vesselId: string; deptId: string }>(
    '/staff/query/staffListByVesselAndDeptId',
  ),
  staffListByVesselId: read<StaffRecord[], { vesselId: string }>('/staff/query/staffListByVesselId'),
  vesselListByCompId: ofCompany(read<Vessel[], OfCompany>('/staff/query/vesselListByCompId')),
}

export const vessel = {
  getUserVesselListByStatus: read<Vessel[], { compId?: string; vesselStatus?: string; mmsiCode?: string }>(
    '/vessel/query/getUserVesselListByStatus',
  ),
}

export const company = {
  companyInfo: read<Company, OfCompany>('/company/query/companyInfo'),
  getCompanyList: read<Company[], OfCompany>('/company/query/getCompanyList'),
}

export const commonDeptRole = {
  getRoleListByDeptId: read<Role[], { deptId: string }>('/commonDeptRole/query/getRoleListByDeptId'),
  getVesselDeptByCompId: ofCompany(read<Dept[], OfCompany>('/commonDeptRole/query/getVesselDeptByCompId')),
  getVessleRoleByCompId: read<Role[], OfCompany>('/commonDeptRole/query/getVessleRoleByCompId'),
}

type Parameter = Sent<{ parameterKey: string; parameterValue: string; parameterValueEn: string }>
export type DropDownEntry = Sent<{ id: string; constKey: string; constValue: string }>
type EnumEntry = Sent<{ enumKey: string; enumValue: string; enumEnValue: string }>

export const parameterCompany = {
  parameterTenant: read<Parameter[], OfCompany & { constCode: string }>(
    '/parameterCompany/query/parameterTenant',
  ),
}

export const customDropDown = {
  customDropDown: read<
    DropDownEntry[],
    OfCompany & { constCode: string; constKey?: string; constValue?: string; id?: string }
  >('/customDropDown/query/customDropDown'),
  saveAdd: write<
    unknown,
    OfCompany & { constCode: string; constKey: string; constValue: string; id: string }
  >('/customDropDown/api/saveAdd'),
  saveDelete: write<unknown, { id: string }>('/customDropDown/api/saveDelete'),
}

export const enums = {
  getEnumsList: read<EnumEntry[], OfCompany & { enumCode: string }>('/enums/query/getEnumsList'),
}

export type ServiceProvider = Sent<{
  servicerId: string
  servicerName: string
  servicerEnName: string
  /** The keys of what it offers, as a list or as one text with commas. */
  serviceTypeIds: string[] | string
  serviceTypeNames: string
  serviceTypeRemark: string
  nationalityValue: string
  uscc: string
  provValue: string
  cityValue: string
  areaFullName: string
  address: string
  faxNumber: string
  postalCode: string
  remark: string
  enabled: string | number
  qualificationAppendixIds: string
  certificateAppendixIds: string
  evaluationLevelName: string
  contactsList: Sent<{
    linkMan: string
    mobileNumber: string
    telNumber: string
    tencentNumber: string
    linkManDuty: string
    emailAddress: string
  }>[]
  bankList: Sent<{
    payeeName: string
    payeeSwft: string
    nationalityValue: string
    payeeAddress: string
    receiveBankAccount: string
    receiveBankName: string
    receiveBankAddress: string
  }>[]
}>

export const servicerMerchantInfo = {
  getBankListByCondition: read<ServiceProvider[], { enabled: string; serviceType: string }>(
    '/servicerMerchantInfo/query/getBankListByCondition',
  ),
  getPageByCondition: read<PageResult<ServiceProvider>>('/servicerMerchantInfo/query/getPageByCondition'),
  getServicerMerchantInfoById: read<ServiceProvider, { servicerId: string }>(
    '/servicerMerchantInfo/query/getServicerMerchantInfoById',
  ),
}

/** A cost subject; up to three levels. */
export type CostSubject = Sent<{
  id: string
  subjectNo: string
  subjectName: string
  children: CostSubject[]
}>

export const financeCostSubject = {
  getListByCondition: read<CostSubject[], OfCompany & { subjectType: string | number; subjectYear?: string }>(
    '/financeCostSubject/query/getListByCondition',
  ),
}

/** A state of the documents of one kind, as their lists offer it. */
export type StatusEntry = Sent<{ statusFlag: string; status: string; statusEn: string }>
export type NamedStatus = Sent<{ statusFlag: string; statusName: string; statusNameEn: string }>
/** A state that has no code. */
export type StatusWord = Sent<{ value: string; valueEn: string }>
type PurchaseStatus = Sent<{ status: string; statusName: string; statusNameEn: string }>

export const purchaseParameterStatus = {
  selectList: read<PurchaseStatus[], { queryType: string; queryMode: string; queryFrom: string }>(
    '/purchaseParameterStatus/query/selectList',
  ),
}
