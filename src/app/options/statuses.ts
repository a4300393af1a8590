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
  type NamedStatus,
  type OfCompany,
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

// The states that a list of documents is filtered by, and the filters whose entries never change.

type Ask<Row> = (of: OfCompany) => Promise<Envelope<Row[]>>

const allStatuses = () => allOption('crewManage.option.allStatus')

const statusEntry = (row: StatusEntry) => option(byLanguage(row.status, row.statusEn), row.statusFlag)
/** Price comparisons are filtered by the Chinese word. */
const wordEntry = (row: StatusEntry) => option(byLanguage(row.status, row.statusEn), row.status)
const namedEntry = (row: NamedStatus) => option(byLanguage(row.statusName, row.statusNameEn), row.statusFlag)

/** The states of any kind of document. */
export const getStatusOptions = (ask: Ask<StatusEntry>) =>
  loadOptions(() => ask(ownCompany()), statusEntry, allStatuses())

/** The same where their names come under other fields. */
export const getNamedStatusOptions = (ask: Ask<NamedStatus>) =>
  loadOptions(() => ask(ownCompany()), namedEntry, allStatuses())

/** States without a code: the server knows them by their Chinese word. */
export const getStatusWordOptions = (ask: Ask<StatusWord>, of: OfCompany = ownCompany()) =>
  loadOptions(
    () => ask(of),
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

/** The states of statements: those to be handled ("1"), those followed ("2"), or all of them (""). */
export const getBillStatusOptions = (queryType: string) => purchaseStatuses('bill', queryType)
/** The same for purchase orders. */
export const getOrderStatusOptions = (queryType: string) => purchaseStatuses('purchas', queryType)

export const getOilSettleStatusOptions = (compId: string) =>
  loadOptions(() => purchaseOilSettleInfo.getStatusList({ compId }), statusEntry, allStatuses())

const enquiries = () => purchaseStatuses('enquiry', '')
const quotations = () => purchaseStatuses('quotes', '')
const orders = () => getOrderStatusOptions('1')
const comparisons = () => purchaseStatuses('parity', '1')
const oilStatuses = <Row>(ask: Ask<Row>, entry: (row: Row) => OptionItem) =>
  loadOptions(() => ask({ compId: settings.oilCompanyId }), entry, allStatuses())

/** By the kind of the list: of spare parts, materials, navigation supplies or oil. */
const purchaseLists: Partial<Record<number, () => OptionItem[]>> = {
  1: enquiries,
  11: enquiries,
  21: enquiries,
  31: () => oilStatuses(purchaseOilEnquiryInfo.getStatusList, namedEntry),
  2: quotations,
  12: quotations,
  22: quotations,
  42: () => oilStatuses(purchaseOilOfferInfo.getStatusList, namedEntry),
  3: comparisons,
  13: comparisons,
  33: comparisons,
  23: () => oilStatuses(purchaseOilParityInfo.getStatusList, statusEntry),
  4: orders,
  24: orders,
}

export const getPurchaseStatusOptions = (kind: number) => purchaseLists[kind]?.() ?? [allStatuses()]

const repairStatuses =
  <Row extends { statusFlag?: string | null }>(ask: Ask<Row>, entry: (row: Row) => OptionItem) =>
  (of: OfCompany) =>
    loadOptions(
      () => ask(of),
      (row) => (row.statusFlag ? entry(row) : undefined),
      allStatuses(),
    )

/** By the kind of the list; those up to 7 are about repairs during a voyage. */
const repairLists: Partial<Record<number, (of: OfCompany) => OptionItem[]>> = {
  1: repairStatuses(repairVoyageRepairApplyInfo.getApplyStatusList, statusEntry),
  2: repairStatuses(repairVoyageRepairProjectInfo.getProjectStatusList, statusEntry),
  3: () => [allStatuses(), ...choices({ 待报价: 1, 已报价: 3 })],
  4: repairStatuses(repairVoyageParityInfo.getStatusList, wordEntry),
  5: repairStatuses(repairVoyageRepairBudgetInfo.getStatusList, statusEntry),
  6: repairStatuses(repairVoyageSettlementInfo.getSettlementStatusList, statusEntry),
  7: repairStatuses(repairVoyageAcceptanceInfo.getStatusList, statusEntry),
  11: (of) => getStatusWordOptions(repairYardApplyInfo.getStatus, of),
  12: repairStatuses(repairQualityFeedbackInfo.getStatusList, statusEntry),
  21: repairStatuses(repairYardProjectInfo.getStatusList, statusEntry),
  22: repairStatuses(repairFinalReportInfo.getStatus, statusEntry),
  31: repairStatuses(repairYardOfferInfo.getStatusList, namedEntry),
  41: repairStatuses(repairYardParityInfo.getStatusList, wordEntry),
  51: repairStatuses(repairYardBudgetInfo.getStatusList, statusEntry),
  61: repairStatuses(repairYardSettlementInfo.getStatusList, statusEntry),
  71: repairStatuses(repairYardAcceptanceInfo.getStatusList, statusEntry),
}

export const getRepairStatusOptions = (kind: number, compId: string) =>
  repairLists[kind]?.({ compId }) ?? [allStatuses()]

/** What waits for the user, what they follow, and all. */
export const getPendingTrackAllOptions = () => GLOBAL.handleOptions
/** The same for statements and for navigation supplies. */
export const purchaseHandleOptions = getPendingTrackAllOptions
export const getNavigationHandleOptions = getPendingTrackAllOptions
/** The repair lists ask for all documents with an empty value, not with "0". */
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

// The server knows the terms of a charter by their Chinese words.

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
