import { byId, type RequestFields, text } from '../../answers.ts'
import type { Endpoints, Handler } from '../../area.ts'
import type { newDocuments } from '../../documents.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { book } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { named, type State } from '../../states.ts'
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
interface Bill {
  projectName: string
  details: Item[]
  otherAmount?: string | number | null
}
type Documents<Own extends Bill> = ReturnType<typeof newDocuments<Own>>

/** All things to repair that stand in a bill, on every level. */
export const itemsIn = (items?: Item[] | null): Item[] =>
  (items ?? []).flatMap((item) => [item, ...itemsIn(item.children)])

/** What an accepted repair has used up is gone from the ship's stock. */
export function consumeSpares(
  { stock }: Fleet,
  { vesselId, details }: { vesselId: string; details: Item[] },
) {
  for (const { spCode, outStoreQuantity } of itemsIn(details).flatMap((item) => item.spDetails ?? [])) {
    const stored = stock.spares.find((one) => one.vesselId === vesselId && one.spCode === spCode)
    if (stored) book(stored, -Number(outStoreQuantity))
  }
}

/** What the things to repair in a bill cost, where what lies below one is part of it, and what came on top. */
export const costOf = ({ details, otherAmount }: Pick<Bill, 'details' | 'otherAmount'>) =>
  details
    .flatMap(({ children }) => children ?? [])
    .reduce((sum, { spCost }) => sum + Number(spCost ?? 0), Number(otherAmount ?? 0))

/** The server gives an id to everything that comes without one. */
let last = 0
function assignIds(items: Item[]) {
  for (const item of itemsIn(items)) item.id ||= `item-${++last}`
}

const removeItem = (items: Item[], id: unknown): Item[] =>
  items
    .filter((item) => item.id !== id)
    .map((item) => Object.assign(item, item.children && { children: removeItem(item.children, id) }))

const stateOf = (bill: object) => Object(bill).statusFlag
/** A state under both names that bills have for it. */
export const bothStateNames = (state: State) => ({ ...state, ...named(state) })

/** The way of a bill aboard: the chief engineer fills it in, and the captain hands it to the office. */
export function newShipWorkflow<Own extends Bill>(
  fleet: Fleet,
  documents: Documents<Own>,
  returned: State = repairStates.returned,
) {
  type Kept = Documents<Own>['all'][number]
  const { workflow, histories, officer } = fleet
  const engineer = ({ vesselId }: Kept) => officer(vesselId, 'chiefEngineer').username
  const matter = (bill: Kept, state: string) => ({
    businessCode: documents.businessCode,
    messageTitle: documents.title + state,
    messageContent: `${bill.vesselName}${colon}${bill.projectName}`,
  })

  const way = {
    /** Lays it before the captain, or before the chief engineer. */
    toCaptain(bill: Kept) {
      Object.assign(bill, bothStateNames(repairStates.ashore))
      const to = officer(bill.vesselId, 'captain').username
      workflow.pass(bill.id, { to, ...matter(bill, bilingual('待提交岸基', ' to be submitted ashore')) })
    },
    toEngineer(bill: Kept) {
      Object.assign(bill, bothStateNames(repairStates.draft))
      const to = engineer(bill)
      workflow.pass(bill.id, {
        to,
        status: 'RETURN',
        ...matter(bill, bilingual('待处理', ' to be dealt with')),
      })
    },
    /** Keeps it as somebody has written it, unless it has gone on since they read it. */
    save(asked: RequestFields, account: Account) {
      const { id, statusFlag } = Object(asked.info)
      const bill = documents.find(id)
      assertState(stateOf(bill), statusFlag)
      assignIds(Object(asked.details))
      documents.save(asked, account)
      Object.assign(bill, { spAmount: costOf(bill) })
      // What was begun without any is named by its first item.
      bill.projectName ||= text(itemsIn(bill.details)[1]?.projectName)
      return bill
    },
    submit(asked: RequestFields, account: Account) {
      const bill = way.save(asked, account)
      histories.note(bill.id, account, '提交', 'Submitted')
      way.toCaptain(bill)
    },
    handOn(asked: RequestFields, account: Account) {
      documents.handIn(way.save(asked, account), account)
    },
    giveBack({ info, auditMind }: RequestFields, account: Account) {
      const bill = documents.find(Object(info).id)
      assertState(stateOf(bill), repairStates.ashore.statusFlag)
      Object.assign(bill, bothStateNames(returned))
      const message = { ...matter(bill, bilingual('已退回', ' returned')), businessId: bill.id }
      workflow.giveBack(account, engineer(bill), message, text(auditMind))
    },
    discard({ info, auditMind }: RequestFields, account: Account) {
      const bill = documents.find(Object(info).id)
      assertState(stateOf(bill), repairStates.draft.statusFlag, returned.statusFlag)
      histories.note(bill.id, account, '废弃', 'Discarded', { reason: text(auditMind) })
      Object.assign(bill, bothStateNames(repairStates.discarded))
      workflow.pass(bill.id)
    },
    removeItem({ id, acceptId, acceptanceId }: RequestFields) {
      const bill = documents.find(acceptId ?? acceptanceId)
      byId(itemsIn(bill.details), id)
      bill.details = removeItem(bill.details, id)
    },
  }
  return way
}

/** Registers steps under the names that their endpoints have below a path. */
export function postAll(endpoints: Endpoints, path: string, steps: { [name: string]: Handler }) {
  for (const [name, answer] of Object.entries(steps)) endpoints.post(`/${path}/api/${name}`, answer)
}
