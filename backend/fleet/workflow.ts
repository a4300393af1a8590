import { ApiError, type Filters, text } from '../answers.ts'
import { bilingual, colon } from '../words.ts'
import type { Account } from './company.ts'
import type { Decision, newHistories } from './histories.ts'
import type { Matter, newMessages, newTasks } from './inbox.ts'

/** The refusal of a decision that isn't, or is no longer, this user's. */
export const alreadyHandled = bilingual('该任务已处理', 'This task has been dealt with')

/** Refuses a step with a document that stands elsewhere than where the step starts: somebody has been quicker. */
export function assertState(state: unknown, ...starts: unknown[]) {
  if (!starts.map(text).includes(text(state))) throw new ApiError('WORKFLOW_001', alreadyHandled)
}

/** What its maker can correct in the client when it comes back. Of all else they are only told. */
const correctable = [
  'MAINTAIN-WORKORDER',
  'MAINTAIN-CHECKREPORT-EDIT',
  'SPAREPART-SP-APPL',
  'SPAREPART-APPL-RETURN',
  'REPAIR-SELF-APPLY',
  'REPAIR-SELF-ACCEPTANCE',
  'REPAIR-VOYAGE-ACCEPTANCE',
  'REPAIR-YARD-ACCEPTANCE',
]

/** How a document stands: with somebody who decides, back with who applied, or approved by all. */
export type DocumentState = 'waiting' | 'returned' | 'approved'

export interface Application {
  /** The document's id. */
  businessKey: string
  /** The code under which its tasks are listed; it tells the client which screen to open. */
  businessCode: string
  /** What it is, such as "备件结算单". */
  title: string
  /** Tells what it is about. It is asked at every step: who decides may grant less than was applied for. */
  content: () => string
  /** Who has made it, by the name of the account, and who decides, one after the other. */
  by: string
  steps: string[]
  /** Who hands it in, unless it is its maker. */
  handedBy?: Account
  /** For samples: how long ago it was applied for, how many have approved it since, and why it was returned then. */
  hoursAgo?: number
  approvals?: number
  returned?: string
  /** Told at the start and after every decision, so that the area can set the document's status. */
  moved?: (standing: DocumentState) => void
}

interface Run extends Application {
  step: number
  /** The task of who decides now; empty when nobody does. */
  taskId: string
}

interface Surroundings {
  tasks: ReturnType<typeof newTasks>
  messages: ReturnType<typeof newMessages>
  histories: ReturnType<typeof newHistories>
  person: (username: string) => Account
}

/** The way of documents through the hands of those who approve them, and the histories it leaves. */
export function newWorkflow({ tasks, messages, histories, person }: Surroundings) {
  const runs = new Map<string, Run>()
  /** Who has each document now, by the name of the account. */
  const holders = new Map<string, string>()

  const matterOf = (run: Run, state: string, hoursAgo?: number) => ({
    businessCode: run.businessCode,
    businessId: run.businessKey,
    messageTitle: `${run.title}${state}`,
    messageContent: run.content(),
    hoursAgo,
  })

  /** Lays the document before whose turn it is; nobody's turn is left when all have approved it. */
  function lay(run: Run, hoursAgo?: number) {
    const next = run.steps[run.step]
    run.taskId = next ? tasks.give(next, matterOf(run, bilingual('待审核', ' for review'), hoursAgo)) : ''
    holders.set(run.businessKey, next ?? '')
    if (!next) messages.tell(run.by, matterOf(run, bilingual('已审核通过', ' approved'), hoursAgo))
    run.moved?.(next ? 'waiting' : 'approved')
  }

  /** Takes a document from whoever has it now. */
  function take(businessId: string) {
    tasks.settle(businessId)
    runs.delete(businessId)
    holders.set(businessId, '')
  }

  /** Lays a document before its maker again, or before who goes on with it, and tells them why. */
  function sendBack(maker: string, matter: Matter, reason: string, next = maker) {
    take(matter.businessId)
    holders.set(matter.businessId, next)
    const messageContent = [matter.messageContent, reason].filter(Boolean).join(colon)
    for (const one of new Set([maker, next])) messages.tell(one, { ...matter, messageContent })
    if (correctable.includes(matter.businessCode)) tasks.give(next, matter, 'RETURN')
  }

  function decide(run: Run, decision: Decision, hoursAgo?: number) {
    histories.noteDecision(run.businessKey, person(run.steps[run.step]), decision, hoursAgo)
    if (decision.approved) {
      tasks.settle(run.businessKey)
      run.step++
      return lay(run, hoursAgo)
    }
    sendBack(run.by, matterOf(run, bilingual('已退回', ' returned'), hoursAgo), decision.auditMind)
    // Into what nobody corrects only those write who decide: once it has been returned, nobody does.
    if (!correctable.includes(run.businessCode)) runs.set(run.businessKey, { ...run, taskId: '' })
    run.moved?.('returned')
  }

  /** The id of the task with which this user decides on the document now; empty when it isn't their turn. */
  function taskFor(businessKey: unknown, account: Account) {
    const run = runs.get(text(businessKey))
    return run?.taskId && run.steps[run.step] === account.username ? run.taskId : ''
  }

  return {
    taskFor,
    /** Refuses to change a document that isn't the user's: the office's is who decides on it now, a finished one nobody's. */
    mustHave(businessKey: unknown, account: Account) {
      const isFinished = holders.get(text(businessKey)) === ''
      if (isFinished || (runs.has(text(businessKey)) && !taskFor(businessKey, account)))
        throw new ApiError('WORKFLOW_001', alreadyHandled)
    },
    /** Which documents a list shows: "1" asks for those that wait for this user, "2" for the others. */
    handling: (account: Account, key = 'id'): Filters<object>[string] => {
      const isMine = (document: object) =>
        holders.get(text(document[key as keyof typeof document])) === account.username
      return (document, wanted) => wanted === '0' || (wanted === '1') === isMine(document)
    },
    /**
     * Hands a document on without a decision of the office, such as from the chief engineer to the captain: it is the
     * task of who is named, and nobody's when nobody is.
     */
    pass(
      businessId: string,
      next?: Omit<Matter, 'businessId'> & { to: string; status?: 'RETURN' | 'TO_BE_MORE' },
    ) {
      take(businessId)
      if (!next) return
      const { to, status, ...matter } = next
      holders.set(businessId, to)
      tasks.give(to, { ...matter, businessId }, status)
    },
    /** Gives a document back aboard, where somebody else than the office has it. */
    giveBack(account: Account, maker: string, matter: Matter, reason: string, next?: string) {
      const { businessId, hoursAgo } = matter
      histories.note(businessId, account, '退回', 'Returned', { reason, result: '0', hoursAgo })
      sendBack(maker, matter, reason, next)
    },
    /**
     * Sends a document on its way, anew if it was on one before, and tells the id of its workflow. It takes the place
     * of any task about the document.
     */
    start(application: Application) {
      const { businessKey, by, hoursAgo = 0, approvals: given = 0, returned } = application
      const run: Run = { ...application, step: 0, taskId: '' }
      runs.set(businessKey, run)
      tasks.settle(businessKey)
      const { handedBy = person(by) } = application
      histories.note(businessKey, handedBy, '提交审核', 'Submitted for approval', { hoursAgo })
      lay(run, hoursAgo)
      for (let count = 1; count <= given; count++) {
        const decision = { approved: true, auditMind: bilingual('同意', 'Agreed') }
        decide(run, decision, hoursAgo * (1 - count / (given + 1)))
      }
      if (returned) decide(run, { approved: false, auditMind: returned }, hoursAgo / 2)
      return `workflow-${businessKey}`
    },
    decide(taskId: string, account: Account, decision: Decision) {
      const run = [...runs.values()].find((one) => one.taskId && one.taskId === taskId)
      if (!run || run.steps[run.step] !== account.username) throw new ApiError('WORKFLOW_001', alreadyHandled)
      decide(run, decision)
    },
  }
}
