import { read, type Sent, write } from './request'

// System documents, self-inspections and photo records.

export const crewSelfInspectionInfo = {
  getDeptInfo: read('/crewSelfInspectionInfo/query/getDeptInfo'),
  getInfoById: read('/crewSelfInspectionInfo/query/getInfoById'),
  getListByCondition: read('/crewSelfInspectionInfo/query/getListByCondition'),
  getTemplate: read('/crewSelfInspectionInfo/query/getTemplate'),
  getTemplateShip: read('/crewSelfInspectionInfo/query/getTemplateShip'),
  save: write('/crewSelfInspectionInfo/api/save'),
  saveEdit: write('/crewSelfInspectionInfo/api/saveEdit'),
  submit: write('/crewSelfInspectionInfo/api/submit'),
}

export const dictionary = {
  items: read('/dictionary/query/items'),
}

export const ismFollowTheTape = {
  getListByCondition: read('/ismFollowTheTape/query/getListByCondition'),
  save: write('/ismFollowTheTape/api/save'),
  saveEdit: write('/ismFollowTheTape/api/saveEdit'),
  vesselListByCompId: read('/ismFollowTheTape/query/vesselListByCompId'),
}

export const ismTemplateInfo = {
  getDeptInfo: read('/ismTemplateInfo/query/getDeptInfo'),
  getItems: read('/ismTemplateInfo/query/getItems'),
  getTemplateItem: read('/ismTemplateInfo/query/getTemplateItem'),
}

export const txFileArchiveInfo = {
  getArchiveInfoByPage: read('/txFileArchiveInfo/query/getArchiveInfoByPage'),
  getArchiveInfoShipDeptList: read('/txFileArchiveInfo/query/getArchiveInfoShipDeptList'),
}

export const txFileOperationHis = {
  getOperationHis: read('/txFileOperationHis/query/getOperationHis'),
}

export const txFileOperationInfo = {
  archive: write('/txFileOperationInfo/api/archive'),
  getFileOperationInfoWaitDealWithByPage: read(
    '/txFileOperationInfo/query/getFileOperationInfoWaitDealWithByPage',
  ),
  getFileOperationInfoWarnByPage: read('/txFileOperationInfo/query/getFileOperationInfoWarnByPage'),
  getFileOperationStatusList: read<
    Sent<{ id: string; valueZh: string; valueEn: string }>[],
    { code: string }
  >('/txFileOperationInfo/query/getFileOperationStatusList'),
  getMyReportByPage: read('/txFileOperationInfo/query/getMyReportByPage'),
  promptFillOperation: read('/txFileOperationInfo/query/promptFillOperation'),
  receive: write('/txFileOperationInfo/api/receive'),
  selectFileOperationChangeInfoByPage: read('/txFileOperationInfo/query/selectFileOperationChangeInfoByPage'),
  sendShip: write('/txFileOperationInfo/api/sendShip'),
}

export const txFileTemplateInfo = {
  getCompInfo: read('/txFileTemplateInfo/query/getCompInfo'),
  getFileTemplateInfoByPage: read('/txFileTemplateInfo/query/getFileTemplateInfoByPage'),
}

export const txFileTypeInfo = {
  findTreeList: read('/txFileTypeInfo/query/findTreeList'),
}
