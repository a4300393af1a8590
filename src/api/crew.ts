import { get, type PageResult, post, type ServerRecord } from './request'
import type { CompanyQuery, DocumentState, Role, StatusWord } from './shared'

// Crew management.

/** A performance assessment of a department's crew: for some weeks, or for a whole year. */
export type AssessmentRecord = ServerRecord<{
  id: string
  assessmentName: string
  deptName: string
  count: number
  assessmentDate: string
  status: string
  startDate: string
  endDate: string
  annualResult: string
  remark: string
  appendixFileUrl: string
}>

export const crewAnnualAssessmentInfo = {
  getInfoById: get<AssessmentRecord, { id: string }>('/crewAnnualAssessmentInfo/query/getInfoById'),
  getListByCondition: get<PageResult<AssessmentRecord>>('/crewAnnualAssessmentInfo/query/getListByCondition'),
}

/** One duty in a crew change: who leaves the ship and who takes over. */
type ShiftHandoverRow = ServerRecord<{
  dutyNameOn: string
  seafarerNameDown: string
  seafarerNameOn: string
  disembarkationDate: string
  disembarkationPlace: string
  embarkationDate: string
  embarkationPlace: string
  downReason: string
  planDisembarkationDate: string
  remarks: string
  interviewId: string
  interviewStatus: string
  interviewStatusEn: string
}>

/** A crew change on a ship. Lists name all the people in one field, the document has a line for each duty. */
type ShiftPlanRecord = ServerRecord<
  DocumentState & {
    id: string
    batchNo: string
    vesselName: string
    shiftsUser: string
    seafarerOn: string
    seafarerDown: string
    changeDate: string
    remark: string
    taskId: string
    workFlowId: string
    detailInfos: ShiftHandoverRow[]
  }
>

export const crewBatchShiftsPlanInfo = {
  getBatchShiftsInfoById: get<ShiftPlanRecord, CompanyQuery & { id: string }>(
    '/crewBatchShiftsPlanInfo/query/getBatchShiftsInfoById',
  ),
  getPageByCondition: get<PageResult<ShiftPlanRecord>>('/crewBatchShiftsPlanInfo/query/getPageByCondition'),
  getStatusByCompId: get<StatusWord[], CompanyQuery>('/crewBatchShiftsPlanInfo/query/getStatusByCompId'),
}

/** A quarterly examination of a crew member. */
type ExaminationRecord = ServerRecord<
  DocumentState & {
    id: string
    seafarerName: string
    onShipName: string
    dutyName: string
    evaluateDate: string
    evaluateStartDate: string
    evaluateEndDate: string
    remark: string
    appendixUrl: string
    appendixNum: number
    taskId: string
    workflowId: string
    confirmRoleName: string
    evaluateOpinionFirst: string
    evaluateOpinionSecond: string
    evaluateDetailInfos: ServerRecord<{ dynamicData: string; evaluateResult: string }>[]
  }
>

export const crewEvaluateInfo = {
  getInfoById: get<ExaminationRecord, { id: string }>('/crewEvaluateInfo/query/getInfoById'),
  getPageByCondition: get<PageResult<ExaminationRecord>>('/crewEvaluateInfo/query/getPageByCondition'),
}

/** The evaluation of a crew member who has left the ship. */
type DisembarkedCrewResult = ServerRecord<{
  seafarerName: string
  dutyName: string
  onBroadDays: number
  onBroadDate: string
  downBroadDate: string
  contractResult: string
  workBehavior: string
  continuedUse: string
}>

type DisembarkEvaluationRecord = ServerRecord<
  DocumentState & {
    id: string
    batchNo: string
    orderNo: string
    onShipName: string
    seafarerName: string
    evaluateDate: string
    remark: string
    appendixUrl: string
    appendixNum: number
    evaluateLeaveDetailInfo: DisembarkedCrewResult[]
  }
>

export const crewEvaluateLeaveInfo = {
  getDisembarkationPageByCondition: get<PageResult<DisembarkEvaluationRecord>>(
    '/crewEvaluateLeaveInfo/query/getDisembarkationPageByCondition',
  ),
  getInfoById: get<DisembarkEvaluationRecord, { id: string }>('/crewEvaluateLeaveInfo/query/getInfoById'),
}

export const crewFisheryCertificatePosition = {
  getFisheryInfo: get<ServerRecord<{ dutyId: string; dutyName: string }>[], CompanyQuery>(
    '/crewFisheryCertificatePosition/query/getFisheryInfo',
  ),
}

/** An interview with a candidate. The last item is free text, the others are levels. */
export type CrewInterview = ServerRecord<{
  interviewPerson: string
  interviewDate: string
  interviewDutyId: string
  serviceDetail: ServerRecord<{ itemName: string; itemData: string }>[]
}>

/** The interviews of a candidate. Saving sends all fields back, also those that aren't listed here. */
export type CrewInterviewRecord = ServerRecord<{
  id: string
  seafarerId: string
  seafarerName: string
  intendedShipName: string
  dutyName: string
  onBroadDate: string
  crewSourceValue: string
  remark: string
  appendixFileUrl: string
  statusFlag: string
  firstStep: string
  taskId: string
  workflowId: string
  detailInfos: CrewInterview[]
}>

export type CrewInterviewRow = ServerRecord<
  DocumentState & {
    id: string
    seafarerName: string
    intendedShipName: string
    dutyName: string
    interviewPersons: string
    interviewDates: string
  }
>

export const crewInterviewInfo = {
  getInfoById: get<CrewInterviewRecord, { id: string }>('/crewInterviewInfo/query/getInfoById'),
  getPageByCondition: get<PageResult<CrewInterviewRow>>('/crewInterviewInfo/query/getPageByCondition'),
  saveCrewInterviewInfo: post<unknown, CrewInterviewRecord>('/crewInterviewInfo/api/saveCrewInterviewInfo'),
}

export type OnBoardSeafarerRecord = ServerRecord<{
  seafarerId: string
  seafarerName: string
  onDutyName: string
  vesselName: string
  mobilePhone: string
  /** Whether they are competent: "OK" or "NG"; empty while unknown. */
  identification: string
  /** The states of their certificates. */
  crtStatusEnums: string[]
}>

export const crewOnBoardSeafarerInfo = {
  getPageByOnSeafarer: get<PageResult<OnBoardSeafarerRecord>>(
    '/crewOnBoardSeafarerInfo/query/getPageByOnSeafarer',
  ),
}

/** An entry of an option list that the company configures. */
type CrewConstant = ServerRecord<{ id: string; constKey: string; constValue: string; constValueEn: string }>

export const crewParameter = {
  getListByCrewParmaeter: get<CrewConstant[], CompanyQuery & { constCode: string }>(
    '/crewParameter/query/getListByCrewParmaeter',
  ),
}

type AssessmentCrewResult = ServerRecord<{
  seafarerName: string
  seafarerType: string
  dutyName: string
  mark: number
  grade: string
}>

/** An evaluation of any kind of one crew member. */
export type CrewEvaluationRow = ServerRecord<{
  id: string
  /** The kind in Chinese. */
  evaluateTypeValue: string
  assessmentName: string
  dutyName: string
  deptName: string
  mark: number
  grade: string
  assessmentDate: string
}>

export const crewRegularAssessmentInfo = {
  getInfoById: get<
    ServerRecord<{ applyInfo: AssessmentRecord; applyDetailInfos: AssessmentCrewResult[] }>,
    { id: string }
  >('/crewRegularAssessmentInfo/query/getInfoById'),
  getListByCondition: get<PageResult<AssessmentRecord>>(
    '/crewRegularAssessmentInfo/query/getListByCondition',
  ),
  getPageBySeafarerId: get<PageResult<CrewEvaluationRow>>(
    '/crewRegularAssessmentInfo/query/getPageBySeafarerId',
  ),
}

/** Rewards and punishments for a ship's crew. */
type CrewRewardsRecord = ServerRecord<
  DocumentState & {
    id: string
    vesselName: string
    captain: string
    chiefEngineer: string
    seafarerNames: string
    rewardsDate: string
    rewardsType: string
    evaluateStartDate: string
    evaluateEndDate: string
    registerUser: string
    remark: string
    appendixFlag: string
    workflowId: string
    rewardsAmount: number
  }
>

/** The rewards based on one evaluation of crew members who have left the ship. */
type RewardsEvaluationGroup = ServerRecord<{
  evaluateId: string
  evaluateOrderNo: string
  evaluateDate: string
  children: ServerRecord<{
    seafarerName: string
    dutyName: string
    rewardsAmount: number
    onBroadDate: string
    downBroadDate: string
    remark: string
  }>[]
}>

export const crewRewardsPunishmentsInfo = {
  getOneById: get<
    ServerRecord<{ info: CrewRewardsRecord; details: RewardsEvaluationGroup[]; taskId: string }>,
    { id: string }
  >('/crewRewardsPunishmentsInfo/query/getOneById'),
  getPageByCondition: get<PageResult<CrewRewardsRecord>>(
    '/crewRewardsPunishmentsInfo/query/getPageByCondition',
  ),
  getStatusByCompId: get<StatusWord[], CompanyQuery>('/crewRewardsPunishmentsInfo/query/getStatusByCompId'),
}

export const crewSeafarerAppendixInfo = {
  getPageByAppendixInfo: get('/crewSeafarerAppendixInfo/query/getPageByAppendixInfo'),
}

export const crewSeafarerBankAccountInfo = {
  getPageBySeafarerBank: get('/crewSeafarerBankAccountInfo/query/getPageBySeafarerBank'),
}

export const crewSeafarerBlacklistInfo = {
  getPageBlacklistsBySeafarerBlacklist: get(
    '/crewSeafarerBlacklistInfo/query/getPageBlacklistsBySeafarerBlacklist',
  ),
}

export type CrewCertificateRecord = ServerRecord<{
  id: string
  seafarerName: string
  vesselName: string
  ownedOutCompName: string
  certificateName: string
  certificateNo: string
  issueAddress: string
  issueDate: string
  expireDate: string
  fileAddress: string
  fileNum: number
  remark: string
  /** "NORMAL", "EARLYWARNING" or "OVERDUE". `days` counts the days until it expires, or since. */
  statusKey: string
  statusValue: string
  days: number
}>

export const crewSeafarerCertificateInfo = {
  getPageBySefarerCertificate: get<PageResult<CrewCertificateRecord>>(
    '/crewSeafarerCertificateInfo/query/getPageBySefarerCertificate',
  ),
  getPageBySefarerId: get<PageResult<CrewCertificateRecord>>(
    '/crewSeafarerCertificateInfo/query/getPageBySefarerId',
  ),
}

export const crewSeafarerFamilyInfo = {
  getPageBySeafarerFamily: get<
    PageResult<
      ServerRecord<{
        memberName: string
        relations: string
        birthday: string
        occupation: string
        callPhone: string
        contactAddress: string
      }>
    >
  >('/crewSeafarerFamilyInfo/query/getPageBySeafarerFamily'),
}

export const crewSeafarerServiceQualificationInfo = {
  getPageBySeafarerService: get<
    PageResult<
      ServerRecord<{
        taskName: string
        taskNo: string
        vesselName: string
        onBoardDate: string
        downBoardDate: string
        onDutyName: string
        dutyName: string
        timeLong: number
      }>
    >
  >('/crewSeafarerServiceQualificationInfo/query/getPageBySeafarerService'),
}

/** The figures of a ship, or the totals in the last row. `backNum1` is the figure of the first quarter. */
export type QuarterFigures = { [figure: string]: string | number | null | undefined }

export type OnBoardHistoryRow = ServerRecord<{
  seafarerName: string
  dutyName: string
  onBoardDate: string
  onBoardPlace: string
}>

export type DisembarkedCrewRow = ServerRecord<{
  seafarerName: string
  vesselName: string
  dutyName: string
  mobilePhone: string
  onBoardDate: string
  downBoardDate: string
  onBoardTime: number
  downBoardReasonValue: string
}>

/** A crew member with their current and their planned ship. */
export type ManningRateCrewRow = ServerRecord<{
  seafarerName: string
  birthday: string
  age: number
  homeAddress: string
  mobilePhone: string
  seafarerIdNo: string
  vesselNames: string
  onBoardDate: string
  vesselName: string
  onBoardMonth: number
  planDownBoardDate: string
  downBoardDate: string
  downBoardMonth: number
  planOnBoardDate: string
  planVesselName: string
}>

export const crewStatistics = {
  getBackCrewStatistics: get<QuarterFigures[]>('/crewStatistics/query/getBackCrewStatistics'),
  getCrewBatchShiftsPlanInfo: get<ServerRecord<{ id: string; batchNo: string }>[]>(
    '/crewStatistics/query/getCrewBatchShiftsPlanInfo',
  ),
  getCrewContractStatistics: get<QuarterFigures[]>('/crewStatistics/query/getCrewContractStatistics'),
  getCrewMainPoolInfoStatistics: get<
    ServerRecord<{
      quartersName: string
      topCrewNum: number
      crewNum: number
      crewNumTotal: number
      manningRate: number
      reserveRate: number
    }>[]
  >('/crewStatistics/query/getCrewMainPoolInfoStatistics'),
  getCrewManningRateDetail: get<ManningRateCrewRow[]>('/crewStatistics/query/getCrewManningRateDetail'),
  getCrewManningRateStatistics: get<
    ServerRecord<{ dutyId: string; dutyName: string; dutyRate: number | string }>[],
    CompanyQuery
  >('/crewStatistics/query/getCrewManningRateStatistics'),
  getDisembarkStatistics: get<ServerRecord<{ typeValue: string; typeNumber: number }>[]>(
    '/crewStatistics/query/getDisembarkStatistics',
  ),
  getHistoryPageByCondition: get<PageResult<OnBoardHistoryRow>>(
    '/crewStatistics/query/getHistoryPageByCondition',
  ),
  getPageByCondition: get<PageResult<DisembarkedCrewRow>>('/crewStatistics/query/getPageByCondition'),
}

type CrewTraining = ServerRecord<{
  id: string
  status: string
  trainingTitle: string
  trainingRecordType: string
  trainingDate: string
  seafarerNames: string
  trainingUser: string
  trainingPlace: string
  trainingType: string
  trainingDuration: string
  checkTypeId: string
  checkType: string
  remark: string
  appendixFileUrl: string
  trainingContent: string
  evaluation: string
}>
export type CrewTrainee = ServerRecord<{
  seafarerName: string
  dutyName: string
  deptName: string
  mark: number
  /** "1" passed, "2" failed. */
  result: string
}>

export const crewTrainingRecordInfo = {
  getInfoById: get<
    ServerRecord<{ applyInfo: CrewTraining; applyDetailInfos: CrewTrainee[] }>,
    { id: string }
  >('/crewTrainingRecordInfo/query/getInfoById'),
  getListByCondition: get<PageResult<CrewTraining>>('/crewTrainingRecordInfo/query/getListByCondition'),
}

/** A team that sails together for some time. */
type CrewVoyageTask = ServerRecord<{
  id: string
  vesselName: string
  voyageNo: string
  taskNo: string
  taskName: string
  startDate: string
  endDate: string
  numberPeople: number
  teamLeader: string
  status: string
  appendixFileUrl: string
}>

export const crewVoyageManagementInfo = {
  getInfoById: get<
    ServerRecord<{
      applyInfo: CrewVoyageTask
      applyDetailInfos: ServerRecord<{ seafarerName: string; onDutyName: string; dutyName: string }>[]
    }>,
    { id: string }
  >('/crewVoyageManagementInfo/query/getInfoById'),
  getListByCondition: get<PageResult<CrewVoyageTask>>('/crewVoyageManagementInfo/query/getListByCondition'),
}

export const disembarkReason = {
  getDisembarkReasonParameter: get<CrewConstant[], never>(
    '/disembarkReason/query/getDisembarkReasonParameter',
  ),
}

type CertificateDuty = ServerRecord<{ dutyId: string; aliasName: string; dataShowContent: string }>

export const dutyParameter = {
  getQueryList: get<CertificateDuty[], CompanyQuery>('/dutyParameter/query/getQueryList'),
}

export const role = {
  getRoleDutyByCompId: get<Role[], CompanyQuery>('/role/query/getRoleDutyByCompId'),
}
