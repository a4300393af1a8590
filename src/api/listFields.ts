/** The fields in which a record keeps lines or other records. */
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
 * Has an answer keep to its types: a null among lines is no line, and whatever stands in place of a list, such as an
 * empty text, is none. No screen has to look out for them. Figures keep their places, so a null among them stays.
 */
export function normalizeLists(answer: unknown) {
  if (typeof answer !== 'object' || answer === null) return
  if (Array.isArray(answer)) {
    if (answer.some(isRecord) || answer.every((one) => one === null))
      answer.splice(0, answer.length, ...answer.filter((one) => one !== null))
  } else {
    for (const [name, value] of Object.entries(answer))
      if (isListField.has(name) && !Array.isArray(value)) Object.assign(answer, { [name]: null })
  }
  Object.values(answer).forEach(normalizeLists)
}
