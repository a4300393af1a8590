import type { OperationHistoryEntry } from './approval'
import { type PageResult, read, readToAct, type Sent, write, writeForm } from './request'
import type { Company, Vessel } from './shared'

// System documents, self-inspections and photo records.

/** What somebody did with a document, and their opinion. */
export type FileOperationHistoryRow = Sent<{
  dealMsg: string
  operateHis: string
  operateUserName: string
  operateDate: string
}>

/** Whether a ship or a department has received a document. */
export type FileReceiveRow = Sent<{ deptVesselName: string; status: string; updateDate: string }>

/** The file of a document: an attachment, or an address where it has none. */
type WithFile = { filePathId: string; filePath: string }

/** A document on its way: through approval, to the ships, back and into the archive. */
export type FileOperationRecord = Sent<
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

export type FileTemplateChangeRow = Sent<{
  templateName: string
  modifyUserName: string
  modifyDate: string
  appendix: string
  appendixSize: string | number
}>

export type FileTemplateRecord = Sent<
  WithFile & {
    templateName: string
    uploadDate: string
    uploadUserName: string
    reviewProcessNames: string
    deptVesselName: string
    fileTemplateLogList: FileTemplateChangeRow[]
  }
>

/** A report that the user fills in from time to time. */
export type MyReportRecord = Sent<
  WithFile & {
    templateName: string
    deptVesselName: string
    lastFillDate: string
    lastReportDate: string
    reportCycle: string
  }
>

/** A folder. The one without folders below it holds templates. */
export type SystemFolderNode = Sent<{ folderId: string; fileName: string; childList: SystemFolderNode[] }>

/** A ship or department that has archived reports. */
export type ArchiveOwnerRecord = Sent<{ id: string; fileName: string }>

/** A folder of the archive (`fileFlag` "1") or a report in it. */
export type ArchiveEntryRecord = Sent<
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

/** One check of an inspection. Its `inspectionResult` is "1" passed, "2" partly, "3" not; empty while it is open. */
export type SelfInspectionItemRecord = Sent<{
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

export type SelfInspectionSubjectNode = Sent<{ item: string; children: SelfInspectionItemRecord[] }>

/** A checklist made from a template. A `statusFlag` of "01", or an empty one, can still be edited. */
export type SelfInspectionRecord = Sent<{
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

type InspectionObject = Sent<{ checkObjectId: string; checkObject: string }>
type InspectionTemplate = Sent<{ inspectionKey: string; inspectionItems: string }>

export const crewSelfInspectionInfo = {
  getDeptInfo: read<InspectionObject[], never>('/crewSelfInspectionInfo/query/getDeptInfo'),
  getInfoById: read<SelfInspectionRecord, { id: string }>('/crewSelfInspectionInfo/query/getInfoById'),
  getListByCondition: read<PageResult<SelfInspectionRecord>>(
    '/crewSelfInspectionInfo/query/getListByCondition',
  ),
  getTemplate: read<
    SelfInspectionRecord,
    { templateType: string; checkObjectId: string; inspectionItems: string }
  >('/crewSelfInspectionInfo/query/getTemplate'),
  getTemplateShip: read<
    SelfInspectionRecord,
    { templateType: string; vesselId: string; inspectionItems: string }
  >('/crewSelfInspectionInfo/query/getTemplateShip'),
  /** Answers with the new record's id, or with "NG," and the id of the one that is there already. */
  save: write<string, SelfInspectionRecord>('/crewSelfInspectionInfo/api/save'),
  saveEdit: write<string, SelfInspectionRecord>('/crewSelfInspectionInfo/api/saveEdit'),
  submit: write<unknown, { id: string }>('/crewSelfInspectionInfo/api/submit'),
}

export const dictionary = {
  items: read<Sent<{ dictionaryItemId: string; dictionaryItemName: string }>[], { categoryCode: string }>(
    '/dictionary/query/items',
  ),
}

/** An observation with its photos. */
export type FollowTheTapeRecord = Sent<{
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
  getListByCondition: read<PageResult<FollowTheTapeRecord>>('/ismFollowTheTape/query/getListByCondition'),
  save: write<string, FollowTheTapeRecord>('/ismFollowTheTape/api/save'),
  saveEdit: write<string, FollowTheTapeRecord>('/ismFollowTheTape/api/saveEdit'),
  vesselListByCompId: read<Vessel[], never>('/ismFollowTheTape/query/vesselListByCompId'),
}

export const ismTemplateInfo = {
  getDeptInfo: read<InspectionObject[], never>('/ismTemplateInfo/query/getDeptInfo'),
  getItems: read<InspectionTemplate[], { checkObjectId: string }>('/ismTemplateInfo/query/getItems'),
  getTemplateItem: read<InspectionTemplate[], { vesselId: string }>('/ismTemplateInfo/query/getTemplateItem'),
}

export const txFileArchiveInfo = {
  getArchiveInfoByPage: read<PageResult<ArchiveEntryRecord>>('/txFileArchiveInfo/query/getArchiveInfoByPage'),
  getArchiveInfoShipDeptList: read<ArchiveOwnerRecord[]>(
    '/txFileArchiveInfo/query/getArchiveInfoShipDeptList',
  ),
}

export const txFileOperationHis = {
  getOperationHis: read<OperationHistoryEntry[], { billId: string }>(
    '/txFileOperationHis/query/getOperationHis',
  ),
}

export const txFileOperationInfo = {
  archive: writeForm<{ id: string }>('/txFileOperationInfo/api/archive'),
  getFileOperationInfoWaitDealWithByPage: read<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/getFileOperationInfoWaitDealWithByPage',
  ),
  getFileOperationInfoWarnByPage: read<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/getFileOperationInfoWarnByPage',
  ),
  getFileOperationStatusList: read<
    Sent<{ id: string; valueZh: string; valueEn: string }>[],
    { code: string }
  >('/txFileOperationInfo/query/getFileOperationStatusList'),
  getMyReportByPage: read<PageResult<MyReportRecord>>('/txFileOperationInfo/query/getMyReportByPage'),
  promptFillOperation: readToAct<{ id: string }>('/txFileOperationInfo/query/promptFillOperation'),
  receive: writeForm<{ id: string }>('/txFileOperationInfo/api/receive'),
  selectFileOperationChangeInfoByPage: read<PageResult<FileOperationRecord>>(
    '/txFileOperationInfo/query/selectFileOperationChangeInfoByPage',
  ),
  /** `id` is that of the document's template, `opid` that of the change. */
  sendShip: writeForm<{ id: string; opid: string }>('/txFileOperationInfo/api/sendShip'),
}

export const txFileTemplateInfo = {
  getCompInfo: read<Company[], { tenantId: string }>('/txFileTemplateInfo/query/getCompInfo'),
  getFileTemplateInfoByPage: read<PageResult<FileTemplateRecord>>(
    '/txFileTemplateInfo/query/getFileTemplateInfoByPage',
  ),
}

export const txFileTypeInfo = {
  findTreeList: read<SystemFolderNode[]>('/txFileTypeInfo/query/findTreeList'),
}
