import { read, write } from './request'

// Planned maintenance and inspections.

export const maintainCheckedReport = {
  confirmReport: write('/maintainCheckedReport/api/confirmReport'),
  getInfoById: read('/maintainCheckedReport/query/getInfoById'),
  getPageByCondition: read('/maintainCheckedReport/query/getPageByCondition'),
  getTemplateById: read('/maintainCheckedReport/query/getTemplateById'),
  replyReport: write('/maintainCheckedReport/api/replyReport'),
  returnReport: write('/maintainCheckedReport/api/returnReport'),
  saveOrSubmitReport: write('/maintainCheckedReport/api/saveOrSubmitReport'),
  submitReportToLand: write('/maintainCheckedReport/api/submitReportToLand'),
}

export const maintainCheckedTemplate = {
  getTemplateDatas: read('/maintainCheckedTemplate/query/getTemplateDatas'),
}

export const maintainDeviceInfo = {
  getDeviceInfoList: read('/maintainDeviceInfo/query/getDeviceInfoList'),
  getDeviceInfoPhoneList: read('/maintainDeviceInfo/query/getDeviceInfoPhoneList'),
}

export const maintainDeviceTimerInfo = {
  getPageByCondition: read('/maintainDeviceTimerInfo/query/getPageByCondition'),
}

export const maintainDeviceTimerUpdateHis = {
  getReportPageByCondition: read('/maintainDeviceTimerUpdateHis/query/getReportPageByCondition'),
}

export const maintainDeviceType = {
  getPageByCondition: read('/maintainDeviceType/query/getPageByCondition'),
}

export const maintainWorkOrderHistory = {
  getDetailInfoById: read('/maintainWorkOrderHistory/query/getDetailInfoById'),
  getPageByCondition: read('/maintainWorkOrderHistory/query/getPageByCondition'),
}

export const maintainWorkOrderOperateHis = {
  getDelayOrCancelHistories: read('/maintainWorkOrderOperateHis/query/getDelayOrCancelHistories'),
}

export const maintainWorkOrderPlan = {
  getDetailInfoById: read('/maintainWorkOrderPlan/query/getDetailInfoById'),
  getPlanPageByCondition: read('/maintainWorkOrderPlan/query/getPlanPageByCondition'),
}

export const maintainWorkOrderReport = {
  getDetailInfoById: read('/maintainWorkOrderReport/query/getDetailInfoById'),
  getReportPageByCondition: read('/maintainWorkOrderReport/query/getReportPageByCondition'),
  saveAddTempOrder: write('/maintainWorkOrderReport/api/saveAddTempOrder'),
  saveConfirm: write('/maintainWorkOrderReport/api/saveConfirm'),
  saveExecutionOrder: write('/maintainWorkOrderReport/api/saveExecutionOrder'),
  saveReply: write('/maintainWorkOrderReport/api/saveReply'),
  saveSubmit: write('/maintainWorkOrderReport/api/saveSubmit'),
  workFlowReturn: write('/maintainWorkOrderReport/api/workFlowReturn'),
}

export const supplyMaterielOutStoreInfo = {
  getOneById: read('/supplyMaterielOutStoreInfo/query/getOneById'),
}

export const supplySparepartOutStoreInfo = {
  getOneById: read('/supplySparepartOutStoreInfo/query/getOneById'),
}
