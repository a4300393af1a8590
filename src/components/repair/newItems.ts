import type { RepairHeader, RepairItem } from '../../api/repair'
import { currentUser } from '../../app/account'
import { Format } from '../../utils/dates'
import type { RepairKind } from './bills'

/** What the server expects of what is added to a bill: also the fields that the user doesn't see. */

const emptied = (...fields: (keyof RepairItem)[]) => Object.fromEntries(fields.map((field) => [field, '']))

/** Tells an item apart until the server has given it an id. */
const temporaryId = () =>
  Array.from(crypto.getRandomValues(new Uint32Array(11)), (number) => number % 10).join('')

/** A device to be repaired by the crew. */
export const newDevice = (): RepairItem => ({
  ...emptied('deviceId', 'deviceModel', 'deviceName', 'deviceTypeId', 'leaveFacCode', 'manufacturer'),
  children: [],
  addedFlag: true,
})

/** Something that the crew applies to repair. */
export const appliedItem = ({ compId, vesselId }: RepairHeader): RepairItem => ({
  ...emptied('appendixIds', 'lastRepairDate', 'projectName', 'projectType', 'projectTypeId', 'remark'),
  ...emptied('pleaseChoose', 'repairNum', 'spCost', 'specification', 'unitKey', 'unitValue'),
  spNum: '0',
  compId,
  vesselId,
  spDetails: [],
  addedFlag: true,
  addedFlagIds: temporaryId(),
})

/** What is added on the first level of an acceptance check. */
const accepted: Record<RepairKind, () => RepairItem> = {
  zx: () => ({
    ...emptied('projectName', 'specification', 'projectType', 'unitValue', 'repairNum', 'completionStatus'),
    ...emptied('completionDate', 'acceptDate', 'acceptUserName', 'spCost', 'remark'),
    ...emptied('appendixIds', 'repairAppendixIds'),
    spDetails: [],
  }),
  hx: () => ({
    ...emptied('project', 'repairSpecifications', 'projectType', 'unit', 'actualQuantity', 'completionState'),
    ...emptied('completionDate', 'acceptanceDate', 'acceptanceUser', 'spCost', 'remark'),
    ...emptied('appendixFlag', 'repairAppendixIds'),
    spDetails: [],
    children: [],
  }),
  cx: () => ({ ...emptied('projectName', 'deviceName', 'projectCost', 'projectCostAdd'), children: [] }),
}

/** What only the server makes use of. */
const unread = () => ({
  itemId: '',
  itemLevel: '',
  label: '',
  parentId: '',
  updateDate: '',
  updateFlag: '',
  updateUserId: '',
  budgetId: null,
  currentPage: null,
  indexStr: null,
  order: null,
  orderColunm: null,
  pageSize: null,
  projectTypeEn: null,
  queryGroup: null,
  searchKeyword: null,
  twoIndexNum: null,
  whetherConsumeMaterial: null,
  whetherConsumeSpare: null,
  oneIndexNum: 1,
  parentSerialNumber: 1,
  serialNumber: 1,
  deleteFlag: '0',
  createDate: Format(new Date(), 'yyyy-MM-dd hh:mm:ss'),
})
const acceptedBelow = ({ vesselId }: RepairHeader): RepairItem => ({
  ...unread(),
  ...emptied('acceptanceDate', 'acceptanceId', 'acceptanceUser', 'completionDate', 'completionState'),
  ...emptied('completionStateId', 'deviceId', 'deviceName', 'projectName', 'projectTypeId', 'quantity'),
  ...emptied('remark', 'appendixIds', 'repairAppendixIds', 'repairSpecifications', 'unit', 'unitId'),
  appendixFlag: null,
  projectCost: null,
  projectCostAdd: null,
  projectType: null,
  repairSummaryFlag: null,
  vesselId,
  children: [],
  spDetails: [],
  spNum: 0,
})

/** Something that turns out to have been repaired as well. */
export const acceptedItem = (kind: RepairKind, level: number, info: RepairHeader): RepairItem => ({
  ...(level ? acceptedBelow(info) : accepted[kind]()),
  id: '',
  addedFlag: '1',
  addedFlagIds: temporaryId(),
  compId: info.compId,
  createUserId: currentUser().staffId,
})
