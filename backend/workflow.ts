import type { Area } from './answers.ts'
import { Refusal, text } from './answers.ts'
import type { Account } from './company.ts'
import { time } from './dates.ts'
import type { newMessages, newTasks } from './inbox.ts'

/** How a document stands: with somebody who decides, back with who applied, or approved by all. */
export type Standing = 'waiting' | 'returned' | 'approved'

export interface Application {
  /** The document's id. */
  businessKey: string
  /** The code under which its tasks are listed; it tells the client which screen to open. */
  businessCode: string
  /** What it is, such as "备件结算单", and what it is about. */
  title: string
  content: string
  /** Who applies, by the name of the account, and who decides, one after the other. */
  by: string
  steps: string[]
  /** For samples: how long ago it was applied for, and how many have approved it since. */
  hoursAgo?: number
  approvals?: number
  /** Told at the start and after every decision, so that the area can set the document's status. */
  moved?: (standing: Standing) => void
}

interface Decision {
  approved: boolean
  auditMind: string
  /** A returned document goes back to who applied, to be applied for again. */
  needReapply: boolean
}

interface Run extends Application {
  step: number
  /** The task of who decides now; empty when nobody does. */
  taskId: string
}

/** A row of the approval history, and one of the operation history. */
interface Approval {
  approved: boolean
  endTime: string
  operatorMajorRoleName: string
  operatorName: string
  auditMind: string
}
interface Operation {
  approveResult: '' | '0' | '1'
  operateDate: string
  operateUser: string
  dealMsg: string
  dealMsgEn: string
  verifyRemark: string
}

interface Surroundings {
  tasks: ReturnType<typeof newTasks>
  messages: ReturnType<typeof newMessages>
  person: (username: string) => Account
}

/** The way of documents through the hands of those who approve them, and the histories it leaves. */
export function newWorkflow({ tasks, messages, person }: Surroundings) {
  const runs = new Map<string, Run>()
  const approvals = new Map<string, Approval[]>()
  const operations = new Map<string, Operation[]>()

  const rowsOf = <Row>(histories: Map<string, Row[]>, businessKey: string) => histories.get(businessKey) ?? []
  const add = <Row>(histories: Map<string, Row[]>, businessKey: string, row: Row) =>
    histories.set(businessKey, [row, ...rowsOf(histories, businessKey)])

  /** Notes in the operation history what somebody did with a document. */
  function note(businessKey: string, account: Account, dealMsg: string, dealMsgEn: string, more: Partial<Operation> = {}) {
    const operateUser = `${account.role.roleName} ${account.staffName}`
    const row = { approveResult: '', operateDate: time(), operateUser, dealMsg, dealMsgEn, verifyRemark: '' } as const
    add(operations, businessKey, { ...row, ...more })
  }

  const matterOf = (run: Run, state: string, hoursAgo?: number) => ({
    businessCode: run.businessCode,
    businessId: run.businessKey,
    messageTitle: `${run.title}${state}`,
    messageContent: run.content,
    hoursAgo,
  })

  function decide(run: Run, { approved, auditMind, needReapply }: Decision, hoursAgo?: number) {
    const account = person(run.steps[run.step])
    add(approvals, run.businessKey, {
      approved,
      endTime: time(hoursAgo),
      operatorMajorRoleName: account.role.roleName,
      operatorName: account.staffName,
      auditMind,
    })
    note(run.businessKey, account, approved ? '审核通过' : '退回', approved ? 'Approved' : 'Returned', {
      approveResult: approved ? '1' : '0',
      operateDate: time(hoursAgo),
      verifyRemark: auditMind,
    })
    tasks.settle(run.businessKey)
    run.taskId = ''
    run.step++
    if (approved && run.step < run.steps.length) {
      run.taskId = tasks.give(run.steps[run.step], matterOf(run, '待审核', hoursAgo))
      run.moved?.('waiting')
      return
    }
    messages.tell(run.by, matterOf(run, approved ? '已审核通过' : '已退回', hoursAgo))
    if (!approved && needReapply) tasks.give(run.by, matterOf(run, '已退回', hoursAgo), 'RETURN')
    run.moved?.(approved ? 'approved' : 'returned')
  }

  return {
    note,
    /**
     * Sends a document on its way, anew if it was on one before, and tells the id of its workflow. It takes the place
     * of any task about the document.
     */
    start(application: Application) {
      const { businessKey, by, steps, hoursAgo = 0, approvals: given = 0 } = application
      const run: Run = { ...application, step: 0, taskId: '' }
      runs.set(businessKey, run)
      tasks.settle(businessKey)
      note(businessKey, person(by), '提交审核', 'Submitted for approval', { operateDate: time(hoursAgo) })
      run.taskId = tasks.give(steps[0], matterOf(run, '待审核', hoursAgo))
      run.moved?.('waiting')
      for (let count = 1; count <= given; count++) {
        const decision = { approved: true, auditMind: '同意', needReapply: false }
        decide(run, decision, hoursAgo * (1 - count / (given + 1)))
      }
      return `workflow-${businessKey}`
    },
    /** The id of the task with which this user decides on the document now; empty when it isn't their turn. */
    taskFor(businessKey: unknown, account: Account) {
      const run = runs.get(text(businessKey))
      return run?.taskId && run.steps[run.step] === account.username ? run.taskId : ''
    },
    decide(taskId: string, account: Account, decision: Decision) {
      const run = [...runs.values()].find((one) => one.taskId && one.taskId === taskId)
      if (!run || run.steps[run.step] !== account.username) throw new Refusal('WORKFLOW_001', '该任务已处理')
      decide(run, decision)
    },
    /** What was decided on the document, and what was done with it; the newest first. */
    approvalsOf: (businessKey: unknown) => rowsOf(approvals, text(businessKey)),
    operationsOf: (businessKey: unknown) => rowsOf(operations, text(businessKey)),
  }
}

export const workflow: Area = (endpoints, fleet) => {
  endpoints.post('/workflow/api/handle', ({ taskId, approved, auditMind, needReapply }, account) =>
    fleet.workflow.decide(text(taskId), account, {
      approved: approved === true,
      auditMind: text(auditMind),
      needReapply: needReapply === true,
    }),
  )
  endpoints.get('/workflowHistory/query/taskHistories', ({ businessKey }) =>
    fleet.workflow.approvalsOf(businessKey),
  )
  endpoints.get('/billOperateHis/query/commonBillOperateHis', ({ id }) => fleet.workflow.operationsOf(id))
  endpoints.get('/crewFileOperationHis/query/getOperateHistory', ({ billId }) =>
    fleet.workflow.operationsOf(billId),
  )
}
