import { type PageResult, read, type Sent, write } from './request'

// Crew management.

export const crewAnnualAssessmentInfo = {
  getInfoById: read('/crewAnnualAssessmentInfo/query/getInfoById'),
  getListByCondition: read('/crewAnnualAssessmentInfo/query/getListByCondition'),
}

export const crewBatchShiftsPlanInfo = {
  getBatchShiftsInfoById: read('/crewBatchShiftsPlanInfo/query/getBatchShiftsInfoById'),
  getPageByCondition: read('/crewBatchShiftsPlanInfo/query/getPageByCondition'),
  getStatusByCompId: read('/crewBatchShiftsPlanInfo/query/getStatusByCompId'),
}

export const crewEvaluateInfo = {
  getInfoById: read('/crewEvaluateInfo/query/getInfoById'),
  getPageByCondition: read('/crewEvaluateInfo/query/getPageByCondition'),
}

export const crewEvaluateLeaveInfo = {
  getDisembarkationPageByCondition: read('/crewEvaluateLeaveInfo/query/getDisembarkationPageByCondition'),
  getInfoById: read('/crewEvaluateLeaveInfo/query/getInfoById'),
}

export const crewFisheryCertificatePosition = {
  getFisheryInfo: read('/crewFisheryCertificatePosition/query/getFisheryInfo'),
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

export type CrewInterviewRow = Sent<{
  id: string
  seafarerName: string
  intendedShipName: string
  dutyName: string
  interviewPersons: string
  interviewDates: string
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
}>

export const crewInterviewInfo = {
  getInfoById: read<CrewInterviewRecord, { id: string }>('/crewInterviewInfo/query/getInfoById'),
  getPageByCondition: read<PageResult<CrewInterviewRow>>('/crewInterviewInfo/query/getPageByCondition'),
  saveCrewInterviewInfo: write<unknown, CrewInterviewRecord>('/crewInterviewInfo/api/saveCrewInterviewInfo'),
}

export const crewOnBoardSeafarerInfo = {
  getPageByOnSeafarer: read('/crewOnBoardSeafarerInfo/query/getPageByOnSeafarer'),
}

export const crewParameter = {
  getListByCrewParmaeter: read('/crewParameter/query/getListByCrewParmaeter'),
}

export const crewRegularAssessmentInfo = {
  getInfoById: read('/crewRegularAssessmentInfo/query/getInfoById'),
  getListByCondition: read('/crewRegularAssessmentInfo/query/getListByCondition'),
  getPageBySeafarerId: read('/crewRegularAssessmentInfo/query/getPageBySeafarerId'),
}

export const crewRewardsPunishmentsInfo = {
  getOneById: read('/crewRewardsPunishmentsInfo/query/getOneById'),
  getPageByCondition: read('/crewRewardsPunishmentsInfo/query/getPageByCondition'),
  getStatusByCompId: read('/crewRewardsPunishmentsInfo/query/getStatusByCompId'),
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

export const crewSeafarerCertificateInfo = {
  getPageBySefarerCertificate: read('/crewSeafarerCertificateInfo/query/getPageBySefarerCertificate'),
  getPageBySefarerId: read('/crewSeafarerCertificateInfo/query/getPageBySefarerId'),
}

export const crewSeafarerFamilyInfo = {
  getPageBySeafarerFamily: read('/crewSeafarerFamilyInfo/query/getPageBySeafarerFamily'),
}

export const crewSeafarerServiceQualificationInfo = {
  getPageBySeafarerService: read('/crewSeafarerServiceQualificationInfo/query/getPageBySeafarerService'),
}

export const crewStatistics = {
  getBackCrewStatistics: read('/crewStatistics/query/getBackCrewStatistics'),
  getCrewBatchShiftsPlanInfo: read('/crewStatistics/query/getCrewBatchShiftsPlanInfo'),
  getCrewContractStatistics: read('/crewStatistics/query/getCrewContractStatistics'),
  getCrewMainPoolInfoStatistics: read('/crewStatistics/query/getCrewMainPoolInfoStatistics'),
  getCrewManningRateDetail: read('/crewStatistics/query/getCrewManningRateDetail'),
  getCrewManningRateStatistics: read('/crewStatistics/query/getCrewManningRateStatistics'),
  getDisembarkStatistics: read('/crewStatistics/query/getDisembarkStatistics'),
  getHistoryPageByCondition: read('/crewStatistics/query/getHistoryPageByCondition'),
  getPageByCondition: read('/crewStatistics/query/getPageByCondition'),
}

export const crewTrainingRecordInfo = {
  getInfoById: read('/crewTrainingRecordInfo/query/getInfoById'),
  getListByCondition: read('/crewTrainingRecordInfo/query/getListByCondition'),
}

export const crewVoyageManagementInfo = {
  getInfoById: read('/crewVoyageManagementInfo/query/getInfoById'),
  getListByCondition: read('/crewVoyageManagementInfo/query/getListByCondition'),
}

export const disembarkReason = {
  getDisembarkReasonParameter: read('/disembarkReason/query/getDisembarkReasonParameter'),
}

export const dutyParameter = {
  getQueryList: read('/dutyParameter/query/getQueryList'),
}

export const role = {
  getRoleDutyByCompId: read('/role/query/getRoleDutyByCompId'),
}
