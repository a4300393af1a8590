import { type PageResult, read, type Sent, write } from './request'
import type { DocumentState, OfCompany, StatusEntry, StatusWord } from './shared'

// Waste materials.

/** One thing that a ship has no use for any more. */
export type WasteItem = Sent<{
  materialsName: string
  durableYear: string
  unit: string
  quantity: number
  appendixFlag: string
  scrapReason: string
  itemRemark: string
}>

export type WasteRegister = Sent<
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
  getOneById: read<Sent<{ info: WasteRegister; details: WasteItem[]; taskId: string }>, { id: string }>(
    '/wasteMaterialsRegisterInfo/query/getOneById',
  ),
  getPageByCondition: read<PageResult<WasteRegister>>('/wasteMaterialsRegisterInfo/query/getPageByCondition'),
  getStatusList: read<StatusEntry[], OfCompany>('/wasteMaterialsRegisterInfo/query/getStatusList'),
}

export type WasteEnquiry = Sent<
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

type WasteEnquiryRecord = Sent<{
  info: WasteEnquiry
  supplierDetails: Sent<{
    supplierName: string
    totalOffer: number
    status: string
    statusEn: string
    remark: string
  }>[]
  details: WasteItem[]
}>

export const wasteMaterialsEnquiryInfo = {
  getEnquiryInfo: read<WasteEnquiryRecord, { id: string }>('/wasteMaterialsEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: read<PageResult<WasteEnquiry>>('/wasteMaterialsEnquiryInfo/query/getPageByCondition'),
  getStatusList: read<StatusEntry[], OfCompany>('/wasteMaterialsEnquiryInfo/query/getStatusList'),
}

/** An enquiry with the quotations for it. */
export type WasteOfferGroup = Sent<{
  inquiryNo: string
  offerSurplusDate: number | string
  children: Sent<{
    id: string
    offerNo: string
    supplierName: string
    status: string
    vesselNames: string
    offerContent: string
  }>[]
}>

type WasteOfferLine = Sent<{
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

/** What a service provider offers for the waste of several ships. */
type WasteOfferRecord = Sent<{
  info: Sent<{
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
  details: Sent<{ vesselName: string; offerTotal: number; children: WasteOfferLine[] }>[]
}>

export const wasteMaterialsOfferInfo = {
  getOneById: read<WasteOfferRecord, { id: string }>('/wasteMaterialsOfferInfo/query/getOneById'),
  getPageBy: read<PageResult<WasteOfferGroup>>('/wasteMaterialsOfferInfo/query/getPageBy'),
  getStatusByCompId: read<StatusWord[], OfCompany>('/wasteMaterialsOfferInfo/query/getStatusByCompId'),
}

/** The comparison of what is offered for a batch. */
type WasteParity = Sent<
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

/** What is offered for the waste of one ship. */
export type ComparedWaste = Sent<{
  vesselName: string
  countNum: number
  selectionFlag: boolean | number | string
  wasteValuation: number
  offerTotal: number
}>

export type ComparedWasteOffer = Sent<{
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
  getOneById: read<
    Sent<{ info: WasteParity; details: ComparedWasteOffer[]; taskId: string }>,
    { id: string }
  >('/wasteMaterialsParityInfo/query/getOneById'),
  getPageBy: read<PageResult<WasteParity>>('/wasteMaterialsParityInfo/query/getPageBy'),
  getStatusByCompId: read<StatusWord[], OfCompany>('/wasteMaterialsParityInfo/query/getStatusByCompId'),
}

/** The price and the opinion are written by whoever decides. */
export type WasteApplyLine = WasteItem & Sent<{ estimatePrice: number | string; verifyRemark: string }>

/** An application to sell waste materials. */
export type WasteApplyRecord = Sent<{
  info: Sent<{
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

type WasteApplyRow = Sent<
  DocumentState & {
    id: string
    applyTitle: string
    vesselName: string
    applicationNo: string
    applyUser: string
    applyDate: string
  }
>

export const getWasteApplyPage = read<PageResult<WasteApplyRow>>('/wasteApply/query/getWasteApplyPage')
export const getWasteApplyStatusList = read<StatusEntry[], OfCompany>(
  '/wasteApply/query/getWasteApplyStatusList',
)
export const getWasteApplyDetail = read<WasteApplyRecord, { id: string }>(
  '/wasteApply/query/getWasteApplyDetail',
)
export const saveWasteApply = write<unknown, WasteApplyRecord>('/wasteApply/api/saveWasteApply')
