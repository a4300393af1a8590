import { read, write } from './request'

// Spare parts and materials.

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
  getBillOperateHis: read('/sparepartApplInfo/query/getBillOperateHis'),
  getOneById: read('/sparepartApplInfo/query/getOneById'),
  getStatus: read('/sparepartApplInfo/query/getStatus'),
  saveAdd: write('/sparepartApplInfo/api/saveAdd'),
  saveAddByEdit: write('/sparepartApplInfo/api/saveAddByEdit'),
  saveDiscard: write('/sparepartApplInfo/api/saveDiscard'),
  selectPage: read('/sparepartApplInfo/query/selectPage'),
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
  getStatus: read('/supplyMaterielInStoreInfo/query/getStatus'),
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
  getStatus: read('/supplySparepartInStoreInfo/query/getStatus'),
  inStore: write('/supplySparepartInStoreInfo/api/inStore'),
  selectDetail: read('/supplySparepartInStoreInfo/query/selectDetail'),
  selectPage: read('/supplySparepartInStoreInfo/query/selectPage'),
  submitBill: write('/supplySparepartInStoreInfo/api/submitBill'),
}

export const supplySparepartStoreInfo = {
  getPageOperateBy: read('/supplySparepartStoreInfo/query/getPageOperateBy'),
  selectPage: read('/supplySparepartStoreInfo/query/selectPage'),
}
