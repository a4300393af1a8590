import { IconAlertTriangle } from '@tabler/icons-vue'
import {
  type AttendBoardInspectRecord,
  type MonthlyShipInspectRecord,
  type OfficeSpaceInspectRecord,
  type SafetyTrainingPlanRow,
  safetyAttendBoardInspectInfo,
  safetyDriverStatisticInfo,
  safetyMonthlyShipInspectInfo,
  safetyOfficeSpaceInspectInfo,
  safetySystemInfo,
  safetyTrainingPlanInfo,
  safetyTyphoonSupervision,
  safetyVehicleInspectInfo,
  safetyWorkPlanInfo,
} from '../../api/safety'
import { openScreen } from '../../app/navigation'
import { getUserVesselOptions } from '../../app/options'
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { moneyFormatFour, toNumber } from '../../utils/money'
import { allOption, choices, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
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
import { deptOptions, statusOptions, userCompany } from './options'

const remarkRow = (row: { remark?: string | null }) => fieldRow('safety.col.comment', row.remark)

export const SafeWorkList = defineList({
  title: 'safety.title.safeWorkPlan',
  load: safetyWorkPlanInfo.getPageByCondition,
  query: () => ({ ...userCompany(), planYear: '' }),
  filters: () => ({
    planYear: loadOptions(
      () => safetyWorkPlanInfo.getYearList(userCompany()),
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

/** What the inspections of ships, offices and cars have in common: the filter by date. */
const dateFields = { startDate: '', endDate: '' }
const inspectionOptions = {
  panel: (): Panel<'startDate' | 'endDate'> => ({
    ranges: [{ title: 'safety.common.checkDate', from: 'startDate', to: 'endDate' }],
  }),
  endText: 'safety.message.finishedText',
}
const numberRow = (row: { inspectNo?: string | null }) => fieldRow('safety.col.orderNumber', row.inspectNo)
const dateRow = (row: { inspectDate?: string | null }) => fieldRow('safety.col.checkDate', row.inspectDate)
const statusRow = (row: MonthlyShipInspectRecord | OfficeSpaceInspectRecord) =>
  fieldRow('safety.col.status', byLanguage(row.status, row.statusEn))
const shipRow = (row: MonthlyShipInspectRecord | AttendBoardInspectRecord) =>
  fieldRow('safety.col.shipName', byLanguage(row.vesselName, row.vesselNameEn))

export const MonthCheckList = defineList({
  ...inspectionOptions,
  title: 'safety.title.monthCheck',
  load: safetyMonthlyShipInspectInfo.getPageByCondition,
  query: () => ({
    ...userCompany(),
    ...dateFields,
    vesselId: '',
    statusFlag: '',
    orderColunm: 'inspectDate',
    order: 'Desc',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: statusOptions(safetyMonthlyShipInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) =>
    halfRows(shipRow(row), numberRow(row), fieldRow('safety.col.checkPerson', row.reporter), dateRow(row)),
  state: statusRow,
  opens: 'MonthCheckView',
})

export const InBoardList = defineList({
  ...inspectionOptions,
  title: 'safety.title.inBoardCheck',
  load: safetyAttendBoardInspectInfo.getPageByCondition,
  query: () => ({ ...userCompany(), ...dateFields, statusFlagArr: '1', vesselId: '', statusFlag: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    statusFlag: statusOptions(safetyAttendBoardInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) => [
    ...halfRows(
      shipRow(row),
      numberRow(row),
      fieldRow('safety.col.addReportPerson', row.reporter),
      fieldRow('safety.col.visitShipPerson', row.visitShipPerson),
    ),
    dateRow(row),
  ],
  // Status 13 is "closed", which isn't highlighted.
  state: (row) => ({
    ...stateRow('safety.col.status', row),
    ifMissing: '',
    state: String(row.statusFlag) === '13' ? undefined : 'flow',
  }),
  opens: 'InBoardView',
})

export const OfficeList = defineList({
  ...inspectionOptions,
  title: 'safety.title.officeSpaceCheck',
  load: safetyOfficeSpaceInspectInfo.getPageByCondition,
  query: () => ({ ...userCompany(), ...dateFields, inspectTypeId: '', statusFlag: '' }),
  filters: () => ({
    inspectTypeId: choices({
      'safety.common.allType': '',
      'safety.common.securityCheck': 'AB',
      'safety.common.fireControlCheck': 'XG',
      'safety.common.officeSpaceCheck': 'BG',
    }),
    statusFlag: statusOptions(safetyOfficeSpaceInspectInfo.getStatusList),
  }),
  heading: (row) => row.inspectTittle,
  rows: (row) =>
    halfRows(
      fieldRow('safety.col.checkType', row.inspectType),
      numberRow(row),
      fieldRow('safety.col.checkPerson', row.rummager),
      dateRow(row),
    ),
  state: statusRow,
  opens: 'OfficeView',
})

export const CarList = defineList({
  ...inspectionOptions,
  title: 'safety.title.carSafeCheck',
  load: safetyVehicleInspectInfo.getPageByCondition,
  query: () => ({
    ...userCompany(),
    ...dateFields,
    inspectDepartmentId: '',
    orderColunm: 'inspectMonth',
    order: 'Desc',
  }),
  filters: () => ({ inspectDepartmentId: deptOptions() }),
  heading: (row) => labelledHeading('safety.col.checkMonth', row.inspectMonth),
  rows: (row) =>
    halfRows(
      numberRow(row),
      fieldRow('safety.col.checkPerson', row.rummager),
      fieldRow('safety.col.checkDept', row.inspectDepartment),
      dateRow(row),
    ),
  opens: 'CarView',
  action: () => ({ text: 'safety.col.driverStatistics', run: () => openScreen('DriverList') }),
})

export const DriverList = defineList({
  title: 'safety.title.driverStatistics',
  load: safetyDriverStatisticInfo.getPageByCondition,
  query: userCompany,
  endText: 'safety.message.finishedText',
  heading: (row) => row.driverName,
  icon: (row) =>
    Number(row.overdueFlag) === 1
      ? { icon: IconAlertTriangle, label: 'crewManage.crews.overDate' }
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
    remarkRow(row),
  ],
})

export const SafeSystemList = defineList({
  title: 'safety.title.safeSystem',
  load: safetySystemInfo.getPageByCondition,
  query: () => ({
    ...userCompany(),
    deptId: '',
    issueStartDate: '',
    issueEndDate: '',
    reviseStartDate: '',
    reviseEndDate: '',
  }),
  filters: () => ({ deptId: deptOptions() }),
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
    remarkRow(row),
  ],
})

const yearFilter: PeriodFilter = {
  by: 'year',
  title: (chosen) => withColon('safety.col.year') + chosen,
  until: '2050-12-31',
}

function budgetRow({ estimatedCost, money }: SafetyTrainingPlanRow): FieldRow {
  const label = 'safety.col.money'
  if (Number(money ?? 1) === 0) return fieldRow(label, estimatedCost, { ifZero: '--' })
  if (!toNumber(estimatedCost)) return fieldRow(label, 0)
  return fieldRow(label, moneyFormatFour(estimatedCost), { unit: t('safety.unit.money').trim() })
}

export const SafeTrainList = defineList({
  title: 'safety.title.safeTrainPlan',
  load: safetyTrainingPlanInfo.getPageByCondition,
  query: () => ({ ...userCompany(), planYear: thisYear() }),
  filters: () => ({ planYear: yearFilter }),
  heading: (row) => row.trainingProject,
  rows: (row) => [
    ...halfRows(
      fieldRow('safety.col.trainObject', row.trainingObjects),
      priceRow('safety.col.trainClassTime', row.trainingHours, t('safety.unit.hour').trim()),
      fieldRow('safety.col.trainTime', row.trainingTime),
      fieldRow('safety.col.trainPlace', row.trainingPlace),
      budgetRow(row),
      fieldRow('safety.col.trainType', row.trainingWay),
    ),
    fieldRow('safety.col.trainDeptOrPerson', row.trainingInstitution),
    remarkRow(row),
  ],
})

export const TyphoonList = defineList({
  title: 'safety.title.typhoonSupervise',
  load: safetyTyphoonSupervision.getPageByCondition,
  query: () => ({ ...userCompany(), supervisionYear: thisYear() }),
  filters: () => ({ supervisionYear: yearFilter }),
  heading: (row) => labelledHeading('safety.col.typhoonName', row.typhoonName),
  rows: (row) => [
    fieldRow('safety.col.month', row.supervisionMonth),
    fieldRow('safety.col.influenceShip', row.effectsShip),
    fieldRow('safety.col.measures', row.takeSteps),
    remarkRow(row),
    filesRow('safety.col.information', row.appendixIds, { title: 'safety.col.information' }),
  ],
})
