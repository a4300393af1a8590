import { get, type PageResult, type ServerRecord } from './request'
import type { ById, CompanyQuery, Figure, NamedStatus, StatusEntry } from './shared'

// Enquiries, quotations, price comparisons, orders, statements and contracts.

/** What all lists show of a document for spare parts, materials or publications. */
interface GoodsRow {
  vesselName: string
  makeUserName: string
  makeDate: string
  deviceName: string
  statusName: string
}
export type EnquiryRow = ServerRecord<GoodsRow & { enquiryId: string; enquiryNo: string; title: string }>
export type ComparisonRow = ServerRecord<
  GoodsRow & { enquiryId: string; enquiryNo: string; openParityWay: string }
>
export type OrderRow = ServerRecord<
  GoodsRow & {
    purchaseId: string
    purchaseNo: string
    contractFlag: Figure
    vendorName: string
    linkMan: string
    telNumber: string
  }
>
export type StatementRow = ServerRecord<
  GoodsRow & {
    billId: string
    billNo: string
    currencyId: string
    totalAmountLower: Figure
    transFee: Figure
    approveStatus: string
  }
>

/** What all lists show of a document for oil. */
interface OilRow {
  id: string
  oilNameAndMark: string
  vesselName: string
  voyageNumber: string
  makeUser: string
  makeDate: string
}
type OilEnquiryRow = ServerRecord<OilRow & { enquiryNo: string; statusName: string }>
type OilComparisonRow = ServerRecord<OilRow & { enquiryNo: string; openParityWay: string; status: string }>
type OilOrderRow = ServerRecord<OilRow & { purchaseNo: string; vendorName: string; status: string }>
type OilStatementRow = ServerRecord<
  OilRow & { settleNo: string; vendorName: string; totalPrice: Figure; status: string }
>

/** An ordered item. Each kind of goods has some of these fields. */
export type PurchaseLine = ServerRecord<{
  id: string
  quotesDetailId: string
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

/** The lines of one device, or of one kind of material or publication. */
export type PurchaseGroup = ServerRecord<{
  deviceId: string | number
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  manufacturer: string
  maTypeName: string
  mcTypeName: string
  partList: PurchaseLine[]
}>

export type PurchaseDocument = ServerRecord<{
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

interface ByEnquiry {
  enquiryId: string
}
interface ByQuotation {
  quotesId: string
}

/** A row in the lists of quotations: an enquiry with its quotations. */
export type QuotedEnquiryRow = ServerRecord<{
  enquiryNo: string
  vesselName: string
  inquiryEffectiveEnd: string
  quotesVendorList: ServerRecord<{
    quotesId: string
    quotesNo: string
    vendorName: string
    linkMan: string
    mobileNumber: string
    statusName: string
  }>[]
}>
type QuotedOilEnquiryRow = ServerRecord<{
  enquiryNo: string
  oilNameAndMark: string
  vesselName: string
  voyageNumber: string
  days: Figure
  detailList: ServerRecord<{ id: string; offerNo: string; vendorName: string; statusName: string }>[]
}>

/** An enquiry for goods, with the suppliers' quotations. */
export type Enquiry = ServerRecord<{
  enquiryId: string
  enquiryNo: string
  vesselName: string
  title: string
  purchaseType: string
  purchaseTypeName: string
  openParityWay: string
  inquiryEffectiveStart: string
  inquiryEffectiveEnd: string
  demandPlace: string
  demandDate: string
  remark: string
  appendixId: string
  vendorList: ServerRecord<{
    vendorName: string
    afterDiscountLower: Figure
    statusName: string
    remark: string
  }>[]
  deviceList: PurchaseGroup[]
}>

/** A supplier's quotation for an enquiry. */
export type Quotation = ServerRecord<{
  quotesNo: string
  vesselName: string
  vendorName: string
  demandDate: string
  inquiryEffectiveStart: string
  inquiryEffectiveEnd: string
  invoiceFlag: Figure
  quotesValid: string
  transFee: Figure
  deliveryPlace: string
  currencyId: Figure
  deliveryTerm: Figure
  settlementFlag: Figure
  deliveryType: string
  remark: string
  appendixId: string
  discount: Figure
  totalAmountLower: Figure
  deviceList: PurchaseGroup[]
}>

/** The price comparison of an enquiry's quotations, with the selected lines. */
export type Comparison = ServerRecord<{
  enquiryId: string
  enquiryNo: string
  status: string
  vesselName: string
  remark: string
  workFlowId: string
  taskId: string
  compId: string
  quotesList: ComparedQuotation[]
  deviceList: PurchaseGroup[]
}>
export type ComparedQuotation = ServerRecord<{
  quotesId: string
  vendorName: string
  exchangeRate: Figure
  discount: Figure
  transFee: Figure
  currencyName: string
  settlementFlagName: string
  demandDate: string
  deliveryTerm: Figure
  deliveryPlace: string
  afterDiscountLower: Figure
  selectMongy: Figure
  deviceList: PurchaseGroup[]
}>

/** The header of all purchase documents for oil. Each kind has some of these fields. */
export type OilHeader = ServerRecord<{
  id: string
  enquiryId: string
  compId: string
  workflowId: string
  enquiryNo: string
  offerNo: string
  purchaseNo: string
  settleNo: string
  vesselName: string
  voyageNumber: string
  vendorName: string
  purchaseType: string
  applyFuelDate: string
  applyFuelPlace: string
  inquiryEffectiveStart: string
  inquiryEffectiveEnd: string
  linkPerson: string
  linkWay: string
  offerValidityDate: string
  currency: string
  exchangeRate: Figure
  invoice: string
  contractType: string
  transFee: Figure
  remark: string
  appendixFlag: string
  totalPrice: Figure
  taxTotalPrice: Figure
  discount: Figure
  discountTotalPrice: Figure
  parityResult: string
}>

export type OilLine = ServerRecord<{
  oilName: string
  oilMarkReal: string
  oilUnitName: string
  approvalNumber: Figure
  enquiryQuantity: Figure
  purchaseQuantity: Figure
  unitPrice: Figure
  discountUnitPrice: Figure
  totalPrice: Figure
  subject: string
  remark: string
  appendixId: string
  appendixFlag: string
}>

export type OilDocument = ServerRecord<{
  info: OilHeader
  details: OilLine[]
  supplierDetails: ServerRecord<{
    vendorName: string
    totalOffer: Figure
    statusName: string
    remark: string
  }>[]
  workFlowId: string
  taskId: string
}>

export type OilComparison = ServerRecord<{
  info: OilHeader
  details: ComparedOilOffer[]
  status: string
  taskId: string
}>
type ComparedOilOffer = ServerRecord<{
  id: string
  vendorName: string
  statusFlag: string
  exchangeRate: Figure
  taxOrderPrice: Figure
  currency: string
  discount: Figure
  discountTotalPrice: Figure
  transFee: Figure
  applyFuelPlace: string
  orderPrice: Figure
}>

/** A cargo that needs a chartered ship. */
interface Cargo {
  id: string
  compName: string
  makeUser: string
  cargoName: string
  cargoQuantity: Figure
  loadPort: string
  dischargePort: string
  offerStartDate: string
  offerEndDate: string
  laydaysStart: string
  laydaysEnd: string
  draftLimitation: Figure
  loadDischargeClause: string
  remark: string
  appendixId: string
  shipRequired: string
}
export type CharterEnquiry = ServerRecord<{
  charteringInfo: ServerRecord<Cargo & { enquiryNo: string; intentionFare: Figure }>
  charteringDetail: ServerRecord<{ supplier: string; totalOffer: Figure; status: string; remark: string }>[]
}>
export type CharterQuotation = ServerRecord<
  Cargo & {
    quotationNo: string
    supplierName: string
    suitableVesselFlag: Figure
    vesselName: string
    freight: Figure
    despatchRate: Figure
    currencyValue: string
  }
>

type CharterEnquiryRow = ServerRecord<
  Pick<Cargo, 'id' | 'loadPort' | 'dischargePort' | 'makeUser' | 'cargoQuantity'> & {
    enquiryNo: string
    makeDate: string
    status: string
  }
>
type QuotedCharterEnquiryRow = ServerRecord<
  Pick<Cargo, 'loadPort' | 'dischargePort' | 'cargoQuantity' | 'offerEndDate'> & {
    inquiryNo: string
    children: ServerRecord<{ id: string; quotationNo: string; supplierName: string; status: string }>[]
  }
>

export const purchaseCharteringEnquiryInfo = {
  getPageByCondition: get<PageResult<CharterEnquiryRow>>(
    '/purchaseCharteringEnquiryInfo/query/getPageByCondition',
  ),
  getPurchaseInfoById: get<CharterEnquiry, ByEnquiry>(
    '/purchaseCharteringEnquiryInfo/query/getPurchaseInfoById',
  ),
  getStatusList: get<StatusEntry[], CompanyQuery>('/purchaseCharteringEnquiryInfo/query/getStatusList'),
}

export const purchaseCharteringQuotationInfo = {
  getOneById: get<CharterQuotation, ById>('/purchaseCharteringQuotationInfo/query/getOneById'),
  getPageByCondition: get<PageResult<QuotedCharterEnquiryRow>>(
    '/purchaseCharteringQuotationInfo/query/getPageByCondition',
  ),
  getStatusByCompId: get<StatusEntry[], CompanyQuery>(
    '/purchaseCharteringQuotationInfo/query/getStatusByCompId',
  ),
}

type PurchaseContract = ServerRecord<{
  billNo: string
  billType: string
  vendorName: string
  vesselName: string
  purchaseAmount: Figure
  makeDate: string
  appendixIds: string
}>

export const purchaseContractInfo = {
  getPageBy: get<PageResult<PurchaseContract>>('/purchaseContractInfo/query/getPageBy'),
}

export const purchaseOilEnquiryInfo = {
  getEnquiryInfo: get<OilDocument, ById>('/purchaseOilEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: get<PageResult<OilEnquiryRow>>('/purchaseOilEnquiryInfo/query/getPageByCondition'),
  getStatusList: get<NamedStatus[], CompanyQuery>('/purchaseOilEnquiryInfo/query/getStatusList'),
}

export const purchaseOilOfferInfo = {
  getOneById: get<OilDocument, ById>('/purchaseOilOfferInfo/query/getOneById'),
  getPageBy: get<PageResult<QuotedOilEnquiryRow>>('/purchaseOilOfferInfo/query/getPageBy'),
  getStatusList: get<NamedStatus[], CompanyQuery>('/purchaseOilOfferInfo/query/getStatusList'),
}

export const purchaseOilParityInfo = {
  getOneById: get<OilComparison, ById>('/purchaseOilParityInfo/query/getOneById'),
  getPageBy: get<PageResult<OilComparisonRow>>('/purchaseOilParityInfo/query/getPageBy'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/purchaseOilParityInfo/query/getStatusList'),
}

export const purchaseOilPurchasInfo = {
  getOneById: get<OilDocument, ById>('/purchaseOilPurchasInfo/query/getOneById'),
  getPageBy: get<PageResult<OilOrderRow>>('/purchaseOilPurchasInfo/query/getPageBy'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/purchaseOilPurchasInfo/query/getStatusList'),
}

export type BunkerSettlementLine = ServerRecord<{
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
  getOilSettleInfos: get<BunkerSettlementLine[], { vesselId: string }>(
    '/purchaseOilSettleInfo/query/getOilSettleInfos',
  ),
  getOneById: get<OilDocument, ById>('/purchaseOilSettleInfo/query/getOneById'),
  getPageBy: get<PageResult<OilStatementRow>>('/purchaseOilSettleInfo/query/getPageBy'),
  getStatusList: get<StatusEntry[], CompanyQuery>('/purchaseOilSettleInfo/query/getStatusList'),
}

export const purContractTemplateInfo = {
  selectPage: get<
    PageResult<ServerRecord<{ contractId: string; contractTitle: string }>>,
    CompanyQuery & { contractTypeId: string | number }
  >('/purContractTemplateInfo/query/selectPage'),
}

export const purMaBillInfo = {
  selectDetail: get<PurchaseDocument, { billId: string }>('/purMaBillInfo/query/selectDetail'),
  selectPage: get<PageResult<StatementRow>>('/purMaBillInfo/query/selectPage'),
}

export const purMaEnquiryInfo = {
  selectDetail: get<Enquiry, ByEnquiry>('/purMaEnquiryInfo/query/selectDetail'),
  selectPage: get<PageResult<EnquiryRow>>('/purMaEnquiryInfo/query/selectPage'),
}

export const purMaParityInfo = {
  selectDetail: get<Comparison, ByEnquiry>('/purMaParityInfo/query/selectDetail'),
  selectPage: get<PageResult<ComparisonRow>>('/purMaParityInfo/query/selectPage'),
}

export const purMapBillInfo = {
  selectDetail: get<PurchaseDocument, { billId: string }>('/purMapBillInfo/query/selectDetail'),
  selectPage: get<PageResult<StatementRow>>('/purMapBillInfo/query/selectPage'),
}

export const purMapEnquiryInfo = {
  selectDetail: get<Enquiry, ByEnquiry>('/purMapEnquiryInfo/query/selectDetail'),
  selectPage: get<PageResult<EnquiryRow>>('/purMapEnquiryInfo/query/selectPage'),
}

export const purMapParityInfo = {
  selectDetail: get<Comparison, ByEnquiry>('/purMapParityInfo/query/selectDetail'),
  selectPage: get<PageResult<ComparisonRow>>('/purMapParityInfo/query/selectPage'),
}

export const purMapPurchasInfo = {
  selectDetail: get<PurchaseDocument, { purchaseId: string }>('/purMapPurchasInfo/query/selectDetail'),
  selectPage: get<PageResult<OrderRow>>('/purMapPurchasInfo/query/selectPage'),
}

export const purMapQuotesInfo = {
  selectDetail: get<Quotation, ByQuotation>('/purMapQuotesInfo/query/selectDetail'),
  selectPage: get<PageResult<QuotedEnquiryRow>>('/purMapQuotesInfo/query/selectPage'),
}

export const purMaPurchasInfo = {
  selectDetail: get<PurchaseDocument, { purchaseId: string }>('/purMaPurchasInfo/query/selectDetail'),
  selectPage: get<PageResult<OrderRow>>('/purMaPurchasInfo/query/selectPage'),
}

export const purMaQuotesInfo = {
  selectDetail: get<Quotation, ByQuotation>('/purMaQuotesInfo/query/selectDetail'),
  selectPage: get<PageResult<QuotedEnquiryRow>>('/purMaQuotesInfo/query/selectPage'),
}

export const purSpBillInfo = {
  selectDetail: get<PurchaseDocument, { billId: string }>('/purSpBillInfo/query/selectDetail'),
  selectPage: get<PageResult<StatementRow>>('/purSpBillInfo/query/selectPage'),
}

export const purSpEnquiryInfo = {
  selectDetail: get<Enquiry, ByEnquiry>('/purSpEnquiryInfo/query/selectDetail'),
  selectPage: get<PageResult<EnquiryRow>>('/purSpEnquiryInfo/query/selectPage'),
}

export const purSpParityInfo = {
  selectDetail: get<Comparison, ByEnquiry>('/purSpParityInfo/query/selectDetail'),
  selectPage: get<PageResult<ComparisonRow>>('/purSpParityInfo/query/selectPage'),
}

export const purSpPurchasInfo = {
  selectDetail: get<PurchaseDocument, { purchaseId: string }>('/purSpPurchasInfo/query/selectDetail'),
  selectPage: get<PageResult<OrderRow>>('/purSpPurchasInfo/query/selectPage'),
}

export const purSpQuotesInfo = {
  selectDetail: get<Quotation, ByQuotation>('/purSpQuotesInfo/query/selectDetail'),
  selectPage: get<PageResult<QuotedEnquiryRow>>('/purSpQuotesInfo/query/selectPage'),
}
