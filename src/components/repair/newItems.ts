import type { RepairHeader, RepairItem } from '../../api/repair'
import { currentUser } from '../../app/account'
import { Format } from '../../utils/dates'
import type { RepairKind } from './bills'

/** What the server expects of what is added to a bill: also the fields that the user doesn't see. */

const emptied = (...names: string[]) => Object.fromEntries(names.map((name) => [name, '']))
const absent = (...names: string[]) => Object.fromEntries(names.map((name) => [name, null]))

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
  ...emptied('appendixIds', 'lastRepairDate', 'pleaseChoose', 'projectName', 'projectType', 'projectTypeId'),
  ...emptied('remark', 'repairNum', 'spCost', 'specification', 'unitKey', 'unitValue'),
  ...{ compId, vesselId, spNum: '0' },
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

const acceptedBelow = ({ vesselId }: RepairHeader): RepairItem => ({
  ...emptied('acceptanceDate', 'acceptanceId', 'acceptanceUser', 'completionDate', 'completionState'),
  ...emptied('completionStateId', 'deviceId', 'deviceName', 'itemId', 'itemLevel', 'label', 'parentId'),
  ...emptied('projectName', 'projectTypeId', 'quantity', 'remark', 'appendixIds', 'repairAppendixIds'),
  ...emptied('repairSpecifications', 'unit', 'unitId', 'updateDate', 'updateFlag', 'updateUserId'),
  ...absent('appendixFlag', 'budgetId', 'currentPage', 'indexStr', 'order', 'orderColunm', 'pageSize'),
  ...absent('projectCost', 'projectCostAdd', 'projectType', 'projectTypeEn', 'queryGroup'),
  ...absent('repairSummaryFlag', 'searchKeyword', 'twoIndexNum', 'whetherConsumeMaterial'),
  ...absent('whetherConsumeSpare'),
  ...{ oneIndexNum: 1, parentSerialNumber: 1, serialNumber: 1, spNum: 0, deleteFlag: '0', vesselId },
  ...{ createDate: Format(new Date(), 'yyyy-MM-dd hh:mm:ss') },
  children: [],
  spDetails: [],
})

/** Something that turns out to have been repaired as well. */
export const acceptedItem = (kind: RepairKind, level: number, info: RepairHeader): RepairItem => ({
  ...(level ? acceptedBelow(info) : accepted[kind]()),
  id: '',
  addedFlag: '1',
  addedFlagIds: temporaryId(),
  ...{ compId: info.compId, createUserId: currentUser().staffId },
})
