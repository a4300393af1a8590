import { type PageResult, read, type Sent } from './request'
import type { NamedStatus, OfCompany, StatusEntry } from './shared'

// Enquiries, quotations, price comparisons, orders, statements and contracts.

/** An order or a statement as the lists show it; each kind fills the fields that it has. */
export type PurchaseRow = Sent<{
  id: string
  purchaseId: string
  billId: string
  oilNameAndMark: string
  vesselName: string
  voyageNumber: string
  purchaseNo: string
  settleNo: string
  billNo: string
  contractFlag: string | number
  makeUser: string
  makeUserName: string
  makeDate: string
  deviceName: string
  vendorName: string
  linkMan: string
  telNumber: string
  totalPrice: string | number
  totalAmountLower: string | number
  transFee: string | number
  currencyId: string
  approveStatus: string
  status: string
  statusName: string
}>

/** One thing that was ordered; each kind of goods fills the fields that it has. */
export type PurchaseLine = Sent<{
  spName: string
  partsDeviceName: string
  spCode: string
  drawNumber: string
  materialName: string
  materialCode: string
  maDescription: string
  mcName: string
  mcNumber: string
  mapDescription: string
  publishVersion: string
  applVersion: string
  reason: string
  specification: string
  measurementUnit: string
  brandName: string
  enquiryBrandName: string
  applQuantity: string | number
  verifyQuantity: string | number
  inStoreQuantity: string | number
  unitPrice: string | number
  bargainPrice: string | number
  appendixId: string
  subjectId: string | string[]
  subjectName: string
  remark: string
}>

/** Lines for one device, or of one sort of material or publication. */
export type PurchaseGroup = Sent<{
  deviceId: string | number
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  manufacturer: string
  maTypeName: string
  mcTypeName: string
  partList: PurchaseLine[]
}>

/** An order, or the statement that settles one. */
export type PurchaseDocument = Sent<{
  compId: string
  purchaseId: string
  billId: string
  workFlowId: string
  taskId: string
  purchaseNo: string
  billNo: string
  vesselName: string
  vendorName: string
  supplyPlace: string
  contractId: string
  quotesValid: string
  transFee: string | number
  purchaseTypeName: string
  currencyId: string | number
  exchangeRate: string | number
  deliveryTerm: string
  settlementFlag: string | number
  deliveryType: string
  invoiceFlag: string | number
  remark: string
  appendixId: string
  afterDiscountLower: string | number
  deviceList: PurchaseGroup[]
}>

export const purchaseCharteringEnquiryInfo = {
  getPageByCondition: read('/purchaseCharteringEnquiryInfo/query/getPageByCondition'),
  getPurchaseInfoById: read('/purchaseCharteringEnquiryInfo/query/getPurchaseInfoById'),
  getStatusList: read('/purchaseCharteringEnquiryInfo/query/getStatusList'),
}

export const purchaseCharteringQuotationInfo = {
  getOneById: read('/purchaseCharteringQuotationInfo/query/getOneById'),
  getPageByCondition: read('/purchaseCharteringQuotationInfo/query/getPageByCondition'),
  getStatusByCompId: read('/purchaseCharteringQuotationInfo/query/getStatusByCompId'),
}

export const purchaseContractInfo = {
  getPageBy: read('/purchaseContractInfo/query/getPageBy'),
}

export const purchaseOilEnquiryInfo = {
  getEnquiryInfo: read('/purchaseOilEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: read('/purchaseOilEnquiryInfo/query/getPageByCondition'),
  getStatusList: read<NamedStatus[], OfCompany>('/purchaseOilEnquiryInfo/query/getStatusList'),
}

export const purchaseOilOfferInfo = {
  getOneById: read('/purchaseOilOfferInfo/query/getOneById'),
  getPageBy: read('/purchaseOilOfferInfo/query/getPageBy'),
  getStatusList: read<NamedStatus[], OfCompany>('/purchaseOilOfferInfo/query/getStatusList'),
}

export const purchaseOilParityInfo = {
  getOneById: read('/purchaseOilParityInfo/query/getOneById'),
  getPageBy: read('/purchaseOilParityInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/purchaseOilParityInfo/query/getStatusList'),
}

export const purchaseOilPurchasInfo = {
  getOneById: read('/purchaseOilPurchasInfo/query/getOneById'),
  getPageBy: read<PageResult<PurchaseRow>>('/purchaseOilPurchasInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/purchaseOilPurchasInfo/query/getStatusList'),
}

export type BunkerSettlementLine = Sent<{
  id: string
  voyageNumber: string
  oilName: string
  applyFuelDate: string
  purchaseQuantity: string | number
  unitPrice: string | number
  currency: string
  subTotal: string | number
}>

export const purchaseOilSettleInfo = {
  /** What a ship has bunkered, line by line. */
  getOilSettleInfos: read<BunkerSettlementLine[], { vesselId: string }>(
    '/purchaseOilSettleInfo/query/getOilSettleInfos',
  ),
  getOneById: read('/purchaseOilSettleInfo/query/getOneById'),
  getPageBy: read<PageResult<PurchaseRow>>('/purchaseOilSettleInfo/query/getPageBy'),
  getStatusList: read<StatusEntry[], OfCompany>('/purchaseOilSettleInfo/query/getStatusList'),
}

export const purContractTemplateInfo = {
  selectPage: read<
    PageResult<Sent<{ contractId: string; contractTitle: string }>>,
    OfCompany & { contractTypeId: string | number }
  >('/purContractTemplateInfo/query/selectPage'),
}

export const purMaBillInfo = {
  selectDetail: read<PurchaseDocument, { billId: string }>('/purMaBillInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purMaBillInfo/query/selectPage'),
}

export const purMaEnquiryInfo = {
  selectDetail: read('/purMaEnquiryInfo/query/selectDetail'),
  selectPage: read('/purMaEnquiryInfo/query/selectPage'),
}

export const purMaParityInfo = {
  selectDetail: read('/purMaParityInfo/query/selectDetail'),
  selectPage: read('/purMaParityInfo/query/selectPage'),
}

export const purMapBillInfo = {
  selectDetail: read<PurchaseDocument, { billId: string }>('/purMapBillInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purMapBillInfo/query/selectPage'),
}

export const purMapEnquiryInfo = {
  selectDetail: read('/purMapEnquiryInfo/query/selectDetail'),
  selectPage: read('/purMapEnquiryInfo/query/selectPage'),
}

export const purMapParityInfo = {
  selectDetail: read('/purMapParityInfo/query/selectDetail'),
  selectPage: read('/purMapParityInfo/query/selectPage'),
}

export const purMapPurchasInfo = {
  selectDetail: read<PurchaseDocument, { purchaseId: string }>('/purMapPurchasInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purMapPurchasInfo/query/selectPage'),
}

export const purMapQuotesInfo = {
  selectDetail: read('/purMapQuotesInfo/query/selectDetail'),
  selectPage: read('/purMapQuotesInfo/query/selectPage'),
}

export const purMaPurchasInfo = {
  selectDetail: read<PurchaseDocument, { purchaseId: string }>('/purMaPurchasInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purMaPurchasInfo/query/selectPage'),
}

export const purMaQuotesInfo = {
  selectDetail: read('/purMaQuotesInfo/query/selectDetail'),
  selectPage: read('/purMaQuotesInfo/query/selectPage'),
}

export const purSpBillInfo = {
  selectDetail: read<PurchaseDocument, { billId: string }>('/purSpBillInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purSpBillInfo/query/selectPage'),
}

export const purSpEnquiryInfo = {
  selectDetail: read('/purSpEnquiryInfo/query/selectDetail'),
  selectPage: read('/purSpEnquiryInfo/query/selectPage'),
}

export const purSpParityInfo = {
  selectDetail: read('/purSpParityInfo/query/selectDetail'),
  selectPage: read('/purSpParityInfo/query/selectPage'),
}

export const purSpPurchasInfo = {
  selectDetail: read<PurchaseDocument, { purchaseId: string }>('/purSpPurchasInfo/query/selectDetail'),
  selectPage: read<PageResult<PurchaseRow>>('/purSpPurchasInfo/query/selectPage'),
}

export const purSpQuotesInfo = {
  selectDetail: read('/purSpQuotesInfo/query/selectDetail'),
  selectPage: read('/purSpQuotesInfo/query/selectPage'),
}
