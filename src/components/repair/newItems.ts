import type { RepairHeader, RepairItem } from '../../api/repair'
import { currentUser } from '../../app/account'
import { Format } from '../../utils/dates'
import type { RepairKind } from './bills'

// New items for a bill. The server expects all fields, including those that no screen shows.

const emptyFields = (...fields: (keyof RepairItem)[]) =>
  Object.fromEntries(fields.map((field) => [field, '']))

/** Identifies an item until the server has given it an id. */
const temporaryId = () =>
  Array.from(crypto.getRandomValues(new Uint32Array(11)), (number) => number % 10).join('')

export const newDevice = (): RepairItem => ({
  ...emptyFields('deviceId', 'deviceModel', 'deviceName', 'deviceTypeId', 'leaveFacCode', 'manufacturer'),
  children: [],
  addedFlag: true,
})

export const newApplicationItem = ({ compId, vesselId }: RepairHeader): RepairItem => ({
  ...emptyFields('appendixIds', 'lastRepairDate', 'projectName', 'projectType', 'projectTypeId', 'remark'),
  ...emptyFields('pleaseChoose', 'repairNum', 'spCost', 'specification', 'unitKey', 'unitValue'),
  spNum: '0',
  compId,
  vesselId,
  spDetails: [],
  addedFlag: true,
  addedFlagIds: temporaryId(),
})

const newTopLevelItem: Record<RepairKind, () => RepairItem> = {
  zx: () => ({
    ...emptyFields(
      'projectName',
      'specification',
      'projectType',
      'unitValue',
      'repairNum',
      'completionStatus',
    ),
    ...emptyFields('completionDate', 'acceptDate', 'acceptUserName', 'spCost', 'remark'),
    ...emptyFields('appendixIds', 'repairAppendixIds'),
    spDetails: [],
  }),
  hx: () => ({
    ...emptyFields(
      'project',
      'repairSpecifications',
      'projectType',
      'unit',
      'actualQuantity',
      'completionState',
    ),
    ...emptyFields('completionDate', 'acceptanceDate', 'acceptanceUser', 'spCost', 'remark'),
    ...emptyFields('appendixFlag', 'repairAppendixIds'),
    spDetails: [],
    children: [],
  }),
  cx: () => ({ ...emptyFields('projectName', 'deviceName', 'projectCost', 'projectCostAdd'), children: [] }),
}

/** Fields that only the server uses. */
const serverFields = () => ({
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
const newLowerItem = ({ vesselId }: RepairHeader): RepairItem => ({
  ...serverFields(),
  ...emptyFields('acceptanceDate', 'acceptanceId', 'acceptanceUser', 'completionDate', 'completionState'),
  ...emptyFields('completionStateId', 'deviceId', 'deviceName', 'projectName', 'projectTypeId', 'quantity'),
  ...emptyFields('remark', 'appendixIds', 'repairAppendixIds', 'repairSpecifications', 'unit', 'unitId'),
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

/** An item for an acceptance check: work that was done but not applied for. */
export const newAcceptanceItem = (kind: RepairKind, level: number, info: RepairHeader): RepairItem => ({
  ...(level ? newLowerItem(info) : newTopLevelItem[kind]()),
  id: '',
  addedFlag: '1',
  addedFlagIds: temporaryId(),
  compId: info.compId,
  createUserId: currentUser().staffId,
})
