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
import { openScreen } from '../../app/navigation'
import { getUserVesselOptions } from '../../app/options'
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { figureOf, moneyFormatFour } from '../../utils/money'
import { allOption, choices, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { PeriodFilter } from '../common/lists/usePagedList'
import { thisYear } from '../common/lists/years'
import {
  type FieldRow,
  fieldRow,
  filesRow,
  halfRows,
  labelledHeading,
  priceRow,
  stateRow,
  withColon,
} from '../common/rows/fields'
import { deptChoices, statusChoices, usersCompany } from './choices'

const remark = (row: { remark?: string | null }) => fieldRow('safety.col.comment', row.remark)

export const SafeWorkList = defineList<SafetyWorkPlanRecord>({
  title: 'safety.title.safeWorkPlan',
  load: safetyWorkPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: '' }),
  filters: () => ({
    planYear: loadOptions(
      () => safetyWorkPlanInfo.getYearList(usersCompany()),
      ({ planYear }) => option(planYear && `${planYear}${t('safety.unit.year')}`.trim(), planYear),
      allOption('safety.common.allYears'),
    ),
  }),
  heading: (row) => labelledHeading('safety.col.year', row.planYear && row.planYear + t('safety.unit.year')),
  rows: (row) =>
    halfRows(
      fieldRow('safety.col.orderNumber', row.planNo),
      fieldRow('safety.col.creater', row.makeUser),
      fieldRow('safety.col.setReportTime', row.fillDate),
      fieldRow('safety.col.headCharge', row.generalPrincipal),
    ),
  opens: 'SafeWorkView',
})

/** The inspections of ships, offices and cars: all are filtered by their day. */
const dated = { startDate: '', endDate: '' }
const inspections = {
  panel: () => ({ ranges: [{ title: 'safety.common.checkDate', from: 'startDate', to: 'endDate' }] }),
  endText: 'safety.message.finishedText',
}
const number = (row: { inspectNo?: string | null }) => fieldRow('safety.col.orderNumber', row.inspectNo)
const inspectedOn = (row: { inspectDate?: string | null }) =>
  fieldRow('safety.col.checkDate', row.inspectDate)
const status = (row: MonthlyShipInspectRecord | OfficeSpaceInspectRecord) =>
  fieldRow('safety.col.status', byLanguage(row.status, row.statusEn))
const ship = (row: MonthlyShipInspectRecord | AttendBoardInspectRecord) =>
  fieldRow('safety.col.shipName', byLanguage(row.vesselName, row.vesselNameEn))

export const MonthCheckList = defineList<MonthlyShipInspectRecord>({
  ...inspections,
  title: 'safety.title.monthCheck',
  load: safetyMonthlyShipInspectInfo.getPageByCondition,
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
    halfRows(ship(row), number(row), fieldRow('safety.col.checkPerson', row.reporter), inspectedOn(row)),
  state: status,
  opens: 'MonthCheckView',
})

export const InBoardList = defineList<AttendBoardInspectRecord>({
  ...inspections,
  title: 'safety.title.inBoardCheck',
  load: safetyAttendBoardInspectInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), ...dated, statusFlagArr: '1', vesselId: '', statusFlag: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    statusFlag: statusChoices(safetyAttendBoardInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) => [
    ...halfRows(
      ship(row),
      number(row),
      fieldRow('safety.col.addReportPerson', row.reporter),
      fieldRow('safety.col.visitShipPerson', row.visitShipPerson),
    ),
    inspectedOn(row),
  ],
  // A closed one needs nobody any more.
  state: (row) => ({
    ...stateRow('safety.col.status', row),
    ifMissing: '',
    state: String(row.statusFlag) === '13' ? undefined : 'flow',
  }),
  opens: 'InBoardView',
})

export const OfficeList = defineList<OfficeSpaceInspectRecord>({
  ...inspections,
  title: 'safety.title.officeSpaceCheck',
  load: safetyOfficeSpaceInspectInfo.getPageByCondition,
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
    halfRows(
      fieldRow('safety.col.checkType', row.inspectType),
      number(row),
      fieldRow('safety.col.checkPerson', row.rummager),
      inspectedOn(row),
    ),
  state: status,
  opens: 'OfficeView',
})

/** The inspections of cars lead to those who drive them. */
export const CarList = defineList<VehicleInspectRecord>({
  ...inspections,
  title: 'safety.title.carSafeCheck',
  load: safetyVehicleInspectInfo.getPageByCondition,
  query: () => ({
    ...usersCompany(),
    ...dated,
    inspectDepartmentId: '',
    orderColunm: 'inspectMonth',
    order: 'Desc',
  }),
  filters: () => ({ inspectDepartmentId: deptChoices() }),
  heading: (row) => labelledHeading('safety.col.checkMonth', row.inspectMonth),
  rows: (row) =>
    halfRows(
      number(row),
      fieldRow('safety.col.checkPerson', row.rummager),
      fieldRow('safety.col.checkDept', row.inspectDepartment),
      inspectedOn(row),
    ),
  opens: 'CarView',
  action: () => ({ text: 'safety.col.driverStatistics', run: () => openScreen('DriverList') }),
})

export const DriverList = defineList<DriverStatisticRow>({
  title: 'safety.title.driverStatistics',
  load: safetyDriverStatisticInfo.getPageByCondition,
  query: usersCompany,
  endText: 'safety.message.finishedText',
  heading: (row) => row.driverName,
  icon: (row) =>
    Number(row.overdueFlag) === 1
      ? { icon: IconAlertTriangle, says: 'crewManage.crews.overDate' }
      : undefined,
  rows: (row) => [
    ...halfRows(
      fieldRow('safety.col.birthday', row.birthday),
      fieldRow('safety.col.receiveLicenseTime', row.firstDrivingLicenseTime),
      fieldRow('safety.col.allowCarType', row.quasiDrivingType),
      fieldRow('safety.col.effectiveDate', row.effectiveDate),
    ),
    fieldRow('safety.col.licenseNumber', row.licenseNumber),
    ...halfRows(
      fieldRow('safety.col.allowTime', row.privilegedTime),
      filesRow('safety.col.file', row.appendixIds),
    ),
    remark(row),
  ],
})

export const SafeSystemList = defineList<SafetySystemRow>({
  title: 'safety.title.safeSystem',
  load: safetySystemInfo.getPageByCondition,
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
  endText: 'safety.message.finishedText',
  heading: (row) => row.systemName,
  rows: (row) => [
    ...halfRows(
      fieldRow('safety.col.systemNumber', row.systemNo),
      fieldRow('safety.col.formulate', byLanguage(row.deptName, row.deptNameEn)),
      fieldRow('safety.col.publishData', row.issueDate),
      fieldRow('safety.col.reviseData', row.reviseDate),
    ),
    filesRow('safety.col.revise', row.appendixIds, { title: 'safety.col.revise' }),
    remark(row),
  ],
})

const year: PeriodFilter = {
  by: 'year',
  title: (chosen) => withColon('safety.col.year') + chosen,
  until: '2050-12-31',
}

function budget({ estimatedCost, money }: SafetyTrainingPlanRow): FieldRow {
  const label = 'safety.col.money'
  if (Number(money ?? 1) === 0) return fieldRow(label, estimatedCost, { ifZero: '--' })
  if (!figureOf(estimatedCost)) return fieldRow(label, 0)
  return fieldRow(label, moneyFormatFour(estimatedCost), { unit: t('safety.unit.money').trim() })
}

export const SafeTrainList = defineList<SafetyTrainingPlanRow>({
  title: 'safety.title.safeTrainPlan',
  load: safetyTrainingPlanInfo.getPageByCondition,
  query: () => ({ ...usersCompany(), planYear: thisYear() }),
  filters: () => ({ planYear: year }),
  heading: (row) => row.trainingProject,
  rows: (row) => [
    ...halfRows(
      fieldRow('safety.col.trainObject', row.trainingObjects),
      priceRow('safety.col.trainClassTime', row.trainingHours, t('safety.unit.hour').trim()),
      fieldRow('safety.col.trainTime', row.trainingTime),
      fieldRow('safety.col.trainPlace', row.trainingPlace),
      budget(row),
      fieldRow('safety.col.trainType', row.trainingWay),
    ),
    fieldRow('safety.col.trainDeptOrPerson', row.trainingInstitution),
    remark(row),
  ],
})

export const TyphoonList = defineList<TyphoonSupervisionRow>({
  title: 'safety.title.typhoonSupervise',
  load: safetyTyphoonSupervision.getPageByCondition,
  query: () => ({ ...usersCompany(), supervisionYear: thisYear() }),
  filters: () => ({ supervisionYear: year }),
  heading: (row) => labelledHeading('safety.col.typhoonName', row.typhoonName),
  rows: (row) => [
    fieldRow('safety.col.month', row.supervisionMonth),
    fieldRow('safety.col.influenceShip', row.effectsShip),
    fieldRow('safety.col.measures', row.takeSteps),
    remark(row),
    filesRow('safety.col.information', row.appendixIds, { title: 'safety.col.information' }),
  ],
})
