/*
 * Describes each kind of repair bill as data, so that the same code can show and process all of
 * them. There are two tables, applications and acceptances, both keyed by RepairKind. Each entry
 * spreads the defaults of its table and then adds its title, field names and endpoints. Optional
 * members mark the steps that a bill doesn't offer, so callers have to check for them before use.
 */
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
import { acceptanceStages, applicationStages, type RepairKind, type StageRules } from './bills'
import { acceptanceHead, applicationHead } from './headFields'
import { acceptanceFields, applicationFields, type Levels } from './itemFields'
import { newAcceptanceItem, newApplicationItem, newDevice } from './newItems'

/**
 * The content of the answer is left unknown, so callers can rely only on the envelope.
 */
type Send<Body> = (body: Body) => Promise<Envelope<unknown>>

/** The form of the items to repair: their fields, and what can be added. */
export interface ItemForm {
  fields: Levels
  newDevice?: () => RepairItem
  /**
   * Gets the level at which the item is added and the head of the bill, from which a new item can
   * take values.
   */
  newItem?: (level: number, info: RepairHeader) => RepairItem
  /** The number of levels on which items can be added. */
  levelsWithAdd?: number
  /** Whether the user can put an unfinished item on the list of pending repairs. */
  canAddToPending?: boolean
}

/** One kind of bill: its fields and the endpoints of its steps. */
export interface BillForm extends ItemForm {
  title: string
  /** The record's fields that hold the number and the attachments. */
  number: 'applyNo' | 'applicationNo' | 'acceptanceNo'
  /**
   * In both tables, zx uses `appendixIds`, while hx and cx use `appendixFlag`.
   */
  files: 'appendixIds' | 'appendixFlag'
  head: HeadField[]
  stages: StageRules
  load: (query: { id: string }) => Promise<Envelope<RepairBillRecord>>
  /** Missing where a draft can't be edited in this app. */
  save?: Send<FilledBill>
  /**
   * Missing for the same bills as `save`: the applications for hx and cx can be forwarded,
   * returned or discarded.
   */
  submit?: Send<FilledBill>
  /** The questions before submitting the bill and before deleting an item. */
  submitQuestion: string
  removeQuestion: (name: string) => string
  /** The button that forwards the bill to the office. */
  forwardLabel: string
  /** Whether forwarding asks for an opinion. */
  forwardsWithOpinion?: boolean
  forward: Send<FilledBill>
  returnBill: Send<BillRefusal>
  /**
   * Only applications have this; no acceptance can be discarded here.
   */
  discard?: Send<BillRefusal>
  /**
   * Takes the bill's id as well, since the endpoints expect both ids. Each entry maps them to the
   * names that its endpoint uses.
   */
  removeItem: (item: RepairItem, billId: string) => Promise<Envelope<unknown>>
}

/**
 * Turns a missing id into an empty text, so that the requests below always carry a string.
 */
const idOf = ({ id }: RepairItem) => id ?? ''

/**
 * Has to be spread first in an entry, so that the entry's own members win over a default of the
 * same name.
 */
const applicationDefaults = (kind: RepairKind) => ({
  head: applicationHead[kind],
  fields: applicationFields[kind],
  stages: applicationStages[kind],
  submitQuestion: '确认要提交吗？',
  // The language is chosen when the question is asked, not when the table is built.
  removeQuestion: (name: string) => byLanguage(`确认删除${name}?`, `Delete ${name}?`),
  forwardLabel: 'button.affirm',
})
/**
 * The Record type demands an entry for each kind, so a new RepairKind doesn't compile until it has
 * one here and in `acceptances`. Only zx lets the user add devices and items.
 */
export const applications: Record<RepairKind, BillForm> = {
  zx: {
    ...applicationDefaults('zx'),
    title: '自修申请单',
    newDevice,
    // The level is ignored, because items can be added on one level only.
    newItem: (_level, info) => newApplicationItem(info),
    levelsWithAdd: 1,
    number: 'applyNo',
    files: 'appendixIds',
    load: repairSelfApplyInfo.getInfoById,
    save: repairSelfApplyInfo.saveEdit,
    submit: repairSelfApplyInfo.apply,
    forward: repairSelfApplyInfo.confirm,
    returnBill: repairSelfApplyInfo.back,
    discard: repairSelfApplyInfo.discard,
    // The zx endpoints take the bill's id as `acceptId`, even for an application; those of hx and
    // cx take it as `acceptanceId`.
    removeItem: (item, acceptId) => repairSelfApplyInfo.removeDetail({ id: idOf(item), acceptId }),
  },
  hx: {
    ...applicationDefaults('hx'),
    title: '航修申请单',
    number: 'applicationNo',
    files: 'appendixFlag',
    load: repairVoyageRepairApplyInfo.getRepairVoyageRepairApplyInfo,
    forward: repairVoyageRepairApplyInfo.submitReportAudit,
    returnBill: repairVoyageRepairApplyInfo.returnReport,
    discard: repairVoyageRepairApplyInfo.discardVoyageApplInfo,
    removeItem: (item, acceptanceId) =>
      repairVoyageRepairApplyInfo.deleteApplyItem({ id: idOf(item), acceptanceId }),
  },
  cx: {
    ...applicationDefaults('cx'),
    title: '厂修申请单',
    number: 'applicationNo',
    files: 'appendixFlag',
    load: repairYardApplyInfo.getOneById,
    forward: repairYardApplyInfo.apply,
    returnBill: repairYardApplyInfo.back,
    discard: repairYardApplyInfo.discard,
    removeItem: (item, acceptanceId) => repairYardApplyInfo.removeDetails({ id: idOf(item), acceptanceId }),
  },
}

/**
 * Unlike applications, acceptances of every kind can get new items, on up to three levels. None
 * offers a new device.
 */
const acceptanceDefaults = (kind: RepairKind) => ({
  head: acceptanceHead[kind],
  fields: acceptanceFields[kind],
  stages: acceptanceStages[kind],
  // Keeps the kind, so that callers pass only the level and the head.
  newItem: (level: number, info: RepairHeader) => newAcceptanceItem(kind, level, info),
  levelsWithAdd: 3,
  canAddToPending: kind !== 'cx',
  submitQuestion: '确认提交吗？',
  // Ignores the name that callers pass, as the question is the same for every item.
  removeQuestion: () => '确认删除?',
  forwardLabel: 'button.submitShoreBased',
  forwardsWithOpinion: true,
})
/**
 * Every acceptance has both `save` and `submit`, so its draft can be edited whatever the kind.
 */
export const acceptances: Record<RepairKind, BillForm> = {
  zx: {
    ...acceptanceDefaults('zx'),
    title: '自修验收单',
    number: 'applyNo',
    files: 'appendixIds',
    load: repairSelfAcceptanceInfo.getInfoById,
    save: repairSelfAcceptanceInfo.saveEdit,
    submit: repairSelfAcceptanceInfo.confirm,
    // The same endpoint as `submit`: the server decides by the state.
    forward: repairSelfAcceptanceInfo.confirm,
    returnBill: repairSelfAcceptanceInfo.back,
    removeItem: (item, acceptId) => repairSelfAcceptanceInfo.removeDetail({ id: idOf(item), acceptId }),
  },
  hx: {
    ...acceptanceDefaults('hx'),
    title: '航修验收单',
    number: 'acceptanceNo',
    files: 'appendixFlag',
    load: repairVoyageAcceptanceInfo.getAcceptanceInfo,
    save: repairVoyageAcceptanceInfo.saveAcceptanceInfo,
    submit: repairVoyageAcceptanceInfo.confirmAcceptanceReport,
    forward: repairVoyageAcceptanceInfo.submitAcceptanceReportAudit,
    returnBill: repairVoyageAcceptanceInfo.returnAcceptanceInfo,
    removeItem: (item, acceptanceId) =>
      repairVoyageAcceptanceInfo.deleteApplyItem({ id: idOf(item), acceptanceId }),
  },
  cx: {
    ...acceptanceDefaults('cx'),
    title: '厂修验收单',
    number: 'acceptanceNo',
    files: 'appendixFlag',
    load: repairYardAcceptanceInfo.getAcceptanceInfo,
    save: repairYardAcceptanceInfo.updateBudgetInfo,
    submit: repairYardAcceptanceInfo.confirm,
    forward: repairYardAcceptanceInfo.submitAcceptanceInfo,
    returnBill: repairYardAcceptanceInfo.returnAcceptanceInfo,
    removeItem: (item, acceptanceId) => repairYardAcceptanceInfo.deleteItem({ id: idOf(item), acceptanceId }),
  },
}
