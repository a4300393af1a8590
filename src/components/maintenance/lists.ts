import {
  maintainCheckedReport,
  maintainDeviceTimerInfo,
  maintainDeviceTimerUpdateHis,
  maintainWorkOrderPlan,
} from '../../api/maintenance'
import { ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import {
  getCheckTypeFilterOptions,
  getStoredVesselFilterOptions,
  getVesselFilterOptions,
  getVesselRoleOptions,
} from '../../app/options'
import { t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { choices } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import { fieldRow, halfRows } from '../common/rows/fields'
import { inspectionRights, isEditable } from './inspections'
import { dueIcon, peoplePicks, readingIcon, workWayPick } from './rows'

/** The initial ship filter: the user's own ship on a ship account, all ships on a shore account. */
const firstShip = () => getStoredVesselFilterOptions()[0]?.value ?? ''

export const MaintainPlan = defineList({
  title: 'route.maintenancePlanList',
  load: maintainWorkOrderPlan.getPlanPageByCondition,
  query: () => ({
    planQuery: '1',
    orderColunm: '',
    order: 'descending',
    ...ownCompany(),
    appType: 'app',
    searchKeyword: '',
    vesselId: firstShip(),
    orderType: '',
    searchType: undefined,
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
  fieldsOnConfirm: ({ orderType }) => ({ searchType: orderType }),
  search: 'wb.plan.message02',
  icon: dueIcon,
  heading: (plan) => plan.deviceName,
  rows: (plan) => [
    fieldRow('wb.plan.vesselName', plan.vesselName),
    fieldRow('wb.plan.workOrderNo', plan.workOrderNo),
    ...halfRows(
      fieldRow('wb.plan.deviceManager', plan.deviceManagerName, { ifMissing: '' }),
      fieldRow('wb.plan.maintainPeriod', plan.maintainPeriod, { unit: plan.periodUnit }),
    ),
    fieldRow('wb.plan.overhaulRunTime', plan.overhaulRunTime, { ifZero: '--', unit: plan.periodUnit }),
    ...halfRows(
      fieldRow('wb.plan.lastFinishDate', plan.lastFinishDate, { ifMissing: '' }),
      fieldRow('wb.plan.planDate', plan.planDate, { ifMissing: '' }),
    ),
  ],
  opens: 'MaintainPlanDetail',
})

export const MaintainDeviceTimer = defineList({
  title: 'wb.equipmentClock.deviceTimer',
  load: maintainDeviceTimerInfo.getPageByCondition,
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
  fieldsOnConfirm: ({ ifWarn }) => ({ ifWarn: ifWarn || '0' }),
  search: 'wb.equipmentClock.hint3',
  icon: readingIcon,
  heading: (timer) => timer.deviceName,
  rows: (timer) =>
    halfRows(
      fieldRow('wb.equipmentClock.equipmentSupervisor', timer.principalName),
      fieldRow('wb.equipmentClock.startDate', timer.timerStartupDate, { ifMissing: '' }),
      fieldRow('wb.equipmentClock.dateOfReading', timer.clockRecordDate),
      fieldRow('wb.equipmentClock.cumulativeNum', timer.totalRunningTime),
      fieldRow('wb.equipmentClock.dayHouses', timer.averageRunningTime),
      fieldRow('wb.equipmentClock.warnCycle', timer.warnTime, { unit: t('common.day').trim() }),
    ),
})

export const MaintainUpdate = defineList({
  title: 'route.clockUpdateHistory',
  load: maintainDeviceTimerUpdateHis.getReportPageByCondition,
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
    halfRows(
      fieldRow('wb.timerHistory.equipmentSupervisor', update.principalName),
      fieldRow('wb.timerHistory.addTime', update.operateTime, { ifMissing: '' }),
      fieldRow('wb.timerHistory.operator', update.recordUserName),
      fieldRow('wb.timerHistory.add', update.increaseRunningTime),
      fieldRow('wb.timerHistory.date', update.clockRecordDate),
      fieldRow('wb.timerHistory.average', update.averageRunningTime),
    ),
})

const canWriteReports = () => inspectionRights().includes('inspectionReport.write')

export const MaintainCheck = defineList({
  title: 'route.inspectionReport',
  load: maintainCheckedReport.getPageByCondition,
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
    halfRows(
      fieldRow('wb.common.dept', report.deptName, { ifMissing: '' }),
      fieldRow('wb.inspection.checkType', report.checkTypeName),
      fieldRow('wb.inspection.reportCode', report.reportCode, { ifMissing: '' }),
      fieldRow('wb.inspection.checkDate', report.checkDate),
      fieldRow('wb.inspection.fillerDutyName', report.fillerDutyName),
      fieldRow('wb.inspection.fillDate', report.fillDate),
    ),
  state: (report) => fieldRow('wb.common.status', report.status),
  onTap: ({ id, statusFlag }) =>
    openScreen(canWriteReports() && isEditable(statusFlag) ? 'MaintainCheckEdit' : 'MaintainCheckDetail', {
      id,
    }),
  keepAliveFor: ['MaintainCheckAdd', 'MaintainCheckEdit', 'MaintainCheckDetail'],
  action: () => canWriteReports() && { text: 'button.add', run: () => openScreen('MaintainCheckAdd') },
})
