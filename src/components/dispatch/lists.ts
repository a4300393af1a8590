import { IconAlertTriangle } from '@tabler/icons-vue'
import {
  dispatchDynamicReportInfo,
  dispatchLogAbstractInfo,
  dispatchMeetingRecordInfo,
  dispatchPortFreightRateStatisticsInfo,
  dispatchShipSchedulPlanInfo,
  dispatchTradeRentShipStatisticsInfo,
  dispatchVoyageCommandInfo,
  navigationApplyPur,
  navigationShipSupplyInfo,
} from '../../api/dispatch'
import { ownCompany } from '../../app/account'
import {
  getNavigationApplyStatusOptions,
  getNavigationHandleOptions,
  getShipDeptOptions,
  getShipSupplyInStoreStatusOptions,
  getStatusOptions,
  getUserVesselOptions,
} from '../../app/options'
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { allOption, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
import { type FieldRow, fieldRow, halfRows, labelledHeading, stateRow } from '../common/rows/fields'
import { tonnesRow } from './tonnes'

/** Every dispatch list sends these fields, even if it doesn't filter by them. */
const baseQuery = () => ({
  ...ownCompany(),
  statusFlag: '',
  startDate: '',
  endDate: '',
  searchKeyword: '',
  orderColumn: '',
})
const voyageQuery = () => ({ ...baseQuery(), vesselId: '', statusFlagArr: '' })

const warning = { icon: IconAlertTriangle, label: 'wb.common.warn' }

export const ShipSchedulingList = defineList({
  title: 'dispatch.title.shipScheduling',
  load: dispatchShipSchedulPlanInfo.getPageByCondition,
  query: () => ({ ...baseQuery(), statusFlagArr: '1', makeMonthStart: '', makeMonthEnd: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    statusFlag: getStatusOptions(dispatchShipSchedulPlanInfo.getStatusList),
  }),
  panel: () => ({
    ranges: [
      {
        title: 'dispatch.shipScheduling.makeMonth',
        from: 'makeMonthStart',
        to: 'makeMonthEnd',
        by: 'month',
      },
      { title: 'dispatch.shipScheduling.makeDate', from: 'startDate', to: 'endDate' },
    ],
  }),
  icon: ({ warnFlag }) => (warnFlag === '1' ? warning : undefined),
  heading: (row) => labelledHeading('dispatch.shipScheduling.makeMonth', row.makeMonth),
  rows: (row) => [
    fieldRow('dispatch.shipScheduling.powerPlant', row.content),
    ...halfRows(
      fieldRow('dispatch.shipScheduling.voyageCapacityTotal', row.voyageCapacityTotal, { ifZero: '--' }),
      fieldRow('dispatch.shipScheduling.makeUser', row.makeUser),
    ),
    fieldRow('dispatch.shipScheduling.makeDate', row.makeDate),
  ],
  state: (row) => stateRow('dispatch.shipScheduling.status', row),
  opens: 'ShipSchedulingDetail',
  args: ({ planId }) => ({ id: planId }),
})

export const VoyageInstructionList = defineList({
  title: 'dispatch.title.voyageInstruction',
  load: dispatchVoyageCommandInfo.getPageByCondition,
  query: voyageQuery,
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getStatusOptions(dispatchVoyageCommandInfo.getStatusList),
  }),
  panel: () => ({
    ranges: [{ title: 'dispatch.voyageInstruction.makeDate', from: 'startDate', to: 'endDate' }],
  }),
  heading: (row) => labelledHeading('dispatch.voyageInstruction.voyNo', row.voyNo),
  rows: (row) => [
    ...halfRows(
      fieldRow('dispatch.voyageInstruction.vesselName', row.vesselName),
      fieldRow('dispatch.voyageInstruction.makeDate', row.makeDate),
    ),
    fieldRow('dispatch.voyageInstruction.goodsName', row.goodsName),
  ],
  state: (row) => fieldRow('dispatch.voyageInstruction.status', row.status),
  opens: 'VoyageInstructionDetail',
})

export const LogbookList = defineList({
  title: 'dispatch.title.logbook',
  load: dispatchLogAbstractInfo.getPageByCondition,
  query: voyageQuery,
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getStatusOptions(dispatchLogAbstractInfo.getStatusList),
  }),
  heading: (row) => labelledHeading('dispatch.logbook.voyageNo', row.voyNo),
  rows: (row) => [
    ...halfRows(
      fieldRow('dispatch.logbook.shipName', row.vesselName),
      tonnesRow('dispatch.logbook.ladingBill', row.billOfLad),
      tonnesRow('dispatch.logbook.profitAndLoss', row.profitAndLossTon),
      fieldRow('dispatch.logbook.makePeople', row.makeUser),
    ),
    fieldRow('dispatch.logbook.makeDate', row.makeDate),
  ],
  state: (row) => stateRow('dispatch.logbook.status', row),
  opens: 'LogbookDetail',
})

export const DynamicList = defineList({
  title: 'dispatch.title.dynamic',
  load: dispatchDynamicReportInfo.getPageByCondition,
  query: () => ({ ...voyageQuery(), billTypeId: '', vesselStatusFlag: '' }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    billTypeId: loadOptions(
      () => dispatchDynamicReportInfo.getBillTypeList(ownCompany()),
      (type) => option(byLanguage(type.billName, type.billNameEn), type.billTypeId),
      allOption('dispatch.common.allReportType'),
    ),
    statusFlag: getStatusOptions(dispatchDynamicReportInfo.getStatusList),
  }),
  heading: (row) => row.vesselName,
  badge: (row) => (row.billName === '特殊情况报' ? t('dispatch.dynamic.special') : ''),
  rows: (row) =>
    halfRows(
      fieldRow('dispatch.dynamic.reportType', byLanguage(row.billName, row.billNameEn)),
      fieldRow('dispatch.dynamic.shipStatus', byLanguage(row.vesselStatus, row.vesselStatusEn)),
      fieldRow('dispatch.dynamic.voyageNo', row.voyageNo),
      fieldRow('dispatch.dynamic.reportDate', row.reportDate),
      fieldRow('dispatch.dynamic.reportPeople', row.reportUser),
    ),
  state: (row) => stateRow('dispatch.dynamic.status', row),
  opens: 'DynamicDetail',
  args: ({ id, billName }) => ({ id, billName }),
})

export const MinutedList = defineList({
  title: 'dispatch.title.minuted',
  load: dispatchMeetingRecordInfo.getPageByCondition,
  query: baseQuery,
  panel: () => ({ ranges: [{ title: 'dispatch.minuted.recordDate', from: 'startDate', to: 'endDate' }] }),
  heading: (row) => row.meetingTheme,
  rows: (row) => [
    ...halfRows(
      fieldRow('dispatch.minuted.meetingNo', row.meetingNo),
      fieldRow('dispatch.minuted.host', row.hostUser),
    ),
    fieldRow('dispatch.minuted.meetingPlace', row.meetingPlace),
    ...halfRows(
      fieldRow('dispatch.minuted.recorder', row.noteUser),
      fieldRow('dispatch.minuted.recordDate', row.recordDate),
    ),
  ],
  state: (row) => stateRow('dispatch.minuted.status', row),
  opens: 'MinutedDetail',
})

export const DomesticTradeCharteringList = defineList({
  title: 'dispatch.title.domesticTradeChartering',
  load: dispatchTradeRentShipStatisticsInfo.getPageByCondition,
  query: () => ({}),
  icon: ({ sta }) => (sta === 'dangerChange' ? warning : undefined),
  heading: (row) => labelledHeading('dispatch.domesticTradeChartering.year', row.year),
  rows: (row) => [
    fieldRow('dispatch.domesticTradeChartering.shipCompany', row.content),
    ...halfRows(
      fieldRow('dispatch.domesticTradeChartering.makePeople', row.makeUser),
      fieldRow('dispatch.domesticTradeChartering.makeDate', row.makeDate),
    ),
  ],
  opens: 'DomesticTradeCharteringDetail',
})

export const PortInfoAndFreighTrateList = defineList({
  title: 'dispatch.title.portInfoAndFreighTrate',
  load: dispatchPortFreightRateStatisticsInfo.getPageByCondition,
  query: () => ({ ...baseQuery(), startMonth: '', endMonth: '' }),
  panel: () => ({
    ranges: [
      {
        title: 'dispatch.portInfoAndFreighTrate.month',
        from: 'startMonth',
        to: 'endMonth',
        by: 'month',
      },
    ],
  }),
  heading: (row) => labelledHeading('dispatch.portInfoAndFreighTrate.month', row.makeMonth),
  rows: (row) => [
    fieldRow('dispatch.portInfoAndFreighTrate.name', row.content),
    ...halfRows(
      fieldRow('dispatch.shipScheduling.makeUser', row.makeUser),
      fieldRow('dispatch.shipScheduling.makeDate', row.makeDate),
    ),
  ],
  opens: 'PortInfoAndFreighTrateDetail',
})

/** The filter panel of the two navigation lists: a department of the ship and a range of dates. */
const navigationPanel = (title: string): Panel<'deptId' | 'applStartDate' | 'applEndDate'> => ({
  picks: [{ title: 'navigation.shipSupply.dept', field: 'deptId', options: getShipDeptOptions() }],
  ranges: [{ title, from: 'applStartDate', to: 'applEndDate' }],
})
/** The approval status if there is one, otherwise the record's own. Unlike `stateRow`, without a colour. */
const plainStateRow = (
  label: string,
  row: Parameters<typeof stateRow>[1],
  ownStatus?: string | null,
): FieldRow => fieldRow(label, stateRow(label, row, ownStatus).value)

export const NavigationApply = defineList({
  title: 'route.navigationSpplication',
  load: navigationApplyPur.getPageBy,
  query: () => ({
    ...ownCompany(),
    navigationQueryType: '1',
    vesselId: '',
    statusValue: '',
    deptId: '',
    applStartDate: '',
    applEndDate: '',
    searchKeyword: '',
    appType: 'app',
  }),
  filters: () => ({
    navigationQueryType: getNavigationHandleOptions(),
    vesselId: getUserVesselOptions(),
    statusValue: getNavigationApplyStatusOptions(),
  }),
  panel: () => navigationPanel('cg.applydetails.applOperateDate'),
  heading: (row) => row.title,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.applydetails.vesselName', row.vesselName, { ifMissing: '' }),
      fieldRow('waste.common.oddnumbers', row.applNo, { ifMissing: '' }),
      fieldRow('waste.wasteApply.applicant', row.applUserName),
      fieldRow('cg.applydetails.applOperateDate', row.applOperateDate),
    ),
    fieldRow('cg.pSparepart.sparepartList.sparepartContent', row.applContent),
  ],
  state: (row) => plainStateRow('common.status', row, byLanguage(row.statusValue, row.statusValueEn)),
  opens: 'NavigationApplyDetail',
  args: ({ applId }) => ({ id: applId }),
})

export const NavigationInStore = defineList({
  title: 'route.navigationSupply',
  load: navigationShipSupplyInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    queryStatusFlag: '',
    deptId: '',
    startDate: '',
    endDate: '',
    applStartDate: undefined,
    applEndDate: undefined,
    searchKeyword: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    queryStatusFlag: getShipSupplyInStoreStatusOptions(),
  }),
  panel: () => navigationPanel('供船时间'),
  heading: (row) => labelledHeading('navigation.shipSupply.shipContent', row.shipSupplyContent),
  rows: (row) => [
    ...halfRows(
      fieldRow('navigation.shipSupply.shipName', row.vesselName, { ifMissing: '' }),
      fieldRow('navigation.shipSupply.shipDate', row.shipSupplyDate),
      fieldRow('waste.wasteApply.applicant', row.applUserName),
      fieldRow('navigation.shipSupply.acceptor', row.accepter),
    ),
    fieldRow('navigation.shipSupply.shipNumber', row.shipSupplyNo, { ifMissing: '' }),
  ],
  state: (row) => fieldRow('zs.common.status', byLanguage(row.status, row.statusEn)),
  opens: 'NavigationInStoreDetail',
})
