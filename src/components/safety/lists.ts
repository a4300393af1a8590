import { IconAlertTriangle } from '@tabler/icons-vue'
import { defineComponent, h } from 'vue'
import {
  type AttendBoardInspectRecord,
  type DriverStatisticRow,
  type MonthlyShipInspectRecord,
  type OfficeSpaceInspectRecord,
  type SafetySystemRow,
  type SafetyTrainingPlanRow,
  type SafetyWorkPlanRecord,
  safetyAttendBoardInspectInfo,
  safetyDriverStatisticInfo,
  safetyMonthlyShipInspectInfo,
  safetyOfficeSpaceInspectInfo,
  safetySystemInfo,
  safetyTrainingPlanInfo,
  safetyTyphoonSupervision,
  safetyVehicleInspectInfo,
  safetyWorkPlanInfo,
  type TyphoonSupervisionRow,
  type VehicleInspectRecord,
} from '../../api/safety'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { moneyFormatFour } from '../../utils/money'
import { all, choices, filledBy, option } from '../../utils/options'
import { type ListEntry, listOf } from '../common/lists/listOf'
import TableList from '../common/lists/TableList.vue'
import type { Period } from '../common/lists/usePagedList'
import { thisYear } from '../common/lists/years'
import { type FieldRow, halves, known, labelled, priced, stateRow } from '../common/rows/fields'
import { deptChoices, shipChoices, statusChoices, usersCompany } from './choices'

/** A heading that says what it names, such as "年度：2026年". */
const headed = (label: string, value?: string | null, unit = '') =>
  `${labelled(label)}${value || '--'}${t(unit)}`.trim()
const remark = (row: { remark?: string | null }) => ({ label: 'safety.col.comment', value: row.remark })

export const SafeWorkList = listOf<SafetyWorkPlanRecord>({
  title: 'safety.title.safeWorkPlan',
  ask: safetyWorkPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: '' }),
  filters: () => ({
    planYear: filledBy(
      () => safetyWorkPlanInfo.getYearList(usersCompany()),
      ({ planYear }) => option(`${planYear}${t('safety.unit.year')}`.trim(), planYear),
      all('safety.common.allYears'),
    ),
  }),
  heading: (row) => headed('safety.col.year', row.planYear, 'safety.unit.year'),
  rows: (row) =>
    halves(
      { label: 'safety.col.orderNumber', value: row.planNo },
      { label: 'safety.col.creater', value: row.makeUser },
      { label: 'safety.col.setReportTime', value: row.fillDate },
      { label: 'safety.col.headCharge', value: row.generalPrincipal },
    ),
  opens: 'SafeWorkView',
})

/** The inspections of ships, offices and cars: all are filtered by their day. */
const dated = { startDate: '', endDate: '' }
const inspections = {
  panel: () => ({ ranges: [{ title: 'safety.common.checkDate', from: 'startDate', to: 'endDate' }] }),
  end: 'safety.message.finishedText',
}
const number = (row: { inspectNo?: string | null }) => ({
  label: 'safety.col.orderNumber',
  value: row.inspectNo,
})
const inspectedOn = (row: { inspectDate?: string | null }) => ({
  label: 'safety.col.checkDate',
  value: row.inspectDate,
})
const status = (row: MonthlyShipInspectRecord | OfficeSpaceInspectRecord) => ({
  label: 'safety.col.status',
  value: byLanguage(row.status, row.statusEn),
})
const ship = (row: MonthlyShipInspectRecord | AttendBoardInspectRecord) => ({
  label: 'safety.col.shipName',
  value: byLanguage(row.vesselName, row.vesselNameEn),
})

export const MonthCheckList = listOf<MonthlyShipInspectRecord>({
  ...inspections,
  title: 'safety.title.monthCheck',
  ask: safetyMonthlyShipInspectInfo.getPageByCondition,
  query: () => ({
    ...usersCompany(),
    ...dated,
    vesselId: '',
    statusFlag: '',
    orderColunm: 'inspectDate',
    order: 'Desc',
  }),
  filters: () => ({
    vesselId: shipChoices(),
    statusFlag: statusChoices(safetyMonthlyShipInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) =>
    halves(
      ship(row),
      number(row),
      { label: 'safety.col.checkPerson', value: row.reporter },
      inspectedOn(row),
    ),
  state: status,
  opens: 'MonthCheckView',
})

export const InBoardList = listOf<AttendBoardInspectRecord>({
  ...inspections,
  title: 'safety.title.inBoardCheck',
  ask: safetyAttendBoardInspectInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), ...dated, statusFlagArr: '1', vesselId: '', statusFlag: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    vesselId: shipChoices(),
    statusFlag: statusChoices(safetyAttendBoardInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) => [
    ...halves(
      ship(row),
      number(row),
      { label: 'safety.col.addReportPerson', value: row.reporter },
      { label: 'safety.col.visitShipPerson', value: row.visitShipPerson },
    ),
    inspectedOn(row),
  ],
  // A closed one needs nobody any more.
  state: (row) => ({
    ...stateRow('safety.col.status', row),
    empty: '',
    state: String(row.statusFlag) === '13' ? undefined : 'flow',
  }),
  opens: 'InBoardView',
})

export const OfficeList = listOf<OfficeSpaceInspectRecord>({
  ...inspections,
  title: 'safety.title.officeSpaceCheck',
  ask: safetyOfficeSpaceInspectInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), ...dated, inspectTypeId: '', statusFlag: '' }),
  filters: () => ({
    inspectTypeId: choices({
      'safety.common.allType': '',
      'safety.common.securityCheck': 'AB',
      'safety.common.fireControlCheck': 'XG',
      'safety.common.officeSpaceCheck': 'BG',
    }),
    statusFlag: statusChoices(safetyOfficeSpaceInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) =>
    halves(
      { label: 'safety.col.checkType', value: row.inspectType },
      number(row),
      { label: 'safety.col.checkPerson', value: row.rummager },
      inspectedOn(row),
    ),
  state: status,
  opens: 'OfficeView',
})

const cars: ListEntry<VehicleInspectRecord> = {
  ...inspections,
  title: 'safety.title.carSafeCheck',
  ask: safetyVehicleInspectInfo.getPageByCondition,
  query: () => ({
    ...usersCompany(),
    ...dated,
    inspectDepartmentId: '',
    orderColunm: 'inspectMonth',
    order: 'Desc',
  }),
  filters: () => ({ inspectDepartmentId: deptChoices() }),
  heading: (row) => headed('safety.col.checkMonth', row.inspectMonth),
  rows: (row) =>
    halves(
      number(row),
      { label: 'safety.col.checkPerson', value: row.rummager },
      { label: 'safety.col.checkDept', value: row.inspectDepartment },
      inspectedOn(row),
    ),
  opens: 'CarView',
}
/** The inspections of cars lead to those who drive them. */
export const CarList = defineComponent({
  keptFor: ['CarView'],
  render: () =>
    h(
      TableList<VehicleInspectRecord, undefined>,
      { entry: cars },
      { right: () => h('button', { onClick: () => open('DriverList') }, t('safety.col.driverStatistics')) },
    ),
})

export const DriverList = listOf<DriverStatisticRow>({
  title: 'safety.title.driverStatistics',
  ask: safetyDriverStatisticInfo.getPageByCondition,
  query: usersCompany,
  end: 'safety.message.finishedText',
  heading: (row) => row.driverName,
  sign: (row) =>
    Number(row.overdueFlag) === 1
      ? { icon: IconAlertTriangle, says: 'crewManage.crews.overDate' }
      : undefined,
  rows: (row) => [
    ...halves(
      { label: 'safety.col.birthday', value: row.birthday },
      { label: 'safety.col.receiveLicenseTime', value: row.firstDrivingLicenseTime },
      { label: 'safety.col.allowCarType', value: row.quasiDrivingType },
      { label: 'safety.col.effectiveDate', value: row.effectiveDate },
    ),
    { label: 'safety.col.licenseNumber', value: row.licenseNumber },
    ...halves(
      { label: 'safety.col.allowTime', value: row.privilegedTime },
      { label: 'safety.col.file', files: row.appendixIds },
    ),
    remark(row),
  ],
})

export const SafeSystemList = listOf<SafetySystemRow>({
  title: 'safety.title.safeSystem',
  ask: safetySystemInfo.getPageByCondition,
  query: () => ({
    ...usersCompany(),
    deptId: '',
    issueStartDate: '',
    issueEndDate: '',
    reviseStartDate: '',
    reviseEndDate: '',
  }),
  filters: () => ({ deptId: deptChoices() }),
  panel: () => ({
    ranges: [
      { title: 'safety.common.publishDate', from: 'issueStartDate', to: 'issueEndDate' },
      { title: 'safety.common.reviseDate', from: 'reviseStartDate', to: 'reviseEndDate' },
    ],
  }),
  end: 'safety.message.finishedText',
  heading: (row) => row.systemName,
  rows: (row) => [
    ...halves(
      { label: 'safety.col.systemNumber', value: row.systemNo },
      { label: 'safety.col.formulate', value: byLanguage(row.deptName, row.deptNameEn) },
      { label: 'safety.col.publishData', value: row.issueDate },
      { label: 'safety.col.reviseData', value: row.reviseDate },
    ),
    { label: 'safety.col.revise', files: row.appendixIds, filesTitle: 'safety.col.revise' },
    remark(row),
  ],
})

const year: Period = { by: 'year', title: (chosen) => labelled('safety.col.year') + chosen }

function budget({ estimatedCost, money }: SafetyTrainingPlanRow): FieldRow {
  const label = 'safety.col.money'
  if (Number(money ?? 1) === 0) return known(label, estimatedCost)
  if (!Number(estimatedCost)) return { label, value: 0 }
  return { label, value: moneyFormatFour(estimatedCost), unit: t('safety.unit.money').trim() }
}

export const SafeTrainList = listOf<SafetyTrainingPlanRow>({
  title: 'safety.title.safeTrainPlan',
  ask: safetyTrainingPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: thisYear() }),
  filters: () => ({ planYear: year }),
  heading: (row) => row.trainingProject,
  rows: (row) => [
    ...halves(
      { label: 'safety.col.trainObject', value: row.trainingObjects },
      priced('safety.col.trainClassTime', row.trainingHours, t('safety.unit.hour').trim()),
      { label: 'safety.col.trainTime', value: row.trainingTime },
      { label: 'safety.col.trainPlace', value: row.trainingPlace },
      budget(row),
      { label: 'safety.col.trainType', value: row.trainingWay },
    ),
    { label: 'safety.col.trainDeptOrPerson', value: row.trainingInstitution },
    remark(row),
  ],
})

export const TyphoonList = listOf<TyphoonSupervisionRow>({
  title: 'safety.title.typhoonSupervise',
  ask: safetyTyphoonSupervision.getPageByCondition,
  query: () => ({ ...usersCompany(), supervisionYear: thisYear() }),
  filters: () => ({ supervisionYear: year }),
  heading: (row) => headed('safety.col.typhoonName', row.typhoonName),
  rows: (row) => [
    { label: 'safety.col.month', value: row.supervisionMonth },
    { label: 'safety.col.influenceShip', value: row.effectsShip },
    { label: 'safety.col.measures', value: row.takeSteps },
    remark(row),
    { label: 'safety.col.information', files: row.appendixIds, filesTitle: 'safety.col.information' },
  ],
})
