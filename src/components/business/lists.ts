import {
  businessDemurrageInfo,
  businessDomesticTradeCostInfo,
  businessForeignTradeCostInfo,
  businessMarketRentchengCostInfo,
  businessOtherPeriodRentCostInfo,
  businessOtherRentchengCostInfo,
  businessOtherTradeCostInfo,
  businessPeriodRentCostInfo,
  businessPortChargesInfo,
  businessTenancyManagerInfo,
  businessVoyageRentchengCostInfo,
  type FreightRecord,
} from '../../api/business'
import { ownCompany } from '../../app/account'
import { getBusinessTypeOptions, getManagementWayOptions, getUserVesselOptions } from '../../app/options'
import { translateServerText } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
import type { ListConfig } from '../common/lists/TableList.vue'
import { type FieldRow, fieldRow, halfRows, labelledHeading } from '../common/rows/fields'
import { amountAsSent, amountRow } from './amounts'
import { portType } from './port'

export const TenancyList = defineList({
  title: 'business.title.tenancyManagement',
  load: businessTenancyManagerInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    managementMode: '',
    businessType: '',
    charterMode: '',
    startSignDate: '',
    endSignDate: '',
    startMakeDate: '',
    endMakeDate: '',
    tradeType: '',
    searchKeyword: '',
    orderColumn: '',
  }),
  filters: () => ({ managementMode: getManagementWayOptions(), businessType: getBusinessTypeOptions() }),
  panel: () => ({
    picks: [
      {
        title: 'business.tenancy.charteringWay',
        field: 'charterMode',
        options: GLOBAL.tenancyTypesForTenancyOptions,
      },
    ],
    ranges: [{ title: 'business.tenancy.signDate', from: 'startSignDate', to: 'endSignDate' }],
  }),
  heading: (row) => labelledHeading('business.tenancy.contractNo', row.contractNo),
  rows: (row) =>
    halfRows(
      fieldRow('business.tenancy.ship', row.vesselName),
      fieldRow('business.tenancy.operation', translateServerText(row.managementMode)),
      fieldRow('business.tenancy.businessType', translateServerText(row.businessType)),
      fieldRow('business.tenancy.tradeType', translateServerText(row.tradeType)),
      fieldRow('business.tenancy.charteringWay', translateServerText(row.charterMode)),
      fieldRow('business.tenancy.signDate', row.contractSignDate),
      fieldRow('business.tenancy.makePeople', row.makeUser),
      fieldRow('business.tenancy.makeDate', row.makeDate),
    ),
  opens: 'TenancyDetail',
  args: (tenancy) => ({ tenancy }),
})

/** Shared by the lists of bills and voyage costs: filters for the ship and the creation date. */
const billQuery = () => ({
  ...ownCompany(),
  startMakeDate: '',
  endMakeDate: '',
  vesselId: '',
  searchKeyword: '',
})
const billOptions = {
  filters: () => ({ vesselId: getUserVesselOptions() }),
  panel: (): Panel<'startMakeDate' | 'endMakeDate'> => ({
    ranges: [{ title: 'business.tenancy.makeDate', from: 'startMakeDate', to: 'endMakeDate' }],
  }),
  heading: (row: { vesselName?: string | null }) => row.vesselName,
}

const voyageRow = (voyNo?: string | null) => fieldRow('business.foreignTradeDistanceRent.voyageNo', voyNo)
const statusRow = (status?: string | null, isHighlighted?: unknown): FieldRow =>
  fieldRow('business.foreignTradeFreight.status', status, { state: isHighlighted ? 'flow' : undefined })

export const OwnForeignTradeFreightList = defineList({
  ...billOptions,
  title: 'business.title.foreignTradeFreight',
  load: businessForeignTradeCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), freightTypeId: '', statusFlag: '' }),
  filters: () => ({ vesselId: getUserVesselOptions(), freightTypeId: GLOBAL.freightTypeOptions }),
  rows: (row) =>
    halfRows(
      voyageRow(row.voyNo),
      fieldRow('business.foreignTradeFreight.orderNo', row.foreignTradeNo),
      fieldRow('business.foreignTradeFreight.contractNo', row.contractNo),
      fieldRow('business.foreignTradeFreight.freightType', row.freightType),
      amountRow('business.foreignTradeFreight.freight', row.freight),
      fieldRow('business.foreignTradeFreight.currency', row.currency),
      fieldRow('business.foreignTradeFreight.makePeople', row.makeUser),
      fieldRow('business.foreignTradeFreight.makeDate', row.makeDate),
    ),
  state: (row) => statusRow(row.status, String(row.statusFlag) !== '2003'),
  opens: 'ForeignTradeFreightDetail',
})

export const OwnDomesticTradeFreightList = defineList({
  ...billOptions,
  title: 'business.title.domesticTradeFreight',
  load: businessDomesticTradeCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), managementModeType: '1', currency: '' }),
  rows: (row) =>
    halfRows(
      voyageRow(row.voyNo),
      fieldRow('business.domesticTradeFreight.contractNo', row.contractNo),
      amountRow('business.domesticTradeFreight.totalFreight', row.totalCost),
      fieldRow('business.domesticTradeFreight.currency', row.currency),
      fieldRow('business.domesticTradeFreight.makePeople', row.makeUser),
      fieldRow('business.domesticTradeFreight.makeDate', row.makeDate),
    ),
  opens: 'OwnDomesticTradeFreightDetail',
})

export const ForeignDomesticTradeFreightList = defineList({
  ...billOptions,
  title: 'business.title.domesticTradeFreight',
  load: businessOtherTradeCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), managementModeType: '2', contractNature: '', currency: '' }),
  filters: () => ({ vesselId: getUserVesselOptions(), contractNature: GLOBAL.feeTypeOptions }),
  rows: (row) =>
    halfRows(
      voyageRow(row.voyNo),
      fieldRow('business.domesticTradeFreight.contractNo', row.contractNo),
      fieldRow('business.foreignTradeTimeRent.feeType', translateServerText(row.contractNature)),
      amountRow('business.domesticTradeFreight.totalFreight', row.totalCost),
      fieldRow('business.domesticTradeFreight.currency', row.currency),
      fieldRow('business.domesticTradeFreight.makePeople', row.makeUser),
      fieldRow('business.domesticTradeFreight.makeDate', row.makeDate),
    ),
  opens: 'ForeignDomesticTradeFreightDetail',
})

/** The lists of the free market send these fields, but don't filter by them. */
const marketFields = { contractNature: '', statusFlag: '', orderColumn: '' }

export const TimeRentIncomeList = defineList({
  ...billOptions,
  title: 'business.title.timeRentIncome',
  load: businessPeriodRentCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), ...marketFields, managementModeType: 1 }),
  rows: (row) =>
    halfRows(
      voyageRow(row.initVoyNo),
      fieldRow('business.timeRentIncome.orderNo', row.periodRentNo),
      fieldRow('business.timeRentIncome.contractNo', row.contractNo),
      fieldRow('business.timeRentIncome.rentMoney', row.rent, { ifZero: '--' }),
      fieldRow('business.timeRentIncome.currency', row.currency),
      fieldRow('business.timeRentIncome.makePeople', row.makeUser),
      fieldRow('business.timeRentIncome.makeDate', row.makeDate),
    ),
  state: (row) => statusRow(row.status, row.approveStatus),
  opens: 'TimeRentIncomeDetail',
})

export const ForeignTradeTimeRentList = defineList({
  ...billOptions,
  title: 'business.title.foreignTradeTimeRent',
  load: businessOtherPeriodRentCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), ...marketFields, managementModeType: 2, freightTypeId: '' }),
  filters: () => ({ vesselId: getUserVesselOptions(), contractNature: GLOBAL.feeTypeOptions }),
  rows: (row) =>
    halfRows(
      voyageRow(row.initVoyNo),
      fieldRow('business.timeRentIncome.orderNo', row.periodRentNo),
      fieldRow('business.timeRentIncome.contractNo', row.contractNo),
      fieldRow('business.foreignTradeTimeRent.feeType', translateServerText(row.contractNature)),
      fieldRow('business.foreignTradeTimeRent.currency', row.currency),
      fieldRow('business.foreignTradeTimeRent.makePeople', row.makeUser),
      fieldRow('business.foreignTradeTimeRent.makeDate', row.makeDate),
      amountRow('business.foreignTradeTimeRent.totalFreight', row.rent),
    ),
  state: (row) => statusRow(row.status, row.approveStatus),
  opens: 'ForeignTradeTimeRentDetail',
})

/** Freight on the free market. The mode is 1 for own ships and 2 for chartered ones. */
const defineDistanceRentList = (
  managementModeType: 1 | 2,
  config: Pick<ListConfig<FreightRecord>, 'title' | 'load' | 'opens'>,
) =>
  defineList({
    ...billOptions,
    ...config,
    query: () => ({ ...billQuery(), ...marketFields, managementModeType, freightTypeId: '' }),
    filters: () => ({ vesselId: getUserVesselOptions(), freightTypeId: GLOBAL.freightTypeOptions }),
    rows: (row) =>
      halfRows(
        voyageRow(row.voyNo),
        fieldRow('business.distanceRentIncome.orderNo', row.marketRentchengNo),
        fieldRow('business.distanceRentIncome.contractNo', row.contractNo),
        fieldRow('business.distanceRentIncome.freightType', row.freightType),
        fieldRow('business.distanceRentIncome.freight', row.freight, { ifZero: '--' }),
        fieldRow('business.distanceRentIncome.currency', row.currency),
        fieldRow('business.distanceRentIncome.makePeople', row.makeUser),
        fieldRow('business.distanceRentIncome.makeDate', row.makeDate),
      ),
    state: (row) => statusRow(row.status, row.approveStatus),
  })

export const DistanceRentIncomeList = defineDistanceRentList(1, {
  title: 'business.title.distanceRentIncome',
  load: businessMarketRentchengCostInfo.getPageByCondition,
  opens: 'DistanceRentIncomeDetail',
})
export const ForeignTradeDistanceRentList = defineDistanceRentList(2, {
  title: 'business.title.foreignTradeDistanceRent',
  load: businessOtherRentchengCostInfo.getPageByCondition,
  opens: 'ForeignTradeDistanceRentDetail',
})

export const DistanceRentCostList = defineList({
  ...billOptions,
  title: 'business.title.distanceRentCost',
  load: businessVoyageRentchengCostInfo.getPageByCondition,
  query: () => ({ ...billQuery(), statusFlag: '', orderColumn: '' }),
  rows: (row) => [
    ...halfRows(voyageRow(row.voyNo), fieldRow('business.distanceRentIncome.orderNo', row.voyageRentchengNo)),
    fieldRow('business.distanceRentCost.tenant', row.rentHome),
    ...halfRows(
      amountRow('business.distanceRentCost.dayRentMoney', row.dailyRentLevel),
      fieldRow('business.distanceRentCost.currency', row.currency),
      fieldRow('business.distanceRentCost.makePeople', row.makeUser),
      fieldRow('business.distanceRentCost.makeDate', row.makeDate),
    ),
  ],
  state: (row) => statusRow(row.status, row.approveStatus),
  opens: 'DistanceRentCostDetail',
})

export const LateAndDispatchMoneyList = defineList({
  title: 'business.title.lateAndDispatchMoney',
  load: businessDemurrageInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    portTypeId: '',
    startDate: '',
    endDate: '',
    statusFlag: '',
    costTypeId: '',
    searchKeyword: '',
    orderColumn: '',
  }),
  filters: () => ({ vesselId: getUserVesselOptions(), costTypeId: GLOBAL.freightTypeForLateOptions }),
  panel: () => ({
    picks: [{ title: 'business.tenancy.portType', field: 'portTypeId', options: GLOBAL.portTypeOptions }],
    ranges: [{ title: 'business.tenancy.makeDate', from: 'startDate', to: 'endDate' }],
  }),
  heading: (row) => row.vesselName,
  rows: (row) => [
    fieldRow('business.lateAndDispatchMoney.orderNo', row.billNo),
    ...halfRows(
      fieldRow('business.lateAndDispatchMoney.voyageNo', row.voyageNumber),
      fieldRow('business.lateAndDispatchMoney.contractNo', row.contract),
      fieldRow('business.lateAndDispatchMoney.portName', row.portName),
      fieldRow('business.lateAndDispatchMoney.portType', portType(row)),
      fieldRow('business.lateAndDispatchMoney.freightType', row.costType),
      fieldRow('business.lateAndDispatchMoney.currency', row.currency),
    ),
    fieldRow('business.lateAndDispatchMoney.freight', row.freight, { ifZero: '--' }),
    ...halfRows(
      fieldRow('business.lateAndDispatchMoney.makePeople', row.makeUser),
      fieldRow('business.lateAndDispatchMoney.makeDate', row.makeDate),
    ),
  ],
  state: (row) => statusRow(row.status),
  opens: 'LateAndDispatchMoneyDetail',
})

export const PortChargesList = defineList({
  title: 'business.title.portCharges',
  load: businessPortChargesInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    startDate: '',
    endDate: '',
    statusFlag: '',
    searchKeyword: '',
    orderColumn: '',
    // The server expects the Chinese heading of the date filter, in both languages.
    dateTitle: '做成时间',
  }),
  filters: () => ({ vesselId: getUserVesselOptions(), statusFlag: GLOBAL.statusOptions }),
  panel: () => ({ ranges: [{ title: 'business.tenancy.makeDate', from: 'startDate', to: 'endDate' }] }),
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halfRows(
      fieldRow('business.portCharges.voyageNo', row.voyageNumber),
      fieldRow('business.portCharges.currency', row.currency),
    ),
    fieldRow('business.portCharges.totalPortCharges', amountAsSent(row.totalPrice)),
    ...halfRows(
      fieldRow('business.portCharges.makePeople', row.makeUser),
      fieldRow('business.portCharges.makeDate', row.makeDate),
    ),
  ],
  state: (row) => statusRow(row.status),
  opens: 'PortChargesDetail',
})
