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
  measurementUnitId: string
  measurementUnit: string
  storeQuantity: number | string
  applQuantity: number | string
  applyUnitPrice: number | string
  verifyQuantity: number | string
  purchaseQuantity: number | string
  notInStoreQuantity: number | string
  inStoreQuantity: number | string
  outStoreQuantity: number | string
  inventoryQuantity: number | string
  changeQuantity: number | string
  unitPrice: number | string
  /** The ids on the way to the place, comma-separated or as a list. */
  locationId: string | string[]
  locationName: string
  /** What arrived of it: "0" nothing, "1" a part, "2" all. */
  shipSupplyFlag: string
  /** "2" for a part that the ship's catalogue didn't know before the application. */
  displayFlag: string
  remark: string
  description: string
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

/** What every bill tells of its state. */
export type BillState = Sent<{
  status: string
  statusName: string
  statusNameEn: string
  approveStatus: string
  approveStatusEn: string
}>

/** The head of an application for spare parts or materials; rows of the lists have `deviceName` as well. */
export type SpareApplicationInfo = BillState &
  Sent<{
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
    workFlowId: string
    firstAuditFlag: string | number
    deviceName: string
  }>

/** The head of a bill about what arrived aboard. */
export type ReceiptInfo = BillState &
  Sent<{
    inStoreId: string
    inStoreNo: string
    vesselId: string
    vesselName: string
    deptId: string
    deptName: string
    deviceName: string
    applUserName: string
    vendorId: string
    vendorName: string
    supplyPlace: string
    supplyDate: string
    /** "1" when the signed receipt goes back to the company. */
    submitFlag: string
    acceptUserId: string
    acceptUser: string
    acceptRemark: string
    remark: string
    appendixId: string
    actualAcceptUser: string
    staffName: string
    taskId: string
    workFlowId: string
  }>

/** The head of a bill about a count of the stock. */
export type StockCheckInfo = BillState &
  Sent<{
    checkId: string
    checkNo: string
    compId: string
    vesselId: string
    vesselName: string
    deptName: string
    title: string
    checkDate: string
    checkUserName: string
    checkContent: string
    remark: string
    appendixId: string
    workFlowId: string
  }>

/** A bill of the stores: its head, its groups, and the task that waits for the user on it. */
export type SupplyBillRecord<Info, Group> = Sent<{ info: Info; details: Group[]; taskId: string }>
/** A bill as its form sends it back: with who does so, and the word that it has no files. */
type EditedBill<Info> = SupplyBillRecord<Info, SpareDeviceGroup> &
  Sent<{ operateUser: string; auditMind: string; appendixFileUrls: string }>
export type SpareApplication = EditedBill<SpareApplicationInfo>
export type SpareReceipt = EditedBill<ReceiptInfo>

/** Sends a bill back to who made it, for a reason. */
interface BillReturn<Info> {
  taskId: ''
  operateUser: string
  auditMind: string
  info: Info
}

/** One material on a bill. */
export type MaterialLine = Sent<{
  id: string
  materialName: string
  materialCode: string
  specification: string
  measurementUnit: string
  brandName: string
  storeQuantity: number | string
  applQuantity: number | string
  verifyQuantity: number | string
  purchaseQuantity: number | string
  notInStoreQuantity: number | string
  inStoreQuantity: number | string
  outStoreQuantity: number | string
  inventoryQuantity: number | string
  changeQuantity: number | string
  locationName: string
  subjectId: string
  subjectName: string
  maDescription: string
  remark: string
  appendixId: string
}>

/** The materials of one type. */
export type MaterialTypeGroup = Sent<{
  maTypeId: string
  maTypeName: string
  accepter: string
  shipSupplyDate: string
  shipSupplyPlace: string
  details: MaterialLine[]
}>
type MaterialType = Sent<{ maTypeId: string; maTypeName: string; maTypeNameEn: string }>

/** A spare part of the ship's catalogue, with the device that it belongs to. */
export type CatalogueSpare = SpareLine &
  Omit<SpareDeviceGroup, 'details'> &
  Sent<{ vesselQuantity: number | string }>

/** A spare part that the catalogue doesn't know yet. */
export type NewSpare = Sent<{
  addNew: true
  displayFlag: 2
  edit: true
  spStatusFlag: 1
  deviceId: string
  deviceTypeId: string
  disabled: string
  drawNumber: string
  measurementUnitId: string
  measurementUnitName: string
  parentDeviceId: string
  remark: string
  spCode: string
  spName: string
  specification: string
  systemCode: string
  vesselId: string
}>

/** What came and went of a spare part in a period. */
export type SpareMovement = Sent<{
  spName: string
  specification: string
  currencyUnit: string
  systemCode: string
  beginQuantity: number | string
  instoreQuantity: number | string
  outstoreQuantity: number | string
  endQuantity: number | string
}>

/** A kind of device with its devices, and theirs. */
type DeviceTypeNode = Sent<{
  id: string
  deviceTypeId: string
  deviceTypeName: string
  children: TreeNode[]
}>
/** A device or a storage location with what lies below it. */
interface TreeNode {
  deviceName?: string
  deviceId?: string
  parentDeviceId?: string
  locationName?: string
  locationId?: string
  children?: TreeNode[] | null
}
export type LocationNode = TreeNode & { id?: string }
interface OfShip {
  vesselId: string
  locationFlag: '0'
}

export const materialLocationInfo = {
  selectList: read<LocationNode[], OfShip>('/materialLocationInfo/query/selectList'),
}

export const materielApplInfo = {
  getOneById: read<SupplyBillRecord<SpareApplicationInfo, MaterialTypeGroup>, { id: string }>(
    '/materielApplInfo/query/getOneById',
  ),
  getStatus: read<StatusWord[]>('/materielApplInfo/query/getStatus'),
  selectPage: read<PageResult<SpareApplicationInfo>>('/materielApplInfo/query/selectPage'),
  updatePur: write('/materielApplInfo/api/updatePur'),
}

export const sparepartApplInfo = {
  apply: write<unknown, SpareApplication>('/sparepartApplInfo/api/apply'),
  back: write<unknown, BillReturn<{ applId?: string | null }>>('/sparepartApplInfo/api/back'),
  confirm: write<unknown, SpareApplication>('/sparepartApplInfo/api/confirm'),
  getBillOperateHis: read<OperationHistoryEntry[], { id: string; workflowId?: string }>(
    '/sparepartApplInfo/query/getBillOperateHis',
  ),
  getOneById: read<SpareApplication, { id: string }>('/sparepartApplInfo/query/getOneById'),
  getStatus: read<StatusWord[], OfCompany>('/sparepartApplInfo/query/getStatus'),
  saveAdd: write<string, SupplyBillRecord<SpareApplicationInfo, CatalogueSpare>>(
    '/sparepartApplInfo/api/saveAdd',
  ),
  saveAddByEdit: write<unknown, { applId?: string; spareList: NewSpare[] }>(
    '/sparepartApplInfo/api/saveAddByEdit',
  ),
  saveDiscard: write<unknown, Omit<BillReturn<{ applId: string }>, 'taskId'>>(
    '/sparepartApplInfo/api/saveDiscard',
  ),
  selectPage: read<PageResult<SpareApplicationInfo>>('/sparepartApplInfo/query/selectPage'),
  submitToWorkflow: write('/sparepartApplInfo/api/submitToWorkflow'),
  updatePur: write('/sparepartApplInfo/api/updatePur'),
}

export const sparepartCheckStoreInfo = {
  back: write<unknown, BillReturn<{ checkId?: string | null }>>('/sparepartCheckStoreInfo/api/back'),
  confirm: write('/sparepartCheckStoreInfo/api/confirm'),
  getBillOperateHis: read<OperationHistoryEntry[], { id: string }>(
    '/sparepartCheckStoreInfo/query/getBillOperateHis',
  ),
  getOneById: read<SupplyBillRecord<StockCheckInfo, SpareDeviceGroup>, { id: string }>(
    '/sparepartCheckStoreInfo/query/getOneById',
  ),
  getPageBy: read<PageResult<StockCheckInfo>>('/sparepartCheckStoreInfo/query/getPageBy'),
  getStatus: read<StatusWord[]>('/sparepartCheckStoreInfo/query/getStatus'),
  submit: write('/sparepartCheckStoreInfo/api/submit'),
}

export const sparepartStoreStatistics = {
  getSparepartStoreStatistics: read<PageResult<SpareMovement>>(
    '/sparepartStoreStatistics/query/getSparepartStoreStatistics',
  ),
  getSpareStatisticstTotal: read<SpareMovement[]>('/sparepartStoreStatistics/query/getSpareStatisticstTotal'),
}

type DeviceClass = Sent<{ id: string; label: string }>
export type ShipDevice = Sent<{
  deviceId: string
  deviceName: string
  deviceModel: string
  manufacturer: string
  leaveFacCode: string
  specification: string
  drawingCode: string
}>

export const supplyDeviceInfo = {
  deviceTree: read<DeviceClass[], OfCompany>('/supplyDeviceInfo/query/deviceTree'),
  selectPage: read<PageResult<ShipDevice>>('/supplyDeviceInfo/query/selectPage'),
  spDeviceTree: read<
    DeviceTypeNode[],
    OfCompany & { vesselId: string; deviceStatusFlag: '1'; subjectType?: '0'; locationFlag?: '0' }
  >('/supplyDeviceInfo/query/spDeviceTree'),
}

export const supplyLocationInfo = {
  selectList: read<LocationNode[], OfShip & { compId?: string; subjectType?: '0' }>(
    '/supplyLocationInfo/query/selectList',
  ),
}

export const supplyMaterielCheckStoreInfo = {
  getOneById: read<SupplyBillRecord<StockCheckInfo, MaterialTypeGroup>, { id: string }>(
    '/supplyMaterielCheckStoreInfo/query/getOneById',
  ),
  getPageBy: read<PageResult<StockCheckInfo>>('/supplyMaterielCheckStoreInfo/query/getPageBy'),
  getStatus: read<StatusWord[]>('/supplyMaterielCheckStoreInfo/query/getStatus'),
}

export const supplyMaterielInStoreInfo = {
  getStatus: read<StatusWord[], OfCompany>('/supplyMaterielInStoreInfo/query/getStatus'),
  selectDetail: read<SupplyBillRecord<ReceiptInfo, MaterialTypeGroup>, { inStoreId: string }>(
    '/supplyMaterielInStoreInfo/query/selectDetail',
  ),
  selectPage: read<PageResult<ReceiptInfo>>('/supplyMaterielInStoreInfo/query/selectPage'),
}

export const supplyMaterielStoreInfo = {
  selectPage: read<PageResult<MaterialLine>>('/supplyMaterielStoreInfo/query/selectPage'),
}

export const supplyMaterielTypeInfo = {
  selectList: read<MaterialType[]>('/supplyMaterielTypeInfo/query/selectList'),
}

export const supplySparePartInfo = {
  selectApplPageList: read<PageResult<CatalogueSpare>>('/supplySparePartInfo/query/selectApplPageList'),
}

export const supplySparepartInStoreInfo = {
  forceClose: write<unknown, BillReturn<{ inStoreId: string }>>('/supplySparepartInStoreInfo/api/forceClose'),
  getBillOperateHis: read<OperationHistoryEntry[], { id: string; workflowId?: string }>(
    '/supplySparepartInStoreInfo/query/getBillOperateHis',
  ),
  getStatus: read<StatusWord[], OfCompany>('/supplySparepartInStoreInfo/query/getStatus'),
  inStore: write<unknown, SpareReceipt>('/supplySparepartInStoreInfo/api/inStore'),
  selectDetail: read<SpareReceipt, { inStoreId: string }>('/supplySparepartInStoreInfo/query/selectDetail'),
  selectPage: read<PageResult<ReceiptInfo>>('/supplySparepartInStoreInfo/query/selectPage'),
  submitBill: write<unknown, SpareReceipt>('/supplySparepartInStoreInfo/api/submitBill'),
}

export const supplySparepartStoreInfo = {
  getPageOperateBy: read<PageResult<SpareLine>>('/supplySparepartStoreInfo/query/getPageOperateBy'),
  selectPage: read<PageResult<SpareLine>>('/supplySparepartStoreInfo/query/selectPage'),
}
