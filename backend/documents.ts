import { byId, equals, type Filters, pageOf, text } from './answers.ts'
import type { Handler } from './area.ts'
import { timeHoursAgo } from './dates.ts'
import type { Account, Fleet } from './fleet/index.ts'
import type { DocumentState } from './fleet/workflow.ts'
import { bilingual, colon } from './words.ts'

/** The values from which a sample document is created. The newest sample has index 0. */
export interface SampleContext {
  id: string
  index: number
  ship: Fleet['ships'][number]
  applicant: Account
  /** The day of the application. */
  date: string
}

interface DocumentOptions<Fields> {
  /** The code of its tasks, such as "REPAIR-VOYAGE-APPL". In lower case it is the id of the newest sample. */
  businessCode: string
  /** The name of this kind of document, such as "航修申请单". */
  title: string
  count: number
  /** The time between two samples. */
  hoursApart?: number
  /** The field with the document's id, "id" by default. */
  idField?: string
  /** The field with the id of its workflow, "workflowId" by default. */
  workflowIdField?: string
  /** The username of the applicant. Without it, the ship's officer with `applicantRole` applies. */
  applicant?: string
  /** The chief engineer by default. */
  applicantRole?: 'captain'
  createSample: (context: SampleContext) => Fields
  /** The text of its tasks, after the name of the ship. */
  summary: (document: Fields) => string
  /** The fields that depend on the state. While the document waits, `approverIndex` is 0 for the first approver. */
  stateFields: (state: DocumentState | 'draft', approverIndex: number) => object
  /** Runs after the last approval, for example to create an order from a price comparison. */
  onApproved?: (document: Fields & { vesselId: string; vesselName: string }) => void
  /** The index of an older sample that the ship hasn't submitted yet. */
  unsubmittedIndex?: number
  /** Changes in an older sample since its approval. */
  afterApproval?: (index: number) => object
}

const defaultApprovers = ['chenlixin', 'gaomingyuan']

/** The progress of the newest samples: two wait for the technical manager. All older ones are approved. */
const sampleProgress = [
  { approvals: 0 },
  { approvers: ['gaomingyuan', 'chenlixin'], approvals: 1 },
  { approvers: ['gaomingyuan', 'chenlixin'], approvals: 0 },
  'draft' as const,
  {
    approvals: 0,
    returnReason: bilingual(
      '请补充说明和附件后重新提交。',
      'Please add the reasons and files, then submit again.',
    ),
  },
]

/**
 * Creates the documents of one kind, which two people in the office approve one after the other. Returns samples in
 * every state, with their tasks and histories, and the handlers that most kinds of documents need.
 */
export function newDocuments<Fields extends object>(fleet: Fleet, kind: DocumentOptions<Fields>) {
  /** `onApproved` doesn't run for samples: what it creates has samples of its own. */
  let areSamplesCreated = false
  const { businessCode, title, idField = 'id', workflowIdField = 'workflowId', hoursApart = 50 } = kind

  const applicantFor = (vesselId: string) =>
    kind.applicant
      ? fleet.person(kind.applicant)
      : fleet.officer(vesselId, kind.applicantRole ?? 'chiefEngineer')

  function newSample(index: number) {
    const ship = fleet.ships[index % fleet.ships.length]
    const applicant = applicantFor(ship.vesselId)
    const firstId = businessCode.toLowerCase()
    const id = index ? `${firstId}-${index}` : firstId
    const hoursAgo = 3 + hoursApart * index
    const document = {
      [idField]: id,
      compId: fleet.company.compId,
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      ...kind.createSample({
        id,
        index,
        ship,
        applicant,
        date: timeHoursAgo(hoursAgo).slice(0, 10),
      }),
      ...kind.stateFields('draft', 0),
    }
    const progress =
      index === kind.unsubmittedIndex
        ? 'draft'
        : (sampleProgress[index] ?? { approvals: defaultApprovers.length })
    // Not `applicant`: some samples belong to another ship.
    if (progress !== 'draft')
      submitToOffice(document, applicantFor(document.vesselId), { hoursAgo, ...progress })
    if (index > sampleProgress.length) Object.assign(document, kind.afterApproval?.(index))
    return document
  }
  type SampleDocument = ReturnType<typeof newSample>

  /** Starts the approval by the office, again if the document was returned. */
  function submitToOffice(
    document: Fields & { vesselId: string; vesselName: string },
    submittedBy: Account,
    {
      approvers = defaultApprovers,
      ...sample
    }: { approvers?: string[]; hoursAgo?: number; approvals?: number } = {},
  ) {
    let approverIndex = 0
    const workflowId = fleet.workflow.start({
      ...sample,
      businessKey: text(document[idField as keyof Fields]),
      businessCode,
      title,
      content: () => `${document.vesselName}${colon}${kind.summary(document)}`,
      applicant: applicantFor(document.vesselId).username,
      submittedBy,
      approvers,
      onStateChange(state) {
        const next = state === 'waiting' && fleet.person(approvers[approverIndex]).role.roleName
        const approveStatus = next ? bilingual(`待${next}审核`, `Awaiting ${next}`) : ''
        Object.assign(document, {
          approveStatus,
          approveStatusEn: approveStatus,
          ...kind.stateFields(state, approverIndex),
        })
        approverIndex++
        if (areSamplesCreated && state === 'approved') kind.onApproved?.(document)
      },
    })
    Object.assign(document, { [workflowIdField]: workflowId })
  }

  const all: SampleDocument[] = Array.from({ length: kind.count }, (_, index) => newSample(index))
  areSamplesCreated = true
  const find = (id: unknown) => byId(all, id, idField)

  return {
    businessCode,
    title,
    all,
    find,
    submitToOffice,
    /** Returns a page of the list without the lines. `assigneeField` is the request field for `assigneeFilter`. */
    list:
      (assigneeField: string, filters: Filters<SampleDocument>): Handler =>
      (request, account) => {
        const found = pageOf(all, request, {
          vesselId: equals('vesselId'),
          ...filters,
          [assigneeField]: fleet.workflow.assigneeFilter(account, idField),
        })
        const withoutLines = (document: SampleDocument) =>
          Object.fromEntries(Object.entries(document).filter(([, value]) => !Array.isArray(value)))
        return { ...found, records: found.records.map(withoutLines) }
      },
    /** Returns the document whose id is in a field of the request, with the user's task for it. */
    detail:
      (field = idField): Handler =>
      (request, account) => ({
        ...find(request[field]),
        taskId: fleet.workflow.taskFor(request[field], account),
      }),
    /** The same, but with `info` and `details` separated. */
    infoAndDetails:
      (field = idField): Handler =>
      (request, account) => {
        const { details, ...info } = { details: [], ...find(request[field]) }
        return { info, details, taskId: fleet.workflow.taskFor(request[field], account) }
      },
    /** Saves what an approver has changed before the decision. */
    save: ((request, account) => {
      const { info = request, details } = request
      const document = find(Object(info)[idField])
      fleet.workflow.assertCanEdit(Object(info)[idField], account)
      Object.assign(document, info, details && { details })
    }) satisfies Handler,
  }
}
