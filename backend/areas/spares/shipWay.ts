import { text } from '../../answers.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { assertState, type DocumentState } from '../../fleet/workflow.ts'
import { named, type State } from '../../states.ts'
import { bilingual, colon } from '../../words.ts'

/** The head of a bill that the ship's people pass on before the office decides on it. */
interface Info {
  vesselId: string
  vesselName: string
  title: string
  status: string
  workFlowId: string
}
interface Bill<Head> {
  info: Head
  /** Who made it: it comes back to them. */
  by: Account
}

interface Way<Head> {
  /** As it stands in the codes of its tasks, such as "SPAREPART-APPL-SUBMIT". */
  code: 'APPL' | 'CHECK'
  officeCode: string
  key: keyof Head
  title: string
  states: Record<'confirm' | 'submit' | 'return' | Exclude<DocumentState, 'returned'>, State>
  /** Told of every step that the office takes. */
  moved?: (bill: Bill<Head>, standing: DocumentState, turn: number) => void
}

const words = {
  confirm: bilingual('待确认', ' to be confirmed'),
  submit: bilingual('待提交岸基', ' to be submitted ashore'),
  return: bilingual('已退回', ' returned'),
}

/** The state of a bill under the names that its records have. */
export const stateOf = ({ statusFlag, ...state }: State) => {
  const { statusName, statusNameEn } = named({ statusFlag, ...state })
  return { status: statusFlag, statusName, statusNameEn }
}

/** The way of a bill: the captain confirms it and submits it ashore, where two people approve it. */
export function newShipWorkflow<Head extends Info>({ workflow, officer }: Fleet, way: Way<Head>) {
  const idOf = ({ info }: Bill<Head>) => text(info[way.key])
  const about = ({ info }: Bill<Head>) => `${info.vesselName}${colon}${info.title}`

  /** Puts it into a state aboard, and gives what people are told of that. */
  function put(bill: Bill<Head>, step: keyof typeof words, hoursAgo?: number) {
    Object.assign(bill.info, stateOf(way.states[step]))
    return {
      businessId: idOf(bill),
      businessCode: `SPAREPART-${way.code}-${step.toUpperCase()}`,
      messageTitle: way.title + words[step],
      messageContent: about(bill),
      hoursAgo,
    }
  }

  return {
    /** Lays it before the captain, who confirms it and then submits it. */
    lay(bill: Bill<Head>, step: 'confirm' | 'submit', hoursAgo?: number) {
      const to = officer(bill.info.vesselId, 'captain').username
      workflow.pass(idOf(bill), { to, ...put(bill, step, hoursAgo) })
    },
    /** Gives it back to who made it. */
    giveBack(bill: Bill<Head>, account: Account, reason: string, hoursAgo?: number) {
      assertState(bill.info.status, way.states.confirm.statusFlag, way.states.submit.statusFlag)
      workflow.giveBack(account, bill.by.username, put(bill, 'return', hoursAgo), reason)
    },
    /** Lays it before the office. */
    handIn(bill: Bill<Head>, handedBy: Account, sample: { hoursAgo?: number; approvals?: number } = {}) {
      let turn = 0
      bill.info.workFlowId = workflow.start({
        ...sample,
        businessKey: idOf(bill),
        businessCode: way.officeCode,
        title: way.title,
        content: () => about(bill),
        by: bill.by.username,
        handedBy,
        steps: ['chenlixin', 'gaomingyuan'],
        moved(standing) {
          const isWaiting = standing === 'waiting'
          Object.assign(bill.info, {
            ...stateOf(way.states[standing === 'returned' ? 'return' : standing]),
            approveStatus: isWaiting ? '待审核' : '',
            approveStatusEn: isWaiting ? 'Awaiting approval' : '',
          })
          way.moved?.(bill, standing, turn++)
        },
      })
    },
  }
}
