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
import { all, filledBy, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import { listOf } from '../common/lists/listOf'
import { type FieldRow, fact, halves, headed, stateRow } from '../common/rows/fields'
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
  heading: (row) => headed('dispatch.shipScheduling.makeMonth', row.makeMonth),
  rows: (row) => [
    fact('dispatch.shipScheduling.powerPlant', row.content),
    ...halves(
      fact('dispatch.shipScheduling.voyageCapacityTotal', row.voyageCapacityTotal, { zero: '--' }),
      fact('dispatch.shipScheduling.makeUser', row.makeUser),
    ),
    fact('dispatch.shipScheduling.makeDate', row.makeDate),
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
  heading: (row) => headed('dispatch.voyageInstruction.voyNo', row.voyNo),
  rows: (row) => [
    ...halves(
      fact('dispatch.voyageInstruction.vesselName', row.vesselName),
      fact('dispatch.voyageInstruction.makeDate', row.makeDate),
    ),
    fact('dispatch.voyageInstruction.goodsName', row.goodsName),
  ],
  state: (row) => fact('dispatch.voyageInstruction.status', row.status),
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
  heading: (row) => headed('dispatch.logbook.voyageNo', row.voyNo),
  rows: (row) => [
    ...halves(
      fact('dispatch.logbook.shipName', row.vesselName),
      tonnes('dispatch.logbook.ladingBill', row.billOfLad),
      tonnes('dispatch.logbook.profitAndLoss', row.profitAndLossTon),
      fact('dispatch.logbook.makePeople', row.makeUser),
    ),
    fact('dispatch.logbook.makeDate', row.makeDate),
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
      fact('dispatch.dynamic.reportType', byLanguage(row.billName, row.billNameEn)),
      fact('dispatch.dynamic.shipStatus', byLanguage(row.vesselStatus, row.vesselStatusEn)),
      fact('dispatch.dynamic.voyageNo', row.voyageNo),
      fact('dispatch.dynamic.reportDate', row.reportDate),
      fact('dispatch.dynamic.reportPeople', row.reportUser),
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
  heading: (row) => row.meetingTheme,
  rows: (row) => [
    ...halves(fact('dispatch.minuted.meetingNo', row.meetingNo), fact('dispatch.minuted.host', row.hostUser)),
    fact('dispatch.minuted.meetingPlace', row.meetingPlace),
    ...halves(
      fact('dispatch.minuted.recorder', row.noteUser),
      fact('dispatch.minuted.recordDate', row.recordDate),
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
  heading: (row) => headed('dispatch.domesticTradeChartering.year', row.year),
  rows: (row) => [
    fact('dispatch.domesticTradeChartering.shipCompany', row.content),
    ...halves(
      fact('dispatch.domesticTradeChartering.makePeople', row.makeUser),
      fact('dispatch.domesticTradeChartering.makeDate', row.makeDate),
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
  heading: (row) => headed('dispatch.portInfoAndFreighTrate.month', row.makeMonth),
  rows: (row) => [
    fact('dispatch.portInfoAndFreighTrate.name', row.content),
    ...halves(
      fact('dispatch.shipScheduling.makeUser', row.makeUser),
      fact('dispatch.shipScheduling.makeDate', row.makeDate),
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
const plainState = (label: string, row: Parameters<typeof stateRow>[1], own?: string | null): FieldRow =>
  fact(label, stateRow(label, row, own).value)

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
  panel: () => shipPanel('cg.applydetails.applOperateDate'),
  heading: (row) => row.title,
  rows: (row) => [
    ...halves(
      fact('cg.applydetails.vesselName', row.vesselName, { none: '' }),
      fact('waste.common.oddnumbers', row.applNo, { none: '' }),
      fact('waste.wasteApply.applicant', row.applUserName),
      fact('cg.applydetails.applOperateDate', row.applOperateDate),
    ),
    fact('cg.pSparepart.sparepartList.sparepartContent', row.applContent),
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
  heading: (row) => headed('navigation.shipSupply.shipContent', row.shipSupplyContent),
  rows: (row) => [
    ...halves(
      fact('navigation.shipSupply.shipName', row.vesselName, { none: '' }),
      fact('navigation.shipSupply.shipDate', row.shipSupplyDate),
      fact('waste.wasteApply.applicant', row.applUserName),
      fact('navigation.shipSupply.acceptor', row.accepter),
    ),
    fact('navigation.shipSupply.shipNumber', row.shipSupplyNo, { none: '' }),
  ],
  state: (row) => fact('zs.common.status', byLanguage(row.status, row.statusEn)),
  opens: 'NavigationInStoreDetail',
})
