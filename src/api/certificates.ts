import { get, type PageResult, post, postForm, type ServerRecord } from './request'
import type { CompanyQuery } from './shared'

// Ship and company certificates, the fleet map.

/** One version of a certificate. Options are stored with their id and their Chinese name. */
export type CertificateRecord = ServerRecord<{
  id: string
  /** The same for all versions of a certificate. */
  crtId: string
  version: string | number
  compId: string
  crtName: string
  crtNameEn: string
  vesselId: string
  vesselName: string
  crtNo: string
  crtTypeId: string
  crtType: string
  issueDeptId: string
  issueDept: string
  issuePlace: string
  startDate: string
  /** 1 if the certificate never expires. */
  usefulLife: string | number
  endDate: string
  validTime: string
  windowPeriodFront: string | number
  windowPeriodBack: string | number
  manufacturer: string
  model: string
  amount: string | number
  commonUseFlag: string
  savePlace: string
  principal: string
  responsibilityDepartmentId: string
  responsibilityDepartment: string
  remark: string
  appendixFileUrls: string
  appendixUrls: string
  replacementCost: string | number
  currencyId: string
  currency: string
  currencyEn: string
  testTypeId: string | number
  firstAnnualInspectionDate: string
  crtWarning: string
  surveyWarning: string
  surveyDate: string
  /** The next survey. */
  crtSurvey: CertificateSurveyRecord
}>

export type CertificateSurveyRecord = ServerRecord<{
  surveyId: string
  crtId: string
  version: string | number
  surveyItemId: string
  surveyItem: string
  surveyBodyId: string
  surveyBody: string
  surveyDate: string
  windowPeriodFront: string | number
  windowPeriodBack: string | number
  surveyFinishDate: string
  surveyCost: string | number
  currencyId: string
  currency: string
  currencyEn: string
  surveyPrincipal: string
  savePlace: string
  remark: string
}>

type CertificateParameter = ServerRecord<{ constKey: string; constValue: string; constValueEn: string }>

/** A ship's AIS data. */
export type AisShipRecord = ServerRecord<{
  mmsi: string | number
  callsign: string
  imo: string | number
  shiptype: string | number
  navistat: string | number
  length: number
  width: number
  draught: number
  hdg: number
  cog: number
  sog: number
  dest: string
  eta_std: string
  lasttime: string | number
}>

export const certificate = {
  addCrt: post<unknown, CertificateRecord>('/certificate/api/addCrt'),
  changeCrt: post<unknown, CertificateRecord>('/certificate/api/changeCrt'),
  deleteCrt: postForm<{ id: string }>('/certificate/api/deleteCrt'),
  getCrtByPk: get<CertificateRecord, { id: string }>('/certificate/query/getCrtByPk'),
  getCrtChangeHistorys: get<PageResult<CertificateRecord>>('/certificate/query/getCrtChangeHistorys'),
  getCrtListByCondition: get<PageResult<CertificateRecord>>('/certificate/query/getCrtListByCondition'),
  updateCrt: post('/certificate/api/updateCrt'),
}

export const certificateCompany = {
  deleteCrt: postForm<{ id: string }>('/certificateCompany/api/deleteCrt'),
  getCrtByPk: get<CertificateRecord, { id: string }>('/certificateCompany/query/getCrtByPk'),
  getCrtChangeHistorys: get<PageResult<CertificateRecord>>('/certificateCompany/query/getCrtChangeHistorys'),
  getCrtListByCondition: get<PageResult<CertificateRecord>>(
    '/certificateCompany/query/getCrtListByCondition',
  ),
  updateCrt: post('/certificateCompany/api/updateCrt'),
}

export const certificateParameter = {
  getListByCondition: get<PageResult<CertificateParameter>, CompanyQuery & { constCode: string }>(
    '/certificateParameter/query/getListByCondition',
  ),
}

export const certificateSurvey = {
  deleteCrtSurvey: postForm<{ surveyId: string }>('/certificateSurvey/api/deleteCrtSurvey'),
  getCrtSurveyListByCondition: get<PageResult<CertificateSurveyRecord>>(
    '/certificateSurvey/query/getCrtSurveyListByCondition',
  ),
  getSurveyByPk: get<CertificateSurveyRecord, { surveyId: string }>('/certificateSurvey/query/getSurveyByPk'),
  saveCrtSurvey: post<
    unknown,
    { currentSurvey: CertificateSurveyRecord; nextSurvey?: CertificateSurveyRecord }
  >('/certificateSurvey/api/saveCrtSurvey'),
}

export const funcClickInfo = {
  saveFuncClickInfo: post<unknown, CompanyQuery & { userId: string; funcType: number; clickCount: number }>(
    '/funcClickInfo/api/saveFuncClickInfo',
  ),
}

export const pdTrajectorySeVesselTrajectory = {
  getShip: get('/pd/trajectory-se/vesselTrajectory/query/getShip'),
}
