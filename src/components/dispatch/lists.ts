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
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import {
  all,
  filledBy,
  getNavigationApplyStatusOptions,
  getNavigationHandleOptions,
  getShipDeptOptions,
  getShipSupplyInStoreStatusOptions,
  getStatusOptions,
  getUserVesselOptions,
  option,
  ownCompany,
} from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { type FieldRow, halves, known, labelled, sent, stateRow } from '../common/rows/fields'
import { tonnes } from './tonnes'

/** What every list of dispatching sends, most of it without ever filtering by it. */
const query = () => ({
  ...ownCompany(),
  statusFlag: '',
  startDate: '',
  endDate: '',
  searchKeyword: '',
  orderColumn: '',
})
const voyages = () => ({ ...query(), vesselId: '', statusFlagArr: '' })

const warning = { icon: IconAlertTriangle, says: 'wb.common.warn' }

export const ShipSchedulingList = listOf({
  title: 'dispatch.title.shipScheduling',
  ask: dispatchShipSchedulPlanInfo.getPageByCondition,
  query: () => ({ ...query(), statusFlagArr: '1', makeMonthStart: '', makeMonthEnd: '' }),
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
  sign: ({ warnFlag }) => (warnFlag === '1' ? warning : undefined),
  heading: (row) => labelled('dispatch.shipScheduling.makeMonth') + (row.makeMonth ?? ''),
  rows: (row) => [
    { label: 'dispatch.shipScheduling.powerPlant', value: row.content },
    ...halves(known('dispatch.shipScheduling.voyageCapacityTotal', row.voyageCapacityTotal), {
      label: 'dispatch.shipScheduling.makeUser',
      value: row.makeUser,
    }),
    { label: 'dispatch.shipScheduling.makeDate', value: row.makeDate },
  ],
  state: (row) => stateRow('dispatch.shipScheduling.status', row),
  opens: 'ShipSchedulingDetail',
  args: ({ planId }) => ({ id: planId }),
})

export const VoyageInstructionList = listOf({
  title: 'dispatch.title.voyageInstruction',
  ask: dispatchVoyageCommandInfo.getPageByCondition,
  query: voyages,
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getStatusOptions(dispatchVoyageCommandInfo.getStatusList),
  }),
  panel: () => ({
    ranges: [{ title: 'dispatch.voyageInstruction.makeDate', from: 'startDate', to: 'endDate' }],
  }),
  heading: (row) => labelled('dispatch.voyageInstruction.voyNo') + (row.voyNo ?? ''),
  rows: (row) => [
    ...halves(
      known('dispatch.voyageInstruction.vesselName', row.vesselName),
      known('dispatch.voyageInstruction.makeDate', row.makeDate),
    ),
    known('dispatch.voyageInstruction.goodsName', row.goodsName),
  ],
  state: (row) => known('dispatch.voyageInstruction.status', row.status),
  opens: 'VoyageInstructionDetail',
})

export const LogbookList = listOf({
  title: 'dispatch.title.logbook',
  ask: dispatchLogAbstractInfo.getPageByCondition,
  query: voyages,
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getStatusOptions(dispatchLogAbstractInfo.getStatusList),
  }),
  heading: (row) => labelled('dispatch.logbook.voyageNo') + (row.voyNo ?? ''),
  rows: (row) => [
    ...halves(
      known('dispatch.logbook.shipName', row.vesselName),
      tonnes('dispatch.logbook.ladingBill', row.billOfLad),
      tonnes('dispatch.logbook.profitAndLoss', row.profitAndLossTon),
      known('dispatch.logbook.makePeople', row.makeUser),
    ),
    known('dispatch.logbook.makeDate', row.makeDate),
  ],
  state: (row) => stateRow('dispatch.logbook.status', row),
  opens: 'LogbookDetail',
})

export const DynamicList = listOf({
  title: 'dispatch.title.dynamic',
  ask: dispatchDynamicReportInfo.getPageByCondition,
  query: () => ({ ...voyages(), billTypeId: '', vesselStatusFlag: '' }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    billTypeId: filledBy(
      () => dispatchDynamicReportInfo.getBillTypeList(ownCompany()),
      (type) => option(byLanguage(type.billName, type.billNameEn), type.billTypeId),
      all('dispatch.common.allReportType'),
    ),
    statusFlag: getStatusOptions(dispatchDynamicReportInfo.getStatusList),
  }),
  heading: (row) => row.vesselName,
  badge: (row) => (row.billName === '特殊情况报' ? t('dispatch.dynamic.special') : ''),
  rows: (row) =>
    halves(
      known('dispatch.dynamic.reportType', byLanguage(row.billName, row.billNameEn)),
      known('dispatch.dynamic.shipStatus', byLanguage(row.vesselStatus, row.vesselStatusEn)),
      known('dispatch.dynamic.voyageNo', row.voyageNo),
      known('dispatch.dynamic.reportDate', row.reportDate),
      known('dispatch.dynamic.reportPeople', row.reportUser),
    ),
  state: (row) => stateRow('dispatch.dynamic.status', row),
  opens: 'DynamicDetail',
  args: ({ id, billName }) => ({ id, billName }),
})

export const MinutedList = listOf({
  title: 'dispatch.title.minuted',
  ask: dispatchMeetingRecordInfo.getPageByCondition,
  query,
  panel: () => ({ ranges: [{ title: 'dispatch.minuted.recordDate', from: 'startDate', to: 'endDate' }] }),
  // Minutes without a theme leave its line blank.
  heading: (row) => row.meetingTheme || ' ',
  rows: (row) => [
    ...halves(
      known('dispatch.minuted.meetingNo', row.meetingNo),
      known('dispatch.minuted.host', row.hostUser),
    ),
    known('dispatch.minuted.meetingPlace', row.meetingPlace),
    ...halves(
      known('dispatch.minuted.recorder', row.noteUser),
      known('dispatch.minuted.recordDate', row.recordDate),
    ),
  ],
  state: (row) => stateRow('dispatch.minuted.status', row),
  opens: 'MinutedDetail',
})

export const DomesticTradeCharteringList = listOf({
  title: 'dispatch.title.domesticTradeChartering',
  ask: dispatchTradeRentShipStatisticsInfo.getPageByCondition,
  query: () => ({}),
  sign: ({ sta }) => (sta === 'dangerChange' ? warning : undefined),
  heading: (row) => labelled('dispatch.domesticTradeChartering.year') + (row.year ?? ''),
  rows: (row) => [
    known('dispatch.domesticTradeChartering.shipCompany', row.content),
    ...halves(
      known('dispatch.domesticTradeChartering.makePeople', row.makeUser),
      known('dispatch.domesticTradeChartering.makeDate', row.makeDate),
    ),
  ],
  opens: 'DomesticTradeCharteringDetail',
})

export const PortInfoAndFreighTrateList = listOf({
  title: 'dispatch.title.portInfoAndFreighTrate',
  ask: dispatchPortFreightRateStatisticsInfo.getPageByCondition,
  query: () => ({ ...query(), startMonth: '', endMonth: '' }),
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
  heading: (row) => labelled('dispatch.portInfoAndFreighTrate.month') + (row.makeMonth ?? ''),
  rows: (row) => [
    known('dispatch.portInfoAndFreighTrate.name', row.content),
    ...halves(
      known('dispatch.shipScheduling.makeUser', row.makeUser),
      known('dispatch.shipScheduling.makeDate', row.makeDate),
    ),
  ],
  opens: 'PortInfoAndFreighTrateDetail',
})

/** The panel of both lists of navigation supplies: a department aboard, and days under a heading of their own. */
const shipPanel = (title: string) => ({
  picks: [{ title: 'navigation.shipSupply.dept', field: 'deptId', options: getShipDeptOptions() }],
  ranges: [{ title, from: 'applStartDate', to: 'applEndDate' }],
})
/** The state of its approval while there is one, else its own. Neither stands out here. */
const plainState = (label: string, row: Parameters<typeof stateRow>[1], own?: string | null): FieldRow => ({
  label,
  value: stateRow(label, row, own).value,
})

export const NavigationApply = listOf({
  title: 'route.navigationSpplication',
  ask: navigationApplyPur.getPageBy,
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
  panel: () => shipPanel('waste.wasteApply.applyDate'),
  heading: (row) => row.title,
  rows: (row) => [
    ...halves(
      sent('cg.applydetails.vesselName', row.vesselName),
      sent('waste.common.oddnumbers', row.applNo),
      known('waste.wasteApply.applicant', row.applUserName),
      known('waste.wasteApply.applyDate', row.applOperateDate),
    ),
    known('cg.pSparepart.sparepartList.sparepartContent', row.applContent),
  ],
  state: (row) => plainState('common.status', row, byLanguage(row.statusValue, row.statusValueEn)),
  opens: 'NavigationApplyDetail',
  args: ({ applId }) => ({ id: applId }),
})

export const NavigationInStore = listOf({
  title: 'route.navigationSupply',
  ask: navigationShipSupplyInfo.getPageBy,
  // The days of the panel are sent once it has been confirmed.
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    queryStatusFlag: '',
    deptId: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    queryStatusFlag: getShipSupplyInStoreStatusOptions(),
  }),
  panel: () => shipPanel('供船时间'),
  heading: (row) => labelled('navigation.shipSupply.shipContent') + (row.shipSupplyContent || '--'),
  rows: (row) => [
    ...halves(
      sent('navigation.shipSupply.shipName', row.vesselName),
      known('navigation.shipSupply.shipDate', row.shipSupplyDate),
      known('waste.wasteApply.applicant', row.applUserName),
      known('navigation.shipSupply.acceptor', row.accepter),
    ),
    sent('navigation.shipSupply.shipNumber', row.shipSupplyNo),
  ],
  state: (row) => known('zs.common.status', byLanguage(row.status, row.statusEn)),
  opens: 'NavigationInStoreDetail',
})
