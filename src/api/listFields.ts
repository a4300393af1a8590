/** All fields of the server's records that contain an array of records. */
export const listFields = [
  'acceptanceItems',
  'agentVoyageCommandDetails',
  'applyDetailInfos',
  'bankList',
  'budgetDetails',
  'budgetItems',
  'budgetVesselViews',
  'charteringDetail',
  'childList',
  'children',
  'childs',
  'coStatistics',
  'contactsList',
  'contactsVoyageCommandDetails',
  'contractVoyageCommandDetails',
  'costCalculationInfoList',
  'costDetails',
  'dailyRentInfoList',
  'detailInfoList',
  'detailInfos',
  'detailList',
  'details',
  'detailsForApp',
  'deviceList',
  'domesticTradeVoyageDetails',
  'evaluateDetailInfos',
  'evaluateLeaveDetailInfo',
  'feedbackDetails',
  'feedbackReasons',
  'fileTemplateLogList',
  'fillingDtails',
  'lastSourceList',
  'matterVoyageCommandDetails',
  'meetingContentDetail',
  'meetingParticipatDetail',
  'nowSourceList',
  'oilDetails',
  'oilTankDetails',
  'operationHisResponseList',
  'partList',
  'periodCurrentRentInfoList',
  'periodRentCalculationInfoList',
  'quotesList',
  'quotesVendorList',
  'receiveHisList',
  'records',
  'rentCalculationInfoHisList',
  'repairShipyardEnquiryInfos',
  'repairVoyageRepairProjectItems',
  'savings',
  'serviceDetail',
  'settlementDetailList',
  'shipSupplyDetails',
  'shipyardDetails',
  'shipyardViews',
  'spDetails',
  'stockpileStatistics',
  'supplierDetails',
  'tenancyVoyageDetailView',
  'timeDetails',
  'usageDetails',
  'vendorList',
  'vessels',
  'voyInfoList',
  'workOrders',
] as const
export type ListField = (typeof listFields)[number]
const isListField = new Set<string>(listFields)

const isRecord = (value: unknown) => typeof value === 'object' && value !== null

/**
 * Makes an answer match its types, so that no screen has to check: removes nulls from arrays of records, and replaces
 * by null what isn't an array in a list field, such as an empty text. Arrays of numbers keep their nulls.
 */
export function normalizeLists(answer: unknown) {
  if (typeof answer !== 'object' || answer === null) return
  if (Array.isArray(answer)) {
    if (answer.some(isRecord) || answer.every((item) => item === null))
      answer.splice(0, answer.length, ...answer.filter((item) => item !== null))
  } else {
    for (const [name, value] of Object.entries(answer))
      if (isListField.has(name) && !Array.isArray(value)) Object.assign(answer, { [name]: null })
  }
  Object.values(answer).forEach(normalizeLists)
}
