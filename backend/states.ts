/** The state of a document, in the fields that most records and status lists have. */
export const state = (statusFlag: string, status: string, statusEn: string) => ({
  statusFlag,
  status,
  statusEn,
})
export type State = ReturnType<typeof state>

/** The same state in the fields that some records and lists have instead. */
export const toStatusName = ({ statusFlag, status, statusEn }: State) => ({
  statusFlag,
  statusName: status,
  statusNameEn: statusEn,
})
/** For option lists whose values are the names of the states. */
export const toStateOption = ({ status, statusEn }: State) => ({ value: status, valueEn: statusEn })

/** The states of documents that have no special ones. */
export const approvalStates = {
  draft: state('1', '待提交', 'To be submitted'),
  waiting: state('2', '审核中', 'In approval'),
  returned: state('3', '已退回', 'Returned'),
  approved: state('4', '已完成', 'Completed'),
}
