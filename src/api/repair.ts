import type { OperationHistoryEntry } from './approval'
import { type PageResult, read, type Sent, write } from './request'
import type { NamedStatus, OfCompany, StatusEntry, StatusWord } from './shared'

// Ship repair.

export type Shipyard = Sent<{ shipyardId: string; shipyardName: string }>

/** A shipyard's quotation in the list of what was asked for. */
export type RepairOffer = Sent<{ id: string; shipyardName: string; offerNo: string; statusName: string }>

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
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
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
  }>

/** A device, a kind of work or one thing to repair, with what belongs to it. */
export type RepairItem = Sent<{
  id: string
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
  quantity: string | number
  planQuantity: string | number
  actualQuantity: string | number
  unitPrice: string | number
  verifyUnitPrice: string | number
  subtotal: string | number
  amountMoney: string | number
  money: string | number
  completionStateId: string
  completionDate: string
  acceptanceUser: string
  acceptDate: string
  acceptanceDate: string
  acceptanceId: string
  acceptanceNo: string
  appendixFlag: string
  appendixIds: string
  itemRemark: string
  remark: string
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
export type FinalReportRecord = Sent<{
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

interface ById {
  id: string
}

export const repairCostStatistics = {
  getRepairDeviceCost: read('/repairCostStatistics/query/getRepairDeviceCost'),
  getRepairShipyardCost: read('/repairCostStatistics/query/getRepairShipyardCost'),
}

export const repairFinalReportInfo = {
  getOneById: read<FinalReportRecord, ById>('/repairFinalReportInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairFinalReportInfo/query/getPageBy'),
  getStatus: read<StatusEntry[], OfCompany>('/repairFinalReportInfo/query/getStatus'),
}

export const repairParameterCompany = {
  getRepairParameterCompany: read('/repairParameterCompany/query/getRepairParameterCompany'),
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
  back: write('/repairSelfAcceptanceInfo/api/back'),
  confirm: write('/repairSelfAcceptanceInfo/api/confirm'),
  getInfoById: read('/repairSelfAcceptanceInfo/query/getInfoById'),
  getPageByCondition: read('/repairSelfAcceptanceInfo/query/getPageByCondition'),
  removeDetail: write('/repairSelfAcceptanceInfo/api/removeDetail'),
  saveEdit: write('/repairSelfAcceptanceInfo/api/saveEdit'),
}

export const repairSelfApplyInfo = {
  apply: write('/repairSelfApplyInfo/api/apply'),
  back: write('/repairSelfApplyInfo/api/back'),
  confirm: write('/repairSelfApplyInfo/api/confirm'),
  discard: write('/repairSelfApplyInfo/api/discard'),
  getInfoById: read('/repairSelfApplyInfo/query/getInfoById'),
  getPageByCondition: read('/repairSelfApplyInfo/query/getPageByCondition'),
  removeDetail: write('/repairSelfApplyInfo/api/removeDetail'),
  saveAdd: write('/repairSelfApplyInfo/api/saveAdd'),
  saveEdit: write('/repairSelfApplyInfo/api/saveEdit'),
  submit: write('/repairSelfApplyInfo/api/submit'),
}

export const repairSummaryInfo = {
  complete: write('/repairSummaryInfo/api/complete'),
  getInfos: read('/repairSummaryInfo/api/getInfos'),
}

export const repairVoyageAcceptanceInfo = {
  confirmAcceptanceReport: write('/repairVoyageAcceptanceInfo/api/confirmAcceptanceReport'),
  deleteApplyItem: write('/repairVoyageAcceptanceInfo/api/deleteApplyItem'),
  getAcceptanceInfo: read<RepairBillRecord, ById>('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairVoyageAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairVoyageAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write('/repairVoyageAcceptanceInfo/api/returnAcceptanceInfo'),
  saveAcceptanceInfo: write('/repairVoyageAcceptanceInfo/api/saveAcceptanceInfo'),
  submitAcceptanceReportAudit: write('/repairVoyageAcceptanceInfo/api/submitAcceptanceReportAudit'),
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
  deleteApplyItem: write('/repairVoyageRepairApplyInfo/api/deleteApplyItem'),
  discardVoyageApplInfo: write('/repairVoyageRepairApplyInfo/api/discardVoyageApplInfo'),
  getApplyStatusList: read<StatusEntry[], OfCompany>('/repairVoyageRepairApplyInfo/query/getApplyStatusList'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairVoyageRepairApplyInfo/query/getPageByCondition'),
  getRepairVoyageRepairApplyInfo: read<RepairBillRecord, ById>(
    '/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo',
  ),
  returnReport: write('/repairVoyageRepairApplyInfo/api/returnReport'),
  saveEdit: write('/repairVoyageRepairApplyInfo/api/saveEdit'),
  submitReport: write('/repairVoyageRepairApplyInfo/api/submitReport'),
  submitReportAudit: write('/repairVoyageRepairApplyInfo/api/submitReportAudit'),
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
  confirm: write('/repairYardAcceptanceInfo/api/confirm'),
  deleteItem: write('/repairYardAcceptanceInfo/api/deleteItem'),
  getAcceptanceInfo: read<RepairBillRecord, ById>('/repairYardAcceptanceInfo/query/getAcceptanceInfo'),
  getPageByCondition: read<PageResult<RepairRow>>('/repairYardAcceptanceInfo/query/getPageByCondition'),
  getShipyardList: read<Shipyard[], OfCompany>('/repairYardAcceptanceInfo/query/getShipyardList'),
  getStatusList: read<StatusEntry[], OfCompany>('/repairYardAcceptanceInfo/query/getStatusList'),
  returnAcceptanceInfo: write('/repairYardAcceptanceInfo/api/returnAcceptanceInfo'),
  submitAcceptanceInfo: write('/repairYardAcceptanceInfo/api/submitAcceptanceInfo'),
  updateBudgetInfo: write('/repairYardAcceptanceInfo/api/updateBudgetInfo'),
}

export const repairYardApplyInfo = {
  apply: write('/repairYardApplyInfo/api/apply'),
  back: write('/repairYardApplyInfo/api/back'),
  discard: write('/repairYardApplyInfo/api/discard'),
  getOneById: read<RepairBillRecord, ById>('/repairYardApplyInfo/query/getOneById'),
  getPageBy: read<PageResult<RepairRow>>('/repairYardApplyInfo/query/getPageBy'),
  getStatus: read<StatusWord[], OfCompany>('/repairYardApplyInfo/query/getStatus'),
  removeDetails: write('/repairYardApplyInfo/api/removeDetails'),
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
  getBillOperateHis: read('/repairYardProjectInfo/query/getBillOperateHis'),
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
