import { get, type PageResult, type ServerRecord } from './request'
import type { CompanyQuery, Dept, StatusEntry } from './shared'

// Safety and finance.

type InfoWithDetails<Info, Line> = ServerRecord<{ info: Info; details: Line[]; taskId: string }>

/** The monthly settlement of a ship's department. */
export type MonthSettlementRecord = ServerRecord<{
  id: string
  billNo: string
  settleMonth: string
  vesselName: string
  deptName: string
  makeUser: string
  makeDate: string
  currencyName: string
}>
export type YearSettlementRecord = ServerRecord<{
  id: string
  billNo: string
  settleYear: string
  compName: string
  budgetAmount: number
  actualHappenAmount: number
  actualHappenPercent: number
  makeUser: string
  makeDate: string
  currencyName: string
}>

/** A cost subject with its figures for the month and for the year to date. */
export type MonthSettlementSubjectNode = ServerRecord<{
  subjectName: string
  yearPercent: number | string
  monthBudgetMoney: number
  monthHappenMoney: number
  monthActualPay: number
  monthSurplus: number
  yearBudgetMoney: number
  yearHappenMoney: number
  yearActualPay: number
  yearSurplus: number
  children: MonthSettlementSubjectNode[]
}>
/** A cost subject with its figures for each ship. */
export type YearSettlementSubjectNode = ServerRecord<{
  subjectName: string
  budgetMoney: number
  budgetVesselViews: ServerRecord<{
    vesselName: string
    budgetMoney: number
    actualHappen: number
    actualExpenditure: number
    budgetSurplus: number
  }>[]
  children: YearSettlementSubjectNode[]
}>
type Settlement<Bill, Subject> = ServerRecord<{ applyInfo: Bill; applyDetailInfos: Subject[] }>
type YearSettlement = Settlement<YearSettlementRecord, YearSettlementSubjectNode>

export const financeMonthSettlement = {
  getDeptList: get<Dept[], CompanyQuery>('/financeMonthSettlement/query/getDeptList'),
  getDetailInfoById: get<Settlement<MonthSettlementRecord, MonthSettlementSubjectNode>, { id: string }>(
    '/financeMonthSettlement/query/getDetailInfoById',
  ),
  getPageByCondition: get<PageResult<MonthSettlementRecord>>(
    '/financeMonthSettlement/query/getPageByCondition',
  ),
}

export const financeYearSettlement = {
  getAnnualListInfo: get<ServerRecord<{ settleYear: string }>[], CompanyQuery>(
    '/financeYearSettlement/query/getAnnualListInfo',
  ),
  getDetailInfoByCondition: get<YearSettlement, { id: string; vesselId: string }>(
    '/financeYearSettlement/query/getDetailInfoByCondition',
  ),
  getDetailInfoById: get<YearSettlement, { id: string }>('/financeYearSettlement/query/getDetailInfoById'),
  getPageByCondition: get<PageResult<YearSettlementRecord>>(
    '/financeYearSettlement/query/getPageByCondition',
  ),
}

/** An inspection of a ship by the office. */
export type AttendBoardInspectRecord = ServerRecord<{
  id: string
  workflowId: string
  inspectNo: string
  inspectTittle: string
  vesselName: string
  vesselNameEn: string
  deptName: string
  deptNameEn: string
  reporter: string
  visitShipPerson: string
  inspectDate: string
  inspectSite: string
  statusFlag: string | number
  status: string
  statusEn: string
  approveStatus: string
  approveStatusEn: string
  remark: string
  appendixIds: string
}>
/** A defect and its correction. */
export type AttendBoardDefectRow = ServerRecord<{
  defectDescription: string
  correctTerm: string
  responsibleDepartment: string
  reasonAnalysis: string
  appendixIds: string
  rectifyAppendixIds: string
  reorganizeSituation: string
  rectificationCompletionTime: string
  closeTime: string
  itemRemark: string
}>

export const safetyAttendBoardInspectInfo = {
  getInfo: get<InfoWithDetails<AttendBoardInspectRecord, AttendBoardDefectRow>, { id: string }>(
    '/safetyAttendBoardInspectInfo/query/getInfo',
  ),
  getPageByCondition: get<PageResult<AttendBoardInspectRecord>>(
    '/safetyAttendBoardInspectInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/safetyAttendBoardInspectInfo/query/getStatusList'),
}

export type DriverStatisticRow = ServerRecord<{
  driverName: string
  overdueFlag: number | string
  birthday: string
  firstDrivingLicenseTime: string
  quasiDrivingType: string
  effectiveDate: string
  licenseNumber: string
  privilegedTime: string
  appendixIds: string
  remark: string
}>

export const safetyDriverStatisticInfo = {
  getPageByCondition: get<PageResult<DriverStatisticRow>>(
    '/safetyDriverStatisticInfo/query/getPageByCondition',
  ),
}

export type MonthlyShipInspectRecord = ServerRecord<{
  id: string
  inspectNo: string
  inspectTittle: string
  vesselName: string
  vesselNameEn: string
  reporter: string
  inspectDate: string
  captain: string
  chiefEngineer: string
  chiefOfficer: string
  status: string
  statusEn: string
  remark: string
  appendixIds: string
}>
type MonthlyShipDefectRow = ServerRecord<{
  defectDescription: string
  reasonAnalysis: string
  rectificationRequest: string
  completeDate: string
  precautionaryMeasures: string
  chargePerson: string
  appendixIds: string
}>

export const safetyMonthlyShipInspectInfo = {
  getInfo: get<InfoWithDetails<MonthlyShipInspectRecord, MonthlyShipDefectRow>, { id: string }>(
    '/safetyMonthlyShipInspectInfo/query/getInfo',
  ),
  getPageByCondition: get<PageResult<MonthlyShipInspectRecord>>(
    '/safetyMonthlyShipInspectInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/safetyMonthlyShipInspectInfo/query/getStatusList'),
}

export type OfficeSpaceInspectRecord = ServerRecord<{
  id: string
  inspectNo: string
  inspectTittle: string
  inspectType: string
  rummager: string
  reporter: string
  inspectDate: string
  status: string
  statusEn: string
  remark: string
  appendixIds: string
}>
type OfficeSpaceCheckItemRow = ServerRecord<{
  inspectContent: string
  inspectResult: string
  problemAnalysis: string
  reorganizeSituation: string
  itemRemark: string
  appendixIds: string
}>

export const safetyOfficeSpaceInspectInfo = {
  getInfo: get<InfoWithDetails<OfficeSpaceInspectRecord, OfficeSpaceCheckItemRow>, { id: string }>(
    '/safetyOfficeSpaceInspectInfo/query/getInfo',
  ),
  getPageByCondition: get<PageResult<OfficeSpaceInspectRecord>>(
    '/safetyOfficeSpaceInspectInfo/query/getPageByCondition',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/safetyOfficeSpaceInspectInfo/query/getStatusList'),
}

export type SupervisionFileRow = ServerRecord<{
  id: string
  fileName: string
  /** The file extension; "1" for a folder. */
  fileInfoType: string
  filePath: string
  createDate: string
  fileSize: string
}>

export const safetyShippingPlan = {
  getInfo: get<PageResult<SupervisionFileRow>>('/safetyShippingPlan/query/getInfo'),
}

export const safetyShipPipeSupervision = {
  getInfo: get<PageResult<SupervisionFileRow>>('/safetyShipPipeSupervision/query/getInfo'),
}

export type SafetySystemRow = ServerRecord<{
  systemName: string
  systemNo: string
  deptName: string
  deptNameEn: string
  issueDate: string
  reviseDate: string
  appendixIds: string
  remark: string
}>

export const safetySystemInfo = {
  getPageByCondition: get<PageResult<SafetySystemRow>>('/safetySystemInfo/query/getPageByCondition'),
}

export type SafetyTrainingPlanRow = ServerRecord<{
  trainingProject: string
  trainingObjects: string
  trainingHours: number
  trainingTime: string
  trainingPlace: string
  /** In ten thousand yuan. */
  estimatedCost: number
  /** If this is 0, `estimatedCost` is shown without formatting. */
  money: number | string
  trainingWay: string
  trainingInstitution: string
  remark: string
}>

export const safetyTrainingPlanInfo = {
  getPageByCondition: get<PageResult<SafetyTrainingPlanRow>>(
    '/safetyTrainingPlanInfo/query/getPageByCondition',
  ),
}

export type TyphoonSupervisionRow = ServerRecord<{
  typhoonName: string
  supervisionMonth: string
  effectsShip: string
  takeSteps: string
  remark: string
  appendixIds: string
}>

export const safetyTyphoonSupervision = {
  getPageByCondition: get<PageResult<TyphoonSupervisionRow>>(
    '/safetyTyphoonSupervision/query/getPageByCondition',
  ),
}

export type VehicleInspectRecord = ServerRecord<{
  id: string
  inspectNo: string
  inspectMonth: string
  rummager: string
  inspectDepartment: string
  inspectDate: string
  remark: string
  appendixIds: string
}>
export type InspectedVehicleRow = ServerRecord<{
  licensePlateNumber: string
  milestoneReading: string
  illegalSituation: string
  maintenanceStatus: string
  itemRemark: string
  /** The checked points with their findings. */
  detailsForApp: ServerRecord<{ inspectProblemLabel: string; inspectProblem: string }>[]
}>

export const safetyVehicleInspectInfo = {
  getInfo: get<InfoWithDetails<VehicleInspectRecord, InspectedVehicleRow>, { id: string }>(
    '/safetyVehicleInspectInfo/query/getInfo',
  ),
  getPageByCondition: get<PageResult<VehicleInspectRecord>>(
    '/safetyVehicleInspectInfo/query/getPageByCondition',
  ),
}

export type SafetyWorkPlanRecord = ServerRecord<{
  id: string
  planYear: string
  planNo: string
  makeUser: string
  fillDate: string
  issuedDate: string
  generalPrincipal: string
  remark: string
  appendixIds: string
}>
/** The planned work of a month. */
type WorkPlanGroupRow = ServerRecord<{
  numericalOrder: string
  childList: ServerRecord<{
    numericalOrder: string
    workContent: string
    workWay: string
    transactionDepartment: string
    responsiblePerson: string
  }>[]
}>

export const safetyWorkPlanInfo = {
  getInfo: get<InfoWithDetails<SafetyWorkPlanRecord, WorkPlanGroupRow>, { id: string }>(
    '/safetyWorkPlanInfo/query/getInfo',
  ),
  getPageByCondition: get<PageResult<SafetyWorkPlanRecord>>('/safetyWorkPlanInfo/query/getPageByCondition'),
  getYearList: get<ServerRecord<{ planYear: string }>[], CompanyQuery>(
    '/safetyWorkPlanInfo/query/getYearList',
  ),
}
