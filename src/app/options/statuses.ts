import { crewBatchShiftsPlanInfo, crewRewardsPunishmentsInfo } from '../../api/crew'
import { navigationApplyPur } from '../../api/dispatch'
import {
  purchaseOilEnquiryInfo,
  purchaseOilOfferInfo,
  purchaseOilParityInfo,
  purchaseOilSettleInfo,
} from '../../api/purchase'
import {
  repairFinalReportInfo,
  repairQualityFeedbackInfo,
  repairVoyageAcceptanceInfo,
  repairVoyageParityInfo,
  repairVoyageRepairApplyInfo,
  repairVoyageRepairBudgetInfo,
  repairVoyageRepairProjectInfo,
  repairVoyageSettlementInfo,
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardBudgetInfo,
  repairYardOfferInfo,
  repairYardParityInfo,
  repairYardProjectInfo,
  repairYardSettlementInfo,
} from '../../api/repair'
import type { Envelope } from '../../api/request'
import {
  type CompanyQuery,
  type NamedStatus,
  purchaseParameterStatus,
  type StatusEntry,
  type StatusWord,
} from '../../api/shared'
import { sparepartApplInfo, supplyMaterielInStoreInfo, supplySparepartInStoreInfo } from '../../api/spares'
import { txFileOperationInfo } from '../../api/system'
import { byLanguage } from '../../i18n'
import { settings } from '../../settings'
import { GLOBAL } from '../../utils/global'
import { allOption, choices, loadOptions, type OptionItem, option } from '../../utils/options'
import { ownCompany } from '../account'

// The statuses in the filters of document lists, and option lists that never change.

type StatusRequest<Row> = (query: CompanyQuery) => Promise<Envelope<Row[]>>

const allStatuses = () => allOption('crewManage.option.allStatus')

const statusOption = (row: StatusEntry) => option(byLanguage(row.status, row.statusEn), row.statusFlag)
/** The server filters price comparisons by the Chinese text. */
const wordOption = (row: StatusEntry) => option(byLanguage(row.status, row.statusEn), row.status)
const namedOption = (row: NamedStatus) => option(byLanguage(row.statusName, row.statusNameEn), row.statusFlag)

/** The statuses of one type of document, after "all statuses". */
export const getStatusOptions = (request: StatusRequest<StatusEntry>) =>
  loadOptions(() => request(ownCompany()), statusOption, allStatuses())

/** The same for endpoints that return `statusName` instead of `status`. */
export const getNamedStatusOptions = (request: StatusRequest<NamedStatus>) =>
  loadOptions(() => request(ownCompany()), namedOption, allStatuses())

/** Statuses without a code: the server filters by their Chinese text. */
export const getStatusWordOptions = (
  request: StatusRequest<StatusWord>,
  query: CompanyQuery = ownCompany(),
) =>
  loadOptions(
    () => request(query),
    (row) => (row.value ? option(byLanguage(row.value, row.valueEn), row.value) : undefined),
    allStatuses(),
  )

export const getSpareApplStatusOptions = () => getStatusWordOptions(sparepartApplInfo.getStatus)
export const getSpareInStoreStatusOptions = () => getStatusWordOptions(supplySparepartInStoreInfo.getStatus)
export const getMaterialInStoreStatusOptions = () => getStatusWordOptions(supplyMaterielInStoreInfo.getStatus)
export const getNavigationApplyStatusOptions = () => getStatusWordOptions(navigationApplyPur.getStatusListBy)
export const getRewardsStatusOptions = () =>
  getStatusWordOptions(crewRewardsPunishmentsInfo.getStatusByCompId)
export const getShiftPlanStatusOptions = () => getStatusWordOptions(crewBatchShiftsPlanInfo.getStatusByCompId)

const fileStatuses = (code: string) =>
  loadOptions(
    () => txFileOperationInfo.getFileOperationStatusList({ code }),
    (row) => option(byLanguage(row.valueZh, row.valueEn), row.id),
  )

export const getFileChangeStatusOptions = () => fileStatuses('4')
export const getFileOperationStatusOptions = () => fileStatuses('2')

const purchaseStatuses = (queryMode: string, queryType: string) =>
  loadOptions(
    () => purchaseParameterStatus.selectList({ queryType, queryMode, queryFrom: '2' }),
    (row) => option(byLanguage(row.statusName, row.statusNameEn), row.status),
    allStatuses(),
  )

/** The statuses of statements. `queryType` is "1" for the user's tasks, "2" for those they follow, "" for all. */
export const getBillStatusOptions = (queryType: string) => purchaseStatuses('bill', queryType)
/** The same for purchase orders. */
export const getOrderStatusOptions = (queryType: string) => purchaseStatuses('purchas', queryType)

export const getOilSettleStatusOptions = (compId: string) =>
  loadOptions(() => purchaseOilSettleInfo.getStatusList({ compId }), statusOption, allStatuses())

const enquiries = () => purchaseStatuses('enquiry', '')
const quotations = () => purchaseStatuses('quotes', '')
const orders = () => getOrderStatusOptions('1')
const comparisons = () => purchaseStatuses('parity', '1')
const oilStatuses = <Row>(request: StatusRequest<Row>, toOption: (row: Row) => OptionItem) =>
  loadOptions(() => request({ compId: settings.oilCompanyId }), toOption, allStatuses())

/** By the kind of the list: each step of purchasing spare parts, materials, navigation supplies or oil has its own. */
const purchaseLists: Partial<Record<number, () => OptionItem[]>> = {
  1: enquiries,
  11: enquiries,
  21: enquiries,
  31: () => oilStatuses(purchaseOilEnquiryInfo.getStatusList, namedOption),
  2: quotations,
  12: quotations,
  22: quotations,
  42: () => oilStatuses(purchaseOilOfferInfo.getStatusList, namedOption),
  3: comparisons,
  13: comparisons,
  33: comparisons,
  23: () => oilStatuses(purchaseOilParityInfo.getStatusList, statusOption),
  4: orders,
  24: orders,
}

export const getPurchaseStatusOptions = (kind: number) => purchaseLists[kind]?.() ?? [allStatuses()]

const repairStatuses =
  <Row extends { statusFlag?: string | null }>(
    request: StatusRequest<Row>,
    toOption: (row: Row) => OptionItem,
  ) =>
  (query: CompanyQuery) =>
    loadOptions(
      () => request(query),
      (row) => (row.statusFlag ? toOption(row) : undefined),
      allStatuses(),
    )

/** By the kind of the list; 1 to 7 are voyage repairs. */
const repairLists: Partial<Record<number, (query: CompanyQuery) => OptionItem[]>> = {
  1: repairStatuses(repairVoyageRepairApplyInfo.getApplyStatusList, statusOption),
  2: repairStatuses(repairVoyageRepairProjectInfo.getProjectStatusList, statusOption),
  3: () => [allStatuses(), ...choices({ 待报价: 1, 已报价: 3 })],
  4: repairStatuses(repairVoyageParityInfo.getStatusList, wordOption),
  5: repairStatuses(repairVoyageRepairBudgetInfo.getStatusList, statusOption),
  6: repairStatuses(repairVoyageSettlementInfo.getSettlementStatusList, statusOption),
  7: repairStatuses(repairVoyageAcceptanceInfo.getStatusList, statusOption),
  11: (query) => getStatusWordOptions(repairYardApplyInfo.getStatus, query),
  12: repairStatuses(repairQualityFeedbackInfo.getStatusList, statusOption),
  21: repairStatuses(repairYardProjectInfo.getStatusList, statusOption),
  22: repairStatuses(repairFinalReportInfo.getStatus, statusOption),
  31: repairStatuses(repairYardOfferInfo.getStatusList, namedOption),
  41: repairStatuses(repairYardParityInfo.getStatusList, wordOption),
  51: repairStatuses(repairYardBudgetInfo.getStatusList, statusOption),
  61: repairStatuses(repairYardSettlementInfo.getStatusList, statusOption),
  71: repairStatuses(repairYardAcceptanceInfo.getStatusList, statusOption),
}

export const getRepairStatusOptions = (kind: number, compId: string) =>
  repairLists[kind]?.({ compId }) ?? [allStatuses()]

/** The user's tasks, the documents they follow, and all. */
export const getPendingTrackAllOptions = () => GLOBAL.handleOptions
/** The same for statements and for navigation supplies. */
export const purchaseHandleOptions = getPendingTrackAllOptions
export const getNavigationHandleOptions = getPendingTrackAllOptions
/** For repair lists "all" is an empty value, not "0". */
export const getRepairHandleOptions = () =>
  choices({ 'sp.common.spSelMes': '1', 'sp.common.spSelMes1': '2', 'sp.common.spSelMes2': '' })

export const getDeckEngineDeptOptions = () =>
  choices({
    'route.feedback.allDept': '',
    'route.feedback.deckDept': '1',
    'route.feedback.engineerDept': '2',
  })

export const getShipSupplyInStoreStatusOptions = () => [
  allStatuses(),
  ...choices({ 待入库: '60', 部分入库: '63', 全部入库: '67', 强制关闭: '61' }),
]

export const getPurchaseTypeOptions = () =>
  choices({
    'wb.common.allType': '',
    备件采购: 'SPAREPART',
    物料采购: 'MATERIAL',
    航海资料采购: 'NAVIGATION',
    油品采购: 'OILPURCHASE',
  })

// The server stores the terms of a charter as Chinese texts.

export const getBusinessTypeOptions = () =>
  choices({
    'business.common.allBusinessType': '',
    'business.common.electricCoal': '电煤',
    'business.common.market': '市场',
  })

export const getManagementWayOptions = () =>
  choices({
    'business.common.allOperation': '',
    'business.common.ownShip': '自有船',
    'business.common.foreignShip': '外租船',
  })

export const getCharterTypeOptions = () => choices({ 期租: '期租', 程租: '程租' })

export const getTradeTypeOptions = () =>
  choices({ 'summary.common.domesticTrade': '内贸', 'summary.common.foreignTrade': '外贸' })
