import type { OperationHistoryEntry } from './approval'
import { type PageResult, read, type Sent, write } from './request'
import type { OfCompany, StatusWord } from './shared'

// Spare parts and materials.

/** One spare part on a bill. */
export type SpareLine = Sent<{
  id: string
  spId: string
  spName: string
  spCode: string
  specification: string
  drawNumber: string
  partsDeviceName: string
  measurementUnit: string
  storeQuantity: number | string
  applQuantity: number | string
  applyUnitPrice: number | string
  verifyQuantity: number | string
  inStoreQuantity: number | string
  outStoreQuantity: number | string
  locationName: string
  remark: string
  appendixId: string
}>

/** The spare parts of one device. */
export type SpareDeviceGroup = Sent<{
  parentDeviceId: string
  deviceName: string
  deviceModel: string
  leaveFacCode: string
  manufacturer: string
  accepter: string
  shipSupplyDate: string
  shipSupplyPlace: string
  details: SpareLine[]
}>

/** The head of an application for spare parts; rows of the list have `deviceName` as well. */
export type SpareApplicationInfo = Sent<{
  applId: string
  applNo: string
  compId: string
  vesselId: string
  vesselName: string
  deptId: string
  deptNo: string
  applUserName: string
  applOperateDate: string
  applTypeId: string | number
  title: string
  demandDate: string
  demandPlace: string
  remark: string
  subjectId: string | string[]
  subjectName: string
  appendixId: string
  status: string
  statusName: string
  statusNameEn: string
  approveStatus: string
  approveStatusEn: string
  workFlowId: string
  firstAuditFlag: string | number
  deviceName: string
}>

/** A bill of the stores: its head, its groups, and the task that waits for the user on it. */
export type SupplyBillRecord<Info, Group> = Sent<{ info: Info; details: Group[]; taskId: string }>

/** One material on a bill. */
export type MaterialLine = Sent<{
  materialName: string
  materialCode: string
  measurementUnit: string
  storeQuantity: number | string
  outStoreQuantity: number | string
  locationName: string
}>

export const materialLocationInfo = {
  selectList: read('/materialLocationInfo/query/selectList'),
}

export const materielApplInfo = {
  getOneById: read('/materielApplInfo/query/getOneById'),
  getStatus: read('/materielApplInfo/query/getStatus'),
  selectPage: read('/materielApplInfo/query/selectPage'),
  updatePur: write('/materielApplInfo/api/updatePur'),
}

export const sparepartApplInfo = {
  apply: write('/sparepartApplInfo/api/apply'),
  back: write('/sparepartApplInfo/api/back'),
  confirm: write('/sparepartApplInfo/api/confirm'),
  getBillOperateHis: read<OperationHistoryEntry[], { id: string; workflowId?: string }>(
    '/sparepartApplInfo/query/getBillOperateHis',
  ),
  getOneById: read<SupplyBillRecord<SpareApplicationInfo, SpareDeviceGroup>, { id: string }>(
    '/sparepartApplInfo/query/getOneById',
  ),
  getStatus: read<StatusWord[], OfCompany>('/sparepartApplInfo/query/getStatus'),
  saveAdd: write('/sparepartApplInfo/api/saveAdd'),
  saveAddByEdit: write('/sparepartApplInfo/api/saveAddByEdit'),
  saveDiscard: write('/sparepartApplInfo/api/saveDiscard'),
  selectPage: read<PageResult<SpareApplicationInfo>>('/sparepartApplInfo/query/selectPage'),
  submitToWorkflow: write('/sparepartApplInfo/api/submitToWorkflow'),
  updatePur: write('/sparepartApplInfo/api/updatePur'),
}

export const sparepartCheckStoreInfo = {
  back: write('/sparepartCheckStoreInfo/api/back'),
  confirm: write('/sparepartCheckStoreInfo/api/confirm'),
  getBillOperateHis: read('/sparepartCheckStoreInfo/query/getBillOperateHis'),
  getOneById: read('/sparepartCheckStoreInfo/query/getOneById'),
  getPageBy: read('/sparepartCheckStoreInfo/query/getPageBy'),
  getStatus: read('/sparepartCheckStoreInfo/query/getStatus'),
  submit: write('/sparepartCheckStoreInfo/api/submit'),
}

export const sparepartStoreStatistics = {
  getSparepartStoreStatistics: read('/sparepartStoreStatistics/query/getSparepartStoreStatistics'),
  getSpareStatisticstTotal: read('/sparepartStoreStatistics/query/getSpareStatisticstTotal'),
}

export const supplyDeviceInfo = {
  deviceTree: read('/supplyDeviceInfo/query/deviceTree'),
  selectPage: read('/supplyDeviceInfo/query/selectPage'),
  spDeviceTree: read('/supplyDeviceInfo/query/spDeviceTree'),
}

export const supplyLocationInfo = {
  selectList: read('/supplyLocationInfo/query/selectList'),
}

export const supplyMaterielCheckStoreInfo = {
  getOneById: read('/supplyMaterielCheckStoreInfo/query/getOneById'),
  getPageBy: read('/supplyMaterielCheckStoreInfo/query/getPageBy'),
  getStatus: read('/supplyMaterielCheckStoreInfo/query/getStatus'),
}

export const supplyMaterielInStoreInfo = {
  getStatus: read<StatusWord[], OfCompany>('/supplyMaterielInStoreInfo/query/getStatus'),
  selectDetail: read('/supplyMaterielInStoreInfo/query/selectDetail'),
  selectPage: read('/supplyMaterielInStoreInfo/query/selectPage'),
}

export const supplyMaterielStoreInfo = {
  selectPage: read('/supplyMaterielStoreInfo/query/selectPage'),
}

export const supplyMaterielTypeInfo = {
  selectList: read('/supplyMaterielTypeInfo/query/selectList'),
}

export const supplySparePartInfo = {
  selectApplPageList: read('/supplySparePartInfo/query/selectApplPageList'),
}

export const supplySparepartInStoreInfo = {
  forceClose: write('/supplySparepartInStoreInfo/api/forceClose'),
  getBillOperateHis: read('/supplySparepartInStoreInfo/query/getBillOperateHis'),
  getStatus: read<StatusWord[], OfCompany>('/supplySparepartInStoreInfo/query/getStatus'),
  inStore: write('/supplySparepartInStoreInfo/api/inStore'),
  selectDetail: read('/supplySparepartInStoreInfo/query/selectDetail'),
  selectPage: read('/supplySparepartInStoreInfo/query/selectPage'),
  submitBill: write('/supplySparepartInStoreInfo/api/submitBill'),
}

export const supplySparepartStoreInfo = {
  getPageOperateBy: read('/supplySparepartStoreInfo/query/getPageOperateBy'),
  selectPage: read('/supplySparepartStoreInfo/query/selectPage'),
}
