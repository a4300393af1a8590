import { read } from './request'

// Safety and finance.

export const financeMonthSettlement = {
  getDeptList: read('/financeMonthSettlement/query/getDeptList'),
  getDetailInfoById: read('/financeMonthSettlement/query/getDetailInfoById'),
  getPageByCondition: read('/financeMonthSettlement/query/getPageByCondition'),
}

export const financeYearSettlement = {
  getAnnualListInfo: read('/financeYearSettlement/query/getAnnualListInfo'),
  getDetailInfoByCondition: read('/financeYearSettlement/query/getDetailInfoByCondition'),
  getDetailInfoById: read('/financeYearSettlement/query/getDetailInfoById'),
  getPageByCondition: read('/financeYearSettlement/query/getPageByCondition'),
}

export const safetyAttendBoardInspectInfo = {
  getInfo: read('/safetyAttendBoardInspectInfo/query/getInfo'),
  getPageByCondition: read('/safetyAttendBoardInspectInfo/query/getPageByCondition'),
  getStatusList: read('/safetyAttendBoardInspectInfo/query/getStatusList'),
}

export const safetyDriverStatisticInfo = {
  getPageByCondition: read('/safetyDriverStatisticInfo/query/getPageByCondition'),
}

export const safetyMonthlyShipInspectInfo = {
  getInfo: read('/safetyMonthlyShipInspectInfo/query/getInfo'),
  getPageByCondition: read('/safetyMonthlyShipInspectInfo/query/getPageByCondition'),
  getStatusList: read('/safetyMonthlyShipInspectInfo/query/getStatusList'),
}

export const safetyOfficeSpaceInspectInfo = {
  getInfo: read('/safetyOfficeSpaceInspectInfo/query/getInfo'),
  getPageByCondition: read('/safetyOfficeSpaceInspectInfo/query/getPageByCondition'),
  getStatusList: read('/safetyOfficeSpaceInspectInfo/query/getStatusList'),
}

export const safetyShippingPlan = {
  getInfo: read('/safetyShippingPlan/query/getInfo'),
}

export const safetyShipPipeSupervision = {
  getInfo: read('/safetyShipPipeSupervision/query/getInfo'),
}

export const safetySystemInfo = {
  getPageByCondition: read('/safetySystemInfo/query/getPageByCondition'),
}

export const safetyTrainingPlanInfo = {
  getPageByCondition: read('/safetyTrainingPlanInfo/query/getPageByCondition'),
}

export const safetyTyphoonSupervision = {
  getPageByCondition: read('/safetyTyphoonSupervision/query/getPageByCondition'),
}

export const safetyVehicleInspectInfo = {
  getInfo: read('/safetyVehicleInspectInfo/query/getInfo'),
  getPageByCondition: read('/safetyVehicleInspectInfo/query/getPageByCondition'),
}

export const safetyWorkPlanInfo = {
  getInfo: read('/safetyWorkPlanInfo/query/getInfo'),
  getPageByCondition: read('/safetyWorkPlanInfo/query/getPageByCondition'),
  getYearList: read('/safetyWorkPlanInfo/query/getYearList'),
}
