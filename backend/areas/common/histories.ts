import type { Area } from '../../area.ts'

export const histories: Area = (endpoints, fleet) => {
  endpoints.get('/workflowHistory/query/taskHistories', ({ businessKey }) =>
    fleet.histories.approvalsOf(businessKey),
  )
  endpoints.get('/billOperateHis/query/commonBillOperateHis', ({ id }) => fleet.histories.operationsOf(id))
  endpoints.get('/crewFileOperationHis/query/getOperateHistory', ({ billId }) =>
    fleet.histories.operationsOf(billId),
  )
}
