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
import { aboard, ownCompany, userInfo } from '../../app/account'
import {
  getRewardsStatusOptions,
  getSeafarerStatusOptions,
  getShiftPlanStatusOptions,
  getUserVesselOptions,
} from '../../app/options'
import { replace } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import { all, choices, filledBy, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import type { Panel } from '../common/lists/FilterPanel.vue'
import { listOf } from '../common/lists/listOf'
import type { Sign } from '../common/lists/RecordCard.vue'
import type { ListEntry } from '../common/lists/TableList.vue'
import { attached, fact, halves, stateRow } from '../common/rows/fields'
import { firstShip, getCrewOptions, getDeptOptions, getDutyOptions } from './options'
import { statusRow } from './rows'
import { due, employment } from './states'

const end = 'crewManage.message.finishedText'
const state: ListEntry<object>['state'] = (row) => stateRow('crewManage.common.status', row)
/** The panel of a list that is filtered by the days of one event. */
const days = (title: string, from: string, to: string): Panel => ({
  ranges: [{ title, from, to }],
})

export const CrewList = listOf({
  title: 'crewManage.library.title',
  ask: crewSeafarerInfo.getPageBySeafarer,
  query: () => ({ ...ownCompany(), cdis: '', seafarerStatus: '' }),
  filters: () => ({
    cdis: getDutyOptions(all('crewManage.option.allCertPost')),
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
  end,
  heading: (row) => row.seafarerName,
  rows: (row) => [
    ...halves(
      fact('crewManage.library.certPost', row.crtDutyName, { none: '' }),
      fact('crewManage.library.birthday', row.birthday, { none: '' }),
    ),
    fact('crewManage.library.tel', row.mobilePhone, { none: '' }),
    fact('crewManage.library.address', row.homeAddress, { none: '' }),
    fact('crewManage.common.remarks', row.remark),
  ],
  state: (row) => employment(row.statusKey),
  opens: 'CrewDetail',
  args: ({ seafarerId }) => ({ seafarerId }),
})

export const RewardsList = listOf({
  title: 'crewManage.shipRewards.title',
  ask: crewRewardsPunishmentsInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: firstShip(), status_flag: '' }),
  filters: () => ({
    statusFlagArr: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    status_flag: getRewardsStatusOptions(),
  }),
  end,
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halves(
      fact('crewManage.shipRewards.captain', row.captain, { none: '' }),
      fact('crewManage.shipRewards.engineer', row.chiefEngineer, { none: '' }),
    ),
    fact('crewManage.shipRewards.crewName', row.seafarerNames, { none: '' }),
    fact('crewManage.shipRewards.rewardsDate', row.rewardsDate, { none: '' }),
  ],
  state,
  opens: 'RewardsDetail',
})

export const DisembarkList = listOf({
  title: 'crewManage.title.disembark',
  ask: crewEvaluateLeaveInfo.getDisembarkationPageByCondition,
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
  panel: () => days('crewManage.screenCondition.evaluationDate', 'evaluateStartDate', 'evaluateEndDate'),
  end,
  heading: (row) => row.batchNo,
  rows: (row) => [
    ...halves(
      fact('crewManage.evaluation.whereShip', row.onShipName, { none: '' }),
      fact('crewManage.evaluation.evaluationNo', row.orderNo, { none: '' }),
    ),
    fact('crewManage.shipRewards.crewName', row.seafarerName, { none: '' }),
    ...halves(
      fact('crewManage.evaluation.appraisalDate', row.evaluateDate, { none: '' }),
      attached('crewManage.common.file', row.appendixUrl, { count: row.appendixNum }),
    ),
  ],
  state,
  opens: 'DisembarkDetail',
})

export const ExaminationList = listOf({
  title: 'crewManage.title.quarterlyExamination',
  ask: crewEvaluateInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    documentType: '2',
    statusFlagArr: '1',
    onShipId: firstShip(),
    evaluateStartDate: '',
    evaluateEndDate: '',
  }),
  filters: () => ({ statusFlagArr: GLOBAL.handleOptions, onShipId: getUserVesselOptions() }),
  panel: () => days('crewManage.screenCondition.evaluationDate', 'evaluateStartDate', 'evaluateEndDate'),
  end,
  heading: (row) => row.seafarerName,
  rows: (row) =>
    halves(
      fact('crewManage.evaluation.whereShip', row.onShipName, { none: '' }),
      fact('crewManage.evaluation.shipPosition', row.dutyName, { none: '' }),
      fact('crewManage.evaluation.appraisalDate', row.evaluateDate, { none: '' }),
      attached('crewManage.common.file', row.appendixUrl, { count: row.appendixNum }),
    ),
  state,
  opens: 'ExaminationDetail',
})

export const ScheduleList = listOf({
  title: 'crewManage.title.allocationManage',
  ask: crewBatchShiftsPlanInfo.getPageByCondition,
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
  panel: () => days('crewManage.screenCondition.allocaDate', 'changeStartDate', 'changeEndDate'),
  end,
  heading: (row) => row.batchNo,
  rows: (row) => [
    fact('crewManage.allocate.shipName', row.vesselName, { none: '' }),
    fact('crewManage.allocate.allocateUser', row.shiftsUser, { none: '' }),
    fact('crewManage.allocate.boardingStaff', row.seafarerOn, { none: '' }),
    fact('crewManage.allocate.boatStaff', row.seafarerDown, { none: '' }),
    fact('crewManage.allocate.allocateDate', row.changeDate, { none: '' }),
    fact('crewManage.common.remarks', row.remark),
  ],
  state,
  opens: 'ScheduleDetail',
})

/** The assessments of some weeks, which belong to a department, and those of a year, which don't. */
const assessments = (own: Omit<ListEntry<AssessmentRecord>, 'heading' | 'rows'>) =>
  listOf<AssessmentRecord>({
    ...own,
    panel: () => days('crew.evalManagement.table.regularDate', 'searchStartDate', 'searchEndDate'),
    search: '请输入考核名称',
    end,
    heading: (row) => row.assessmentName,
    rows: (row) => [
      ...halves(
        fact('crew.evalManagement.table.regularDept', row.deptName),
        fact('crew.evalManagement.table.regularNum', row.count || 0, {
          unit: t('crewManage.statistics.unitPeople').trim(),
        }),
      ),
      fact('crew.evalManagement.table.regularDate', row.assessmentDate),
    ],
    state: statusRow,
  })
const assessmentQuery = () => ({
  ...ownCompany(),
  vesselId: '',
  statusFlag: '',
  searchKeyword: '',
  dutyName: '',
  searchStartDate: '',
  searchEndDate: '',
})

export const RegularAssessmentList = assessments({
  title: 'crewManage.title.regularAssessment',
  // For all departments none is sent.
  ask: ({ deptId, ...query }) =>
    crewRegularAssessmentInfo.getListByCondition({ ...query, deptId: deptId || undefined }),
  query: () => ({ ...assessmentQuery(), deptId: aboard() ? (userInfo().deptId ?? '') : '' }),
  filters: () => ({
    deptId: aboard() ? [option(userInfo().deptName, userInfo().deptId)] : getDeptOptions(),
    statusFlag: GLOBAL.handleOptionsPendOverAll,
  }),
  opens: 'RegularAssessmentDetail',
})

export const AnnualAssessmentList = assessments({
  title: 'crewManage.title.annualAssessment',
  ask: crewAnnualAssessmentInfo.getListByCondition,
  query: assessmentQuery,
  filters: () => ({ statusFlag: GLOBAL.handleOptionsPendOverAll }),
  opens: 'AnnualAssessmentDetail',
})

export const SailingList = listOf({
  title: 'crewManage.title.sailingManage',
  ask: crewVoyageManagementInfo.getListByCondition,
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
    days(
      `${t('crewManage.sailing.taskStartTime')} - ${t('crewManage.sailing.taskEndTime')}`,
      'searchStartDate',
      'searchEndDate',
    ),
  search: '请输入任务编号',
  end,
  heading: (row) => row.vesselName,
  rows: (row) => [
    fact('crewManage.sailing.taskNumber', row.taskNo, { none: '' }),
    fact('crewManage.sailing.taskName', row.taskName, { none: '' }),
    ...halves(
      fact('crewManage.sailing.taskStartTime', row.startDate, { none: '' }),
      fact('crewManage.sailing.taskEndTime', row.endDate, { none: '' }),
    ),
    fact('crewManage.sailing.numberOfCrew', row.numberPeople, { zero: '--' }),
  ],
  state: statusRow,
  opens: 'SailingDetail',
})

export const TrainingList = listOf({
  title: 'route.trainingManagement',
  // For all kinds none is sent.
  ask: ({ trainingRecordTypeId, ...query }) =>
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
    trainingRecordTypeId: getCrewOptions('TRAINING_TYPE', 'id', all('annualTraining.trainingTypeAll')),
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
  end,
  heading: (row) => row.trainingTitle,
  rows: (row) => [
    fact('annualTraining.trainingType', row.trainingRecordType),
    fact('annualTraining.trainingDateTime', row.trainingDate),
    fact('annualTraining.participants', row.seafarerNames),
    fact('annualTraining.examinationMethods', row.checkType),
  ],
  state: statusRow,
  opens: 'TrainingDetail',
})

export const AssessList = listOf({
  title: 'crewManage.title.recruitAssess',
  ask: crewInterviewInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    intendedShipId: firstShip(),
    interviewStartDate: '',
    interviewEndDate: '',
  }),
  filters: () => ({ statusFlagArr: GLOBAL.handleOptions, intendedShipId: getUserVesselOptions() }),
  panel: () => days('crewManage.screenCondition.reviewDate', 'interviewStartDate', 'interviewEndDate'),
  end,
  heading: (row) => row.seafarerName,
  rows: (row) =>
    halves(
      fact('crewManage.assessInfo.sendShip', row.intendedShipName, { none: '' }),
      fact('crewManage.assessInfo.applyPosition', row.dutyName, { none: '' }),
      fact('crewManage.assessInfo.interviewer', row.interviewPersons, { none: '' }),
      fact('crewManage.assessInfo.interviewDate', row.interviewDates, { none: '' }),
    ),
  state,
  opens: 'AssessDetail',
})

const warnings: Partial<Record<string, Sign>> = {
  OVERDUE: { icon: IconAlertOctagon, says: 'crewManage.crews.overDate', isLate: true },
  EARLYWARNING: { icon: IconAlertTriangle, says: 'crewManage.crews.warn' },
}

/** Whose certificates run out, and which have. */
export const CrewCertList = listOf({
  title: 'route.sailorsCertificate',
  ask: crewSeafarerCertificateInfo.getPageBySefarerCertificate,
  query: () => ({ ...ownCompany(), vesselIds: firstShip(), statusStatus: '' }),
  filters: () => ({ vesselIds: getUserVesselOptions(), statusStatus: GLOBAL.certAllOptions }),
  end,
  // A certificate of nobody leaves the line blank.
  heading: (row) => row.seafarerName,
  sign: ({ statusKey }) => warnings[statusKey ?? ''],
  rows: (row) => [
    fact('crewManage.crewCert.onShip', row.vesselName),
    fact('crewManage.crewCert.foreignCompany', row.ownedOutCompName, { none: '' }),
    fact('crewManage.cert.crtName', row.certificateName, { none: '' }),
    fact('crewManage.cert.crtCoding', row.certificateNo, { none: '' }),
    fact('crewManage.crewCert.expiryDate', row.expireDate, { none: '', half: true }),
    attached('crewManage.common.file', row.fileAddress, { count: row.fileNum || 0, half: true }),
    fact('crewManage.common.remarks', row.remark),
  ],
  state: due,
})

/** Who has left a ship, and why. The chart takes its place. */
export const DisembarkeList = listOf({
  title: 'crewManage.title.disembarkeStatistics',
  ask: crewStatistics.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselIds: firstShip(),
    downBoardReasonKey: '',
    dutyId: '',
    // The server spells this one so.
    starDate: '',
    endDate: '',
  }),
  filters: () => ({
    vesselIds: getUserVesselOptions(),
    downBoardReasonKey: filledBy(
      () => disembarkReason.getDisembarkReasonParameter(),
      (reason) => option(byLanguage(reason.constValue, reason.constValueEn), reason.constKey),
      all('crewManage.allocate.downReason'),
    ),
  }),
  panel: () => ({
    picks: [
      {
        title: 'crewManage.screenCondition.post',
        field: 'dutyId',
        options: getDutyOptions(all('crewManage.common.default')),
      },
    ],
    ranges: [{ title: 'crewManage.screenCondition.downDate', from: 'starDate', to: 'endDate', keeps: true }],
  }),
  heading: (row) => row.seafarerName,
  rows: (row) => [
    ...halves(
      fact('crewManage.statistics.shipName', row.vesselName),
      fact('crewManage.statistics.post', row.dutyName),
      fact('crewManage.statistics.phone', row.mobilePhone),
      fact('crewManage.statistics.upDate', row.onBoardDate),
      fact('crewManage.statistics.downDate', row.downBoardDate),
      fact('crewManage.statistics.shipDays', row.onBoardTime),
    ),
    fact('crewManage.statistics.downReason', row.downBoardReasonValue),
  ],
  action: () => ({ text: 'crewManage.statistics.chart', run: () => replace('DisembarkeChart') }),
})
