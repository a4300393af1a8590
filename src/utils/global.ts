import { settings } from '../settings'
import { choices } from './options'

/** Constants for all screens. Some values are Chinese in both languages, because the server expects them. */
export const GLOBAL = {
  /** Rows per page of a list. */
  pageSize: 10,
  /** The base URL of pictures and attachments. */
  imageLinkUrl: settings.server,

  /** The first filter of most lists. */
  handleOptions: choices({
    'navigation.shipSupply.pending': '1',
    'navigation.shipSupply.tracking': '2',
    'navigation.shipSupply.all': '0',
  }),
  handleOptionsPendOverAll: choices({
    'route.allstatus': '',
    'common.pending': '1',
    'common.completeDone': '3',
  }),
  managementOptions: choices({
    'business.common.ownShip': '自有船',
    'business.common.foreignShip': '外租船',
  }),
  businessOptions: choices({ 'business.common.electricCoal': '电煤', 'business.common.market': '市场' }),
  charteringOptions: choices({ 'business.common.distanceRent': '程租', 'business.common.timeRent': '期租' }),
  tradeOptions: choices({ 'summary.common.domesticTrade': '内贸', 'summary.common.foreignTrade': '外贸' }),
  /** The state of certificates, in lists of crew members; `certAllOptions` is for lists of certificates. */
  certStatusOptions: choices({
    'crewManage.crews.all': '',
    'crewManage.crews.normal': 'NORMAL',
    'crewManage.crews.warn': 'EARLYWARNING',
    'crewManage.crews.overDate': 'OVERDUE',
  }),
  certAllOptions: choices({
    'crewManage.crewCert.statusAll': '',
    'crewManage.crewCert.statusBefore': 'NORMAL',
    'crewManage.crewCert.statusWarn': 'EARLYWARNING',
    'crewManage.crewCert.statusAfter': 'OVERDUE',
  }),
  quarterOptions: choices({
    'oil.oilStatistics.firstQuarter': '1',
    'oil.oilStatistics.secondQuarter': '2',
    'oil.oilStatistics.thirdQuarter': '3',
    'oil.oilStatistics.fourthQuarter': '4',
  }),
  feeTypeOptions: choices({
    'business.common.allFeeType': '',
    'business.common.income': '收入',
    'business.common.outcome': '支出',
  }),
  freightTypeOptions: choices({
    'business.common.allFreightType': '',
    'business.common.oceanFreight': '1',
    'business.common.balanceFreight': '2',
  }),
  /** Demurrage and dispatch money. */
  freightTypeForLateOptions: choices({
    'business.common.allFreightType': '',
    'business.common.late': '0',
    'business.common.dispath': '1',
  }),
  portTypeOptions: choices({
    'business.common.allPortType': '',
    'business.common.loadPort': '2',
    'business.common.unloadPort': '3',
  }),
  /** For port charges. */
  statusOptions: choices({
    'business.common.allStatus': '',
    'business.common.noOver': '6000',
    'business.common.over': '6003',
  }),
  /** For market statistics; `tenancyTypesForTenancyOptions` is for charter contracts. */
  tenancyTypesOptions: choices({
    'business.common.allTenancyType': '',
    'business.common.foreignDistance': '外贸程租',
    'business.common.domesticDistance': '内贸程租',
    'business.common.foreignTime': '外贸期租',
    'business.common.domesticTime': '内贸期租',
  }),
  tenancyTypesForTenancyOptions: choices({
    'business.common.allTenancyType': '',
    'business.common.distanceRent': '程租',
    'business.common.timeRent': '期租',
  }),
  /** For work-order reports. */
  statusOption: choices({
    'wb.common.allstatus': '',
    'wb.report.status01': '00',
    'wb.report.status02': '05',
    'wb.report.status03': '10',
    'wb.report.status04': '15',
    'wb.report.status05': '20',
    'wb.report.status06': '25',
    'wb.report.status07': '30',
    'wb.report.status08': '35',
    'wb.report.status09': '40',
    'wb.report.status10': '45',
    'wb.report.status11': '50',
    'wb.report.status12': '55',
  }),
  /** For inspection reports. Their code for "returned" differs from that of work-order reports. */
  checkStatusOption: choices({
    'wb.report.status02': '05',
    'wb.report.status03': '10',
    'wb.report.status04': '15',
    'wb.report.status05': '20',
    'wb.report.status06': '06',
    'wb.report.status13': '60',
  }),
  isWarnStatusOption: choices({ 'wb.common.allstatus': '0', 'common.earlyWarn': '1' }),
  interviewLevelOptions: choices({
    'crewManage.evaluation.high': '高',
    'crewManage.evaluation.middle': '中',
    'crewManage.evaluation.general': '一般',
    'crewManage.evaluation.low': '低',
  }),
}
