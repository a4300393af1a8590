/*
 * Binds the server's paths for planned maintenance and inspections to typed request functions,
 * grouped in constants named after the first part of the path. The type arguments of get and post
 * describe the answer and what is sent; they vanish at run time, so a wrong field name reads as
 * undefined instead of failing here. Work orders have separate record types for plan, report and
 * history, while an inspection keeps one type throughout. Reports are saved as whole records, but
 * the steps after that send a few picked fields.
 */
import { get, type PageResult, post, type ServerRecord } from './request'
import type { MaterialLine, SpareDeviceGroup, SupplyBillRecord } from './spares'

// Planned maintenance and inspections.

type WorkOrderTimerInfo = ServerRecord<{
  deviceName: string
  clockRecordDate: string
  totalRunningTime: number
  averageRunningTime: number
}>

/** The report on a finished work order. */
export type WorkOrderReportRecord = ServerRecord<{
  /**
   * WorkOrderRef and WorkOrderReturn pick fields from this record, so renaming or retyping id,
   * deviceName, statusFlag or fillUserId also changes what saveSubmit, saveReply, saveConfirm and
   * workFlowReturn send.
   */
  id: string
  workOrderNo: string
  status: string
  statusFlag: string
  orderType: string
  vesselId: string
  vesselName: string
  deptId: string
  deptName: string
  deviceName: string
  deviceManagerId: string
  deviceManagerName: string
  lastFinishDate: string
  planContent: string
  maintainPeriod: number
  periodUnit: string
  overhaulRunTime: number
  overhaulTotalRunTime: number
  planDate: string
  executionUser: string
  finishDate: string
  executionContent: string
  workWayKey: string
  fillUserId: string
  /**
   * A text, unlike canReturn. A non-empty string is truthy, even "0", so compare the value instead
   * of testing the field itself.
   */
  delayFlag: string
  cancelFlag: string
  canReturn: boolean
  spOutStoreId: string
  maOutStoreId: string
  /**
   * One string despite the plural, which is also the type of the parameter of this name in
   * getDelayOrCancelHistories.
   */
  prevWorkOrderIds: string
  relationReportIds: string
  appendixIds: string
  /**
   * A single record, not a list. Its name isn't in listFields, so normalizeLists keeps the value
   * and merely descends into it.
   */
  timerInfo: WorkOrderTimerInfo
  /** When saving: true submits the report, null keeps it as a draft. */
  wetherSubmit: true
}>

/** A new report on unplanned work. */
export type InterimReport = ServerRecord<{
  id: string
  compId: string
  vesselId: string
  vesselName: string
  deptId: string
  deptName: string
  deviceTypeKey: string
  deviceTypeValue: string
  deviceId: string
  deviceName: string
  parentDeviceId: string
  deviceManagerId: string
  deviceManagerName: string
  executionUser: string
  operateUser: string
  finishDate: string
  oldFinishDate: string
  operateDate: string
  executionContent: string
  appendixIds: string
  appendixFileUrls: string
  spOutStoreId: string
  maOutStoreId: string
  workWayKey: string
  workWayValue: string
  /**
   * The type admits true but not false, so code that saves a draft must not send the result of a
   * plain boolean expression. The null for a draft is described at WorkOrderReportRecord.
   */
  wetherSubmit: true
}>

/** A planned job that is repeated regularly on a device. */
type WorkOrderPlanRecord = ServerRecord<{
  id: string
  orderType: string
  vesselName: string
  deviceName: string
  workOrderNo: string
  deptName: string
  deviceManagerName: string
  workWayValue: string
  workLevelValue: string
  maintainPeriod: number
  periodUnit: string
  /**
   * The spelling of this field and of the two below belongs to the server's data. No code here
   * renames fields, so a corrected name would compile and then read undefined.
   */
  frontTalerance: number
  backTalerance: number
  taleranceUnit: string
  planContent: string
  lastFinishDate: string
  overhaulRunTime: number
  planDate: string
  relationReportIds: string
}>

/** A finished, delayed or cancelled job. */
export type WorkOrderHistoryRecord = ServerRecord<{
  id: string
  deviceName: string
  workWayKey: string
  workOrderNo: string
  deviceLevel: string
  deviceManagerName: string
  maintainPeriod: number
  periodUnit: string
  overhaulRunTime: number
  planDate: string
  finishDate: string
  delayFlag: string
  cancelFlag: string
}>
/**
 * The detail of one finished job, fetched by id. It has no delayFlag or cancelFlag, so a screen
 * that must tell delayed or cancelled jobs apart needs those from the WorkOrderHistoryRecord of
 * the list.
 */
export type WorkOrderHistoryDetail = ServerRecord<{
  id: string
  workOrderNo: string
  vesselName: string
  deptName: string
  deviceName: string
  deviceManagerName: string
  lastFinishDate: string
  planContent: string
  executionUser: string
  finishDate: string
  executionContent: string
  workWayKey: string
  overhaulTotalRunTime: number
  periodUnit: string
  /** The office's latest reply. */
  lastReplyHis: ServerRecord<{ operateUserName: string; operateDate: string; operateOpinion: string }>
  spOutStoreId: string
  maOutStoreId: string
  relationReportIds: string
  appendixIds: string
}>

/** The running-hour timer of a device, as listed for a ship. */
type DeviceTimerRecord = ServerRecord<{
  deviceName: string
  principalName: string
  timerStartupDate: string
  clockRecordDate: string
  totalRunningTime: number
  averageRunningTime: number
  /** The number of days without a reading after which a warning appears. */
  warnTime: number
}>
/**
 * A row of the update history. It holds the increase and no total, so the running total has to
 * come from DeviceTimerRecord.
 */
type TimerUpdateRecord = ServerRecord<{
  deviceName: string
  principalName: string
  operateTime: string
  recordUserName: string
  increaseRunningTime: number
  clockRecordDate: string
  averageRunningTime: number
}>

/** A device type with the tree of the ship's devices. */
type DeviceTypeBranch = ServerRecord<{ id: string; typeName: string; children: DeviceBranch[] }>
/**
 * A node of the device tree, nested to any depth. Children may be missing, null or an array, so a
 * recursive walk must allow for all three. The null fits normalizeLists, which turns a children
 * value of "" into null and [null, device] into [device].
 */
interface DeviceBranch {
  deviceId?: string
  deviceName?: string
  parentDeviceId?: string
  children?: DeviceBranch[] | null
}

/** The fields that identify a report in the steps after its execution. */
type WorkOrderRef = Pick<
  WorkOrderReportRecord,
  'id' | 'vesselId' | 'vesselName' | 'deviceName' | 'workWayKey' | 'statusFlag' | 'fillUserId'
>
/** Forwards reports to the next step. `operateOpinion` is the office's reply. */
export type WorkOrderAction = ServerRecord<{
  /**
   * The user, date and opinion apply to the whole batch: three reports in workOrders share one
   * reply. Reports that need different replies have to go in separate calls.
   */
  operateUser: string
  operateDate: string
  operateOpinion: string
  workOrders: WorkOrderRef[]
}>
/** Returns a report to its executor; `operateReason` is the reason. */
type WorkOrderReturn = ServerRecord<{ operateReason: string; operateUser: string; operateDate: string }> &
  Pick<WorkOrderReportRecord, 'id' | 'fillUserId' | 'deviceName' | 'statusFlag' | 'cancelFlag' | 'delayFlag'>

/** An entry in the history of a delay or cancellation. */
type DelayCancelHistoryEntry = ServerRecord<{
  operateOpinion: string
  operateDate: string
  operateUserName: string
  operateContent: string
  operateReason: string
}>

/** A check. Its `checkResult` is "1" yes, "0" no or "2" not applicable. */
export type CheckItem = ServerRecord<{
  id: string
  checkContent: string
  checkerStaffId: string
  checkerDutyName: string
  /**
   * Test for the exact text: "0" is a non-empty string and so truthy, which would make a "no" look
   * like a "yes" in a plain condition.
   */
  checkResult: string
  remark: string
  appendixIds: string
  /** Whether the user added the check to the template. */
  isNewAdd: boolean
  checkClass: string
  checkDutyClass: string
}>
/** The checks for one kind of device. */
export type CheckGroup = ServerRecord<{
  checkTypeCode: string
  checkTypeName: string
  /**
   * Listed in listFields, as is detailInfoList one level up, so normalizeLists makes a value that
   * isn't an array null. Loops over the checks have to expect null at both levels.
   */
  detailList: CheckItem[]
  isNewAdd: boolean
  checkTypeClass: string
}>
/**
 * Used in both directions: getInfoById and the page return it, and saveOrSubmitReport sends it
 * whole. The checks sit two levels down, in the detailList of each group in detailInfoList. Since
 * getTemplateById returns the same CheckGroup type, the groups of a template fit into
 * detailInfoList without conversion.
 */
export type InspectionReport = ServerRecord<{
  id: string
  reportCode: string
  status: string
  statusFlag: string
  vesselId: string
  vesselName: string
  deptId: string
  deptName: string
  checkTypeCode: string
  checkTypeName: string
  templateId: string
  templateName: string
  fillerDutyId: string
  fillerDutyName: string
  replyPerson: string
  fillDate: string
  checkDate: string
  operateDate: string
  finishDate: string
  oldFinishDate: string
  appendixIds: string
  appendixFileUrls: string
  detailInfoList: CheckGroup[]
  /** When saving: true submits the report, null keeps it as a draft. */
  wetherSubmit: true
}>

/** Forwards an inspection report to the next step. */
type InspectionStep = Pick<InspectionReport, 'id' | 'replyPerson'> & { replyTime: string }

/**
 * Changed checks travel with saveOrSubmitReport alone. Submitting to land, replying, confirming
 * and returning send the id and replyPerson with a few step fields, so unsaved edits aren't part
 * of those calls. A return carries wetherReturn and a replyContent, but no replyTime.
 */
export const maintainCheckedReport = {
  confirmReport: post<unknown, InspectionStep>('/maintainCheckedReport/api/confirmReport'),
  getInfoById: get<InspectionReport, { id: string }>('/maintainCheckedReport/query/getInfoById'),
  getPageByCondition: get<PageResult<InspectionReport>>('/maintainCheckedReport/query/getPageByCondition'),
  getTemplateById: get<CheckGroup[], { templateId: string }>('/maintainCheckedReport/query/getTemplateById'),
  replyReport: post<unknown, InspectionStep & { replyContent: string }>(
    '/maintainCheckedReport/api/replyReport',
  ),
  returnReport: post<
    unknown,
    Pick<InspectionReport, 'id' | 'replyPerson'> & { replyContent: string; wetherReturn: true }
  >('/maintainCheckedReport/api/returnReport'),
  saveOrSubmitReport: post<string, InspectionReport>('/maintainCheckedReport/api/saveOrSubmitReport'),
  submitReportToLand: post<unknown, InspectionStep>('/maintainCheckedReport/api/submitReportToLand'),
}

/**
 * Gives the choice of templates. The id of an entry goes to maintainCheckedReport.getTemplateById
 * under the name templateId, which then yields the groups of checks.
 */
export const maintainCheckedTemplate = {
  getTemplateDatas: get<
    ServerRecord<{ id: string; templateName: string }>[],
    { checkTypeCode: string; vesselId: string; deptId: string }
  >('/maintainCheckedTemplate/query/getTemplateDatas'),
}

/**
 * Both requests take the same parameters but answer in different shapes. The first gives a flat
 * list, where id is the device's. The second gives a tree, where id belongs to the device type at
 * the top and a device has deviceId, so code for one can't read the other.
 */
export const maintainDeviceInfo = {
  getDeviceInfoList: get<
    ServerRecord<{ id: string; deviceName: string }>[],
    { vesselId: string; deviceTypeId: string; parentDeviceId: string; timerFlag: string }
  >('/maintainDeviceInfo/query/getDeviceInfoList'),
  getDeviceInfoPhoneList: get<
    DeviceTypeBranch[],
    { vesselId: string; deviceTypeId: string; parentDeviceId: string; timerFlag: string }
  >('/maintainDeviceInfo/query/getDeviceInfoPhoneList'),
}

export const maintainDeviceTimerInfo = {
  getPageByCondition: get<PageResult<DeviceTimerRecord>>('/maintainDeviceTimerInfo/query/getPageByCondition'),
}

export const maintainDeviceTimerUpdateHis = {
  getReportPageByCondition: get<PageResult<TimerUpdateRecord>>(
    '/maintainDeviceTimerUpdateHis/query/getReportPageByCondition',
  ),
}

/**
 * The parameter orderColunm must keep its spelling, since it is sent under this name.
 */
export const maintainDeviceType = {
  getPageByCondition: get<
    PageResult<ServerRecord<{ id: string; typeName: string }>>,
    { vesselId: string; deleteFlag: string; orderColunm: string }
  >('/maintainDeviceType/query/getPageByCondition'),
}

export const maintainWorkOrderHistory = {
  getDetailInfoById: get<WorkOrderHistoryDetail, { id: string }>(
    '/maintainWorkOrderHistory/query/getDetailInfoById',
  ),
  getPageByCondition: get<PageResult<WorkOrderHistoryRecord>>(
    '/maintainWorkOrderHistory/query/getPageByCondition',
  ),
}

/**
 * The optional prevWorkOrderIds adds earlier orders to the query; without it the request names a
 * single work order.
 */
export const maintainWorkOrderOperateHis = {
  getDelayOrCancelHistories: get<
    DelayCancelHistoryEntry[],
    { workOrderId: string; prevWorkOrderIds?: string }
  >('/maintainWorkOrderOperateHis/query/getDelayOrCancelHistories'),
}

/**
 * Rows and detail share one type here, unlike the history, whose detail has a type of its own.
 */
export const maintainWorkOrderPlan = {
  getDetailInfoById: get<WorkOrderPlanRecord, { id: string }>(
    '/maintainWorkOrderPlan/query/getDetailInfoById',
  ),
  getPlanPageByCondition: get<PageResult<WorkOrderPlanRecord>>(
    '/maintainWorkOrderPlan/query/getPlanPageByCondition',
  ),
}

/**
 * The three forwarding steps saveSubmit, saveReply and saveConfirm take the same WorkOrderAction,
 * so the compiler can't notice a call to the wrong one. A report on unplanned work goes through
 * saveAddTempOrder, which also accepts a WorkOrderReportRecord and answers with a string;
 * saveExecutionOrder doesn't accept an InterimReport.
 */
export const maintainWorkOrderReport = {
  getDetailInfoById: get<WorkOrderReportRecord, { id: string }>(
    '/maintainWorkOrderReport/query/getDetailInfoById',
  ),
  getReportPageByCondition: get<PageResult<WorkOrderReportRecord>>(
    '/maintainWorkOrderReport/query/getReportPageByCondition',
  ),
  saveAddTempOrder: post<string, WorkOrderReportRecord | InterimReport>(
    '/maintainWorkOrderReport/api/saveAddTempOrder',
  ),
  saveConfirm: post<unknown, WorkOrderAction>('/maintainWorkOrderReport/api/saveConfirm'),
  saveExecutionOrder: post<unknown, WorkOrderReportRecord>('/maintainWorkOrderReport/api/saveExecutionOrder'),
  saveReply: post<unknown, WorkOrderAction>('/maintainWorkOrderReport/api/saveReply'),
  saveSubmit: post<unknown, WorkOrderAction>('/maintainWorkOrderReport/api/saveSubmit'),
  workFlowReturn: post<unknown, WorkOrderReturn>('/maintainWorkOrderReport/api/workFlowReturn'),
}

/**
 * Takes an id like supplySparepartOutStoreInfo, but the bill is typed with details of MaterialLine
 * here and with SpareDeviceGroup there, so code that walks the lines isn't interchangeable.
 */
export const supplyMaterielOutStoreInfo = {
  getOneById: get<SupplyBillRecord<object, ServerRecord<{ details: MaterialLine[] }>>, { id: string }>(
    '/supplyMaterielOutStoreInfo/query/getOneById',
  ),
}

export const supplySparepartOutStoreInfo = {
  getOneById: get<SupplyBillRecord<object, SpareDeviceGroup>, { id: string }>(
    '/supplySparepartOutStoreInfo/query/getOneById',
  ),
}
