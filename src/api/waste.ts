import { get, type PageResult, post, type ServerRecord } from './request'
import type { CompanyQuery, DocumentState, StatusEntry, StatusWord } from './shared'

// Waste materials.

/** An item that the ship no longer needs. */
export type WasteItem = ServerRecord<{
  materialsName: string
  durableYear: string
  unit: string
  quantity: number
  appendixFlag: string
  scrapReason: string
  itemRemark: string
}>

export type WasteRegister = ServerRecord<
  DocumentState & {
    id: string
    workflowId: string
    registerTitle: string
    vesselName: string
    registerNo: string
    registerUser: string
    registerDate: string
    content: string
    remark: string
    appendixFlag: string
  }
>

export const wasteMaterialsRegisterInfo = {
  getOneById: get<
    ServerRecord<{ info: WasteRegister; details: WasteItem[]; taskId: string }>,
    { id: string }
  >('/wasteMaterialsRegisterInfo/query/getOneById'),
  getPageByCondition: get<PageResult<WasteRegister>>('/wasteMaterialsRegisterInfo/query/getPageByCondition'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/wasteMaterialsRegisterInfo/query/getStatusList'),
}

export type WasteEnquiry = ServerRecord<
  DocumentState & {
    id: string
    vesselName: string
    enquiryNo: string
    makeUser: string
    makeDate: string
    content: string
    inquiryStartDate: string
    inquiryEndDate: string
    remark: string
    appendixFlag: string
  }
>

type WasteEnquiryRecord = ServerRecord<{
  info: WasteEnquiry
  supplierDetails: ServerRecord<{
    supplierName: string
    totalOffer: number
    status: string
    statusEn: string
    remark: string
  }>[]
  details: WasteItem[]
}>

export const wasteMaterialsEnquiryInfo = {
  getEnquiryInfo: get<WasteEnquiryRecord, { id: string }>('/wasteMaterialsEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: get<PageResult<WasteEnquiry>>('/wasteMaterialsEnquiryInfo/query/getPageByCondition'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/wasteMaterialsEnquiryInfo/query/getStatusList'),
}

/** An enquiry with the quotations for it. */
export type WasteOfferGroup = ServerRecord<{
  inquiryNo: string
  offerSurplusDate: number | string
  children: ServerRecord<{
    id: string
    offerNo: string
    supplierName: string
    status: string
    vesselNames: string
    offerContent: string
  }>[]
}>

type WasteOfferLine = ServerRecord<{
  wasteMaterialName: string
  serviceLife: string
  unitValue: string
  numQuantity: number
  appendixIds: string
  offerAmount: number
  subtotal: number
  scrapReason: string
  remark: string
}>

/** A buyer's offer for the waste of several ships. */
type WasteOfferRecord = ServerRecord<{
  info: ServerRecord<{
    vesselNames: string
    supplierName: string
    offerValidityDate: string
    settlementModeValue: string
    currencyValue: string
    startInquiryDate: string
    endInquiryDate: string
    invoiceTypeValue: string
    freightOther: number
    offerTotal: number
    remark: string
    appendixIds: string
  }>
  details: ServerRecord<{ vesselName: string; offerTotal: number; children: WasteOfferLine[] }>[]
}>

export const wasteMaterialsOfferInfo = {
  getOneById: get<WasteOfferRecord, { id: string }>('/wasteMaterialsOfferInfo/query/getOneById'),
  getPageBy: get<PageResult<WasteOfferGroup>>('/wasteMaterialsOfferInfo/query/getPageBy'),
  getStatusByCompId: get<StatusWord[], CompanyQuery>('/wasteMaterialsOfferInfo/query/getStatusByCompId'),
}

/** The price comparison of all offers for a batch. */
type WasteParity = ServerRecord<
  DocumentState & {
    id: string
    workflowId: string
    statusFlag: string | number
    vesselNames: string
    inquiryNo: string
    makeUser: string
    makeDate: string
    organizingCurrencyValue: string
    parityResult: string
  }
>

/** The part of an offer for one ship. */
export type ComparedWaste = ServerRecord<{
  vesselName: string
  countNum: number
  selectionFlag: boolean | number | string
  wasteValuation: number
  offerTotal: number
}>

export type ComparedWasteOffer = ServerRecord<{
  id: string
  supplierName: string
  recoveryAmount: number
  exchangeRate: number
  offerTotal: number
  freightOther: number
  currencyValue: string
  settlementModeValue: string
  details: ComparedWaste[]
}>

export const wasteMaterialsParityInfo = {
  getOneById: get<
    ServerRecord<{ info: WasteParity; details: ComparedWasteOffer[]; taskId: string }>,
    { id: string }
  >('/wasteMaterialsParityInfo/query/getOneById'),
  getPageBy: get<PageResult<WasteParity>>('/wasteMaterialsParityInfo/query/getPageBy'),
  getStatusByCompId: get<StatusWord[], CompanyQuery>('/wasteMaterialsParityInfo/query/getStatusByCompId'),
}

/** The approver enters the price and the remark. */
export type WasteApplyLine = WasteItem &
  ServerRecord<{ estimatePrice: number | string; verifyRemark: string }>

/** An application to sell waste materials. */
export type WasteApplyRecord = ServerRecord<{
  info: ServerRecord<{
    id: string
    workflowId: string
    verifyFlag: string
    vesselName: string
    applyUser: string
    applyDate: string
    applyTitle: string
    remark: string
    appendixFlag: string
  }>
  details: WasteApplyLine[]
  taskId: string
}>

type WasteApplyRow = ServerRecord<
  DocumentState & {
    id: string
    applyTitle: string
    vesselName: string
    applicationNo: string
    applyUser: string
    applyDate: string
  }
>

export const getWasteApplyPage = get<PageResult<WasteApplyRow>>('/wasteApply/query/getWasteApplyPage')
export const getWasteApplyStatusList = get<StatusEntry[], CompanyQuery>(
  '/wasteApply/query/getWasteApplyStatusList',
)
export const getWasteApplyDetail = get<WasteApplyRecord, { id: string }>(
  '/wasteApply/query/getWasteApplyDetail',
)
export const saveWasteApply = post<unknown, WasteApplyRecord>('/wasteApply/api/saveWasteApply')
