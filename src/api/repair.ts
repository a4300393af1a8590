import type { OperationHistoryEntry } from './approval'
import { type PageResult, read, type Sent, write } from './request'
import type { ById, NamedStatus, OfCompany, StatusEntry, StatusWord } from './shared'
import type { SpareLine } from './spares'

// Ship repair.

export type Shipyard = Sent<{ shipyardId: string; shipyardName: string }>

/** A shipyard's quotation in the list of what was asked for. */
type RepairOffer = Sent<{
  id: string
  shipyardName: string
  offerNo: string
  statusName: string
  statusNameEn: string
}>

/** A repair document as the lists show it; each kind fills the fields that it has. */
export type RepairRow = Sent<{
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
  applyNo: string
  acceptNo: string
  spAmount: string | number
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
  statusName: string
  statusNameEn: string
}>

/** The particulars of a ship that a yard is told. */
type ShipParticulars = Sent<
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

/** What a repair document says of itself; each kind fills the fields that it has. */
export type RepairHeader = ShipParticulars &
  Sent<{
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
    /** "2" while the shore's first auditor enters what the yard's work costs. */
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

/** What one kind of work in a yard costs. */
export type YardCost = Sent<{
  projectTypeId: string
  projectType: string
  projectCost: string | number
  projectCostAdd: string | number
  subtotals: string
  remark: string
}>

/** A device, a kind of work or one thing to repair, with what belongs to it. */
export type RepairItem = Sent<{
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
  /** The unit of what the crew repairs itself. */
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
  /** What the ship uses up for it, and what that costs. */
  spDetails: SpareLine[]
  spCost: string | number
  spNum: string | number
  projectCost: string | number
  projectCostAdd: string | number
  /** "1" puts it among the repairs that are still owed. */
  repairSummaryFlag: string
  /** It was added by hand, so it may be deleted. */
  addedFlag: string | boolean
  /** Tells it apart from the others until the server has given it an id. */
  addedFlagIds: string
  createUserId: string
  pleaseChoose: string
  children: RepairItem[]
}>

/** A shipyard that was asked for a quotation. */
export type InvitedYard = Sent<{
  id: string
  shipyardName: string
  linkmanName: string
  linkmanPhone: string
  shipyardEmailAddress: string
  linkmanAddress: string
}>

/** A repair document that the server sends in parts. */
export type RepairBillRecord = Sent<{
  taskId: string
  info: RepairHeader
  details: RepairItem[]
  shipyardDetails: InvitedYard[]
  acceptanceItems: RepairItem[]
}>

/** One that it sends in one piece. */
export type RepairBill = RepairHeader &
  Sent<{
    taskId: string
    repairShipyardEnquiryInfos: InvitedYard[]
    repairVoyageRepairProjectItems: RepairItem[]
    budgetDetails: RepairItem[]
    budgetItems: RepairItem[]
    settlementDetailList: RepairItem[]
  }>

/** A shipyard's quotation beside the others. */
export type ComparedOffer = Sent<{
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
export type PriceComparison = Sent<{ taskId: string; info: RepairHeader; details: ComparedOffer[] }>

/** What a ship says of a finished repair. */
export type QualityFeedbackRecord = Sent<{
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
  feedbackDetails: Sent<{ id: string; feedbackContent: string; description: string }>[]
  feedbackReasons: Sent<{ id: string; faultReason: string; managementMeasure: string }>[]
  technicalAbility: number
  repairEfficiency: number
  serviceAttitude: number
}>

/** What a ship's repair came to: the yard, the dates, the costs, the surveys, and what the ship has to say. */
export type FinalReport = Sent<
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
type FinalReportRecord = Sent<{
  taskId: string
  info: FinalReport
  details: Sent<{
    id: string
    project: string
    inspectType: string
    nextDueDate: string
    itemRemark: string
  }>[]
}>

/** A bill as it is filled in, with all that stands in it. */
export type FilledBill = Pick<RepairBillRecord, 'info' | 'details'>
/** Sends a bill back or discards it, for the reason that the user gives. */
export interface BillRefusal {
  info: { id?: string | null }
  auditMind: string
  operateUser: string
}

/** What was done with a bill. */
type BillStep = Sent<{ verifyRemark: string; operateDate: string; operateUser: string }>

/** What is still owed after the repairs of one device. */
export type PendingRepairs = Sent<{
  vesselName: string
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  manufacturer: string
  children: PendingRepair[]
}>
export type PendingRepair = Sent<{
  id: string
  repairType: string
  acceptanceNo: string
  project: string
  repairSpecifications: string
  projectType: string
  unit: string
  remark: string
}>

/** What the repairs of one ship cost in each yard, and in all of them: that cell is the last one. */
export type ShipCosts = Sent<{
  vesselName: string
  children: Sent<{
    shipyardId: string
    vesselName: string
    shipyardName: string
    costMoney: string | number
  }>[]
  /** The yards of the whole table. Only the first ship has them, with one for their total at the end. */
  shipyardViews: Shipyard[]
}>
export type DeviceCost = Sent<{ deviceName: string; costMoney: string | number }>

export const repairCostStatistics = {
  getRepairDeviceCost: read<DeviceCost[]>('/repairCostStatistics/query/getRepairDeviceCost'),
  getRepairShipyardCost: read<ShipCosts[]>('/repairCostStatistics/query/getRepairShipyardCost'),
}

export const repairFinalReportInfo = {
  getOneById: read<FinalReportRecord, ById>('/repairFinalReportInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairFinalReportInfo/query/getPageBy'),
  getStatus: read<StatusEntry[], OfCompany>('/repairFinalReportInfo/query/getStatus'),
}

type ProjectType = Sent<{ parameterId: string; parameterValue: string }>

export const repairParameterCompany = {
  getRepairParameterCompany: read<ProjectType[], { constCode: string }>(
    '/repairParameterCompany/query/getRepairParameterCompany',
  ),
}

export const repairQualityFeedbackInfo = {
  getBillOperateHis: read<OperationHistoryEntry[], ById>(
    '/repairQualityFeedbackInfo/query/getBillOperateHis',
  ),
  getFeedbackInfo: read<QualityFeedbackRecord, ById>('/repairQualityFeedbackInfo/query/getFeedbackInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairQualityFeedbackInfo/query/getPageByCondition'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairQualityFeedbackInfo/query/getStatusList'),
  returnFeedbackInfo: write<unknown, ById & { returnReason: string }>(
    '/repairQualityFeedbackInfo/api/returnFeedbackInfo',
  ),
  submitFeedbackInfo: write<unknown, ById>('/repairQualityFeedbackInfo/api/submitFeedbackInfo'),
}

export const repairSelfAcceptanceInfo = {
  back: write<unknown, BillRefusal>('/repairSelfAcceptanceInfo/api/back'),
  confirm: write<unknown, FilledBill>('/repairSelfAcceptanceInfo/api/confirm'),
  getInfoById: read<RepairBillRecord, ById>('/repairSelfAcceptanceInfo/query/getInfoById'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairSelfAcceptanceInfo/query/getPageByCondition'),
  removeDetail: write<unknown, ById & { acceptId: string }>('/repairSelfAcceptanceInfo/api/removeDetail'),
  saveEdit: write<unknown, FilledBill>('/repairSelfAcceptanceInfo/api/saveEdit'),
}

export const repairSelfApplyInfo = {
  apply: write<unknown, FilledBill>('/repairSelfApplyInfo/api/apply'),
  back: write<unknown, BillRefusal>('/repairSelfApplyInfo/api/back'),
  confirm: write<unknown, FilledBill>('/repairSelfApplyInfo/api/confirm'),
  discard: write<unknown, BillRefusal>('/repairSelfApplyInfo/api/discard'),
  getInfoById: read<RepairBillRecord, ById>('/repairSelfApplyInfo/query/getInfoById'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairSelfApplyInfo/query/getPageByCondition'),
  removeDetail: write<unknown, ById & { acceptId: string }>('/repairSelfApplyInfo/api/removeDetail'),
  saveAdd: write<string, FilledBill>('/repairSelfApplyInfo/api/saveAdd'),
  saveEdit: write<unknown, FilledBill>('/repairSelfApplyInfo/api/saveEdit'),
  submit: write<unknown, FilledBill>('/repairSelfApplyInfo/api/submit'),
}

export const repairSummaryInfo = {
  complete: write<unknown, ById[]>('/repairSummaryInfo/api/complete'),
  getInfos: read<PendingRepairs[]>('/repairSummaryInfo/api/getInfos'),
}

export const repairVoyageAcceptanceInfo = {
  confirmAcceptanceReport: write<unknown, FilledBill>(
    '/repairVoyageAcceptanceInfo/api/confirmAcceptanceReport',
  ),
  deleteApplyItem: write<unknown, ById & { acceptanceId: string }>(
    '/repairVoyageAcceptanceInfo/api/deleteApplyItem',
  ),
  getAcceptanceInfo: read<RepairBillRecord, ById>('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairVoyageAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write<unknown, BillRefusal>('/repairVoyageAcceptanceInfo/api/returnAcceptanceInfo'),
  saveAcceptanceInfo: write<unknown, FilledBill>('/repairVoyageAcceptanceInfo/api/saveAcceptanceInfo'),
  submitAcceptanceReportAudit: write<unknown, FilledBill>(
    '/repairVoyageAcceptanceInfo/api/submitAcceptanceReportAudit',
  ),
}

export const repairVoyageOfferInfo = {
  getOneById: read<RepairBillRecord, ById>('/repairVoyageOfferInfo/query/getOneById'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageOfferInfo/query/getPageByCondition'),
}

export const repairVoyageParityInfo = {
  getOneById: read<PriceComparison, ById>('/repairVoyageParityInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairVoyageParityInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageParityInfo/query/getStatusList'),
}

export const repairVoyageRepairApplyInfo = {
  deleteApplyItem: write<unknown, ById & { acceptanceId: string }>(
    '/repairVoyageRepairApplyInfo/api/deleteApplyItem',
  ),
  discardVoyageApplInfo: write<unknown, BillRefusal>(
    '/repairVoyageRepairApplyInfo/api/discardVoyageApplInfo',
  ),
  getApplyStatusList: read<StatusEntry[], OfCompany>('/repairVoyageRepairApplyInfo/query/getApplyStatusList'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageRepairApplyInfo/query/getPageByCondition'),
  getRepairVoyageRepairApplyInfo: read<RepairBillRecord, ById>(
    '/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo',
  ),
  returnReport: write<unknown, BillRefusal>('/repairVoyageRepairApplyInfo/api/returnReport'),
  saveEdit: write('/repairVoyageRepairApplyInfo/api/saveEdit'),
  submitReport: write('/repairVoyageRepairApplyInfo/api/submitReport'),
  submitReportAudit: write<unknown, FilledBill>('/repairVoyageRepairApplyInfo/api/submitReportAudit'),
}

export const repairVoyageRepairBudgetInfo = {
  getBudgetInfo: read<RepairBill, ById>('/repairVoyageRepairBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageRepairBudgetInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairVoyageRepairBudgetInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageRepairBudgetInfo/query/getStatusList'),
}

export const repairVoyageRepairProjectInfo = {
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageRepairProjectInfo/query/getPageByCondition'),
  getProjectInfo: read<RepairBill, ById>('/repairVoyageRepairProjectInfo/query/getProjectInfo'),
  getProjectStatusList: read<StatusEntry[], OfCompany>(
    '/repairVoyageRepairProjectInfo/query/getProjectStatusList',
  ),
}

export const repairVoyageSettlementInfo = {
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageSettlementInfo/query/getPageByCondition'),
  getSettlementInfo: read<RepairBill, ById>('/repairVoyageSettlementInfo/query/getSettlementInfo'),
  getSettlementStatusList: read<StatusEntry[], OfCompany>(
    '/repairVoyageSettlementInfo/query/getSettlementStatusList',
  ),
}

export const repairYardAcceptanceInfo = {
  confirm: write<unknown, FilledBill>('/repairYardAcceptanceInfo/api/confirm'),
  deleteItem: write<unknown, ById & { acceptanceId: string }>('/repairYardAcceptanceInfo/api/deleteItem'),
  getAcceptanceInfo: read<RepairBillRecord, ById>('/repairYardAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write<unknown, BillRefusal>('/repairYardAcceptanceInfo/api/returnAcceptanceInfo'),
  submitAcceptanceInfo: write<unknown, FilledBill>('/repairYardAcceptanceInfo/api/submitAcceptanceInfo'),
  updateBudgetInfo: write<unknown, FilledBill>('/repairYardAcceptanceInfo/api/updateBudgetInfo'),
}

export const repairYardApplyInfo = {
  apply: write<unknown, FilledBill>('/repairYardApplyInfo/api/apply'),
  back: write<unknown, BillRefusal>('/repairYardApplyInfo/api/back'),
  discard: write<unknown, BillRefusal>('/repairYardApplyInfo/api/discard'),
  getOneById: read<RepairBillRecord, ById>('/repairYardApplyInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairYardApplyInfo/query/getPageBy'),
  getStatus: read<(StatusWord & { flag?: string })[], OfCompany>('/repairYardApplyInfo/query/getStatus'),
  removeDetails: write<unknown, ById & { acceptanceId: string }>('/repairYardApplyInfo/api/removeDetails'),
  saveEdit: write('/repairYardApplyInfo/api/saveEdit'),
}

export const repairYardBudgetInfo = {
  getBudgetInfo: read<RepairBill, ById>('/repairYardBudgetInfo/query/getBudgetInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardBudgetInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardBudgetInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardBudgetInfo/query/getStatusList'),
}

export const repairYardOfferInfo = {
  getOneById: read<RepairBillRecord, ById>('/repairYardOfferInfo/query/getOneById'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardOfferInfo/query/getPageByCondition'),
  getStatusList: read<NamedStatus[], OfCompany>('/repairYardOfferInfo/query/getStatusList'),
}

export const repairYardParityInfo = {
  getOneById: read<PriceComparison, ById>('/repairYardParityInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairYardParityInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardParityInfo/query/getStatusList'),
}

export const repairYardProjectInfo = {
  getBillOperateHis: read<BillStep[], ById & { workflowId: string }>(
    '/repairYardProjectInfo/query/getBillOperateHis',
  ),
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardProjectInfo/query/getPageByCondition'),
  getProjectInfo: read<RepairBillRecord, ById>('/repairYardProjectInfo/query/getProjectInfo'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardProjectInfo/query/getStatusList'),
}

export const repairYardSettlementInfo = {
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardSettlementInfo/query/getPageByCondition'),
  getSettlementInfo: read<RepairBillRecord, ById>('/repairYardSettlementInfo/query/getSettlementInfo'),
  getSettlementOnlineInfo: read<RepairBillRecord, ById>(
    '/repairYardSettlementInfo/query/getSettlementOnlineInfo',
  ),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardSettlementInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardSettlementInfo/query/getStatusList'),
}
