import {
  maintainDeviceTimerInfo,
  maintainDeviceTimerUpdateHis,
  maintainWorkOrderPlan,
} from '../../api/maintenance'
import { t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import {
  choices,
  getStoredVesselFilterOptions,
  getVesselFilterOptions,
  getVesselRoleOptions,
  ownCompany,
} from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, known, sent } from '../common/rows/fields'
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
    { label: 'wb.plan.vesselName', value: plan.vesselName },
    { label: 'wb.plan.workOrderNo', value: plan.workOrderNo },
    ...halves(sent('wb.plan.deviceManager', plan.deviceManagerName), {
      label: 'wb.plan.maintainPeriod',
      value: plan.maintainPeriod,
      unit: plan.periodUnit,
    }),
    { ...known('wb.plan.overhaulRunTime', plan.overhaulRunTime), unit: plan.periodUnit },
    ...halves(sent('wb.plan.lastFinishDate', plan.lastFinishDate), sent('wb.plan.planDate', plan.planDate)),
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
      { label: 'wb.equipmentClock.equipmentSupervisor', value: timer.principalName },
      sent('wb.equipmentClock.startDate', timer.timerStartupDate),
      { label: 'wb.equipmentClock.dateOfReading', value: timer.clockRecordDate },
      { label: 'wb.equipmentClock.cumulativeNum', value: timer.totalRunningTime },
      { label: 'wb.equipmentClock.dayHouses', value: timer.averageRunningTime },
      { label: 'wb.equipmentClock.warnCycle', value: timer.warnTime, unit: t('common.day').trim() },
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
      { label: 'wb.timerHistory.equipmentSupervisor', value: update.principalName },
      sent('wb.timerHistory.addTime', update.operateTime),
      { label: 'wb.timerHistory.operator', value: update.recordUserName },
      { label: 'wb.timerHistory.add', value: update.increaseRunningTime },
      { label: 'wb.timerHistory.date', value: update.clockRecordDate },
      { label: 'wb.timerHistory.average', value: update.averageRunningTime },
    ),
})
