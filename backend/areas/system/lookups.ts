import type { Area } from '../../area.ts'
import { type State, state } from '../../states.ts'
import { bilingual } from '../../words.ts'

/** The states of reports and changes. */
export const fileStates = {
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

export const periods = [
  ['t0001', bilingual('每日', 'Daily')],
  ['t0002', bilingual('每周', 'Weekly')],
  ['t0003', bilingual('每月', 'Monthly')],
  ['t0004', bilingual('每季度', 'Quarterly')],
]

/** The option lists of system documents and self-inspections. */
export const systemLookups: Area = (endpoints, { companies }) => {
  endpoints.get('/txFileTemplateInfo/query/getCompInfo', () => companies)
  endpoints.get('/dictionary/query/items', () =>
    periods.map(([dictionaryItemId, dictionaryItemName]) => ({ dictionaryItemId, dictionaryItemName })),
  )

  const { overdue, approving, sending, receiving, received, archiving, archived, effective } = fileStates
  const lists: { [code: string]: State[] } = {
    2: [receiving, archiving, archived, approving, overdue],
    4: [approving, sending, receiving, received, effective, overdue],
  }
  endpoints.get('/txFileOperationInfo/query/getFileOperationStatusList', ({ code }) =>
    (lists[String(code)] ?? []).map(entry),
  )
}
