import { byId, type RequestFields, text } from '../../answers.ts'
import type { Endpoints, Handler } from '../../area.ts'
import type { newDocuments } from '../../documents.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { changeStock } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { type State, toStatusName } from '../../states.ts'
import { bilingual, colon } from '../../words.ts'
import { repairStates } from './lookups.ts'

export interface Item {
  id?: string
  project?: string
  projectName?: string
  repairSpecifications?: string
  specification?: string
  unit?: string
  unitValue?: string
  repairSummaryFlag?: string | null
  spCost?: string | number | null
  spDetails?: { spCode: string; outStoreQuantity?: string | number | null }[] | null
  children?: Item[] | null
}
interface RepairDocument {
  projectName: string
  details: Item[]
  otherAmount?: string | number | null
}
type Documents<Fields extends RepairDocument> = ReturnType<typeof newDocuments<Fields>>

/** Returns the items of all levels. */
export const itemsIn = (items?: Item[] | null): Item[] =>
  (items ?? []).flatMap((item) => [item, ...itemsIn(item.children)])

/** Removes the spare parts that a repair has used from the ship's stock. */
export function consumeSpares(
  { stock }: Fleet,
  { vesselId, details }: { vesselId: string; details: Item[] },
) {
  for (const { spCode, outStoreQuantity } of itemsIn(details).flatMap((item) => item.spDetails ?? [])) {
    const stored = stock.spares.find((spare) => spare.vesselId === vesselId && spare.spCode === spCode)
    if (stored) changeStock(stored, -Number(outStoreQuantity))
  }
}

/** The cost of all items and other costs. The cost of an item includes its sub-items. */
export const totalCostOf = ({ details, otherAmount }: Pick<RepairDocument, 'details' | 'otherAmount'>) =>
  details
    .flatMap(({ children }) => children ?? [])
    .reduce((sum, { spCost }) => sum + Number(spCost ?? 0), Number(otherAmount ?? 0))

let lastItemId = 0
/** Like the server, gives an id to new items. */
function assignIds(items: Item[]) {
  for (const item of itemsIn(items)) item.id ||= `item-${++lastItemId}`
}

const removeItem = (items: Item[], id: unknown): Item[] =>
  items
    .filter((item) => item.id !== id)
    .map((item) => Object.assign(item, item.children && { children: removeItem(item.children, id) }))

const stateOf = (document: object) => Object(document).statusFlag
/** The state with both `status` and `statusName`. */
export const bothStateNames = (state: State) => ({ ...state, ...toStatusName(state) })

/** The chief engineer fills in a document, and the captain submits it to the office. */
export function newShipWorkflow<Fields extends RepairDocument>(
  fleet: Fleet,
  documents: Documents<Fields>,
  returned: State = repairStates.returned,
) {
  type SavedDocument = Documents<Fields>['all'][number]
  const { workflow, histories, officer } = fleet
  const engineer = ({ vesselId }: SavedDocument) => officer(vesselId, 'chiefEngineer').username
  const inboxItem = (document: SavedDocument, state: string) => ({
    businessCode: documents.businessCode,
    messageTitle: documents.title + state,
    messageContent: `${document.vesselName}${colon}${document.projectName}`,
  })

  const shipWorkflow = {
    assignToCaptain(document: SavedDocument) {
      Object.assign(document, bothStateNames(repairStates.toSubmit))
      const assignee = officer(document.vesselId, 'captain').username
      workflow.assign(document.id, {
        assignee,
        ...inboxItem(document, bilingual('待提交岸基', ' to be submitted ashore')),
      })
    },
    assignToEngineer(document: SavedDocument) {
      Object.assign(document, bothStateNames(repairStates.draft))
      const assignee = engineer(document)
      workflow.assign(document.id, {
        assignee,
        status: 'RETURN',
        ...inboxItem(document, bilingual('待处理', ' to be dealt with')),
      })
    },
    /** Saves the user's changes. Throws if the state has changed since the user loaded the document. */
    save(request: RequestFields, account: Account) {
      const { id, statusFlag } = Object(request.info)
      const document = documents.find(id)
      assertState(stateOf(document), statusFlag)
      assignIds(Object(request.details))
      documents.save(request, account)
      Object.assign(document, { spAmount: totalCostOf(document) })
      // A new document without a name gets that of its first item.
      document.projectName ||= text(itemsIn(document.details)[1]?.projectName)
      return document
    },
    submitToCaptain(request: RequestFields, account: Account) {
      const document = shipWorkflow.save(request, account)
      histories.addOperation(document.id, account, '提交', 'Submitted')
      shipWorkflow.assignToCaptain(document)
    },
    submitToOffice(request: RequestFields, account: Account) {
      documents.submitToOffice(shipWorkflow.save(request, account), account)
    },
    returnToEngineer({ info, auditMind }: RequestFields, account: Account) {
      const document = documents.find(Object(info).id)
      assertState(stateOf(document), repairStates.toSubmit.statusFlag)
      Object.assign(document, bothStateNames(returned))
      const message = { ...inboxItem(document, bilingual('已退回', ' returned')), businessId: document.id }
      workflow.returnDocument(account, engineer(document), message, text(auditMind))
    },
    discard({ info, auditMind }: RequestFields, account: Account) {
      const document = documents.find(Object(info).id)
      assertState(stateOf(document), repairStates.draft.statusFlag, returned.statusFlag)
      histories.addOperation(document.id, account, '废弃', 'Discarded', { reason: text(auditMind) })
      Object.assign(document, bothStateNames(repairStates.discarded))
      workflow.assign(document.id)
    },
    removeItem({ id, acceptId, acceptanceId }: RequestFields) {
      const document = documents.find(acceptId ?? acceptanceId)
      byId(itemsIn(document.details), id)
      document.details = removeItem(document.details, id)
    },
  }
  return shipWorkflow
}

/** Registers POST endpoints by the last part of their path. */
export function postAll(endpoints: Endpoints, path: string, steps: { [name: string]: Handler }) {
  for (const [name, answer] of Object.entries(steps)) endpoints.post(`/${path}/api/${name}`, answer)
}
