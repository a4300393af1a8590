import { text } from '../../answers.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { assertState, type DocumentState } from '../../fleet/workflow.ts'
import { type State, toStatusName } from '../../states.ts'
import { bilingual, colon } from '../../words.ts'

/** The fields that all documents with this workflow have. */
interface Info {
  vesselId: string
  vesselName: string
  title: string
  status: string
  workFlowId: string
}
interface ShipDocument<Head> {
  info: Head
  applicant: Account
}

interface ShipWorkflowOptions<Head> {
  /** A part of the task codes, such as "SPAREPART-APPL-SUBMIT". */
  code: 'APPL' | 'CHECK'
  officeCode: string
  idField: keyof Head
  title: string
  states: Record<'confirm' | 'submit' | 'return' | Exclude<DocumentState, 'returned'>, State>
  /** Called at the start of the office's approval and after every decision. */
  onStateChange?: (document: ShipDocument<Head>, state: DocumentState, approverIndex: number) => void
}

const taskTitles = {
  confirm: bilingual('待确认', ' to be confirmed'),
  submit: bilingual('待提交岸基', ' to be submitted ashore'),
  return: bilingual('已退回', ' returned'),
}

/** The state in the fields of these documents. */
export const stateOf = ({ statusFlag, ...state }: State) => {
  const { statusName, statusNameEn } = toStatusName({ statusFlag, ...state })
  return { status: statusFlag, statusName, statusNameEn }
}

/** The captain confirms a document and submits it to the office, where two people approve it. */
export function newShipWorkflow<Head extends Info>(
  { workflow, officer }: Fleet,
  options: ShipWorkflowOptions<Head>,
) {
  const idOf = ({ info }: ShipDocument<Head>) => text(info[options.idField])
  const summary = ({ info }: ShipDocument<Head>) => `${info.vesselName}${colon}${info.title}`

  /** Changes the state and returns the content of the next task. */
  function setState(document: ShipDocument<Head>, step: keyof typeof taskTitles, hoursAgo?: number) {
    Object.assign(document.info, stateOf(options.states[step]))
    return {
      businessId: idOf(document),
      businessCode: `SPAREPART-${options.code}-${step.toUpperCase()}`,
      messageTitle: options.title + taskTitles[step],
      messageContent: summary(document),
      hoursAgo,
    }
  }

  return {
    /** The captain first confirms the document, then submits it. */
    assignToCaptain(document: ShipDocument<Head>, step: 'confirm' | 'submit', hoursAgo?: number) {
      const assignee = officer(document.info.vesselId, 'captain').username
      workflow.assign(idOf(document), { assignee, ...setState(document, step, hoursAgo) })
    },
    returnToApplicant(document: ShipDocument<Head>, account: Account, reason: string, hoursAgo?: number) {
      assertState(document.info.status, options.states.confirm.statusFlag, options.states.submit.statusFlag)
      workflow.returnDocument(
        account,
        document.applicant.username,
        setState(document, 'return', hoursAgo),
        reason,
      )
    },
    submitToOffice(
      document: ShipDocument<Head>,
      submittedBy: Account,
      sample: { hoursAgo?: number; approvals?: number } = {},
    ) {
      let approverIndex = 0
      document.info.workFlowId = workflow.start({
        ...sample,
        businessKey: idOf(document),
        businessCode: options.officeCode,
        title: options.title,
        content: () => summary(document),
        applicant: document.applicant.username,
        submittedBy,
        approvers: ['chenlixin', 'gaomingyuan'],
        onStateChange(state) {
          const isWaiting = state === 'waiting'
          Object.assign(document.info, {
            ...stateOf(options.states[state === 'returned' ? 'return' : state]),
            approveStatus: isWaiting ? '待审核' : '',
            approveStatusEn: isWaiting ? 'Awaiting approval' : '',
          })
          options.onStateChange?.(document, state, approverIndex++)
        },
      })
    },
  }
}
