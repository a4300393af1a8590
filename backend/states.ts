/** A state of a document, as nearly all records and status lists have it. */
export const state = (statusFlag: string, status: string, statusEn: string) => ({
  statusFlag,
  status,
  statusEn,
})
export type State = ReturnType<typeof state>

/** The same under the other names that some records and lists have for it. */
export const named = ({ statusFlag, status, statusEn }: State) => ({
  statusFlag,
  statusName: status,
  statusNameEn: statusEn,
})
/** For lists that know a state by its word alone. */
export const word = ({ status, statusEn }: State) => ({ value: status, valueEn: statusEn })

/** The states of a document that the office approves, where nothing more is known of them. */
export const approvalStates = {
  draft: state('1', '待提交', 'To be submitted'),
  waiting: state('2', '审核中', 'In approval'),
  returned: state('3', '已退回', 'Returned'),
  approved: state('4', '已完成', 'Completed'),
}
