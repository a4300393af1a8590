import { type Filters, Refusal, text } from '../answers.ts'
import { say } from '../words.ts'
import type { Account } from './company.ts'
import type { Decision, newHistories } from './histories.ts'
import type { Matter, newMessages, newTasks } from './inbox.ts'

/** The refusal of a decision that isn't, or is no longer, this user's. */
export const taken = say('该任务已处理', 'This task has been dealt with')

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
  /** For samples: how long ago it was applied for, how many have approved it since, and why it was returned then. */
  hoursAgo?: number
  approvals?: number
  returned?: string
  /** Told at the start and after every decision, so that the area can set the document's status. */
  moved?: (standing: Standing) => void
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
    messageContent: run.content,
    hoursAgo,
  })

  /** Lays the document before whose turn it is; nobody's turn is left when all have approved it. */
  function lay(run: Run, hoursAgo?: number) {
    const next = run.steps[run.step]
    run.taskId = next ? tasks.give(next, matterOf(run, say('待审核', ' for review'), hoursAgo)) : ''
    holders.set(run.businessKey, next ?? '')
    if (!next) messages.tell(run.by, matterOf(run, say('已审核通过', ' approved'), hoursAgo))
    run.moved?.(next ? 'waiting' : 'approved')
  }

  function sendBack(run: Run, needReapply: boolean, hoursAgo?: number) {
    const matter = matterOf(run, say('已退回', ' returned'), hoursAgo)
    run.taskId = ''
    holders.set(run.businessKey, needReapply ? run.by : '')
    messages.tell(run.by, matter)
    if (needReapply) tasks.give(run.by, matter, 'RETURN')
    run.moved?.('returned')
  }

  function decide(run: Run, decision: Decision, hoursAgo?: number) {
    histories.noteDecision(run.businessKey, person(run.steps[run.step]), decision, hoursAgo)
    tasks.settle(run.businessKey)
    if (!decision.approved) return sendBack(run, decision.needReapply, hoursAgo)
    run.step++
    lay(run, hoursAgo)
  }

  /** The id of the task with which this user decides on the document now; empty when it isn't their turn. */
  function taskFor(businessKey: unknown, account: Account) {
    const run = runs.get(text(businessKey))
    return run?.taskId && run.steps[run.step] === account.username ? run.taskId : ''
  }

  return {
    taskFor,
    /** Whether the user may change the document: who decides on it now, or anybody while it isn't with the office. */
    mayWrite: (businessKey: unknown, account: Account) =>
      !runs.get(text(businessKey))?.taskId || Boolean(taskFor(businessKey, account)),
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
      tasks.settle(businessId)
      holders.set(businessId, next?.to ?? '')
      if (!next) return
      const { to, status, ...matter } = next
      tasks.give(to, { ...matter, businessId }, status)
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
      histories.note(businessKey, person(by), '提交审核', 'Submitted for approval', { hoursAgo })
      lay(run, hoursAgo)
      for (let count = 1; count <= given; count++) {
        const decision = { approved: true, auditMind: say('同意', 'Agreed'), needReapply: false }
        decide(run, decision, hoursAgo * (1 - count / (given + 1)))
      }
      if (returned) decide(run, { approved: false, auditMind: returned, needReapply: true }, hoursAgo / 2)
      return `workflow-${businessKey}`
    },
    decide(taskId: string, account: Account, decision: Decision) {
      const run = [...runs.values()].find((one) => one.taskId && one.taskId === taskId)
      if (!run || run.steps[run.step] !== account.username) throw new Refusal('WORKFLOW_001', taken)
      decide(run, decision)
    },
  }
}
