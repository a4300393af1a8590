import { byId, equals, type Filters, pageOf, text } from './answers.ts'
import type { Handler } from './area.ts'
import { timeHoursAgo } from './dates.ts'
import type { Account, Fleet } from './fleet/index.ts'
import type { DocumentState } from './fleet/workflow.ts'
import { bilingual, colon } from './words.ts'

/** What a sample document is written from; the newest has the index 0. */
export interface Sample {
  id: string
  index: number
  ship: Fleet['ships'][number]
  /** Who applies, and the day on which they did. */
  by: Account
  date: string
}

interface Kind<Fields> {
  /** The code of its tasks, such as "REPAIR-VOYAGE-APPL". The newest sample has it in lower case as its id. */
  businessCode: string
  /** What it is, such as "航修申请单". */
  title: string
  count: number
  /** How long after each other they were applied for. */
  hoursApart?: number
  /** The fields that hold its id and the id of its workflow. */
  key?: string
  workflowKey?: string
  /** The account of who applies; else it is who has this role aboard, the chief engineer unless it is given. */
  by?: string
  role?: 'captain'
  write: (sample: Sample) => Fields
  /** What its tasks say that it is about, beside the ship. */
  about: (document: Fields) => string
  /** The fields that change on its way. `turn` tells who has it while it waits: 0 for the first who decides. */
  stand: (standing: DocumentState | 'draft', turn: number) => object
  /** What follows when somebody gives the last approval, such as an order for what was compared. */
  approved?: (document: Fields & { vesselId: string; vesselName: string }) => void
  /** An older sample that is still aboard. */
  aboard?: number
  /** What has become of an older sample since its approval. */
  since?: (index: number) => object
}

const approvers = ['chenlixin', 'gaomingyuan']

/** How far the newest samples have come: two wait for the technical manager. All older ones are approved. */
const sampleProgress = [
  { approvals: 0 },
  { steps: ['gaomingyuan', 'chenlixin'], approvals: 1 },
  { steps: ['gaomingyuan', 'chenlixin'], approvals: 0 },
  'draft' as const,
  {
    approvals: 0,
    returned: bilingual(
      '请补充说明和附件后重新提交。',
      'Please add the reasons and files, then submit again.',
    ),
  },
]

/**
 * The documents of one kind, which two people ashore approve one after the other: samples in every state with their
 * tasks and histories, and the answers that nearly all such documents give.
 */
export function newDocuments<Fields extends object>(fleet: Fleet, kind: Kind<Fields>) {
  /** Nothing follows from the approvals of samples: that has samples of its own. */
  let areWritten = false
  const { businessCode, title, key = 'id', workflowKey = 'workflowId', hoursApart = 50 } = kind

  const makerFor = (vesselId: string) =>
    kind.by ? fleet.person(kind.by) : fleet.officer(vesselId, kind.role ?? 'chiefEngineer')

  function write(index: number) {
    const ship = fleet.ships[index % fleet.ships.length]
    const by = makerFor(ship.vesselId)
    const firstId = businessCode.toLowerCase()
    const id = index ? `${firstId}-${index}` : firstId
    const hoursAgo = 3 + hoursApart * index
    const document = {
      [key]: id,
      compId: fleet.company.compId,
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      ...kind.write({ id, index, ship, by, date: timeHoursAgo(hoursAgo).slice(0, 10) }),
      ...kind.stand('draft', 0),
    }
    const way = index === kind.aboard ? 'draft' : (sampleProgress[index] ?? { approvals: approvers.length })
    if (way !== 'draft') handIn(document, by, { hoursAgo, ...way })
    if (index > sampleProgress.length) Object.assign(document, kind.since?.(index))
    return document
  }
  type Document = ReturnType<typeof write>

  /** Sends a document to the office, anew when it was there before. */
  function handIn(
    document: Fields & { vesselId: string; vesselName: string },
    handedBy: Account,
    { steps = approvers, ...sample }: { steps?: string[]; hoursAgo?: number; approvals?: number } = {},
  ) {
    let turn = 0
    const workflowId = fleet.workflow.start({
      ...sample,
      businessKey: text(document[key as keyof Fields]),
      businessCode,
      title,
      content: () => `${document.vesselName}${colon}${kind.about(document)}`,
      by: makerFor(document.vesselId).username,
      handedBy,
      steps,
      moved(standing) {
        const next = standing === 'waiting' && fleet.person(steps[turn]).role.roleName
        const approveStatus = next ? bilingual(`待${next}审核`, `Awaiting ${next}`) : ''
        Object.assign(document, {
          approveStatus,
          approveStatusEn: approveStatus,
          ...kind.stand(standing, turn),
        })
        turn++
        if (areWritten && standing === 'approved') kind.approved?.(document)
      },
    })
    Object.assign(document, { [workflowKey]: workflowId })
  }

  const all: Document[] = Array.from({ length: kind.count }, (_, index) => write(index))
  areWritten = true
  const find = (id: unknown) => byId(all, id, key)

  return {
    businessCode,
    title,
    all,
    find,
    handIn,
    /** A page of the list, which is filtered by ship and by `handling`: the field that tells whose turn it must be. */
    list:
      (handling: string, filters: Filters<Document>): Handler =>
      (asked, account) => {
        const found = pageOf(all, asked, {
          vesselId: equals('vesselId'),
          ...filters,
          [handling]: fleet.workflow.handling(account, key),
        })
        const withoutLines = (document: Document) =>
          Object.fromEntries(Object.entries(document).filter(([, value]) => !Array.isArray(value)))
        return { ...found, records: found.records.map(withoutLines) }
      },
    /** The document that a field of the request names, with the task of who decides on it now. */
    detail:
      (field = key): Handler =>
      (asked, account) => ({ ...find(asked[field]), taskId: fleet.workflow.taskFor(asked[field], account) }),
    /** The same in three parts, for documents that the server sends so. */
    parts:
      (field = key): Handler =>
      (asked, account) => {
        const { details, ...info } = { details: [], ...find(asked[field]) }
        return { info, details, taskId: fleet.workflow.taskFor(asked[field], account) }
      },
    /** Takes over what somebody writes into a document before they decide on it. */
    save: ((asked, account) => {
      const { info = asked, details } = asked
      const document = find(Object(info)[key])
      fleet.workflow.mustHave(Object(info)[key], account)
      Object.assign(document, info, details && { details })
    }) satisfies Handler,
  }
}
