import type { OperationHistoryEntry } from './approval'
import { get, type PageResult, post, type ServerRecord } from './request'
import type { CompanyQuery, StatusWord } from './shared'

// Spare parts and materials.

/** A line with a spare part. */
export type SpareLine = ServerRecord<{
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
  /** The ids of the storage location and its parents, comma-separated or as an array. */
  locationId: string | string[]
  locationName: string
  /** How much has arrived: "0" nothing, "1" a part, "2" all. */
  shipSupplyFlag: string
  /** "2" for a spare part that is new in the ship's catalogue. */
  displayFlag: string
  remark: string
  description: string
  appendixId: string
}>

export type SpareDeviceGroup = ServerRecord<{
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

export type BillState = ServerRecord<{
  status: string
  statusName: string
  statusNameEn: string
  approveStatus: string
  approveStatusEn: string
}>

/** The header of an application for spare parts or materials. `deviceName` exists in lists only. */
export type SpareApplicationInfo = BillState &
  ServerRecord<{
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

/** The header of a goods receipt on board. */
export type ReceiptInfo = BillState &
  ServerRecord<{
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
    /** "1" if the signed receipt is sent to the company. */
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

/** The header of a stocktaking. */
export type StockCheckInfo = BillState &
  ServerRecord<{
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

/** A document about spare parts or materials, with the id of the user's task. */
export type SupplyBillRecord<Info, Group> = ServerRecord<{ info: Info; details: Group[]; taskId: string }>
/** A document as its form sends it. */
type EditedBill<Info> = SupplyBillRecord<Info, SpareDeviceGroup> &
  ServerRecord<{ operateUser: string; auditMind: string; appendixFileUrls: string }>
export type SpareApplication = EditedBill<SpareApplicationInfo>
export type SpareReceipt = EditedBill<ReceiptInfo>

/** Returns a document to its author; `auditMind` is the reason. */
interface BillReturn<Info> {
  taskId: ''
  operateUser: string
  auditMind: string
  info: Info
}

/** A line with a material. */
export type MaterialLine = ServerRecord<{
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

export type MaterialTypeGroup = ServerRecord<{
  maTypeId: string
  maTypeName: string
  accepter: string
  shipSupplyDate: string
  shipSupplyPlace: string
  details: MaterialLine[]
}>
type MaterialType = ServerRecord<{ maTypeId: string; maTypeName: string; maTypeNameEn: string }>

/** A spare part from the ship's catalogue, with its device. */
export type CatalogueSpare = SpareLine &
  Omit<SpareDeviceGroup, 'details'> &
  ServerRecord<{ vesselQuantity: number | string }>

/** A spare part that isn't in the catalogue yet. */
export type NewSpare = ServerRecord<{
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

/** The stock movements of a spare part in a period. */
export type SpareMovement = ServerRecord<{
  spName: string
  specification: string
  currencyUnit: string
  systemCode: string
  beginQuantity: number | string
  instoreQuantity: number | string
  outstoreQuantity: number | string
  endQuantity: number | string
}>

/** A device type with its tree of devices. */
type DeviceTypeNode = ServerRecord<{
  id: string
  deviceTypeId: string
  deviceTypeName: string
  children: TreeNode[]
}>
/** A device or a storage location. */
interface TreeNode {
  deviceName?: string
  deviceId?: string
  parentDeviceId?: string
  locationName?: string
  locationId?: string
  children?: TreeNode[] | null
}
export type LocationNode = TreeNode & { id?: string }
interface LocationQuery {
  vesselId: string
  locationFlag: '0'
}

export const materialLocationInfo = {
  selectList: get<LocationNode[], LocationQuery>('/materialLocationInfo/query/selectList'),
}

export const materielApplInfo = {
  getOneById: get<SupplyBillRecord<SpareApplicationInfo, MaterialTypeGroup>, { id: string }>(
    '/materielApplInfo/query/getOneById',
  ),
  getStatus: get<StatusWord[]>('/materielApplInfo/query/getStatus'),
  selectPage: get<PageResult<SpareApplicationInfo>>('/materielApplInfo/query/selectPage'),
  updatePur: post('/materielApplInfo/api/updatePur'),
}

export const sparepartApplInfo = {
  apply: post<unknown, SpareApplication>('/sparepartApplInfo/api/apply'),
  back: post<unknown, BillReturn<{ applId?: string | null }>>('/sparepartApplInfo/api/back'),
  confirm: post<unknown, SpareApplication>('/sparepartApplInfo/api/confirm'),
  getBillOperateHis: get<OperationHistoryEntry[], { id: string; workflowId?: string }>(
    '/sparepartApplInfo/query/getBillOperateHis',
  ),
  getOneById: get<SpareApplication, { id: string }>('/sparepartApplInfo/query/getOneById'),
  getStatus: get<StatusWord[], CompanyQuery>('/sparepartApplInfo/query/getStatus'),
  saveAdd: post<string, SupplyBillRecord<SpareApplicationInfo, CatalogueSpare>>(
    '/sparepartApplInfo/api/saveAdd',
  ),
  saveAddByEdit: post<unknown, { applId?: string; spareList: NewSpare[] }>(
    '/sparepartApplInfo/api/saveAddByEdit',
  ),
  saveDiscard: post<unknown, Omit<BillReturn<{ applId: string }>, 'taskId'>>(
    '/sparepartApplInfo/api/saveDiscard',
  ),
  selectPage: get<PageResult<SpareApplicationInfo>>('/sparepartApplInfo/query/selectPage'),
  submitToWorkflow: post('/sparepartApplInfo/api/submitToWorkflow'),
  updatePur: post('/sparepartApplInfo/api/updatePur'),
}

export const sparepartCheckStoreInfo = {
  back: post<unknown, BillReturn<{ checkId?: string | null }>>('/sparepartCheckStoreInfo/api/back'),
  confirm: post('/sparepartCheckStoreInfo/api/confirm'),
  getBillOperateHis: get<OperationHistoryEntry[], { id: string }>(
    '/sparepartCheckStoreInfo/query/getBillOperateHis',
  ),
  getOneById: get<SupplyBillRecord<StockCheckInfo, SpareDeviceGroup>, { id: string }>(
    '/sparepartCheckStoreInfo/query/getOneById',
  ),
  getPageBy: get<PageResult<StockCheckInfo>>('/sparepartCheckStoreInfo/query/getPageBy'),
  getStatus: get<StatusWord[]>('/sparepartCheckStoreInfo/query/getStatus'),
  submit: post('/sparepartCheckStoreInfo/api/submit'),
}

export const sparepartStoreStatistics = {
  getSparepartStoreStatistics: get<PageResult<SpareMovement>>(
    '/sparepartStoreStatistics/query/getSparepartStoreStatistics',
  ),
  getSpareStatisticstTotal: get<SpareMovement[]>('/sparepartStoreStatistics/query/getSpareStatisticstTotal'),
}

type DeviceClass = ServerRecord<{ id: string; label: string }>
export type ShipDevice = ServerRecord<{
  deviceId: string
  deviceName: string
  deviceModel: string
  manufacturer: string
  leaveFacCode: string
  specification: string
  drawingCode: string
}>

export const supplyDeviceInfo = {
  deviceTree: get<DeviceClass[], CompanyQuery>('/supplyDeviceInfo/query/deviceTree'),
  selectPage: get<PageResult<ShipDevice>>('/supplyDeviceInfo/query/selectPage'),
  spDeviceTree: get<
    DeviceTypeNode[],
    CompanyQuery & { vesselId: string; deviceStatusFlag: '1'; subjectType?: '0'; locationFlag?: '0' }
  >('/supplyDeviceInfo/query/spDeviceTree'),
}

export const supplyLocationInfo = {
  selectList: get<LocationNode[], LocationQuery & { compId?: string; subjectType?: '0' }>(
    '/supplyLocationInfo/query/selectList',
  ),
}

export const supplyMaterielCheckStoreInfo = {
  getOneById: get<SupplyBillRecord<StockCheckInfo, MaterialTypeGroup>, { id: string }>(
    '/supplyMaterielCheckStoreInfo/query/getOneById',
  ),
  getPageBy: get<PageResult<StockCheckInfo>>('/supplyMaterielCheckStoreInfo/query/getPageBy'),
  getStatus: get<StatusWord[]>('/supplyMaterielCheckStoreInfo/query/getStatus'),
}

export const supplyMaterielInStoreInfo = {
  getStatus: get<StatusWord[], CompanyQuery>('/supplyMaterielInStoreInfo/query/getStatus'),
  selectDetail: get<SupplyBillRecord<ReceiptInfo, MaterialTypeGroup>, { inStoreId: string }>(
    '/supplyMaterielInStoreInfo/query/selectDetail',
  ),
  selectPage: get<PageResult<ReceiptInfo>>('/supplyMaterielInStoreInfo/query/selectPage'),
}

export const supplyMaterielStoreInfo = {
  selectPage: get<PageResult<MaterialLine>>('/supplyMaterielStoreInfo/query/selectPage'),
}

export const supplyMaterielTypeInfo = {
  selectList: get<MaterialType[]>('/supplyMaterielTypeInfo/query/selectList'),
}

export const supplySparePartInfo = {
  selectApplPageList: get<PageResult<CatalogueSpare>>('/supplySparePartInfo/query/selectApplPageList'),
}

export const supplySparepartInStoreInfo = {
  forceClose: post<unknown, BillReturn<{ inStoreId: string }>>('/supplySparepartInStoreInfo/api/forceClose'),
  getBillOperateHis: get<OperationHistoryEntry[], { id: string; workflowId?: string }>(
    '/supplySparepartInStoreInfo/query/getBillOperateHis',
  ),
  getStatus: get<StatusWord[], CompanyQuery>('/supplySparepartInStoreInfo/query/getStatus'),
  inStore: post<unknown, SpareReceipt>('/supplySparepartInStoreInfo/api/inStore'),
  selectDetail: get<SpareReceipt, { inStoreId: string }>('/supplySparepartInStoreInfo/query/selectDetail'),
  selectPage: get<PageResult<ReceiptInfo>>('/supplySparepartInStoreInfo/query/selectPage'),
  submitBill: post<unknown, SpareReceipt>('/supplySparepartInStoreInfo/api/submitBill'),
}

export const supplySparepartStoreInfo = {
  getPageOperateBy: get<PageResult<SpareLine>>('/supplySparepartStoreInfo/query/getPageOperateBy'),
  selectPage: get<PageResult<SpareLine>>('/supplySparepartStoreInfo/query/selectPage'),
}
