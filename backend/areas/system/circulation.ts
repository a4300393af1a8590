import type { Area } from '../../area.ts'
import { type State, state } from '../../states.ts'

/** The states of a document in circulation, and those of a change to one. */
const states = {
  overdue: state('1001', '已超期', 'Overdue'),
  approving: state('1010', '待审批', 'To be approved'),
  sending: state('1004', '待发送', 'To be sent'),
  receiving: state('1005', '待接收', 'To be received'),
  received: state('1006', '已接收', 'Received'),
  archiving: state('1007', '待存档', 'To be archived'),
  archived: state('1008', '已存档', 'Archived'),
  effective: state('1003', '已生效', 'In force'),
}

const entry = ({ statusFlag, status, statusEn }: State) => ({
  id: statusFlag,
  valueZh: status,
  valueEn: statusEn,
})

/** The documents of the safety management system on their way between office and ships. */
export const circulation: Area = (endpoints) => {
  const { overdue, approving, sending, receiving, received, archiving, archived, effective } = states
  const lists: { [code: string]: State[] } = {
    2: [receiving, archiving, archived, approving, overdue],
    4: [approving, sending, receiving, received, effective, overdue],
  }
  endpoints.get('/txFileOperationInfo/query/getFileOperationStatusList', ({ code }) =>
    (lists[String(code)] ?? []).map(entry),
  )
}
