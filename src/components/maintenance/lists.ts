import {
  maintainCheckedReport,
  maintainDeviceTimerInfo,
  maintainDeviceTimerUpdateHis,
  maintainWorkOrderPlan,
} from '../../api/maintenance'
import { ownCompany } from '../../app/account'
import {
  getCheckTypeFilterOptions,
  getStoredVesselFilterOptions,
  getVesselFilterOptions,
  getVesselRoleOptions,
} from '../../app/options'
import { open } from '../../app/visits'
import { t } from '../../i18n'
import { choices } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import { listOf } from '../common/lists/listOf'
import { fact, halves } from '../common/rows/fields'
import { inspectionRights, isWithFiller } from './inspections'
import { dueSign, peoplePicks, readingSign, workWayPick } from './rows'

/** The first entry of what these lists offer: aboard the user's own ship, ashore all of them. */
const firstShip = () => getStoredVesselFilterOptions()[0]?.value ?? ''

export const MaintainPlan = listOf({
  title: 'route.maintenancePlanList',
  ask: maintainWorkOrderPlan.getPlanPageByCondition,
  query: () => ({
    planQuery: '1',
    orderColunm: '',
    order: 'descending',
    ...ownCompany(),
    appType: 'app',
    searchKeyword: '',
    vesselId: firstShip(),
    orderType: '',
    deptId: '',
    deviceManagerId: '',
    workWayKey: '',
  }),
  filters: () => ({
    vesselId: getStoredVesselFilterOptions(),
    orderType: choices({ 'wb.common.warn': 'all', 'wb.common.allstatus': '' }),
  }),
  clears: { orderType: ['searchType'] },
  panel: () => ({ picks: [...peoplePicks(), workWayPick()] }),
  confirms: ({ orderType }) => ({ searchType: orderType }),
  search: 'wb.plan.message02',
  sign: dueSign,
  heading: (plan) => plan.deviceName,
  rows: (plan) => [
    fact('wb.plan.vesselName', plan.vesselName),
    fact('wb.plan.workOrderNo', plan.workOrderNo),
    ...halves(
      fact('wb.plan.deviceManager', plan.deviceManagerName, { none: '' }),
      fact('wb.plan.maintainPeriod', plan.maintainPeriod, { unit: plan.periodUnit }),
    ),
    fact('wb.plan.overhaulRunTime', plan.overhaulRunTime, { zero: '--', unit: plan.periodUnit }),
    ...halves(
      fact('wb.plan.lastFinishDate', plan.lastFinishDate, { none: '' }),
      fact('wb.plan.planDate', plan.planDate, { none: '' }),
    ),
  ],
  opens: 'MaintainPlanDetail',
})

export const MaintainDeviceTimer = listOf({
  title: 'wb.equipmentClock.deviceTimer',
  ask: maintainDeviceTimerInfo.getPageByCondition,
  query: () => ({
    orderColunm: 'deviceName',
    order: '',
    vesselId: firstShip(),
    searchKeyword: '',
    ...ownCompany(),
    principalId: '',
    ifWarn: '',
  }),
  filters: () => ({ vesselId: getVesselFilterOptions(), ifWarn: GLOBAL.isWarnStatusOption }),
  panel: () => ({
    picks: [
      {
        title: 'wb.plan.deviceManager',
        field: 'principalId',
        options: getVesselRoleOptions(ownCompany().compId),
      },
    ],
  }),
  confirms: ({ ifWarn }) => ({ ifWarn: ifWarn || '0' }),
  search: 'wb.equipmentClock.hint3',
  sign: readingSign,
  heading: (timer) => timer.deviceName,
  rows: (timer) =>
    halves(
      fact('wb.equipmentClock.equipmentSupervisor', timer.principalName),
      fact('wb.equipmentClock.startDate', timer.timerStartupDate, { none: '' }),
      fact('wb.equipmentClock.dateOfReading', timer.clockRecordDate),
      fact('wb.equipmentClock.cumulativeNum', timer.totalRunningTime),
      fact('wb.equipmentClock.dayHouses', timer.averageRunningTime),
      fact('wb.equipmentClock.warnCycle', timer.warnTime, { unit: t('common.day').trim() }),
    ),
})

export const MaintainUpdate = listOf({
  title: 'route.clockUpdateHistory',
  ask: maintainDeviceTimerUpdateHis.getReportPageByCondition,
  query: () => ({
    order: '',
    vesselId: firstShip(),
    searchKeyword: '',
    ...ownCompany(),
    timerId: '',
  }),
  filters: () => ({ vesselId: getVesselFilterOptions() }),
  search: 'wb.plan.message02',
  heading: (update) => update.deviceName,
  rows: (update) =>
    halves(
      fact('wb.timerHistory.equipmentSupervisor', update.principalName),
      fact('wb.timerHistory.addTime', update.operateTime, { none: '' }),
      fact('wb.timerHistory.operator', update.recordUserName),
      fact('wb.timerHistory.add', update.increaseRunningTime),
      fact('wb.timerHistory.date', update.clockRecordDate),
      fact('wb.timerHistory.average', update.averageRunningTime),
    ),
})

const mayInspect = () => inspectionRights().includes('inspectionReport.write')

/** The reports on inspections by checklist. */
export const MaintainCheck = listOf({
  title: 'route.inspectionReport',
  ask: maintainCheckedReport.getPageByCondition,
  query: () => ({
    orderColunm: '',
    order: 'descending',
    ...ownCompany(),
    appType: 'app',
    vesselId: getStoredVesselFilterOptions()[0]?.value,
    searchType: '1',
    checkTypeCode: '',
    statusFlag: '',
    fillerDutyId: '',
    fillStartDate: '',
    fillEndDate: '',
  }),
  filters: () => ({
    vesselId: getStoredVesselFilterOptions(),
    searchType: choices({ 'wb.report.pending': '1', 'wb.report.all': '' }),
    checkTypeCode: getCheckTypeFilterOptions(1, ownCompany().compId),
  }),
  panel: () => ({
    picks: [
      { title: 'wb.common.status', field: 'statusFlag', options: GLOBAL.checkStatusOption },
      {
        title: 'wb.inspection.fillerDutyName',
        field: 'fillerDutyId',
        options: getVesselRoleOptions(ownCompany().compId),
      },
    ],
    ranges: [{ title: 'wb.inspection.fillDate', from: 'fillStartDate', to: 'fillEndDate' }],
  }),
  search: 'wb.inspection.message10',
  heading: (report) => report.vesselName,
  rows: (report) =>
    halves(
      fact('wb.common.dept', report.deptName, { none: '' }),
      fact('wb.inspection.checkType', report.checkTypeName),
      fact('wb.inspection.reportCode', report.reportCode, { none: '' }),
      fact('wb.inspection.checkDate', report.checkDate),
      fact('wb.inspection.fillerDutyName', report.fillerDutyName),
      fact('wb.inspection.fillDate', report.fillDate),
    ),
  state: (report) => fact('wb.common.status', report.status),
  tap: ({ id, statusFlag }) =>
    open(mayInspect() && isWithFiller(statusFlag) ? 'MaintainCheckEdit' : 'MaintainCheckDetail', { id }),
  keptFor: ['MaintainCheckAdd', 'MaintainCheckEdit', 'MaintainCheckDetail'],
  action: () => mayInspect() && { text: 'button.add', run: () => open('MaintainCheckAdd') },
})
