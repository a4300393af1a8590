import { type Envelope, get, type PageResult, post, type ServerRecord } from './request'

// Lookups for all areas: people, ships, companies, parameters.

export type Vessel = ServerRecord<{
  vesselId: string
  vesselName: string
  vesselNameEn: string
  mmsiCode: string
}>
export type Dept = ServerRecord<{ deptId: string; deptName: string; deptNameEn: string }>
export type Role = ServerRecord<{ roleId: string; roleName: string; roleNameEn: string }>
export type Company = ServerRecord<{
  compId: string
  compName: string
  compNameEn: string
  organizationMonetaryValue: string
}>

export type StaffRecord = ServerRecord<{
  compId: string
  staffId: string
  staffName: string
  staffNameEn: string
  majorRole: ServerRecord<{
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

export interface CompanyQuery {
  compId: string
}
export interface ById {
  id: string
}

/** The server sends some figures as numbers and others as strings. */
export type Figure = string | number

/** The state of a document's approval, and of the document itself. */
export interface DocumentState {
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
}

/** Lets callers pass the company's id alone instead of an object. */
const ofCompany =
  <Row>(load: (query: CompanyQuery) => Promise<Envelope<Row[]>>) =>
  (company: CompanyQuery | string) =>
    load(typeof company === 'string' ? { compId: company } : company)

export const staff = {
  deptListByCompId: get<Dept[], CompanyQuery & { vesselBankFlag?: string | null }>(
    '/staff/query/deptListByCompId',
  ),
  getCurrentUserInfo: get<StaffRecord, never>('/staff/query/getCurrentUserInfo'),
  getDeptPageByCompId: get<
    PageResult<Dept>,
    CompanyQuery & { currentPage: number; pageSize: number; enforcementFlag: string }
  >('/staff/query/getDeptPageByCompId'),
  staffListByVesselAndDeptId: get<StaffRecord[], { vesselId: string; deptId: string }>(
    '/staff/query/staffListByVesselAndDeptId',
  ),
  staffListByVesselId: get<StaffRecord[], { vesselId: string }>('/staff/query/staffListByVesselId'),
  vesselListByCompId: ofCompany(get<Vessel[], CompanyQuery>('/staff/query/vesselListByCompId')),
}

export const vessel = {
  getUserVesselListByStatus: get<Vessel[], { compId?: string; vesselStatus?: string; mmsiCode?: string }>(
    '/vessel/query/getUserVesselListByStatus',
  ),
}

export const company = {
  companyInfo: get<Company, CompanyQuery>('/company/query/companyInfo'),
  getCompanyList: get<Company[], CompanyQuery>('/company/query/getCompanyList'),
}

export const commonDeptRole = {
  getRoleListByDeptId: get<Role[], { deptId: string }>('/commonDeptRole/query/getRoleListByDeptId'),
  getVesselDeptByCompId: ofCompany(get<Dept[], CompanyQuery>('/commonDeptRole/query/getVesselDeptByCompId')),
  getVessleRoleByCompId: get<Role[], CompanyQuery>('/commonDeptRole/query/getVessleRoleByCompId'),
}

type Parameter = ServerRecord<{ parameterKey: string; parameterValue: string; parameterValueEn: string }>
export type DropDownEntry = ServerRecord<{ id: string; constKey: string; constValue: string }>
type EnumEntry = ServerRecord<{ enumKey: string; enumValue: string; enumEnValue: string }>

export const parameterCompany = {
  parameterTenant: get<Parameter[], CompanyQuery & { constCode: string }>(
    '/parameterCompany/query/parameterTenant',
  ),
}

export const customDropDown = {
  customDropDown: get<
    DropDownEntry[],
    CompanyQuery & { constCode: string; constKey?: string; constValue?: string; id?: string }
  >('/customDropDown/query/customDropDown'),
  saveAdd: post<
    unknown,
    CompanyQuery & { constCode: string; constKey: string; constValue: string; id: string }
  >('/customDropDown/api/saveAdd'),
  saveDelete: post<unknown, { id: string }>('/customDropDown/api/saveDelete'),
}

export const enums = {
  getEnumsList: get<EnumEntry[], CompanyQuery & { enumCode: string }>('/enums/query/getEnumsList'),
}

export type ServiceProvider = ServerRecord<{
  servicerId: string
  servicerName: string
  servicerEnName: string
  /** The ids of the services, as an array or comma-separated. */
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
  contactsList: ServerRecord<{
    linkMan: string
    mobileNumber: string
    telNumber: string
    tencentNumber: string
    linkManDuty: string
    emailAddress: string
  }>[]
  bankList: ServerRecord<{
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
  getBankListByCondition: get<ServiceProvider[], { enabled: string; serviceType: string }>(
    '/servicerMerchantInfo/query/getBankListByCondition',
  ),
  getPageByCondition: get<PageResult<ServiceProvider>>('/servicerMerchantInfo/query/getPageByCondition'),
  getServicerMerchantInfoById: get<ServiceProvider, { servicerId: string }>(
    '/servicerMerchantInfo/query/getServicerMerchantInfoById',
  ),
}

/** A cost subject. The tree has up to three levels. */
export type CostSubject = ServerRecord<{
  id: string
  subjectNo: string
  subjectName: string
  children: CostSubject[]
}>

export const financeCostSubject = {
  getListByCondition: get<
    CostSubject[],
    CompanyQuery & { subjectType: string | number; subjectYear?: string }
  >('/financeCostSubject/query/getListByCondition'),
}

/** An option of the status filter in a list of documents. */
export type StatusEntry = ServerRecord<{ statusFlag: string; status: string; statusEn: string }>
export type NamedStatus = ServerRecord<{ statusFlag: string; statusName: string; statusNameEn: string }>
/** A status without a code. */
export type StatusWord = ServerRecord<{ value: string; valueEn: string }>
type PurchaseStatus = ServerRecord<{ status: string; statusName: string; statusNameEn: string }>

export const purchaseParameterStatus = {
  selectList: get<PurchaseStatus[], { queryType: string; queryMode: string; queryFrom: string }>(
    '/purchaseParameterStatus/query/selectList',
  ),
}
