import { text } from '../answers.ts'
import { timeHoursAgo } from '../dates.ts'
import type { Account } from './company.ts'

export interface Decision {
  approved: boolean
  auditMind: string
}

interface Approval {
  approved: boolean
  endTime: string
  operatorMajorRoleName: string
  operatorName: string
  auditMind: string
}
interface Operation {
  /** "1": approved, "0": returned. Empty for steps without a decision. */
  approveResult: '' | '0' | '1'
  operateDate: string
  operateUser: string
  dealMsg: string
  dealMsgEn: string
  verifyRemark: string
}

/** The history of each document: all operations, and the approvers' decisions. The newest entry comes first. */
export function newHistories() {
  const approvals = new Map<string, Approval[]>()
  const operations = new Map<string, Operation[]>()
  const rowsOf = <Row>(rows: Map<string, Row[]>, id: unknown) => rows.get(text(id)) ?? []

  const histories = {
    operationsOf: (id: unknown) => rowsOf(operations, id),
    approvalsOf: (id: unknown) => rowsOf(approvals, id),

    /** Adds an operation, such as "提交岸基". `reason` is the user's comment. */
    addOperation(
      id: string,
      { signature }: Account,
      dealMsg: string,
      dealMsgEn: string,
      {
        reason = '',
        result = '',
        hoursAgo = 0,
      }: { reason?: string; result?: '' | '0' | '1'; hoursAgo?: number } = {},
    ) {
      const operation = {
        approveResult: result,
        operateDate: timeHoursAgo(hoursAgo),
        operateUser: signature,
        dealMsg,
        dealMsgEn,
        verifyRemark: reason,
      }
      operations.set(id, [operation, ...rowsOf(operations, id)])
    },
    addDecision(id: string, account: Account, { approved, auditMind }: Decision, hoursAgo?: number) {
      const approval = {
        approved,
        endTime: timeHoursAgo(hoursAgo),
        operatorMajorRoleName: account.role.roleName,
        operatorName: account.staffName,
        auditMind,
      }
      approvals.set(id, [approval, ...rowsOf(approvals, id)])
      const [done, doneEn] = approved ? ['审核通过', 'Approved'] : ['退回', 'Returned']
      histories.addOperation(id, account, done, doneEn, {
        reason: auditMind,
        result: approved ? '1' : '0',
        hoursAgo,
      })
    },
  }
  return histories
}
