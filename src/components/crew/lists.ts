import { IconAlertOctagon, IconAlertTriangle } from '@tabler/icons-vue'
import { crewSeafarerInfo } from '../../api/account'
import {
  type AssessmentRecord,
  crewAnnualAssessmentInfo,
  crewBatchShiftsPlanInfo,
  crewEvaluateInfo,
  crewEvaluateLeaveInfo,
  crewInterviewInfo,
  crewRegularAssessmentInfo,
  crewRewardsPunishmentsInfo,
  crewSeafarerCertificateInfo,
  crewStatistics,
  crewTrainingRecordInfo,
  crewVoyageManagementInfo,
  disembarkReason,
} from '../../api/crew'
import { isShipAccount, ownCompany, userInfo } from '../../app/account'
import { replaceScreen } from '../../app/navigation'
import {
  getRewardsStatusOptions,
  getSeafarerStatusOptions,
  getShiftPlanStatusOptions,
  getUserVesselOptions,
} from '../../app/options'
import { byLanguage, t } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { allOption, choices, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
import type { WarningIcon } from '../common/lists/RecordCard.vue'
import type { ListConfig } from '../common/lists/TableList.vue'
import { fieldRow, filesRow, halfRows, stateRow } from '../common/rows/fields'
import { firstShip, getCrewOptions, getDeptOptions, getDutyOptions } from './options'
import { statusRow } from './rows'
import { employmentRow, expiryRow } from './states'

const endText = 'crewManage.message.finishedText'
const state: ListConfig<object>['state'] = (row) => stateRow('crewManage.common.status', row)
/** A filter panel with one range of dates. */
const dateRangePanel = <Field extends string>(title: string, from: Field, to: Field): Panel<Field> => ({
  ranges: [{ title, from, to }],
})

export const CrewList = defineList({
  title: 'crewManage.library.title',
  load: crewSeafarerInfo.getPageBySeafarer,
  query: () => ({
    ...ownCompany(),
    cdis: '',
    seafarerStatus: '',
    deptId: undefined,
    seafarerTypeKey: undefined,
    beginBirthday: undefined,
    endBirthday: undefined,
  }),
  filters: () => ({
    cdis: getDutyOptions(allOption('crewManage.option.allCertPost')),
    seafarerStatus: getSeafarerStatusOptions(),
    deptId: getDeptOptions(),
  }),
  panel: () => ({
    picks: [
      {
        title: 'crew.crewLibrary.crewTypes',
        field: 'seafarerTypeKey',
        options: getCrewOptions('CREW_TYPE', 'constKey'),
      },
    ],
    ranges: [
      {
        title: 'crewManage.library.birthday',
        from: 'beginBirthday',
        to: 'endBirthday',
        since: '1940-01-01',
      },
    ],
  }),
  endText,
  heading: (row) => row.seafarerName,
  rows: (row) => [
    ...halfRows(
      fieldRow('crewManage.library.certPost', row.crtDutyName, { ifMissing: '' }),
      fieldRow('crewManage.library.birthday', row.birthday, { ifMissing: '' }),
    ),
    fieldRow('crewManage.library.tel', row.mobilePhone, { ifMissing: '' }),
    fieldRow('crewManage.library.address', row.homeAddress, { ifMissing: '' }),
    fieldRow('crewManage.common.remarks', row.remark),
  ],
  state: (row) => employmentRow(row.statusKey),
  opens: 'CrewDetail',
  args: ({ seafarerId }) => ({ seafarerId }),
})

export const RewardsList = defineList({
  title: 'crewManage.shipRewards.title',
  load: crewRewardsPunishmentsInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: firstShip(), status_flag: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    status_flag: getRewardsStatusOptions(),
  }),
  endText,
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halfRows(
      fieldRow('crewManage.shipRewards.captain', row.captain, { ifMissing: '' }),
      fieldRow('crewManage.shipRewards.engineer', row.chiefEngineer, { ifMissing: '' }),
    ),
    fieldRow('crewManage.shipRewards.crewName', row.seafarerNames, { ifMissing: '' }),
    fieldRow('crewManage.shipRewards.rewardsDate', row.rewardsDate, { ifMissing: '' }),
  ],
  state,
  opens: 'RewardsDetail',
})

export const DisembarkList = defineList({
  title: 'crewManage.title.disembark',
  load: crewEvaluateLeaveInfo.getDisembarkationPageByCondition,
  query: () => ({
    ...ownCompany(),
    onShipId: firstShip(),
    statusFlagArr: '',
    evaluateStartDate: '',
    evaluateEndDate: '',
    statusFlag: '1',
  }),
  filters: () => ({
    onShipId: getUserVesselOptions(),
    statusFlag: choices({ 待考评: '1', 'common.pending': '2', 'common.completeDone': '3' }),
  }),
  panel: () =>
    dateRangePanel('crewManage.screenCondition.evaluationDate', 'evaluateStartDate', 'evaluateEndDate'),
  endText,
  heading: (row) => row.batchNo,
  rows: (row) => [
    ...halfRows(
      fieldRow('crewManage.evaluation.whereShip', row.onShipName, { ifMissing: '' }),
      fieldRow('crewManage.evaluation.evaluationNo', row.orderNo, { ifMissing: '' }),
    ),
    fieldRow('crewManage.shipRewards.crewName', row.seafarerName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('crewManage.evaluation.appraisalDate', row.evaluateDate, { ifMissing: '' }),
      filesRow('crewManage.common.file', row.appendixUrl, { count: row.appendixNum }),
    ),
  ],
  state,
  opens: 'DisembarkDetail',
})

export const ExaminationList = defineList({
  title: 'crewManage.title.quarterlyExamination',
  load: crewEvaluateInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    documentType: '2',
    statusFlagArr: '1',
    onShipId: firstShip(),
    evaluateStartDate: '',
    evaluateEndDate: '',
  }),
  filters: () => ({ statusFlagArr: GLOBAL.handleOptions, onShipId: getUserVesselOptions() }),
  panel: () =>
    dateRangePanel('crewManage.screenCondition.evaluationDate', 'evaluateStartDate', 'evaluateEndDate'),
  endText,
  heading: (row) => row.seafarerName,
  rows: (row) =>
    halfRows(
      fieldRow('crewManage.evaluation.whereShip', row.onShipName, { ifMissing: '' }),
      fieldRow('crewManage.evaluation.shipPosition', row.dutyName, { ifMissing: '' }),
      fieldRow('crewManage.evaluation.appraisalDate', row.evaluateDate, { ifMissing: '' }),
      filesRow('crewManage.common.file', row.appendixUrl, { count: row.appendixNum }),
    ),
  state,
  opens: 'ExaminationDetail',
})

export const ScheduleList = defineList({
  title: 'crewManage.title.allocationManage',
  load: crewBatchShiftsPlanInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlag: '1',
    vesselIdArr: firstShip(),
    status: '',
    changeStartDate: '',
    changeEndDate: '',
  }),
  filters: () => ({
    statusFlag: GLOBAL.handleOptions,
    vesselIdArr: getUserVesselOptions(),
    status: getShiftPlanStatusOptions(),
  }),
  panel: () => dateRangePanel('crewManage.screenCondition.allocaDate', 'changeStartDate', 'changeEndDate'),
  endText,
  heading: (row) => row.batchNo,
  rows: (row) => [
    fieldRow('crewManage.allocate.shipName', row.vesselName, { ifMissing: '' }),
    fieldRow('crewManage.allocate.allocateUser', row.shiftsUser, { ifMissing: '' }),
    fieldRow('crewManage.allocate.boardingStaff', row.seafarerOn, { ifMissing: '' }),
    fieldRow('crewManage.allocate.boatStaff', row.seafarerDown, { ifMissing: '' }),
    fieldRow('crewManage.allocate.allocateDate', row.changeDate, { ifMissing: '' }),
    fieldRow('crewManage.common.remarks', row.remark),
  ],
  state,
  opens: 'ScheduleDetail',
})

/** Shared by the lists of regular and annual assessments. */
const assessmentOptions = {
  panel: () => dateRangePanel('crew.evalManagement.table.regularDate', 'searchStartDate', 'searchEndDate'),
  search: '请输入考核名称',
  endText,
  heading: (row: AssessmentRecord) => row.assessmentName,
  rows: (row: AssessmentRecord) => [
    ...halfRows(
      fieldRow('crew.evalManagement.table.regularDept', row.deptName),
      fieldRow('crew.evalManagement.table.regularNum', row.count || 0, {
        unit: t('crewManage.statistics.unitPeople').trim(),
      }),
    ),
    fieldRow('crew.evalManagement.table.regularDate', row.assessmentDate),
  ],
  state: statusRow,
}
const assessmentQuery = () => ({
  ...ownCompany(),
  vesselId: '',
  statusFlag: '',
  searchKeyword: '',
  dutyName: '',
  searchStartDate: '',
  searchEndDate: '',
})

export const RegularAssessmentList = defineList({
  ...assessmentOptions,
  title: 'crewManage.title.regularAssessment',
  // For "all departments" the field is left out.
  load: ({ deptId, ...query }) =>
    crewRegularAssessmentInfo.getListByCondition({ ...query, deptId: deptId || undefined }),
  query: () => ({ ...assessmentQuery(), deptId: isShipAccount() ? (userInfo().deptId ?? '') : '' }),
  filters: () => ({
    deptId: isShipAccount() ? [option(userInfo().deptName, userInfo().deptId)] : getDeptOptions(),
    statusFlag: GLOBAL.handleOptionsPendOverAll,
  }),
  opens: 'RegularAssessmentDetail',
})

export const AnnualAssessmentList = defineList({
  ...assessmentOptions,
  title: 'crewManage.title.annualAssessment',
  load: crewAnnualAssessmentInfo.getListByCondition,
  query: assessmentQuery,
  filters: () => ({ statusFlag: GLOBAL.handleOptionsPendOverAll }),
  opens: 'AnnualAssessmentDetail',
})

export const SailingList = defineList({
  title: 'crewManage.title.sailingManage',
  load: crewVoyageManagementInfo.getListByCondition,
  query: () => ({
    ...ownCompany(),
    vesselId: firstShip(),
    statusFlag: '',
    searchStartDate: '',
    searchEndDate: '',
    searchKeyword: '',
  }),
  filters: () => ({ vesselId: getUserVesselOptions(), statusFlag: GLOBAL.handleOptionsPendOverAll }),
  panel: () =>
    dateRangePanel(
      `${t('crewManage.sailing.taskStartTime')} - ${t('crewManage.sailing.taskEndTime')}`,
      'searchStartDate',
      'searchEndDate',
    ),
  search: '请输入任务编号',
  endText,
  heading: (row) => row.vesselName,
  rows: (row) => [
    fieldRow('crewManage.sailing.taskNumber', row.taskNo, { ifMissing: '' }),
    fieldRow('crewManage.sailing.taskName', row.taskName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('crewManage.sailing.taskStartTime', row.startDate, { ifMissing: '' }),
      fieldRow('crewManage.sailing.taskEndTime', row.endDate, { ifMissing: '' }),
    ),
    fieldRow('crewManage.sailing.numberOfCrew', row.numberPeople, { ifZero: '--' }),
  ],
  state: statusRow,
  opens: 'SailingDetail',
})

export const TrainingList = defineList({
  title: 'route.trainingManagement',
  // For "all types" the field is left out.
  load: ({ trainingRecordTypeId, ...query }) =>
    crewTrainingRecordInfo.getListByCondition({
      ...query,
      trainingRecordTypeId: trainingRecordTypeId || undefined,
    }),
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
    trainingRecordTypeId: '',
    checkTypeId: '',
  }),
  filters: () => ({
    trainingRecordTypeId: getCrewOptions('TRAINING_TYPE', 'id', allOption('annualTraining.trainingTypeAll')),
    statusFlag: GLOBAL.handleOptionsPendOverAll,
  }),
  panel: () => ({
    picks: [
      {
        title: 'annualTraining.examinationMethods',
        field: 'checkTypeId',
        options: getCrewOptions('ASSESSMENT_METHOD', 'id'),
      },
    ],
    ranges: [{ title: 'annualTraining.trainingDateTime', from: 'startDate', to: 'endDate' }],
  }),
  search: '请输入参加人员姓名',
  endText,
  heading: (row) => row.trainingTitle,
  rows: (row) => [
    fieldRow('annualTraining.trainingType', row.trainingRecordType),
    fieldRow('annualTraining.trainingDateTime', row.trainingDate),
    fieldRow('annualTraining.participants', row.seafarerNames),
    fieldRow('annualTraining.examinationMethods', row.checkType),
  ],
  state: statusRow,
  opens: 'TrainingDetail',
})

export const AssessList = defineList({
  title: 'crewManage.title.recruitAssess',
  load: crewInterviewInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    intendedShipId: firstShip(),
    interviewStartDate: '',
    interviewEndDate: '',
  }),
  filters: () => ({ statusFlagArr: GLOBAL.handleOptions, intendedShipId: getUserVesselOptions() }),
  panel: () =>
    dateRangePanel('crewManage.screenCondition.reviewDate', 'interviewStartDate', 'interviewEndDate'),
  endText,
  heading: (row) => row.seafarerName,
  rows: (row) =>
    halfRows(
      fieldRow('crewManage.assessInfo.sendShip', row.intendedShipName, { ifMissing: '' }),
      fieldRow('crewManage.assessInfo.applyPosition', row.dutyName, { ifMissing: '' }),
      fieldRow('crewManage.assessInfo.interviewer', row.interviewPersons, { ifMissing: '' }),
      fieldRow('crewManage.assessInfo.interviewDate', row.interviewDates, { ifMissing: '' }),
    ),
  state,
  opens: 'AssessDetail',
})

const certificateIcons: Partial<Record<string, WarningIcon>> = {
  OVERDUE: { icon: IconAlertOctagon, label: 'crewManage.crews.overDate', isLate: true },
  EARLYWARNING: { icon: IconAlertTriangle, label: 'crewManage.crews.warn' },
}

/** The certificates of the crew, with an icon for those that expire soon or have expired. */
export const CrewCertList = defineList({
  title: 'route.sailorsCertificate',
  load: crewSeafarerCertificateInfo.getPageBySefarerCertificate,
  query: () => ({ ...ownCompany(), vesselIds: firstShip(), statusStatus: '' }),
  filters: () => ({ vesselIds: getUserVesselOptions(), statusStatus: GLOBAL.certAllOptions }),
  endText,
  heading: (row) => row.seafarerName,
  icon: ({ statusKey }) => certificateIcons[statusKey ?? ''],
  rows: (row) => [
    fieldRow('crewManage.crewCert.onShip', row.vesselName),
    fieldRow('crewManage.crewCert.foreignCompany', row.ownedOutCompName, { ifMissing: '' }),
    fieldRow('crewManage.cert.crtName', row.certificateName, { ifMissing: '' }),
    fieldRow('crewManage.cert.crtCoding', row.certificateNo, { ifMissing: '' }),
    fieldRow('crewManage.crewCert.expiryDate', row.expireDate, { ifMissing: '', half: true }),
    filesRow('crewManage.common.file', row.fileAddress, { count: row.fileNum || 0, half: true }),
    fieldRow('crewManage.common.remarks', row.remark),
  ],
  state: expiryRow,
})

/** The people who left their ships, and why. `DisembarkeChart` shows the reasons as a chart. */
export const DisembarkeList = defineList({
  title: 'crewManage.title.disembarkeStatistics',
  load: crewStatistics.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselIds: firstShip(),
    downBoardReasonKey: '',
    dutyId: '',
    // The server's spelling.
    starDate: '',
    endDate: '',
  }),
  filters: () => ({
    vesselIds: getUserVesselOptions(),
    downBoardReasonKey: loadOptions(
      () => disembarkReason.getDisembarkReasonParameter(),
      (reason) => option(byLanguage(reason.constValue, reason.constValueEn), reason.constKey),
      allOption('crewManage.allocate.downReason'),
    ),
  }),
  panel: () => ({
    picks: [
      {
        title: 'crewManage.screenCondition.post',
        field: 'dutyId',
        options: getDutyOptions(allOption('crewManage.common.default')),
      },
    ],
    ranges: [
      { title: 'crewManage.screenCondition.downDate', from: 'starDate', to: 'endDate', keepsOnCancel: true },
    ],
  }),
  heading: (row) => row.seafarerName,
  rows: (row) => [
    ...halfRows(
      fieldRow('crewManage.statistics.shipName', row.vesselName),
      fieldRow('crewManage.statistics.post', row.dutyName),
      fieldRow('crewManage.statistics.phone', row.mobilePhone),
      fieldRow('crewManage.statistics.upDate', row.onBoardDate),
      fieldRow('crewManage.statistics.downDate', row.downBoardDate),
      fieldRow('crewManage.statistics.shipDays', row.onBoardTime),
    ),
    fieldRow('crewManage.statistics.downReason', row.downBoardReasonValue),
  ],
  action: () => ({ text: 'crewManage.statistics.chart', run: () => replaceScreen('DisembarkeChart') }),
})
