import { type PageResult, read, type Sent, write } from './request'
import type { DocumentState, OfCompany, Role, StatusWord } from './shared'

// Crew management.

/** How the crew of a department did: over some weeks, or in a year as a whole. */
export type AssessmentRecord = Sent<{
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
  getInfoById: read<AssessmentRecord, { id: string }>('/crewAnnualAssessmentInfo/query/getInfoById'),
  getListByCondition: read<PageResult<AssessmentRecord>>(
    '/crewAnnualAssessmentInfo/query/getListByCondition',
  ),
}

/** Who leaves a duty aboard, and who takes it over. */
type ShiftHandoverRow = Sent<{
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

/** One crew change on a ship. The lists name all who come and go, the document itself duty by duty. */
type ShiftPlanRecord = Sent<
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
  getBatchShiftsInfoById: read<ShiftPlanRecord, OfCompany & { id: string }>(
    '/crewBatchShiftsPlanInfo/query/getBatchShiftsInfoById',
  ),
  getPageByCondition: read<PageResult<ShiftPlanRecord>>('/crewBatchShiftsPlanInfo/query/getPageByCondition'),
  getStatusByCompId: read<StatusWord[], OfCompany>('/crewBatchShiftsPlanInfo/query/getStatusByCompId'),
}

/** How somebody aboard did in a quarter, item by item. */
type ExaminationRecord = Sent<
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
    evaluateDetailInfos: Sent<{ dynamicData: string; evaluateResult: string }>[]
  }
>

export const crewEvaluateInfo = {
  getInfoById: read<ExaminationRecord, { id: string }>('/crewEvaluateInfo/query/getInfoById'),
  getPageByCondition: read<PageResult<ExaminationRecord>>('/crewEvaluateInfo/query/getPageByCondition'),
}

/** Somebody who left a ship, and how they did aboard. */
type DisembarkedCrewResult = Sent<{
  seafarerName: string
  dutyName: string
  onBroadDays: number
  onBroadDate: string
  downBroadDate: string
  contractResult: string
  workBehavior: string
  continuedUse: string
}>

type DisembarkEvaluationRecord = Sent<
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
  getDisembarkationPageByCondition: read<PageResult<DisembarkEvaluationRecord>>(
    '/crewEvaluateLeaveInfo/query/getDisembarkationPageByCondition',
  ),
  getInfoById: read<DisembarkEvaluationRecord, { id: string }>('/crewEvaluateLeaveInfo/query/getInfoById'),
}

export const crewFisheryCertificatePosition = {
  getFisheryInfo: read<Sent<{ dutyId: string; dutyName: string }>[], OfCompany>(
    '/crewFisheryCertificatePosition/query/getFisheryInfo',
  ),
}

/** One interview with a candidate. Its last item is free text; the others are levels. */
export type CrewInterview = Sent<{
  interviewPerson: string
  interviewDate: string
  interviewDutyId: string
  serviceDetail: Sent<{ itemName: string; itemData: string }>[]
}>

/** A candidate's way to being hired. What isn't named here goes back to the server as it came. */
export type CrewInterviewRecord = Sent<{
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

export type CrewInterviewRow = Sent<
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
  getInfoById: read<CrewInterviewRecord, { id: string }>('/crewInterviewInfo/query/getInfoById'),
  getPageByCondition: read<PageResult<CrewInterviewRow>>('/crewInterviewInfo/query/getPageByCondition'),
  saveCrewInterviewInfo: write<unknown, CrewInterviewRecord>('/crewInterviewInfo/api/saveCrewInterviewInfo'),
}

export type OnBoardSeafarerRecord = Sent<{
  seafarerId: string
  seafarerName: string
  onDutyName: string
  vesselName: string
  mobilePhone: string
  /** "OK" or "NG"; nothing while it isn't known. */
  identification: string
  /** The states that their certificates are in. */
  crtStatusEnums: string[]
}>

export const crewOnBoardSeafarerInfo = {
  getPageByOnSeafarer: read<PageResult<OnBoardSeafarerRecord>>(
    '/crewOnBoardSeafarerInfo/query/getPageByOnSeafarer',
  ),
}

/** An entry of a list that the company sets up for itself. */
type CrewConstant = Sent<{ id: string; constKey: string; constValue: string; constValueEn: string }>

export const crewParameter = {
  getListByCrewParmaeter: read<CrewConstant[], OfCompany & { constCode: string }>(
    '/crewParameter/query/getListByCrewParmaeter',
  ),
}

type AssessmentCrewResult = Sent<{
  seafarerName: string
  seafarerType: string
  dutyName: string
  mark: number
  grade: string
}>

/** An evaluation of one person, of whatever kind. */
export type CrewEvaluationRow = Sent<{
  id: string
  /** The kind, as the server's Chinese word. */
  evaluateTypeValue: string
  assessmentName: string
  dutyName: string
  deptName: string
  mark: number
  grade: string
  assessmentDate: string
}>

export const crewRegularAssessmentInfo = {
  getInfoById: read<
    Sent<{ applyInfo: AssessmentRecord; applyDetailInfos: AssessmentCrewResult[] }>,
    { id: string }
  >('/crewRegularAssessmentInfo/query/getInfoById'),
  getListByCondition: read<PageResult<AssessmentRecord>>(
    '/crewRegularAssessmentInfo/query/getListByCondition',
  ),
  getPageBySeafarerId: read<PageResult<CrewEvaluationRow>>(
    '/crewRegularAssessmentInfo/query/getPageBySeafarerId',
  ),
}

/** What a ship's crew is rewarded or punished for. */
type CrewRewardsRecord = Sent<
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

/** The rewards that follow from one evaluation of people who left the ship. */
type RewardsEvaluationGroup = Sent<{
  evaluateId: string
  evaluateOrderNo: string
  evaluateDate: string
  children: Sent<{
    seafarerName: string
    dutyName: string
    rewardsAmount: number
    onBroadDate: string
    downBroadDate: string
    remark: string
  }>[]
}>

export const crewRewardsPunishmentsInfo = {
  getOneById: read<
    Sent<{ info: CrewRewardsRecord; details: RewardsEvaluationGroup[]; taskId: string }>,
    { id: string }
  >('/crewRewardsPunishmentsInfo/query/getOneById'),
  getPageByCondition: read<PageResult<CrewRewardsRecord>>(
    '/crewRewardsPunishmentsInfo/query/getPageByCondition',
  ),
  getStatusByCompId: read<StatusWord[], OfCompany>('/crewRewardsPunishmentsInfo/query/getStatusByCompId'),
}

export const crewSeafarerAppendixInfo = {
  getPageByAppendixInfo: read('/crewSeafarerAppendixInfo/query/getPageByAppendixInfo'),
}

export const crewSeafarerBankAccountInfo = {
  getPageBySeafarerBank: read('/crewSeafarerBankAccountInfo/query/getPageBySeafarerBank'),
}

export const crewSeafarerBlacklistInfo = {
  getPageBlacklistsBySeafarerBlacklist: read(
    '/crewSeafarerBlacklistInfo/query/getPageBlacklistsBySeafarerBlacklist',
  ),
}

export type CrewCertificateRecord = Sent<{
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
  /** "NORMAL", "EARLYWARNING" or "OVERDUE"; `days` are those left, or past. */
  statusKey: string
  statusValue: string
  days: number
}>

export const crewSeafarerCertificateInfo = {
  getPageBySefarerCertificate: read<PageResult<CrewCertificateRecord>>(
    '/crewSeafarerCertificateInfo/query/getPageBySefarerCertificate',
  ),
  getPageBySefarerId: read<PageResult<CrewCertificateRecord>>(
    '/crewSeafarerCertificateInfo/query/getPageBySefarerId',
  ),
}

export const crewSeafarerFamilyInfo = {
  getPageBySeafarerFamily: read<
    PageResult<
      Sent<{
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
  getPageBySeafarerService: read<
    PageResult<
      Sent<{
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

/** The figures of one ship, or in the last row of all; those of a quarter end in its number, as `backNum1`. */
export type QuarterFigures = { [figure: string]: string | number | null | undefined }

/** Somebody who came aboard with a crew change. */
export type OnBoardHistoryRow = Sent<{
  seafarerName: string
  dutyName: string
  onBoardDate: string
  onBoardPlace: string
}>

export type DisembarkedCrewRow = Sent<{
  seafarerName: string
  vesselName: string
  dutyName: string
  mobilePhone: string
  onBoardDate: string
  downBoardDate: string
  onBoardTime: number
  downBoardReasonValue: string
}>

/** Somebody who holds a duty: where they are, and where they will go. */
export type ManningRateCrewRow = Sent<{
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
  getBackCrewStatistics: read<QuarterFigures[]>('/crewStatistics/query/getBackCrewStatistics'),
  getCrewBatchShiftsPlanInfo: read<Sent<{ id: string; batchNo: string }>[]>(
    '/crewStatistics/query/getCrewBatchShiftsPlanInfo',
  ),
  getCrewContractStatistics: read<QuarterFigures[]>('/crewStatistics/query/getCrewContractStatistics'),
  getCrewMainPoolInfoStatistics: read<
    Sent<{
      quartersName: string
      topCrewNum: number
      crewNum: number
      crewNumTotal: number
      manningRate: number
      reserveRate: number
    }>[]
  >('/crewStatistics/query/getCrewMainPoolInfoStatistics'),
  getCrewManningRateDetail: read<ManningRateCrewRow[]>('/crewStatistics/query/getCrewManningRateDetail'),
  getCrewManningRateStatistics: read<
    Sent<{ dutyId: string; dutyName: string; dutyRate: number | string }>[],
    OfCompany
  >('/crewStatistics/query/getCrewManningRateStatistics'),
  getDisembarkStatistics: read<Sent<{ typeValue: string; typeNumber: number }>[]>(
    '/crewStatistics/query/getDisembarkStatistics',
  ),
  getHistoryPageByCondition: read<PageResult<OnBoardHistoryRow>>(
    '/crewStatistics/query/getHistoryPageByCondition',
  ),
  getPageByCondition: read<PageResult<DisembarkedCrewRow>>('/crewStatistics/query/getPageByCondition'),
}

type CrewTraining = Sent<{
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
export type CrewTrainee = Sent<{
  seafarerName: string
  dutyName: string
  deptName: string
  mark: number
  /** "1" passed, "2" failed. */
  result: string
}>

export const crewTrainingRecordInfo = {
  getInfoById: read<Sent<{ applyInfo: CrewTraining; applyDetailInfos: CrewTrainee[] }>, { id: string }>(
    '/crewTrainingRecordInfo/query/getInfoById',
  ),
  getListByCondition: read<PageResult<CrewTraining>>('/crewTrainingRecordInfo/query/getListByCondition'),
}

/** A group of people who sail together for a while. */
type CrewVoyageTask = Sent<{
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
  getInfoById: read<
    Sent<{
      applyInfo: CrewVoyageTask
      applyDetailInfos: Sent<{ seafarerName: string; onDutyName: string; dutyName: string }>[]
    }>,
    { id: string }
  >('/crewVoyageManagementInfo/query/getInfoById'),
  getListByCondition: read<PageResult<CrewVoyageTask>>('/crewVoyageManagementInfo/query/getListByCondition'),
}

export const disembarkReason = {
  getDisembarkReasonParameter: read<CrewConstant[], never>(
    '/disembarkReason/query/getDisembarkReasonParameter',
  ),
}

/** A duty that certificates are issued for. */
type CertificateDuty = Sent<{ dutyId: string; aliasName: string; dataShowContent: string }>

export const dutyParameter = {
  getQueryList: read<CertificateDuty[], OfCompany>('/dutyParameter/query/getQueryList'),
}

export const role = {
  getRoleDutyByCompId: read<Role[], OfCompany>('/role/query/getRoleDutyByCompId'),
}
