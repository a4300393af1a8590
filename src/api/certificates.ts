import { read, write, writeForm } from './request'

// Ship and company certificates, the fleet map.

export const certificate = {
  addCrt: write('/certificate/api/addCrt'),
  changeCrt: write('/certificate/api/changeCrt'),
  deleteCrt: writeForm<{ id: string }>('/certificate/api/deleteCrt'),
  getCrtByPk: read('/certificate/query/getCrtByPk'),
  getCrtChangeHistorys: read('/certificate/query/getCrtChangeHistorys'),
  getCrtListByCondition: read('/certificate/query/getCrtListByCondition'),
  updateCrt: write('/certificate/api/updateCrt'),
}

export const certificateCompany = {
  deleteCrt: writeForm<{ id: string }>('/certificateCompany/api/deleteCrt'),
  getCrtByPk: read('/certificateCompany/query/getCrtByPk'),
  getCrtChangeHistorys: read('/certificateCompany/query/getCrtChangeHistorys'),
  getCrtListByCondition: read('/certificateCompany/query/getCrtListByCondition'),
  updateCrt: write('/certificateCompany/api/updateCrt'),
}

export const certificateParameter = {
  getListByCondition: read('/certificateParameter/query/getListByCondition'),
}

export const certificateSurvey = {
  deleteCrtSurvey: writeForm<{ surveyId: string }>('/certificateSurvey/api/deleteCrtSurvey'),
  getCrtSurveyListByCondition: read('/certificateSurvey/query/getCrtSurveyListByCondition'),
  getSurveyByPk: read('/certificateSurvey/query/getSurveyByPk'),
  saveCrtSurvey: write('/certificateSurvey/api/saveCrtSurvey'),
}

export const funcClickInfo = {
  saveFuncClickInfo: write('/funcClickInfo/api/saveFuncClickInfo'),
}

export const pdTrajectorySeVesselTrajectory = {
  getShip: read('/pd/trajectory-se/vesselTrajectory/query/getShip'),
}
