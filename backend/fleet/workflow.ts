import { ApiError, type Filters, text } from '../answers.ts'
import { bilingual, colon } from '../words.ts'
import type { Account } from './company.ts'
import type { Decision, newHistories } from './histories.ts'
import type { InboxItem, newMessages, newTasks } from './inbox.ts'

const alreadyHandled = bilingual('该任务已处理', 'This task has been dealt with')

/** Throws unless the document is in one of these states, for example when a colleague has already approved it. */
export function assertState(state: unknown, ...allowedStates: unknown[]) {
  if (!allowedStates.map(text).includes(text(state))) throw new ApiError('WORKFLOW_001', alreadyHandled)
}

/** Returned documents that the client can edit: the applicant gets a task. For all others they only get a message. */
const editableCodes = [
  'MAINTAIN-WORKORDER',
  'MAINTAIN-CHECKREPORT-EDIT',
  'SPAREPART-SP-APPL',
  'SPAREPART-APPL-RETURN',
  'REPAIR-SELF-APPLY',
  'REPAIR-SELF-ACCEPTANCE',
  'REPAIR-VOYAGE-ACCEPTANCE',
  'REPAIR-YARD-ACCEPTANCE',
]

/** Waiting for an approver, returned to the applicant, or approved by all. */
export type DocumentState = 'waiting' | 'returned' | 'approved'

export interface Application {
  /** The document's id. */
  businessKey: string
  /** The code of its tasks. From it the client knows which screen to open. */
  businessCode: string
  /** The kind of document, such as "备件结算单". */
  title: string
  /** The text of its tasks and messages. Called at every step, because an approver may change quantities. */
  content: () => string
  /** A username. */
  applicant: string
  /** Usernames, in the order of their decisions. */
  approvers: string[]
  /** The applicant by default. */
  submittedBy?: Account
  /** For samples: the time since the application. */
  hoursAgo?: number
  /** For samples: how many approvers have approved it. */
  approvals?: number
  /** For samples: why the next approver has returned it. */
  returnReason?: string
  /** Called at the start and after every decision, to update the document's status fields. */
  onStateChange?: (state: DocumentState) => void
}

/** An application in approval. */
interface Run extends Application {
  approverIndex: number
  /** The task of the current approver, empty if there is none. */
  taskId: string
}

interface Dependencies {
  tasks: ReturnType<typeof newTasks>
  messages: ReturnType<typeof newMessages>
  histories: ReturnType<typeof newHistories>
  person: (username: string) => Account
}

/** The approval of documents, with the tasks, messages and history entries that it creates. */
export function newWorkflow({ tasks, messages, histories, person }: Dependencies) {
  const runs = new Map<string, Run>()
  /** The username of the current assignee by document id. Empty when the document is finished. */
  const assignees = new Map<string, string>()

  const inboxItemFor = (run: Run, state: string, hoursAgo?: number) => ({
    businessCode: run.businessCode,
    businessId: run.businessKey,
    messageTitle: `${run.title}${state}`,
    messageContent: run.content(),
    hoursAgo,
  })

  /** Gives the next approver a task. After the last approval it sends the applicant a message. */
  function assignNextApprover(run: Run, hoursAgo?: number) {
    const next = run.approvers[run.approverIndex]
    run.taskId = next ? tasks.add(next, inboxItemFor(run, bilingual('待审核', ' for review'), hoursAgo)) : ''
    assignees.set(run.businessKey, next ?? '')
    if (!next) messages.send(run.applicant, inboxItemFor(run, bilingual('已审核通过', ' approved'), hoursAgo))
    run.onStateChange?.(next ? 'waiting' : 'approved')
  }

  function unassign(businessId: string) {
    tasks.removeFor(businessId)
    runs.delete(businessId)
    assignees.set(businessId, '')
  }

  /** Assigns a returned document to its applicant or to `assignee`, and sends both the reason. */
  function returnToApplicant(applicant: string, item: InboxItem, reason: string, assignee = applicant) {
    unassign(item.businessId)
    assignees.set(item.businessId, assignee)
    const messageContent = [item.messageContent, reason].filter(Boolean).join(colon)
    for (const username of new Set([applicant, assignee]))
      messages.send(username, { ...item, messageContent })
    if (editableCodes.includes(item.businessCode)) tasks.add(assignee, item, 'RETURN')
  }

  function decide(run: Run, decision: Decision, hoursAgo?: number) {
    histories.addDecision(run.businessKey, person(run.approvers[run.approverIndex]), decision, hoursAgo)
    if (decision.approved) {
      tasks.removeFor(run.businessKey)
      run.approverIndex++
      return assignNextApprover(run, hoursAgo)
    }
    returnToApplicant(
      run.applicant,
      inboxItemFor(run, bilingual('已退回', ' returned'), hoursAgo),
      decision.auditMind,
    )
    // Without a task in its run, `assertCanEdit` rejects all changes.
    if (!editableCodes.includes(run.businessCode)) runs.set(run.businessKey, { ...run, taskId: '' })
    run.onStateChange?.('returned')
  }

  /** The id of the task with which this user can decide on the document, empty if it isn't their turn. */
  function taskFor(businessKey: unknown, account: Account) {
    const run = runs.get(text(businessKey))
    return run?.taskId && run.approvers[run.approverIndex] === account.username ? run.taskId : ''
  }

  return {
    taskFor,
    /** Throws if the document is finished, or if somebody else has to approve it. */
    assertCanEdit(businessKey: unknown, account: Account) {
      const isFinished = assignees.get(text(businessKey)) === ''
      if (isFinished || (runs.has(text(businessKey)) && !taskFor(businessKey, account)))
        throw new ApiError('WORKFLOW_001', alreadyHandled)
    },
    /** Filters a list: "1" for documents that wait for this user, "2" for the others, "0" for all. */
    assigneeFilter: (account: Account, idField = 'id'): Filters<object>[string] => {
      const isMine = (document: object) =>
        assignees.get(text(document[idField as keyof typeof document])) === account.username
      return (document, value) => value === '0' || (value === '1') === isMine(document)
    },
    /**
     * Assigns a document outside the office's approval, for example when the chief engineer submits it to the captain.
     * Without `next` it is finished.
     */
    assign(
      businessId: string,
      next?: Omit<InboxItem, 'businessId'> & { assignee: string; status?: 'RETURN' | 'TO_BE_MORE' },
    ) {
      unassign(businessId)
      if (!next) return
      const { assignee, status, ...item } = next
      assignees.set(businessId, assignee)
      tasks.add(assignee, { ...item, businessId }, status)
    },
    /** Returns a document outside the office's approval, for example from the captain to the chief engineer. */
    returnDocument(account: Account, applicant: string, item: InboxItem, reason: string, assignee?: string) {
      const { businessId, hoursAgo } = item
      histories.addOperation(businessId, account, '退回', 'Returned', { reason, result: '0', hoursAgo })
      returnToApplicant(applicant, item, reason, assignee)
    },
    /** Starts the approval, again if the document was returned, and returns the id of the workflow. */
    start(application: Application) {
      const { businessKey, applicant, hoursAgo = 0, approvals: approvalCount = 0, returnReason } = application
      const run: Run = { ...application, approverIndex: 0, taskId: '' }
      runs.set(businessKey, run)
      tasks.removeFor(businessKey)
      const { submittedBy = person(applicant) } = application
      histories.addOperation(businessKey, submittedBy, '提交审核', 'Submitted for approval', { hoursAgo })
      assignNextApprover(run, hoursAgo)
      for (let count = 1; count <= approvalCount; count++) {
        const decision = { approved: true, auditMind: bilingual('同意', 'Agreed') }
        decide(run, decision, hoursAgo * (1 - count / (approvalCount + 1)))
      }
      if (returnReason) decide(run, { approved: false, auditMind: returnReason }, hoursAgo / 2)
      return `workflow-${businessKey}`
    },
    decide(taskId: string, account: Account, decision: Decision) {
      const run = [...runs.values()].find((candidate) => candidate.taskId && candidate.taskId === taskId)
      if (!run || run.approvers[run.approverIndex] !== account.username)
        throw new ApiError('WORKFLOW_001', alreadyHandled)
      decide(run, decision)
    },
  }
}
