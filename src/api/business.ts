import { get, type PageResult, type ServerRecord } from './request'
import type { ById, CompanyQuery, Figure } from './shared'

// Chartering business.

/** A charter contract. The server sends its terms, such as `tradeType`, in Chinese. */
export type TenancyRecord = ServerRecord<{
  id: string
  contractNo: string
  vesselName: string
  managementMode: string
  businessType: string
  tradeType: string
  charterMode: string
  contractSignDate: string
  makeUser: string
  makeDate: string
  contractType: string
  rentHome: string
  shipowner: string
  contractNature: string
  remark: string
  appendixId: string
  paymentMode: string
}>

/** The terms of a contract. Each kind has some of these fields. */
export type TenancyAbstractRecord = ServerRecord<{
  vesselName: string
  currency: string
  agent: string
  heavyOilUnitPrice: Figure
  lightOilUnitPrice: Figure
  chartererCommission: Figure
  brokerageCommission: Figure
  cevCost: Figure
  scavengCost: Figure
  middleScavengCost: Figure
  noLoadReward: Figure
  deliveryStartDate: string
  deliveryEndDate: string
  dailyRent: Figure
  tonProportion: Figure
  removalCost: Figure
  changePortCost: Figure
  reductionLoadCost: Figure
  enduranceCost: Figure
  hkWaterwayTime: Figure
}>

/** A port of a voyage. All ports of a voyage have the same id and the same fields of the voyage. */
export type TenancyVoyageRow = ServerRecord<{
  id: string
  vesselName: string
  voyNo: string
  goodsName: string
  preparationTime: Figure
  freightRate: Figure
  demurrageRate: Figure
  quickDispatchRate: Figure
  portType: string
  loadRate: Figure
  portName: string
  remark: string
}>

export type PaymentAccountRecord = ServerRecord<{
  contacts: string
  contactNumber: string
  payeeName: string
  payeeSwift: string
  payeeAddress: string
  receiveAccountNumber: string
  receiveOpenBank: string
  receiveAddress: string
}>

type Tenancy = ServerRecord<{
  info: TenancyRecord
  tenancyAbstractInfo: TenancyAbstractRecord
  tenancyAccountInfo: PaymentAccountRecord
  tenancyVoyageDetailView: TenancyVoyageRow[]
}>

/** The common fields of freight and hire bills. */
interface Bill {
  id: string
  vesselName: string
  contractNo: string
  currency: string
  makeUser: string
  makeDate: string
  rentHome: string
  shipOwner: string
  remark: string
  appendixId: string
}

/** A freight bill for coal from abroad or on the free market. */
export type FreightRecord = ServerRecord<
  Bill & {
    voyNo: string
    foreignTradeNo: string
    marketRentchengNo: string
    freightType: string
    freight: Figure
    status: string
    statusFlag: Figure
    approveStatus: string
  }
>

/** The basis of a freight. `deficitTon` and `deficitVolume` both are the tons below the agreed cargo. */
export type FreightParameters = ServerRecord<{
  freightRate: Figure
  freightVolume: Figure
  collectionRatio: Figure
  deficitTon: Figure
  deficitVolume: Figure
  deficitFreight: Figure
  freightTotal: Figure
  pay: Figure
  demurrage: Figure
  dispatchCost: Figure
  localRate: Figure
}>

type FreightCalculationRow = ServerRecord<{
  id: string
  costDescription: string
  calculationFormula: string
  debtor: Figure
  lender: Figure
  remark: string
}>

export type Freight = ServerRecord<{
  info: FreightRecord
  parameterInfo: FreightParameters
  costCalculationInfoList: FreightCalculationRow[]
  accountInfo: PaymentAccountRecord
}>

/** A freight bill for domestic coal. */
export type DomesticTradeFreightRecord = ServerRecord<
  Bill & {
    voyNo: string
    contractNature: string
    totalCost: Figure
    loadPort: string
    unloadPort: string
    freightVolume: Figure
    settlementRate: Figure
    fuelLinkagePrice: Figure
  }
>

type DomesticTradeVoyageRow = ServerRecord<{
  id: string
  navigationDynamics: string
  portType: string
  portName: string
  businessTime: string
  remark: string
}>

type DomesticTradeFreightParameters = ServerRecord<{
  loadTime: Figure
  unloadTime: Figure
  handTotal: Figure
  allowableTime: Figure
  efficiencyTime: Figure
  rate: Figure
  linkageTariff: Figure
}>

export type DomesticTradeCostTotals = ServerRecord<{
  basicFreight: Figure
  efficiencyLinkageFreight: Figure
  fuelLinkageCost: Figure
  removalCost: Figure
  changePortCost: Figure
  reductionLoadCost: Figure
  enduranceCost: Figure
  otherCost: Figure
}>

type DomesticTradeFreight = ServerRecord<{
  info: DomesticTradeFreightRecord
  domesticTradeVoyageDetails: DomesticTradeVoyageRow[]
  parameterInfo: DomesticTradeFreightParameters
  costTotalInfo: DomesticTradeCostTotals
  accountInfo: PaymentAccountRecord
}>

/** A bill for the hire in a time charter. */
export type TimeRentRecord = ServerRecord<
  Bill & {
    initVoyNo: string
    periodRentNo: string
    contractNature: string
    rent: Figure
    status: string
    approveStatus: string
    ifLast: Figure
    handShipPlace: string
    handShipTimeLt: string
    handShipTimeGmt: string
    endVoyNo: string
    returnShipPlace: string
    returnShipTimeLt: string
    returnShipTimeGmt: string
    localRate: Figure
  }
>

/** A period on hire (`rentType` "1") or off hire ("2"). */
export type RentPeriod = ServerRecord<{
  rentType: Figure
  dailyRent: Figure
  startTime: string
  endTime: string
  days: Figure
  rent: Figure
  lossRent: Figure
}>

type RentCalculationLine = ServerRecord<{
  id: string
  costItem: string
  base: Figure
  parameter: Figure
  debtor: Figure
  lender: Figure
  remark: string
}>

type TimeRent = ServerRecord<{
  info: TimeRentRecord
  periodCurrentRentView: ServerRecord<{
    rentDays: Figure
    rents: Figure
    stopRentDays: Figure
    currentRent: Figure
    periodCurrentRentInfoList: RentPeriod[]
  }>
  periodRentCalculationInfoList: RentCalculationLine[]
  accountInfo: PaymentAccountRecord
}>

/** The costs and the income of a voyage. */
type VoyageCostRecord = ServerRecord<
  Bill & {
    vesselId: string
    voyNo: string
    voyageRentchengNo: string
    goodsName: string
    loadPort: string
    unloadPort: string
    status: string
    approveStatus: string
    voyageStartDate: string
    voyageEndDate: string
    voyageTotalTime: Figure
    loadCharges: Figure
    unloadCharges: Figure
    chargesTotal: Figure
    actualLoadTon: Figure
    deficitTon: Figure
    billTon: Figure
    freightUnitPrice: Figure
    deficitFreight: Figure
    demurrage: Figure
    quickFee: Figure
    freightTotal: Figure
    incomeTotal: Figure
    otherCosts: Figure
    voyageCostTotal: Figure
    voyageProfit: Figure
    dailyRentLevel: Figure
  }
>

type VoyageCost = ServerRecord<{
  info: VoyageCostRecord
  details: ServerRecord<{
    id: string
    fuelName: string
    voyageFuel: Figure
    unitPrice: Figure
    costTotal: Figure
  }>[]
}>

/** Demurrage or dispatch money: the payment for a longer or shorter stay in port than agreed. */
export type DemurrageRecord = ServerRecord<{
  id: string
  vesselName: string
  billNo: string
  voyageNumber: string
  contract: string
  charterer: string
  shipOwner: string
  /** 2 for the loading port, 3 for the port of discharge. */
  portTypeId: Figure
  portName: string
  country: string
  currency: string
  costType: string
  freight: Figure
  makeUser: string
  makeDate: string
  status: string
  demurrageRate: Figure
  dispatchRate: Figure
  goods: string
  freightVolume: Figure
  loadingRate: Figure
  remark: string
  appendFlag: string
  allowTakeUpTime: string
  realTakeUpTime: string
  demurrageTime: string
  dispatchTime: string
  demurrageFee: Figure
  dispatchFee: Figure
  linkMan: string
  linkPhone: string
  payee: string
  payeeSwift: string
  payeeAdress: string
  bankAccount: string
  bankName: string
  bankAdress: string
}>

export type Demurrage = ServerRecord<{
  info: DemurrageRecord
  details: ServerRecord<{
    id: string
    feeTime: string
    week: string
    startTime: string
    endTime: string
    rate: Figure
    consumeTime: string
    totalTime: string
    remark: string
  }>[]
  timeDetails: ServerRecord<{
    id: string
    navigationDynamics: string
    navigationTime: string
    remark: string
  }>[]
}>

type PortChargesRecord = ServerRecord<{
  id: string
  vesselName: string
  voyageNumber: string
  currency: string
  totalPrice: Figure
  /** The total in the company's currency. */
  taxTotalPrice: Figure
  exchangeRate: Figure
  makeUser: string
  makeDate: string
  status: string
  remark: string
}>

type PortCharges = ServerRecord<{
  info: PortChargesRecord
  details: ServerRecord<{
    id: string
    portName: string
    portType: string
    agentName: string
    childs: ServerRecord<{ itemName: string; fee: Figure }>[]
    total: Figure
    appendixFlag: string
    comment: string
  }>[]
}>

/** The shipping indexes of a day. The row without a `compId` has the averages. */
export type ShippingIndexRow = ServerRecord<{
  id: string
  compId: string
  indexDate: string
  remark: string
  details: ServerRecord<{ itemId: string; index: Figure }>[]
}>
type ShippingIndexItem = ServerRecord<{ id: string; itemName: string }>

export type MarketVoyageRow = ServerRecord<{
  id: string
  voyNo: string
  deliveryPort: string
  startDate: string
  loadingPart: string
  dischargePart: string
  redeliveryPort: string
  endDate: string
  goods: string
  billOfLad: Figure
  dailyHire: Figure
  operatingTime: string
  dailyRentInfoList: ServerRecord<{ dailyHire: Figure; operatingTime: string }>[]
}>

/** The income from a contract on the free market. */
export type MarketStatisticsRecord = ServerRecord<{
  vesselName: string
  contractNo: string
  tradeType: string
  currency: string
  freightTotal: Figure
  totalMoney: Figure
  shipOwner: string
  rentHome: string
  agent: string
  /** "期租" for a time charter. */
  billType: string
  voyInfoList: MarketVoyageRow[]
  rentCalculationInfoHisList: ServerRecord<{ id: string; costItem: string; lender: Figure }>[]
}>

/** The time in port for one reason (`timeType`, in Chinese), or the total. */
export type PortTimeEntry = ServerRecord<{
  timeType: string
  yearTime: Figure
  yearPercent: Figure
  monthTime: Figure
  monthPercent: Figure
}>
interface PortTimeQuery {
  endDate: string
  /** 2 for the loading port, 3 for the port of discharge. */
  portTypeId: Figure
}

export type VoyageSummaryRecord = ServerRecord<Record<string, Figure>>

export const businessDemurrageInfo = {
  getOneById: get<Demurrage, ById>('/businessDemurrageInfo/query/getOneById'),
  getPageByCondition: get<PageResult<DemurrageRecord>>('/businessDemurrageInfo/query/getPageByCondition'),
}

export const businessDomesticTradeCostInfo = {
  getDomesticTradeCostInfoById: get<DomesticTradeFreight, ById>(
    '/businessDomesticTradeCostInfo/query/getDomesticTradeCostInfoById',
  ),
  getPageByCondition: get<PageResult<DomesticTradeFreightRecord>>(
    '/businessDomesticTradeCostInfo/query/getPageByCondition',
  ),
}

export const businessForeignTradeCostInfo = {
  getForeignTradeCostInfoById: get<Freight, ById>(
    '/businessForeignTradeCostInfo/query/getForeignTradeCostInfoById',
  ),
  getPageByCondition: get<PageResult<FreightRecord>>(
    '/businessForeignTradeCostInfo/query/getPageByCondition',
  ),
}

export const businessMarketRentchengCostInfo = {
  getMarketRentchengCostInfoById: get<Freight, ById>(
    '/businessMarketRentchengCostInfo/query/getMarketRentchengCostInfoById',
  ),
  getPageByCondition: get<PageResult<FreightRecord>>(
    '/businessMarketRentchengCostInfo/query/getPageByCondition',
  ),
}

export const businessOtherPeriodRentCostInfo = {
  getPageByCondition: get<PageResult<TimeRentRecord>>(
    '/businessOtherPeriodRentCostInfo/query/getPageByCondition',
  ),
  getPeriodRentCostInfoById: get<TimeRent, ById>(
    '/businessOtherPeriodRentCostInfo/query/getPeriodRentCostInfoById',
  ),
}

export const businessOtherRentchengCostInfo = {
  getMarketRentchengCostInfoById: get<Freight, ById>(
    '/businessOtherRentchengCostInfo/query/getMarketRentchengCostInfoById',
  ),
  getPageByCondition: get<PageResult<FreightRecord>>(
    '/businessOtherRentchengCostInfo/query/getPageByCondition',
  ),
}

export const businessOtherTradeCostInfo = {
  getPageByCondition: get<PageResult<DomesticTradeFreightRecord>>(
    '/businessOtherTradeCostInfo/query/getPageByCondition',
  ),
}

export const businessPeriodRentCostInfo = {
  getPageByCondition: get<PageResult<TimeRentRecord>>('/businessPeriodRentCostInfo/query/getPageByCondition'),
  getPeriodRentCostInfoById: get<TimeRent, ById>(
    '/businessPeriodRentCostInfo/query/getPeriodRentCostInfoById',
  ),
}

export const businessPortChargesInfo = {
  getOneById: get<PortCharges, ById>('/businessPortChargesInfo/query/getOneById'),
  getPageByCondition: get<PageResult<PortChargesRecord>>('/businessPortChargesInfo/query/getPageByCondition'),
}

export const businessShippingIndex = {
  getShippingIndex: get<ShippingIndexItem[]>('/businessShippingIndex/query/getShippingIndex'),
}

export const businessShippingIndexInfo = {
  getShippingIndex: get<ShippingIndexRow[], CompanyQuery & { startDate: string; endDate: string }>(
    '/businessShippingIndexInfo/query/getShippingIndex',
  ),
}

export const businessStatisticsLoadingCharges = {
  getFreeMarketStatisticsPageByCondition: get<PageResult<MarketStatisticsRecord>>(
    '/businessStatisticsLoadingCharges/query/getFreeMarketStatisticsPageByCondition',
  ),
  getFreeMarketStatisticsTotalMoney: get<Figure>(
    '/businessStatisticsLoadingCharges/query/getFreeMarketStatisticsTotalMoney',
  ),
  /** The previous month. */
  getMonthOnMonth: get<
    ServerRecord<{ timeTypes: string[]; lastSourceList: Figure[]; totalTime: Figure }>,
    PortTimeQuery
  >('/businessStatisticsLoadingCharges/query/getMonthOnMonth'),
  /** The previous year, followed by each month of the current one. */
  getMonthPortLoadingTimeList: get<
    ServerRecord<{ nowSourceList: Figure[]; totalTime: Figure }>[],
    PortTimeQuery
  >('/businessStatisticsLoadingCharges/query/getMonthPortLoadingTimeList'),
  getPortLoadingTimeList: get<PortTimeEntry[]>(
    '/businessStatisticsLoadingCharges/query/getPortLoadingTimeList',
  ),
}

export const businessTenancyManagerInfo = {
  getPageByCondition: get<PageResult<TenancyRecord>>('/businessTenancyManagerInfo/query/getPageByCondition'),
  getTenancyManagerInfoById: get<Tenancy, ById>(
    '/businessTenancyManagerInfo/query/getTenancyManagerInfoById',
  ),
}

export const businessVoyageRentchengCostInfo = {
  getPageByCondition: get<PageResult<VoyageCostRecord>>(
    '/businessVoyageRentchengCostInfo/query/getPageByCondition',
  ),
  getVoyageRentchengCostInfoById: get<VoyageCost, ById>(
    '/businessVoyageRentchengCostInfo/query/getVoyageRentchengCostInfoById',
  ),
  getVoyageSummaryInfo: get<PageResult<VoyageSummaryRecord>>(
    '/businessVoyageRentchengCostInfo/query/getVoyageSummaryInfo',
  ),
}
