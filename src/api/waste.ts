import { type PageResult, read, type Sent, write } from './request'

// Waste materials.

export const wasteMaterialsEnquiryInfo = {
  getEnquiryInfo: read('/wasteMaterialsEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: read('/wasteMaterialsEnquiryInfo/query/getPageByCondition'),
  getStatusList: read('/wasteMaterialsEnquiryInfo/query/getStatusList'),
}

export const wasteMaterialsOfferInfo = {
  getOneById: read('/wasteMaterialsOfferInfo/query/getOneById'),
  getPageBy: read('/wasteMaterialsOfferInfo/query/getPageBy'),
  getStatusByCompId: read('/wasteMaterialsOfferInfo/query/getStatusByCompId'),
}

export const wasteMaterialsParityInfo = {
  getOneById: read('/wasteMaterialsParityInfo/query/getOneById'),
  getPageBy: read('/wasteMaterialsParityInfo/query/getPageBy'),
  getStatusByCompId: read('/wasteMaterialsParityInfo/query/getStatusByCompId'),
}

export const wasteMaterialsRegisterInfo = {
  getOneById: read('/wasteMaterialsRegisterInfo/query/getOneById'),
  getPageByCondition: read('/wasteMaterialsRegisterInfo/query/getPageByCondition'),
  getStatusList: read('/wasteMaterialsRegisterInfo/query/getStatusList'),
}

/** One thing that a ship wants to be rid of. */
export type WasteApplyLine = Sent<{
  materialsName: string
  durableYear: string
  unit: string
  quantity: number
  appendixFlag: string
  scrapReason: string
  estimatePrice: string
  verifyRemark: string
  itemRemark: string
}>

/** An application to sell waste materials. */
export type WasteApplyRecord = Sent<{
  info: Sent<{
    id: string
    workflowId: string
    verifyFlag: string
    vesselName: string
    applyUser: string
    applyDate: string
    applyTitle: string
    remark: string
    appendixFlag: string
  }>
  details: WasteApplyLine[]
  taskId: string
}>

export type WasteApplyRow = Sent<{
  id: string
  applyTitle: string
  vesselName: string
  applicationNo: string
  applyUser: string
  applyDate: string
  approveStatus: string
  approveStatusEn: string
  status: string
  statusEn: string
}>

export const getWasteApplyPage = read<PageResult<WasteApplyRow>>('/wasteApply/query/getWasteApplyPage')
export const getWasteApplyStatusList = read<
  Sent<{ statusFlag: string; status: string; statusEn: string }>[],
  { compId: string }
>('/wasteApply/query/getWasteApplyStatusList')
export const getWasteApplyDetail = read<WasteApplyRecord, { id: string }>(
  '/wasteApply/query/getWasteApplyDetail',
)
export const saveWasteApply = write<unknown, WasteApplyRecord>('/wasteApply/api/saveWasteApply')
