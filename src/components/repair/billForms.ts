import {
  type BillRefusal,
  type FilledBill,
  type RepairBillRecord,
  type RepairHeader,
  type RepairItem,
  repairSelfAcceptanceInfo,
  repairSelfApplyInfo,
  repairVoyageAcceptanceInfo,
  repairVoyageRepairApplyInfo,
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
} from '../../api/repair'
import type { Envelope } from '../../api/request'
import { byLanguage } from '../../i18n'
import type { HeadField } from './billFields'
import { acceptanceTurns, applicationTurns, type RepairKind, type Turns } from './bills'
import { acceptanceHead, applicationHead } from './headFields'
import { acceptanceFields, applicationFields, type Levels } from './itemFields'
import { acceptedItem, appliedItem, newDevice } from './newItems'

type Write<Body> = (body: Body) => Promise<Envelope<unknown>>

/** What can be said of the things to repair, and what may be added to them. */
export interface ItemForm {
  fields: Levels
  newDevice?: () => RepairItem
  /** Makes an item, and on how many levels some may be added. */
  newItem?: (level: number, info: RepairHeader) => RepairItem
  openLevels?: number
  /** What isn't finished may be put among the repairs that are still owed. */
  remembers?: boolean
}

/** One kind of bill: what stands in it, and where its steps are sent. */
export interface BillForm extends ItemForm {
  title: string
  /** The fields of its number and of its attachments. */
  number: 'applyNo' | 'applicationNo' | 'acceptanceNo'
  files: 'appendixIds' | 'appendixFlag'
  head: HeadField[]
  turns: Turns
  load: (by: { id: string }) => Promise<Envelope<RepairBillRecord>>
  /** Only a bill that is filled in here can be saved and submitted. */
  save?: Write<FilledBill>
  submit?: Write<FilledBill>
  /** What is asked before it is submitted, and before an item is deleted. */
  submission: string
  removal: (name: string) => string
  /** What the step is called that hands it on without a task. It may take an opinion. */
  handing: string
  takesOpinion?: boolean
  handOn: Write<FilledBill>
  giveBack: Write<BillRefusal>
  discard?: Write<BillRefusal>
  removeItem: (item: RepairItem, billId: string) => Promise<Envelope<unknown>>
}

const idOf = ({ id }: RepairItem) => id ?? ''

const application = (kind: RepairKind) => ({
  head: applicationHead[kind],
  fields: applicationFields[kind],
  turns: applicationTurns[kind],
  submission: '确认要提交吗？',
  removal: (name: string) => byLanguage(`确认删除${name}?`, `Delete ${name}?`),
  handing: 'button.affirm',
})
export const applications: Record<RepairKind, BillForm> = {
  zx: {
    ...application('zx'),
    title: '自修申请单',
    newDevice,
    newItem: (_level, info) => appliedItem(info),
    openLevels: 1,
    number: 'applyNo',
    files: 'appendixIds',
    load: repairSelfApplyInfo.getInfoById,
    save: repairSelfApplyInfo.saveEdit,
    submit: repairSelfApplyInfo.apply,
    handOn: repairSelfApplyInfo.confirm,
    giveBack: repairSelfApplyInfo.back,
    discard: repairSelfApplyInfo.discard,
    removeItem: (item, acceptId) => repairSelfApplyInfo.removeDetail({ id: idOf(item), acceptId }),
  },
  hx: {
    ...application('hx'),
    title: '航修申请单',
    number: 'applicationNo',
    files: 'appendixFlag',
    load: repairVoyageRepairApplyInfo.getRepairVoyageRepairApplyInfo,
    handOn: repairVoyageRepairApplyInfo.submitReportAudit,
    giveBack: repairVoyageRepairApplyInfo.returnReport,
    discard: repairVoyageRepairApplyInfo.discardVoyageApplInfo,
    removeItem: (item, acceptanceId) =>
      repairVoyageRepairApplyInfo.deleteApplyItem({ id: idOf(item), acceptanceId }),
  },
  cx: {
    ...application('cx'),
    title: '厂修申请单',
    number: 'applicationNo',
    files: 'appendixFlag',
    load: repairYardApplyInfo.getOneById,
    handOn: repairYardApplyInfo.apply,
    giveBack: repairYardApplyInfo.back,
    discard: repairYardApplyInfo.discard,
    removeItem: (item, acceptanceId) => repairYardApplyInfo.removeDetails({ id: idOf(item), acceptanceId }),
  },
}

const acceptance = (kind: RepairKind) => ({
  head: acceptanceHead[kind],
  fields: acceptanceFields[kind],
  turns: acceptanceTurns[kind],
  newItem: (level: number, info: RepairHeader) => acceptedItem(kind, level, info),
  openLevels: 3,
  remembers: kind !== 'cx',
  submission: '确认提交吗？',
  removal: () => '确认删除?',
  handing: 'button.submitShoreBased',
  takesOpinion: true,
})
export const acceptances: Record<RepairKind, BillForm> = {
  zx: {
    ...acceptance('zx'),
    title: '自修验收单',
    number: 'applyNo',
    files: 'appendixIds',
    load: repairSelfAcceptanceInfo.getInfoById,
    save: repairSelfAcceptanceInfo.saveEdit,
    submit: repairSelfAcceptanceInfo.confirm,
    // The server has one endpoint for both steps.
    handOn: repairSelfAcceptanceInfo.confirm,
    giveBack: repairSelfAcceptanceInfo.back,
    removeItem: (item, acceptId) => repairSelfAcceptanceInfo.removeDetail({ id: idOf(item), acceptId }),
  },
  hx: {
    ...acceptance('hx'),
    title: '航修验收单',
    number: 'acceptanceNo',
    files: 'appendixFlag',
    load: repairVoyageAcceptanceInfo.getAcceptanceInfo,
    save: repairVoyageAcceptanceInfo.saveAcceptanceInfo,
    submit: repairVoyageAcceptanceInfo.confirmAcceptanceReport,
    handOn: repairVoyageAcceptanceInfo.submitAcceptanceReportAudit,
    giveBack: repairVoyageAcceptanceInfo.returnAcceptanceInfo,
    removeItem: (item, acceptanceId) =>
      repairVoyageAcceptanceInfo.deleteApplyItem({ id: idOf(item), acceptanceId }),
  },
  cx: {
    ...acceptance('cx'),
    title: '厂修验收单',
    number: 'acceptanceNo',
    files: 'appendixFlag',
    load: repairYardAcceptanceInfo.getAcceptanceInfo,
    save: repairYardAcceptanceInfo.updateBudgetInfo,
    submit: repairYardAcceptanceInfo.confirm,
    handOn: repairYardAcceptanceInfo.submitAcceptanceInfo,
    giveBack: repairYardAcceptanceInfo.returnAcceptanceInfo,
    removeItem: (item, acceptanceId) => repairYardAcceptanceInfo.deleteItem({ id: idOf(item), acceptanceId }),
  },
}
