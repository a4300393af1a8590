/*
 * Describes and requests the records of bunkering: applications, reports and the ships' feedback.
 * Reports and feedback use one type for both the page and the single record, while applications
 * have a short row for the page and a fuller record for detail and saving. The records call their
 * key id, but the detail requests expect it under a longer name that differs for each kind, such
 * as oilFeedbackId.
 */
import { get, type PageResult, post, type ServerRecord } from './request'
import type { CompanyQuery, NamedStatus } from './shared'

// Bunkering.

interface OilStates {
  /**
   * These four texts are mixed into the report, the feedback and the application row, so a change
   * here affects all three.
   */
  approveStatus: string
  approveStatusEn: string
  statusName: string
  statusNameEn: string
}

/** A tank's soundings before and after bunkering. */
export type SoundedTank = ServerRecord<{
  oilTankName: string
  oilDensity: number
  soundingBefore: number
  stockBefore: number
  soundingAfter: number
  stockAfter: number
  recordMemo: string
}>

/** A bunkered oil. */
export type BunkeredOil = ServerRecord<{
  oilNameCn: string
  oilMark: string
  oilUnitName: string
  oilTankDetails: SoundedTank[]
  stockIncrement: number
  stockTotalWeight: number
}>

type BunkeringReportRecord = ServerRecord<
  OilStates & {
    id: string
    billNo: string
    oilNameAndMark: string
    vesselName: string
    voyageNumber: string
    roadstead: string
    oilSupplierName: string
    bargeName: string
    bunkeringDate: string
    pumpOpeningTime: string
    pumpStoppingTime: string
    recordMemo: string
    /**
     * A string despite its name. Looping over it would give characters, and normalizeLists leaves
     * it alone because it isn't in listFields.
     */
    appendixArray: string
    appendixCount: number
    oilDetails: BunkeredOil[]
  }
>

export const oilBunkeringReport = {
  getStatusList: get<NamedStatus[], CompanyQuery>('/oilBunkeringReport/query/getStatusList'),
  one: get<BunkeringReportRecord, { oilBunkeringReportId: string }>('/oilBunkeringReport/query/one'),
  page: get<PageResult<BunkeringReportRecord>>('/oilBunkeringReport/query/page'),
}

/** The experience with an oil in the engines. */
export type OilUsage = ServerRecord<{
  oilNameAndMark: string
  bunkeringNumber: number
  oilUnitName: string
  waterContentKey: string
  machineImpurityContentKey: string
  ignitionQualityKey: string
  flowabilityKey: string
  recordMemo: string
}>

/** A ship's feedback on a bunkered oil. */
type OilFeedbackRecord = ServerRecord<
  OilStates & {
    id: string
    billNo: string
    oilNameAndMark: string
    vesselName: string
    voyageNumber: string
    bunkeringAddress: string
    bunkeringDate: string
    oilSupplierName: string
    oilSupplierNameEn: string
    bargeName: string
    feedbackResultKey: string
    feedbackPerson: string
    feedbackDate: string
    recordMemo: string
    appendixArray: string
    /** Misspelt by the server. */
    fillingDtails: ServerRecord<{ feedbackItem: string; feedbackItemResult: string }>[]
    usageDetails: OilUsage[]
  }
>

export const oilFeedback = {
  getStatusList: get<NamedStatus[], CompanyQuery>('/oilFeedback/query/getStatusList'),
  one: get<OilFeedbackRecord, { oilFeedbackId: string }>('/oilFeedback/query/one'),
  page: get<PageResult<OilFeedbackRecord>>('/oilFeedback/query/page'),
}

/**
 * The rows are typed with their id alone; reading another field means adding it here first.
 */
export const oilName = {
  page: get<PageResult<ServerRecord<{ id: string }>>, CompanyQuery>('/oilName/query/page'),
}

export type OilTank = ServerRecord<{
  id: string
  oilTankName: string
  safeTankVolume: number
  stockNumber: number
}>

/** A requested oil. */
export type OilApplyLine = ServerRecord<{
  oilName: string
  oilNameEn: string
  oilMarkReal: string
  oilUnitName: string
  totalStockNumber: number
  /**
   * May hold text as well as a number. Convert it before calculating: "5" + 3 gives "53", not 8.
   */
  applyNumber: number | string
  approvalNumber: number | string
  lastBunkeringDate: string
  recordMemo: string
  /**
   * Holds OilTank entries with volume and stock, whereas the field of the same name in BunkeredOil
   * holds soundings.
   */
  oilTankDetails: OilTank[]
}>

/** A bunkering application. */
export type OilApplyRecord = ServerRecord<{
  id: string
  workflowId: string
  taskId: string
  billNo: string
  /**
   * The detail has this flag but not the status texts of OilStates, which come with OilApplyRow.
   */
  statusFlag: string
  vesselName: string
  voyageNumber: string
  applicant: string
  applyDate: string
  notifier: string
  noticeDate: string
  bunkeringDate: string
  bunkeringAddress: string
  oilSupplierName: string
  oilSupplierNameEn: string
  bargeName: string
  shipRefuelingContact: string
  shipRefuelingContactTel: string
  estimateBunkeringDate: string
  estimateBunkeringAddress: string
  recordMemo: string
  appendixArray: string
  oilDetails: OilApplyLine[]
}>

export type OilApplyRow = ServerRecord<
  OilStates & {
    id: string
    oilNameAndMark: string
    vesselName: string
    billNo: string
    voyageNumber: string
    applicant: string
    applyDate: string
  }
>

export const getOilApplyPage = get<PageResult<OilApplyRow>>('/oilApply/query/getOilApplyPage')
export const getOilApplyStatusList = get<NamedStatus[], CompanyQuery>('/oilApply/query/getOilApplyStatusList')
export const getOilApplyDetail = get<OilApplyRecord, { oilBunkeringApplyId: string }>(
  '/oilApply/query/getOilApplyDetail',
)
/**
 * Takes the type that getOilApplyDetail returns, so a loaded application can be edited and sent
 * back whole, with its workflowId and taskId.
 */
export const saveOilApply = post<unknown, OilApplyRecord>('/oilApply/api/saveOilApply')
