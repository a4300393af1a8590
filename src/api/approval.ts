import { get, post, type ServerRecord } from './request'

// Approvals of documents, and their histories.

export interface WorkflowHandleRequest {
  taskId: string
  approved: boolean
  auditMind: string
  needReapply: boolean
}

export type AuditHistoryEntry = ServerRecord<{
  approved: boolean
  endTime: string
  operatorMajorRoleName: string
  operatorName: string
  auditMind: string
}>

/** Its `approveResult` is "1" for approved, "0" for rejected; other values are neither. */
export type OperationHistoryEntry = ServerRecord<{
  approveResult: string
  operateDate: string
  operateUser: string
  dealMsg: string
  dealMsgEn: string
  verifyRemark: string
}>

export const workflow = {
  handle: post<unknown, WorkflowHandleRequest>('/workflow/api/handle'),
}

export const workflowHistory = {
  taskHistories: get<AuditHistoryEntry[], { workflowId: string; businessKey: string }>(
    '/workflowHistory/query/taskHistories',
  ),
}

export const billOperateHis = {
  commonBillOperateHis: get<OperationHistoryEntry[], { id: string; workflowId?: string; billType?: string }>(
    '/billOperateHis/query/commonBillOperateHis',
  ),
}

export const crewFileOperationHis = {
  getOperateHistory: get<OperationHistoryEntry[], { billId: string }>(
    '/crewFileOperationHis/query/getOperateHistory',
  ),
}
