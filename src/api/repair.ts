import type { OperationHistoryEntry } from './approval'
import { get, type PageResult, post, type ServerRecord } from './request'
import type { ById, CompanyQuery, NamedStatus, StatusEntry, StatusWord } from './shared'
import type { SpareLine } from './spares'

// Ship repair.

export type Shipyard = ServerRecord<{ shipyardId: string; shipyardName: string }>

/** A shipyard's quotation in the list of enquiries. */
type RepairOffer = ServerRecord<{
  id: string
  shipyardName: string
  offerNo: string
  statusName: string
  statusNameEn: string
}>

/** The fields of all lists of repair documents. */
export type RepairRow = ServerRecord<{
  id: string
  vesselName: string
  deptName: string
  shipyardName: string
  project: string
  projectName: string
  applicationNo: string
  projectNo: string
  budgetNo: string
  acceptanceNo: string
  settlementNo: string
  feedbackNo: string
  applyUser: string
  applicationDate: string
  applyYear: string
  makeUser: string
  makeUserName: string
  makeDate: string
  producerName: string
  manager: string
  fillName: string
  fillDate: string
  fillUser: string
  fillUserName: string
  maker: string
  singleDate: string
  createDate: string
  openParityWay: string
  offerEndDate: string
  days: string | number
  detailList: RepairOffer[]
  totalAmount: string | number
  currency: string
  repairType: string
  repairInstitutions: string
  contractStartTime: string
  contractEndTime: string
  acceptNo: string
  spAmount: string | number
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
  statusName: string
  statusNameEn: string
}>

/** A row with these fields besides those that all documents have. */
type RowWith<Field extends keyof RepairRow> = Pick<
  RepairRow,
  Field | 'id' | 'vesselName' | 'approveStatus' | 'approveStatusEn' | 'status' | 'statusEn'
>
export type SelfApplicationRow = RowWith<
  'applicationNo' | 'projectName' | 'deptName' | 'applyUser' | 'applicationDate' | 'spAmount'
>
export type SelfAcceptanceRow = RowWith<'acceptNo' | 'projectName' | 'deptName' | 'spAmount'>
export type VoyageApplicationRow = RowWith<
  'applicationNo' | 'deptName' | 'applyUser' | 'applicationDate' | 'project' | 'spAmount'
>
type VoyageProjectRow = RowWith<'applicationNo' | 'makeUserName' | 'makeDate' | 'project'>
type QuotedProjectRow = RowWith<'projectNo' | 'project' | 'offerEndDate' | 'days' | 'detailList'>
type ComparisonRow = RowWith<'projectNo' | 'makeUser' | 'makeDate' | 'openParityWay'>
type VoyageBudgetRow = RowWith<'budgetNo' | 'shipyardName' | 'fillName' | 'fillDate' | 'project'>
export type VoyageAcceptanceRow = RowWith<
  'acceptanceNo' | 'project' | 'shipyardName' | 'deptName' | 'makeDate' | 'spAmount'
>
type VoyageSettlementRow = RowWith<
  'settlementNo' | 'project' | 'shipyardName' | 'totalAmount' | 'currency' | 'fillUser' | 'singleDate'
>
export type YardApplicationRow = RowWith<
  'applicationNo' | 'deptName' | 'applyYear' | 'producerName' | 'singleDate'
>
export type YardProjectRow = RowWith<
  'projectNo' | 'projectName' | 'applyYear' | 'producerName' | 'singleDate'
>
type YardBudgetRow = RowWith<'budgetNo' | 'projectName' | 'shipyardName' | 'manager' | 'singleDate'>
export type YardAcceptanceRow = RowWith<
  'acceptanceNo' | 'projectName' | 'shipyardName' | 'deptName' | 'makeDate' | 'createDate'
>
type YardSettlementRow = RowWith<'settlementNo' | 'shipyardName' | 'totalAmount' | 'fillUser' | 'singleDate'>
type FeedbackRow = RowWith<
  'feedbackNo' | 'projectName' | 'deptName' | 'repairType' | 'fillUserName' | 'fillDate'
>
type FinalReportRow = RowWith<
  'repairType' | 'repairInstitutions' | 'maker' | 'makeDate' | 'contractStartTime' | 'contractEndTime'
>

/** The ship's particulars for the shipyard. */
type ShipParticulars = ServerRecord<
  Record<
    | 'totalTon'
    | 'cleanTon'
    | 'lightTon'
    | 'summerTonnage'
    | 'totalLength'
    | 'lengthBetweenPerpendiculars'
    | 'typeWidth'
    | 'typeDepth'
    | 'designedDraft'
    | 'summerDraught'
    | 'heightAboveKeel'
    | 'foHoldCapacity'
    | 'doHoldCapacity'
    | 'freshWaterHoldCapacity'
    | 'ballastCapacity'
    | 'mainModel'
    | 'mcr'
    | 'propeller'
    | 'auxiliaryEngine'
    | 'inmarsatF'
    | 'fax'
    | 'inmarsatC'
    | 'email',
    string | number
  >
>

/** The header of all repair documents. Each kind has some of these fields. */
export type RepairHeader = ShipParticulars &
  ServerRecord<{
    id: string
    compId: string
    workflowId: string
    statusFlag: string | number
    onlineFlag: boolean | number | string
    vesselName: string
    vesselInfo: ShipParticulars
    deptName: string
    projectName: string
    shipyardName: string
    contractName: string
    applyUser: string
    applicationDate: string
    applyYear: string
    contactInfo: string
    shipDocks: string
    hopeRepairStartDate: string
    hopeRepairEnDate: string
    makeUser: string
    makeUserName: string
    makeDate: string
    producerName: string
    manager: string
    fillName: string
    fillDate: string
    fillUser: string
    singleDate: string
    expectedRepairStartDate: string
    expectedRepairEnDate: string
    quoteStartDate: string
    quoteEndDate: string
    offerStartDate: string
    offerEndDate: string
    onlineOffer: string | number
    openWay: string
    parityResult: string
    payMethod: string
    discount: string | number
    currency: string
    totalPrice: string | number
    totalAmount: string | number
    discountTotalPrice: string | number
    planStartDate: string
    planEndDate: string
    planIntoFactoryDate: string
    planOutFactoryDate: string
    acceptanceAddress: string
    acceptanceLocation: string
    actualRepairStartDate: string
    actualRepairEnDate: string
    actualRepairEndDate: string
    remark: string
    appendixFlag: string
    appendixIds: string
    applicationId: string
    applyNo: string
    applicationNo: string
    acceptanceNo: string
    projectNo: string
    status: string
    statusEn: string
    statusName: string
    statusNameEn: string
    vesselId: string
    deptId: string
    /** "2" while the first approver ashore enters the costs of the yard's work. */
    firstAuditFlag: string
    otherAmount: string | number
    costDescription: string
    spAmount: string | number
    costDetails: YardCost[]
    shipyardId: string
    bidWinningPrice: string | number
    actualArrivalDate: string
    actualManufactureDate: string
    actualDockingDate: string
    actualDockingOutDate: string
    waterConsumption: string
    electricityConsumption: string
    badWeatherRecords: string
    reason: string
    saveFlag: string
  }>

/** The cost of one kind of work in a shipyard. */
export type YardCost = ServerRecord<{
  projectTypeId: string
  projectType: string
  projectCost: string | number
  projectCostAdd: string | number
  subtotals: string
  remark: string
}>

/** An item to repair, or a group of items: a device or a kind of work with `children`. */
export type RepairItem = ServerRecord<{
  id: string
  compId: string
  vesselId: string
  deptName: string
  deviceTypeId: string
  deviceId: string
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  unitType: string
  specification: string
  manufacturer: string
  projectTypeId: string
  projectType: string
  totalPrice: string | number
  project: string
  projectName: string
  repairSpecifications: string
  unit: string
  unitId: string
  /** The unit, in documents about repairs by the crew. */
  unitValue: string
  unitKey: string
  repairNum: string | number
  lastRepairDate: string
  quantity: string | number
  planQuantity: string | number
  actualQuantity: string | number
  unitPrice: string | number
  verifyUnitPrice: string | number
  subtotal: string | number
  amountMoney: string | number
  money: string | number
  completionState: string
  completionStateId: string
  completionStatus: string
  completionStatusId: string
  completionDate: string
  acceptanceUser: string
  acceptUserName: string
  acceptDate: string
  acceptanceDate: string
  acceptanceId: string
  acceptanceNo: string
  appendixFlag: string
  appendixIds: string
  repairAppendixIds: string
  itemRemark: string
  remark: string
  /** The spare parts used for the repair, followed by its costs. */
  spDetails: SpareLine[]
  spCost: string | number
  spNum: string | number
  projectCost: string | number
  projectCostAdd: string | number
  /** "1" if the repair is listed as pending. */
  repairSummaryFlag: string
  /** Whether the user added the item, and so may delete it. */
  addedFlag: string | boolean
  /** A temporary id, until the server assigns one. */
  addedFlagIds: string
  createUserId: string
  pleaseChoose: string
  children: RepairItem[]
}>

/** A shipyard that is invited to quote. */
export type InvitedYard = ServerRecord<{
  id: string
  shipyardName: string
  linkmanName: string
  linkmanPhone: string
  shipyardEmailAddress: string
  linkmanAddress: string
}>

/** A repair document whose header is in `info`. */
export type RepairBillRecord = ServerRecord<{
  taskId: string
  info: RepairHeader
  details: RepairItem[]
  shipyardDetails: InvitedYard[]
  acceptanceItems: RepairItem[]
}>

/** A repair document with the header's fields at the top level. */
export type FlatRepairBill = RepairHeader &
  ServerRecord<{
    taskId: string
    repairShipyardEnquiryInfos: InvitedYard[]
    repairVoyageRepairProjectItems: RepairItem[]
    budgetDetails: RepairItem[]
    budgetItems: RepairItem[]
    settlementDetailList: RepairItem[]
  }>

/** A shipyard's quotation in a price comparison. */
export type ComparedOffer = ServerRecord<{
  id: string
  shipyardName: string
  selectionFlag: string | number
  currency: string
  totalPrice: string | number
  discount: string | number
  discountTotalPrice: string | number
  payMethod: string
  repairTotalCost: string | number
  exchangeRate: string | number
  appendixFlag: string
}>
export type PriceComparison = ServerRecord<{ taskId: string; info: RepairHeader; details: ComparedOffer[] }>

/** The ship's feedback on a finished repair. */
export type QualityFeedbackRecord = ServerRecord<{
  id: string
  workflowId: string
  taskId: string
  statusFlag: string
  vesselName: string
  deptName: string
  repairType: string
  projectName: string
  shipyardName: string
  repairStartDate: string
  repairEnDate: string
  totalDays: string | number
  fillUserName: string
  fillDate: string
  remark: string
  appendixFlag: string
  feedbackDetails: ServerRecord<{ id: string; feedbackContent: string; description: string }>[]
  feedbackReasons: ServerRecord<{ id: string; faultReason: string; managementMeasure: string }>[]
  technicalAbility: number
  repairEfficiency: number
  serviceAttitude: number
}>

/** The final report on a ship's repair: yard, dates, costs, surveys and the ship's remarks. */
export type FinalReport = ServerRecord<
  Record<
    | 'id'
    | 'workflowId'
    | 'vesselName'
    | 'maker'
    | 'makeDate'
    | 'repairType'
    | 'repairInstitutions'
    | 'contractStartTime'
    | 'contractEndTime'
    | 'entryDate'
    | 'finishDate'
    | 'captain'
    | 'chiefEngineer'
    | 'chiefOfficer'
    | 'shipCompanyGovernor'
    | 'shipownerCompanyGovernor'
    | 'remark'
    | 'appendixId'
    | 'enterFactory'
    | 'leaveFactory'
    | 'atDock'
    | 'moveShip'
    | 'contractDate'
    | 'contractTime'
    | 'actualRepairTime'
    | 'shipDynamicRemark'
    | 'otcCostRemark'
    | 'mainProblem'
    | 'crewMainStudyWork'
    | 'safetySituation'
    | 'leftoverProblem'
    | 'repairQuality'
    | 'shipyardSituation'
    | 'offSiteProjectsSituation'
    | 'costSituation'
    | 'summarize',
    string
  > &
    Record<
      | 'shipyardSettleAccounts'
      | 'dismissCost'
      | 'actualSettleAccounts'
      | 'repairSpareParts'
      | 'repairMaterial'
      | 'outsourcingProject'
      | 'checkout'
      | 'aggregate',
      string | number
    >
>
type FinalReportRecord = ServerRecord<{
  taskId: string
  info: FinalReport
  details: ServerRecord<{
    id: string
    project: string
    inspectType: string
    nextDueDate: string
    itemRemark: string
  }>[]
}>

/** A repair document as its form sends it. */
export type FilledBill = Pick<RepairBillRecord, 'info' | 'details'>
/** Returns or discards a document; `auditMind` is the reason. */
export interface BillRefusal {
  info: { id?: string | null }
  auditMind: string
  operateUser: string
}

/** An entry in a document's history. */
type BillHistoryEntry = ServerRecord<{ verifyRemark: string; operateDate: string; operateUser: string }>

/** The pending repairs of a device. */
export type PendingRepairs = ServerRecord<{
  vesselName: string
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  manufacturer: string
  children: PendingRepair[]
}>
export type PendingRepair = ServerRecord<{
  id: string
  repairType: string
  acceptanceNo: string
  project: string
  repairSpecifications: string
  projectType: string
  unit: string
  remark: string
}>

/** A ship's repair costs in each shipyard; the last cell is the total. */
export type ShipCosts = ServerRecord<{
  vesselName: string
  children: ServerRecord<{
    shipyardId: string
    vesselName: string
    shipyardName: string
    costMoney: string | number
  }>[]
  /** The columns of the table, ending with the total. Only the first ship has this field. */
  shipyardViews: Shipyard[]
}>
export type DeviceCost = ServerRecord<{ deviceName: string; costMoney: string | number }>

export const repairCostStatistics = {
  getRepairDeviceCost: get<DeviceCost[]>('/repairCostStatistics/query/getRepairDeviceCost'),
  getRepairShipyardCost: get<ShipCosts[]>('/repairCostStatistics/query/getRepairShipyardCost'),
}

export const repairFinalReportInfo = {
  getOneById: get<FinalReportRecord, ById>('/repairFinalReportInfo/query/getOneById'),
  getPageBy: get<PageResult<FinalReportRow>>('/repairFinalReportInfo/query/getPageBy'),
  getStatus: get<StatusEntry[], CompanyQuery>('/repairFinalReportInfo/query/getStatus'),
}

type ProjectType = ServerRecord<{ parameterId: string; parameterValue: string }>

export const repairParameterCompany = {
  getRepairParameterCompany: get<ProjectType[], { constCode: string }>(
    '/repairParameterCompany/query/getRepairParameterCompany',
  ),
}

export const repairQualityFeedbackInfo = {
  getBillOperateHis: get<OperationHistoryEntry[], ById>('/repairQualityFeedbackInfo/query/getBillOperateHis'),
  getFeedbackInfo: get<QualityFeedbackRecord, ById>('/repairQualityFeedbackInfo/query/getFeedbackInfo'),
  getPageByCondition: get<PageResult<FeedbackRow>>('/repairQualityFeedbackInfo/query/getPageByCondition'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairQualityFeedbackInfo/query/getStatusList'),
  returnFeedbackInfo: post<unknown, ById & { returnReason: string }>(
    '/repairQualityFeedbackInfo/api/returnFeedbackInfo',
  ),
  submitFeedbackInfo: post<unknown, ById>('/repairQualityFeedbackInfo/api/submitFeedbackInfo'),
}

export const repairSelfAcceptanceInfo = {
  back: post<unknown, BillRefusal>('/repairSelfAcceptanceInfo/api/back'),
  confirm: post<unknown, FilledBill>('/repairSelfAcceptanceInfo/api/confirm'),
  getInfoById: get<RepairBillRecord, ById>('/repairSelfAcceptanceInfo/query/getInfoById'),
  getPageByCondition: get<PageResult<SelfAcceptanceRow>>(
    '/repairSelfAcceptanceInfo/query/getPageByCondition',
  ),
  removeDetail: post<unknown, ById & { acceptId: string }>('/repairSelfAcceptanceInfo/api/removeDetail'),
  saveEdit: post<unknown, FilledBill>('/repairSelfAcceptanceInfo/api/saveEdit'),
}

export const repairSelfApplyInfo = {
  apply: post<unknown, FilledBill>('/repairSelfApplyInfo/api/apply'),
  back: post<unknown, BillRefusal>('/repairSelfApplyInfo/api/back'),
  confirm: post<unknown, FilledBill>('/repairSelfApplyInfo/api/confirm'),
  discard: post<unknown, BillRefusal>('/repairSelfApplyInfo/api/discard'),
  getInfoById: get<RepairBillRecord, ById>('/repairSelfApplyInfo/query/getInfoById'),
  getPageByCondition: get<PageResult<SelfApplicationRow>>('/repairSelfApplyInfo/query/getPageByCondition'),
  removeDetail: post<unknown, ById & { acceptId: string }>('/repairSelfApplyInfo/api/removeDetail'),
  saveAdd: post<string, FilledBill>('/repairSelfApplyInfo/api/saveAdd'),
  saveEdit: post<unknown, FilledBill>('/repairSelfApplyInfo/api/saveEdit'),
  submit: post<unknown, FilledBill>('/repairSelfApplyInfo/api/submit'),
}

export const repairSummaryInfo = {
  complete: post<unknown, ById[]>('/repairSummaryInfo/api/complete'),
  getInfos: get<PendingRepairs[]>('/repairSummaryInfo/api/getInfos'),
}

export const repairVoyageAcceptanceInfo = {
  confirmAcceptanceReport: post<unknown, FilledBill>(
    '/repairVoyageAcceptanceInfo/api/confirmAcceptanceReport',
  ),
  deleteApplyItem: post<unknown, ById & { acceptanceId: string }>(
    '/repairVoyageAcceptanceInfo/api/deleteApplyItem',
  ),
  getAcceptanceInfo: get<RepairBillRecord, ById>('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: get<PageResult<VoyageAcceptanceRow>>(
    '/repairVoyageAcceptanceInfo/query/getPageByCondition',
  ),
  getShipyardList: get<Shipyard[], CompanyQuery>('/repairVoyageAcceptanceInfo/query/getShipyardList'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairVoyageAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: post<unknown, BillRefusal>('/repairVoyageAcceptanceInfo/api/returnAcceptanceInfo'),
  saveAcceptanceInfo: post<unknown, FilledBill>('/repairVoyageAcceptanceInfo/api/saveAcceptanceInfo'),
  submitAcceptanceReportAudit: post<unknown, FilledBill>(
    '/repairVoyageAcceptanceInfo/api/submitAcceptanceReportAudit',
  ),
}

export const repairVoyageOfferInfo = {
  getOneById: get<RepairBillRecord, ById>('/repairVoyageOfferInfo/query/getOneById'),
  getPageByCondition: get<PageResult<QuotedProjectRow>>('/repairVoyageOfferInfo/query/getPageByCondition'),
}

export const repairVoyageParityInfo = {
  getOneById: get<PriceComparison, ById>('/repairVoyageParityInfo/query/getOneById'),
  getPageBy: get<PageResult<ComparisonRow>>('/repairVoyageParityInfo/query/getPageBy'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairVoyageParityInfo/query/getStatusList'),
}

export const repairVoyageRepairApplyInfo = {
  deleteApplyItem: post<unknown, ById & { acceptanceId: string }>(
    '/repairVoyageRepairApplyInfo/api/deleteApplyItem',
  ),
  discardVoyageApplInfo: post<unknown, BillRefusal>('/repairVoyageRepairApplyInfo/api/discardVoyageApplInfo'),
  getApplyStatusList: get<StatusEntry[], CompanyQuery>(
    '/repairVoyageRepairApplyInfo/query/getApplyStatusList',
  ),
  getPageByCondition: get<PageResult<VoyageApplicationRow>>(
    '/repairVoyageRepairApplyInfo/query/getPageByCondition',
  ),
  getRepairVoyageRepairApplyInfo: get<RepairBillRecord, ById>(
    '/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo',
  ),
  returnReport: post<unknown, BillRefusal>('/repairVoyageRepairApplyInfo/api/returnReport'),
  saveEdit: post('/repairVoyageRepairApplyInfo/api/saveEdit'),
  submitReport: post('/repairVoyageRepairApplyInfo/api/submitReport'),
  submitReportAudit: post<unknown, FilledBill>('/repairVoyageRepairApplyInfo/api/submitReportAudit'),
}

export const repairVoyageRepairBudgetInfo = {
  getBudgetInfo: get<FlatRepairBill, ById>('/repairVoyageRepairBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: get<PageResult<VoyageBudgetRow>>(
    '/repairVoyageRepairBudgetInfo/query/getPageByCondition',
  ),
  getShipyardList: get<Shipyard[], CompanyQuery>('/repairVoyageRepairBudgetInfo/query/getShipyardList'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairVoyageRepairBudgetInfo/query/getStatusList'),
}

export const repairVoyageRepairProjectInfo = {
  getPageByCondition: get<PageResult<VoyageProjectRow>>(
    '/repairVoyageRepairProjectInfo/query/getPageByCondition',
  ),
  getProjectInfo: get<FlatRepairBill, ById>('/repairVoyageRepairProjectInfo/query/getProjectInfo'),
  getProjectStatusList: get<StatusEntry[], CompanyQuery>(
    '/repairVoyageRepairProjectInfo/query/getProjectStatusList',
  ),
}

export const repairVoyageSettlementInfo = {
  getPageByCondition: get<PageResult<VoyageSettlementRow>>(
    '/repairVoyageSettlementInfo/query/getPageByCondition',
  ),
  getSettlementInfo: get<FlatRepairBill, ById>('/repairVoyageSettlementInfo/query/getSettlementInfo'),
  getSettlementStatusList: get<StatusEntry[], CompanyQuery>(
    '/repairVoyageSettlementInfo/query/getSettlementStatusList',
  ),
}

export const repairYardAcceptanceInfo = {
  confirm: post<unknown, FilledBill>('/repairYardAcceptanceInfo/api/confirm'),
  deleteItem: post<unknown, ById & { acceptanceId: string }>('/repairYardAcceptanceInfo/api/deleteItem'),
  getAcceptanceInfo: get<RepairBillRecord, ById>('/repairYardAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: get<PageResult<YardAcceptanceRow>>(
    '/repairYardAcceptanceInfo/query/getPageByCondition',
  ),
  getShipyardList: get<Shipyard[], CompanyQuery>('/repairYardAcceptanceInfo/query/getShipyardList'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairYardAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: post<unknown, BillRefusal>('/repairYardAcceptanceInfo/api/returnAcceptanceInfo'),
  submitAcceptanceInfo: post<unknown, FilledBill>('/repairYardAcceptanceInfo/api/submitAcceptanceInfo'),
  updateBudgetInfo: post<unknown, FilledBill>('/repairYardAcceptanceInfo/api/updateBudgetInfo'),
}

export const repairYardApplyInfo = {
  apply: post<unknown, FilledBill>('/repairYardApplyInfo/api/apply'),
  back: post<unknown, BillRefusal>('/repairYardApplyInfo/api/back'),
  discard: post<unknown, BillRefusal>('/repairYardApplyInfo/api/discard'),
  getOneById: get<RepairBillRecord, ById>('/repairYardApplyInfo/query/getOneById'),
  getPageBy: get<PageResult<YardApplicationRow>>('/repairYardApplyInfo/query/getPageBy'),
  getStatus: get<(StatusWord & { flag?: string })[], CompanyQuery>('/repairYardApplyInfo/query/getStatus'),
  removeDetails: post<unknown, ById & { acceptanceId: string }>('/repairYardApplyInfo/api/removeDetails'),
  saveEdit: post('/repairYardApplyInfo/api/saveEdit'),
}

export const repairYardBudgetInfo = {
  getBudgetInfo: get<FlatRepairBill, ById>('/repairYardBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: get<PageResult<YardBudgetRow>>('/repairYardBudgetInfo/query/getPageByCondition'),
  getShipyardList: get<Shipyard[], CompanyQuery>('/repairYardBudgetInfo/query/getShipyardList'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairYardBudgetInfo/query/getStatusList'),
}

export const repairYardOfferInfo = {
  getOneById: get<RepairBillRecord, ById>('/repairYardOfferInfo/query/getOneById'),
  getPageByCondition: get<PageResult<QuotedProjectRow>>('/repairYardOfferInfo/query/getPageByCondition'),
  getStatusList: get<NamedStatus[], CompanyQuery>('/repairYardOfferInfo/query/getStatusList'),
}

export const repairYardParityInfo = {
  getOneById: get<PriceComparison, ById>('/repairYardParityInfo/query/getOneById'),
  getPageBy: get<PageResult<ComparisonRow>>('/repairYardParityInfo/query/getPageBy'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairYardParityInfo/query/getStatusList'),
}

export const repairYardProjectInfo = {
  getBillOperateHis: get<BillHistoryEntry[], ById & { workflowId: string }>(
    '/repairYardProjectInfo/query/getBillOperateHis',
  ),
  getPageByCondition: get<PageResult<YardProjectRow>>('/repairYardProjectInfo/query/getPageByCondition'),
  getProjectInfo: get<RepairBillRecord, ById>('/repairYardProjectInfo/query/getProjectInfo'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairYardProjectInfo/query/getStatusList'),
}

export const repairYardSettlementInfo = {
  getPageByCondition: get<PageResult<YardSettlementRow>>(
    '/repairYardSettlementInfo/query/getPageByCondition',
  ),
  getSettlementInfo: get<RepairBillRecord, ById>('/repairYardSettlementInfo/query/getSettlementInfo'),
  getSettlementOnlineInfo: get<RepairBillRecord, ById>(
    '/repairYardSettlementInfo/query/getSettlementOnlineInfo',
  ),
  getShipyardList: get<Shipyard[], CompanyQuery>('/repairYardSettlementInfo/query/getShipyardList'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/repairYardSettlementInfo/query/getStatusList'),
}
