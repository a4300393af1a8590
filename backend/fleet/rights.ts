/** The right to use a function, a screen or a button. */
export interface Right {
  name: string
  children?: Right[]
}

/** A screen with its buttons. */
const screen = (name: string, ...actions: string[]): Right => ({
  name,
  children: actions.map((action) => ({ name: `${name}.${action}` })),
})
const group = (name: string, ...children: (Right | string)[]): Right => ({
  name,
  children: children.map((child) => (typeof child === 'string' ? { name: child } : child)),
})

/** The spellings are the server's. */
export const allRights: Right[] = [
  group(
    'maintenanceManagement',
    'workOrderPlan',
    screen('workOrderReport', 'write', 'confirm', 'submit', 'reply'),
    'workOrderHistory',
    group('inspectionManagement', screen('inspectionReport', 'write', 'confirm', 'submit', 'reply')),
    group('equipmentClock', 'equipmentTimer', 'timerUpdateHistory'),
  ),
  group(
    'sparepart',
    screen('spaSparepartAppl', 'add', 'confirm', 'submit'),
    screen('supplySparepartInStoreInfo', 'inStore'),
    group('supplySparepartStoreInfo', screen('supplySparepartCheckStoreInfo', 'submit', 'confirm')),
    'supplySparePartInfo',
    'supplySparepartStoreStatistics',
  ),
  group(
    'material',
    'materielAppl',
    'supplyMaterielInStoreInfo',
    'supplyMaterielStoreInfo',
    'supplyMaterielPartInfo',
  ),
  group(
    'repairManager',
    group(
      'RepairSelf',
      screen('RepairSelfApplyInfo', 'Add', 'Confirm'),
      screen('RepairSelfAcceptance', 'Make', 'Submit'),
    ),
    group(
      'VoyageRepair',
      screen('RepairVoyageAppl', 'Make', 'Confirm'),
      'RepairVoyageProject',
      'RepairVoyageOfferInfo',
      'RepairVoyageParityInfo',
      'RepairVoyageBudget',
      screen('RepairVoyageAcceptance', 'Make', 'Submit'),
      'RepairVoyageSettlement',
    ),
    group(
      'repairYard',
      screen('repairYardApplyInfo', 'add', 'submit'),
      'repairYardProject',
      'RepairYardOfferInfo',
      'RepairYardParityInfo',
      'repairYardBudget',
      screen('repairYardAcceptance', 'make', 'submit'),
      'RepairYardSettlement',
    ),
    screen('repairFeedback', 'submit'),
    'RepairCalculateExpense',
  ),
  group(
    'crewManagement',
    screen('crewLibrary', 'basicInfo_review'),
    'crewOnShip',
    'voyageManagement',
    'interviewManagement',
    'trainingManagement',
    group('evaluateInfo', 'boatEvaluation', 'annual'),
    group(
      'statisticalAnalysis',
      'backCrewStatistics',
      'crewContractStatistics',
      'crewManningRateStatistics',
      'crewPoolStatistics',
      'statisticsDisembarkationCrew',
      'crewHistoryStatistics',
    ),
  ),
  group(
    'ismManager',
    'IsmFileLook',
    'IsmFileChangeLook',
    'IsmFileChangeApprove',
    'IsmFileChangeDelete',
    'IsmFileChangeSend',
    'IsmMyFileLook',
    'IsmFileWarnLook',
    'IsmFileFlowLook',
    'IsmFileSavedLook',
    group('security', screen('selfInspection', 'review', 'add'), screen('shipInspection', 'review', 'add')),
    screen('followTheTape', 'review', 'add'),
  ),
  group('certificateManagement'),
  group('cloudDisk'),
  group('notice', 'circular.receive'),
  group('news'),
  group('map'),
  group('BiBigDataReport'),
  group(
    'purchase',
    group(
      'oilPurchaseManage',
      'oilPurchaseEnquiryInfo',
      'oilPurchaseOfferInfo',
      'oilPurchaseParityInfo',
      'oilPurchasePurchasInfo',
      'oilPurchaseSettleInfo',
    ),
    group('PurchaseChartering', 'CharteringInquiry', 'CharteringQuotation'),
  ),
  group(
    'procurement',
    group(
      'sparepart',
      'purSpEnquiryInfo',
      'purSpQuotesInfo',
      'purSpParityInfo',
      'purSpPurchasInfo',
      'purSpBillInfo',
    ),
    group(
      'spareMaterial',
      'purMaEnquiryInfo',
      'purMaQuotesInfo',
      'purMaParityInfo',
      'purMaPurchasInfo',
      'purMaBillInfo',
    ),
    group(
      'spareMapper',
      'purMapEnquiryInfo',
      'purMapQuotesInfo',
      'purMapParityInfo',
      'purMapPurchasInfo',
      'purMapBillInfo',
    ),
  ),
  group('contractManager', 'ContractManager', 'purchaseContractInfo'),
  group(
    'safetyManager',
    'SafetySystem',
    group('SafetyPlan', 'SafetyWorkPlan', 'SafetyTrainingPlan'),
    group(
      'SafetyInspect',
      'SafetyMonthlyShipInspect',
      'SafetyAttendBoardInspect',
      'SafetyOfficeSpaceInspect',
      'SafetyVehicleInspect',
    ),
    group('SafetySupervision', 'SafetyTyphoonSupervision', 'SafetyShipPipeSupervision', 'SafetyShippingPlan'),
  ),
  group(
    'financeManagement',
    group('FinanceBudgetSettlement', 'FinanceMonthSettlement', 'FinanceYearSettlement'),
  ),
  group(
    'dispatchManager',
    group('ShipSchedulPlanManager', 'ShipSchedulPlan', 'ShipSchedulPlanStatistics'),
    'VoyageCommand',
    'DynamicReport',
    'LogAbstract',
    'MeetingRecord',
    group(
      'StatisticsAnalysis',
      'TradeRentShipStatistics',
      'RentShipStatistics',
      'AllShipStatistics',
      'PortFreightRateStatistics',
    ),
  ),
  group('navigationManagement', 'navigationApply', 'navigationShipSupply'),
  group(
    'businessManager',
    'TenancyManager',
    group('OwnElectricFreight', 'DomesticTradeCost', 'ForeignTradeCost'),
    group('OwnMarketFreight', 'PeriodRentCostInfo', 'MarketRentchengCost', 'VoyageRentchengCost'),
    group('OtherElectricFreight', 'OtherTradeCost', 'OtherPeriodRentCost', 'OtherRentchengCost'),
    'DemurrageManager',
    'PortChargesManager',
    'shippingIndexManager',
    group('BusinessStatisticsManager', 'FreeMarketStatistics', 'LoadingChargesStatistics'),
  ),
  group(
    'oil',
    'OilBunkeringApply',
    'OilBunkeringReport',
    'OilFeedback',
    group('OilConsumptionStatistic', 'VoyageConsumptionStatistic', 'YearConsumptionStatistic'),
    group('QuarterOperatingStatistic', 'QuarterOperatingSummary'),
    group('SlowSaveFuelStatistic', 'SlowSaveFuelSummary'),
    group('HorePowerSavingStatistic', 'HorePowerSavingSummary'),
  ),
  group('wasteMaterials', 'WasteRegister', 'WasteApply', 'WasteEnquiry', 'WasteOfferInfo', 'WasteParityInfo'),
]

export const onlyFunctions = (...names: string[]) => allRights.filter((right) => names.includes(right.name))

/** All rights except these functions and the buttons for these actions. */
export function withoutFunctions(...actions: string[]) {
  const allowed = ({ name }: Right) =>
    !actions.some((action) => name === action || name.toLowerCase().endsWith(`.${action}`))
  const trimmed = (rights: Right[]): Right[] =>
    rights
      .filter(allowed)
      .map((right) => (right.children ? { ...right, children: trimmed(right.children) } : right))
  return trimmed(allRights)
}
