import { IconAlertTriangle } from '@tabler/icons-vue'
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
import { getUserVesselOptions } from '../../app/options'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import { all, choices, filledBy, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import { figureOf, moneyFormatFour } from '../../utils/money'
import { listOf } from '../common/lists/listOf'
import type { Period } from '../common/lists/usePagedList'
import { thisYear } from '../common/lists/years'
import {
  attached,
  type FieldRow,
  fact,
  halves,
  headed,
  labelled,
  priced,
  stateRow,
} from '../common/rows/fields'
import { deptChoices, statusChoices, usersCompany } from './choices'

const remark = (row: { remark?: string | null }) => fact('safety.col.comment', row.remark)

export const SafeWorkList = listOf<SafetyWorkPlanRecord>({
  title: 'safety.title.safeWorkPlan',
  ask: safetyWorkPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: '' }),
  filters: () => ({
    planYear: filledBy(
      () => safetyWorkPlanInfo.getYearList(usersCompany()),
      ({ planYear }) => option(planYear && `${planYear}${t('safety.unit.year')}`.trim(), planYear),
      all('safety.common.allYears'),
    ),
  }),
  heading: (row) => headed('safety.col.year', row.planYear && row.planYear + t('safety.unit.year')),
  rows: (row) =>
    halves(
      fact('safety.col.orderNumber', row.planNo),
      fact('safety.col.creater', row.makeUser),
      fact('safety.col.setReportTime', row.fillDate),
      fact('safety.col.headCharge', row.generalPrincipal),
    ),
  opens: 'SafeWorkView',
})

/** The inspections of ships, offices and cars: all are filtered by their day. */
const dated = { startDate: '', endDate: '' }
const inspections = {
  panel: () => ({ ranges: [{ title: 'safety.common.checkDate', from: 'startDate', to: 'endDate' }] }),
  end: 'safety.message.finishedText',
}
const number = (row: { inspectNo?: string | null }) => fact('safety.col.orderNumber', row.inspectNo)
const inspectedOn = (row: { inspectDate?: string | null }) => fact('safety.col.checkDate', row.inspectDate)
const status = (row: MonthlyShipInspectRecord | OfficeSpaceInspectRecord) =>
  fact('safety.col.status', byLanguage(row.status, row.statusEn))
const ship = (row: MonthlyShipInspectRecord | AttendBoardInspectRecord) =>
  fact('safety.col.shipName', byLanguage(row.vesselName, row.vesselNameEn))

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
    vesselId: getUserVesselOptions(),
    statusFlag: statusChoices(safetyMonthlyShipInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) =>
    halves(ship(row), number(row), fact('safety.col.checkPerson', row.reporter), inspectedOn(row)),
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
    vesselId: getUserVesselOptions(),
    statusFlag: statusChoices(safetyAttendBoardInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) => [
    ...halves(
      ship(row),
      number(row),
      fact('safety.col.addReportPerson', row.reporter),
      fact('safety.col.visitShipPerson', row.visitShipPerson),
    ),
    inspectedOn(row),
  ],
  // A closed one needs nobody any more.
  state: (row) => ({
    ...stateRow('safety.col.status', row),
    none: '',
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
      fact('safety.col.checkType', row.inspectType),
      number(row),
      fact('safety.col.checkPerson', row.rummager),
      inspectedOn(row),
    ),
  state: status,
  opens: 'OfficeView',
})

/** The inspections of cars lead to those who drive them. */
export const CarList = listOf<VehicleInspectRecord>({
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
      fact('safety.col.checkPerson', row.rummager),
      fact('safety.col.checkDept', row.inspectDepartment),
      inspectedOn(row),
    ),
  opens: 'CarView',
  action: () => ({ text: 'safety.col.driverStatistics', run: () => open('DriverList') }),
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
      fact('safety.col.birthday', row.birthday),
      fact('safety.col.receiveLicenseTime', row.firstDrivingLicenseTime),
      fact('safety.col.allowCarType', row.quasiDrivingType),
      fact('safety.col.effectiveDate', row.effectiveDate),
    ),
    fact('safety.col.licenseNumber', row.licenseNumber),
    ...halves(fact('safety.col.allowTime', row.privilegedTime), attached('safety.col.file', row.appendixIds)),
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
      fact('safety.col.systemNumber', row.systemNo),
      fact('safety.col.formulate', byLanguage(row.deptName, row.deptNameEn)),
      fact('safety.col.publishData', row.issueDate),
      fact('safety.col.reviseData', row.reviseDate),
    ),
    attached('safety.col.revise', row.appendixIds, { title: 'safety.col.revise' }),
    remark(row),
  ],
})

const year: Period = {
  by: 'year',
  title: (chosen) => labelled('safety.col.year') + chosen,
  until: '2050-12-31',
}

function budget({ estimatedCost, money }: SafetyTrainingPlanRow): FieldRow {
  const label = 'safety.col.money'
  if (Number(money ?? 1) === 0) return fact(label, estimatedCost, { zero: '--' })
  if (!figureOf(estimatedCost)) return fact(label, 0)
  return fact(label, moneyFormatFour(estimatedCost), { unit: t('safety.unit.money').trim() })
}

export const SafeTrainList = listOf<SafetyTrainingPlanRow>({
  title: 'safety.title.safeTrainPlan',
  ask: safetyTrainingPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: thisYear() }),
  filters: () => ({ planYear: year }),
  heading: (row) => row.trainingProject,
  rows: (row) => [
    ...halves(
      fact('safety.col.trainObject', row.trainingObjects),
      priced('safety.col.trainClassTime', row.trainingHours, t('safety.unit.hour').trim()),
      fact('safety.col.trainTime', row.trainingTime),
      fact('safety.col.trainPlace', row.trainingPlace),
      budget(row),
      fact('safety.col.trainType', row.trainingWay),
    ),
    fact('safety.col.trainDeptOrPerson', row.trainingInstitution),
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
    fact('safety.col.month', row.supervisionMonth),
    fact('safety.col.influenceShip', row.effectsShip),
    fact('safety.col.measures', row.takeSteps),
    remark(row),
    attached('safety.col.information', row.appendixIds, { title: 'safety.col.information' }),
  ],
})
