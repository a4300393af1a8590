import type { VoyageSummaryRecord } from '../../api/business'
import { translateServerText } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** The fields of a voyage by their labels, in sections. */
const sections: Record<string, Record<string, string>> = {
  'summary.common.voyageBaseInfor': {
    'summary.col.loadingSequence': 'loadSequence',
    'summary.col.unloadingSequence': 'unloadSequence',
    'summary.col.loading': 'loadPort',
    'summary.col.unloading': 'unloadPort',
    'summary.col.shipCompany': 'shipCompany',
    'summary.col.goodsName': 'goodsName',
    'summary.col.volume': 'cargoVolume',
    'summary.col.profitAndLoss': 'profitLoss',
    'summary.col.shipType': 'shipType',
  },
  'summary.common.leaseInformation': {
    'summary.col.managementType': 'managementMode',
    'summary.col.tradeType': 'businessType',
    'summary.common.tradeType': 'tradeType',
    'summary.col.subleaseMethod': 'charterMode',
  },
  'summary.common.incomeInformation': {
    'summary.col.rentalEfficiency': 'rentalEfficiencyTime',
    'summary.col.rentalRate': 'rentalRate',
    'summary.col.RentalDemurrageRate': 'rentalDemurrageRate',
    'summary.col.revenueRate': 'revenueRate',
    'summary.col.freightIncome': 'incomeFreight',
  },
  'summary.common.payInformation': {
    'summary.col.shipownerEfficiency': 'shipownerEfficiencyTime',
    'summary.col.shipownerDispatchFee': 'shipownerDispatchRate',
    'summary.col.demurrageRateOfShipowner': 'shipownerDemurrageRate',
    'summary.col.expenseRate': 'expenseRate',
    'summary.col.freightExpense': 'expenseFreight',
  },
  'summary.common.loadingPortInformation': {
    'summary.col.arrivalLoadingAnchorage': 'arrivalLoadAnchorageTime',
    'summary.col.tieTheFirstCable': 'loadFirstCableTime',
    'summary.col.leanOn': 'loadReliableTime',
    'summary.col.goodsHandling': 'goodsHandTime',
    'summary.col.startLoading': 'startLoadTime',
    'summary.col.goodsLoaded': 'goodsLoadedTime',
    'summary.col.loadedUnberthing': 'loadUnberthTime',
    'summary.col.loadingTime': 'loadTime',
    'summary.col.equalGoods': 'waitGoodsTime',
    'summary.col.equalGoodsProportion': 'loadWaitStopTime',
    'summary.col.equalBerth': 'loadWaitBerthTime',
    'summary.col.equalBerthProportion': 'loadWaitParkTime',
    'summary.col.loadingGoods': 'loadGoodsTime',
    'summary.col.loadingGoodsProportion': 'loadTotalTime',
    'summary.col.equalBerthAndLoading': 'waitLoadTime',
    'summary.col.loadingDispatch': 'loadQuickTime',
    'summary.col.demurrageLoading': 'loadDemurrageTime',
  },
  'summary.common.unloadingPortInformation': {
    'summary.col.arrivalDischargeAnchorage': 'arrivalUnloadAnchorageTime',
    'summary.col.tieTheFirstCable': 'unloadFirstCableTime',
    'summary.col.leanOn': 'unloadReliableTime',
    'summary.col.startUnloading': 'startUnloadTime',
    'summary.col.goodsUnloaded': 'goodsUnloadedTime',
    'summary.col.unloadedUnberthing': 'unloadUnberthTime',
    'summary.col.unloadingTime': 'unloadTime',
    'summary.col.equalBerth': 'unloadWaitBerthTime',
    'summary.col.equalBerthProportion': 'unloadWaitParkTime',
    'summary.col.unloadingGoods': 'unloadGoodsTime',
    'summary.col.unloadingGoodsProportion': 'unloadTotalTime',
    'summary.col.equalBerthAndUnloading': 'waitUnloadTime',
    'summary.col.dispatchPortDischarge': 'unloadQuickTime',
    'summary.col.demurragePeriod': 'unloadDemurrageTime',
  },
  'summary.common.loadingPortStatistics': {
    'summary.col.loadingAndUnloadingTime': 'loadUnloadTime',
    'summary.col.twoPortDemurrageDispatch': 'loadUnloadQuickTime',
    'summary.col.voyageTime': 'voyageTime',
    'summary.col.berth': 'mawanBerth',
  },
}
/** Long values, which get the full width. */
const fullWidthFields = ['loadPort', 'unloadPort', 'shipCompany']
/** The server only sends these values in Chinese. */
const chineseFields = ['managementMode', 'businessType', 'tradeType', 'charterMode']

export const sectionsOf = (voyage: VoyageSummaryRecord) =>
  Object.entries(sections).map(([title, fields]) => ({
    title,
    rows: Object.entries(fields).map(
      ([label, field]): FieldRow =>
        fieldRow(
          label,
          chineseFields.includes(field) ? translateServerText(String(voyage[field] ?? '')) : voyage[field],
          {
            half: !fullWidthFields.includes(field),
            ifZero: '--',
          },
        ),
    ),
  }))
