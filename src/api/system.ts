import type { OperationHistoryEntry } from './approval'
import { get, getWithEffect, type PageResult, post, postForm, type ServerRecord } from './request'
import type { Company, Vessel } from './shared'

// System documents, self-inspections and photo records.

/** An entry in a document's history. */
export type FileOperationHistoryRow = ServerRecord<{
  dealMsg: string
  operateHis: string
  operateUserName: string
  operateDate: string
}>

/** Whether a ship or a department has received a document. */
export type FileReceiveRow = ServerRecord<{ deptVesselName: string; status: string; updateDate: string }>

/** The file of a document: the id of an attachment, or a URL. */
type WithFile = { filePathId: string; filePath: string }

/** A document from its approval until it is archived. */
export type FileOperationRecord = ServerRecord<
  WithFile & {
    id: string
    templateId: string
    taskId: string
    fileName: string
    vesselDepartmentName: string
    uploadDate: string
    creater: string
    fileReportTypeName: string
    lastReportDate: string
    cycleNumName: string
    statusFlag: string
    status: string
    operationHisResponseList: FileOperationHistoryRow[]
    receiveHisList: FileReceiveRow[]
    appendixId: string
  }
>

export type FileTemplateChangeRow = ServerRecord<{
  templateName: string
  modifyUserName: string
  modifyDate: string
  appendix: string
  appendixSize: string | number
}>

export type FileTemplateRecord = ServerRecord<
  WithFile & {
    templateName: string
    uploadDate: string
    uploadUserName: string
    reviewProcessNames: string
    deptVesselName: string
    fileTemplateLogList: FileTemplateChangeRow[]
  }
>

/** A report that the user writes regularly. */
export type MyReportRecord = ServerRecord<
  WithFile & {
    templateName: string
    deptVesselName: string
    lastFillDate: string
    lastReportDate: string
    reportCycle: string
  }
>

/** A folder. Templates are in the folders without `childList`. */
export type SystemFolderNode = ServerRecord<{
  folderId: string
  fileName: string
  childList: SystemFolderNode[]
}>

export type ArchiveOwnerRecord = ServerRecord<{ id: string; fileName: string }>

/** A folder of the archive (`fileFlag` "1") or a report in it. */
export type ArchiveEntryRecord = ServerRecord<
  WithFile & {
    id: string
    fileFlag: string
    parentDirName: string
    modifyDate: string
    fileSize: number | string
    reporterName: string
    reportDate: string
    archiveDate: string
    operationHisResponseList: FileOperationHistoryRow[]
    appendixId: string
    appendixSize: string | number
  }
>

/** A check. Its `inspectionResult` is "1" passed, "2" partly passed, "3" failed, or empty if not checked yet. */
export type SelfInspectionItemRecord = ServerRecord<{
  id: string
  item: string
  person: string
  inspectionResult: string
  inspectionUser: string
  inspectionDate: string
  inspectionDateAfter: string
  remarks: string
  appendixFileUrl: string
}>

export type SelfInspectionSubjectNode = ServerRecord<{ item: string; children: SelfInspectionItemRecord[] }>

/** A checklist made from a template. It can be edited while its `statusFlag` is "01" or empty. */
export type SelfInspectionRecord = ServerRecord<{
  id: string
  functionFlag: string
  vesselId: string
  vesselName: string
  checkObjectId: string
  checkObject: string
  inspectionItems: string
  inspectionKey: string
  inspectionFrequency: string
  inspectionDate: string
  makeDate: string
  makeUser: string
  remarks: string
  appendixFileUrl: string
  status: string
  statusEn: string
  approveStatus: string
  approveStatusEn: string
  statusFlag: string
  children: SelfInspectionSubjectNode[]
}>

type InspectionObject = ServerRecord<{ checkObjectId: string; checkObject: string }>
type InspectionTemplate = ServerRecord<{ inspectionKey: string; inspectionItems: string }>

export const crewSelfInspectionInfo = {
  getDeptInfo: get<InspectionObject[], never>('/crewSelfInspectionInfo/query/getDeptInfo'),
  getInfoById: get<SelfInspectionRecord, { id: string }>('/crewSelfInspectionInfo/query/getInfoById'),
  getListByCondition: get<PageResult<SelfInspectionRecord>>(
    '/crewSelfInspectionInfo/query/getListByCondition',
  ),
  getTemplate: get<
    SelfInspectionRecord,
    { templateType: string; checkObjectId: string; inspectionItems: string }
  >('/crewSelfInspectionInfo/query/getTemplate'),
  getTemplateShip: get<
    SelfInspectionRecord,
    { templateType: string; vesselId: string; inspectionItems: string }
  >('/crewSelfInspectionInfo/query/getTemplateShip'),
  /** Returns the new record's id, or "NG," followed by the id of the record that exists already. */
  save: post<string, SelfInspectionRecord>('/crewSelfInspectionInfo/api/save'),
  saveEdit: post<string, SelfInspectionRecord>('/crewSelfInspectionInfo/api/saveEdit'),
  submit: post<unknown, { id: string }>('/crewSelfInspectionInfo/api/submit'),
}

export const dictionary = {
  items: get<
    ServerRecord<{ dictionaryItemId: string; dictionaryItemName: string }>[],
    { categoryCode: string }
  >('/dictionary/query/items'),
}

export type FollowTheTapeRecord = ServerRecord<{
  id: string
  compId: string
  deptId: string
  deptName: string
  positionId: string
  positionName: string
  item: string
  noteTakeId: string
  noteTake: string
  noteDate: string
  appendixFileUrl: string
}>

export const ismFollowTheTape = {
  getListByCondition: get<PageResult<FollowTheTapeRecord>>('/ismFollowTheTape/query/getListByCondition'),
  save: post<string, FollowTheTapeRecord>('/ismFollowTheTape/api/save'),
  saveEdit: post<string, FollowTheTapeRecord>('/ismFollowTheTape/api/saveEdit'),
  vesselListByCompId: get<Vessel[], never>('/ismFollowTheTape/query/vesselListByCompId'),
}

export const ismTemplateInfo = {
  getDeptInfo: get<InspectionObject[], never>('/ismTemplateInfo/query/getDeptInfo'),
  getItems: get<InspectionTemplate[], { checkObjectId: string }>('/ismTemplateInfo/query/getItems'),
  getTemplateItem: get<InspectionTemplate[], { vesselId: string }>('/ismTemplateInfo/query/getTemplateItem'),
}

export const txFileArchiveInfo = {
  getArchiveInfoByPage: get<PageResult<ArchiveEntryRecord>>('/txFileArchiveInfo/query/getArchiveInfoByPage'),
  getArchiveInfoShipDeptList: get<ArchiveOwnerRecord[]>(
    '/txFileArchiveInfo/query/getArchiveInfoShipDeptList',
  ),
}

export const txFileOperationHis = {
  getOperationHis: get<OperationHistoryEntry[], { billId: string }>(
    '/txFileOperationHis/query/getOperationHis',
  ),
}

export const txFileOperationInfo = {
  archive: postForm<{ id: string }>('/txFileOperationInfo/api/archive'),
  getFileOperationInfoWaitDealWithByPage: get<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/getFileOperationInfoWaitDealWithByPage',
  ),
  getFileOperationInfoWarnByPage: get<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/getFileOperationInfoWarnByPage',
  ),
  getFileOperationStatusList: get<
    ServerRecord<{ id: string; valueZh: string; valueEn: string }>[],
    { code: string }
  >('/txFileOperationInfo/query/getFileOperationStatusList'),
  getMyReportByPage: get<PageResult<MyReportRecord>>('/txFileOperationInfo/query/getMyReportByPage'),
  promptFillOperation: getWithEffect<{ id: string }>('/txFileOperationInfo/query/promptFillOperation'),
  receive: postForm<{ id: string }>('/txFileOperationInfo/api/receive'),
  selectFileOperationChangeInfoByPage: get<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/selectFileOperationChangeInfoByPage',
  ),
  /** `id` is the template's id, `opid` that of the change. */
  sendShip: postForm<{ id: string; opid: string }>('/txFileOperationInfo/api/sendShip'),
}

export const txFileTemplateInfo = {
  getCompInfo: get<Company[], { tenantId: string }>('/txFileTemplateInfo/query/getCompInfo'),
  getFileTemplateInfoByPage: get<PageResult<FileTemplateRecord>>(
    '/txFileTemplateInfo/query/getFileTemplateInfoByPage',
  ),
}

export const txFileTypeInfo = {
  findTreeList: get<SystemFolderNode[]>('/txFileTypeInfo/query/findTreeList'),
}
