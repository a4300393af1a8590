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
  type DomesticTradeFreightRecord,
  type FreightRecord,
  type TimeRentRecord,
} from '../../api/business'
import { ownCompany } from '../../app/account'
import { getBusinessTypeOptions, getManagementWayOptions, getUserVesselOptions } from '../../app/options'
import { spoken } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { listOf } from '../common/lists/listOf'
import type { ListEntry } from '../common/lists/TableList.vue'
import type { Choices, Query } from '../common/lists/usePagedList'
import { type FieldRow, fact, halves, headed } from '../common/rows/fields'
import { amount, amountAsSent } from './amounts'
import { portType } from './port'

export const TenancyList = listOf({
  title: 'business.title.tenancyManagement',
  ask: businessTenancyManagerInfo.getPageByCondition,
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
  heading: (row) => headed('business.tenancy.contractNo', row.contractNo),
  rows: (row) =>
    halves(
      fact('business.tenancy.ship', row.vesselName),
      fact('business.tenancy.operation', spoken(row.managementMode)),
      fact('business.tenancy.businessType', spoken(row.businessType)),
      fact('business.tenancy.tradeType', spoken(row.tradeType)),
      fact('business.tenancy.charteringWay', spoken(row.charterMode)),
      fact('business.tenancy.signDate', row.contractSignDate),
      fact('business.tenancy.makePeople', row.makeUser),
      fact('business.tenancy.makeDate', row.makeDate),
    ),
  opens: 'TenancyDetail',
  args: (tenancy) => ({ tenancy }),
})

/** Bills and what voyages cost are found by their ship and by the day on which they were made. */
const bills = <Row extends { vesselName?: string | null }>({
  query,
  filters,
  ...own
}: Pick<ListEntry<Row>, 'title' | 'ask' | 'rows' | 'state' | 'opens'> & {
  query: Query
  filters?: Record<string, Choices>
}) =>
  listOf<Row>({
    ...own,
    query: () => ({
      ...ownCompany(),
      startMakeDate: '',
      endMakeDate: '',
      vesselId: '',
      searchKeyword: '',
      ...query,
    }),
    filters: () => ({ vesselId: getUserVesselOptions(), ...filters }),
    panel: () => ({
      ranges: [{ title: 'business.tenancy.makeDate', from: 'startMakeDate', to: 'endMakeDate' }],
    }),
    heading: (row) => row.vesselName,
  })

const voyage = (voyNo?: string | null) => fact('business.foreignTradeDistanceRent.voyageNo', voyNo)
const state = (value?: string | null, stands?: unknown): FieldRow =>
  fact('business.foreignTradeFreight.status', value, { state: stands ? 'flow' : undefined })

export const OwnForeignTradeFreightList = bills<FreightRecord>({
  title: 'business.title.foreignTradeFreight',
  ask: businessForeignTradeCostInfo.getPageByCondition,
  query: { freightTypeId: '', statusFlag: '' },
  filters: { freightTypeId: GLOBAL.freightTypeOptions },
  rows: (row) =>
    halves(
      voyage(row.voyNo),
      fact('business.foreignTradeFreight.orderNo', row.foreignTradeNo),
      fact('business.foreignTradeFreight.contractNo', row.contractNo),
      fact('business.foreignTradeFreight.freightType', row.freightType),
      amount('business.foreignTradeFreight.freight', row.freight),
      fact('business.foreignTradeFreight.currency', row.currency),
      fact('business.foreignTradeFreight.makePeople', row.makeUser),
      fact('business.foreignTradeFreight.makeDate', row.makeDate),
    ),
  state: (row) => state(row.status, String(row.statusFlag) !== '2003'),
  opens: 'ForeignTradeFreightDetail',
})

export const OwnDomesticTradeFreightList = bills<DomesticTradeFreightRecord>({
  title: 'business.title.domesticTradeFreight',
  ask: businessDomesticTradeCostInfo.getPageByCondition,
  query: { managementModeType: '1', currency: '' },
  rows: (row) =>
    halves(
      voyage(row.voyNo),
      fact('business.domesticTradeFreight.contractNo', row.contractNo),
      amount('business.domesticTradeFreight.totalFreight', row.totalCost),
      fact('business.domesticTradeFreight.currency', row.currency),
      fact('business.domesticTradeFreight.makePeople', row.makeUser),
      fact('business.domesticTradeFreight.makeDate', row.makeDate),
    ),
  opens: 'OwnDomesticTradeFreightDetail',
})

export const ForeignDomesticTradeFreightList = bills<DomesticTradeFreightRecord>({
  title: 'business.title.domesticTradeFreight',
  ask: businessOtherTradeCostInfo.getPageByCondition,
  query: { managementModeType: '2', contractNature: '', currency: '' },
  filters: { contractNature: GLOBAL.feeTypeOptions },
  rows: (row) =>
    halves(
      voyage(row.voyNo),
      fact('business.domesticTradeFreight.contractNo', row.contractNo),
      fact('business.foreignTradeTimeRent.feeType', spoken(row.contractNature)),
      amount('business.domesticTradeFreight.totalFreight', row.totalCost),
      fact('business.domesticTradeFreight.currency', row.currency),
      fact('business.domesticTradeFreight.makePeople', row.makeUser),
      fact('business.domesticTradeFreight.makeDate', row.makeDate),
    ),
  opens: 'ForeignDomesticTradeFreightDetail',
})

/** What the lists of the free market send without ever filtering by it. */
const market = { contractNature: '', statusFlag: '', orderColumn: '' }

export const TimeRentIncomeList = bills<TimeRentRecord>({
  title: 'business.title.timeRentIncome',
  ask: businessPeriodRentCostInfo.getPageByCondition,
  query: { ...market, managementModeType: 1 },
  rows: (row) =>
    halves(
      voyage(row.initVoyNo),
      fact('business.timeRentIncome.orderNo', row.periodRentNo),
      fact('business.timeRentIncome.contractNo', row.contractNo),
      fact('business.timeRentIncome.rentMoney', row.rent, { zero: '--' }),
      fact('business.timeRentIncome.currency', row.currency),
      fact('business.timeRentIncome.makePeople', row.makeUser),
      fact('business.timeRentIncome.makeDate', row.makeDate),
    ),
  state: (row) => state(row.status, row.approveStatus),
  opens: 'TimeRentIncomeDetail',
})

export const ForeignTradeTimeRentList = bills<TimeRentRecord>({
  title: 'business.title.foreignTradeTimeRent',
  ask: businessOtherPeriodRentCostInfo.getPageByCondition,
  query: { ...market, managementModeType: 2, freightTypeId: '' },
  filters: { contractNature: GLOBAL.feeTypeOptions },
  rows: (row) =>
    halves(
      voyage(row.initVoyNo),
      fact('business.timeRentIncome.orderNo', row.periodRentNo),
      fact('business.timeRentIncome.contractNo', row.contractNo),
      fact('business.foreignTradeTimeRent.feeType', spoken(row.contractNature)),
      fact('business.foreignTradeTimeRent.currency', row.currency),
      fact('business.foreignTradeTimeRent.makePeople', row.makeUser),
      fact('business.foreignTradeTimeRent.makeDate', row.makeDate),
      amount('business.foreignTradeTimeRent.totalFreight', row.rent),
    ),
  state: (row) => state(row.status, row.approveStatus),
  opens: 'ForeignTradeTimeRentDetail',
})

/** Freight on the free market: own ships and chartered ones differ in the number of their mode. */
const distanceRents = (
  managementModeType: 1 | 2,
  own: Pick<ListEntry<FreightRecord>, 'title' | 'ask' | 'opens'>,
) =>
  bills<FreightRecord>({
    ...own,
    query: { ...market, managementModeType, freightTypeId: '' },
    filters: { freightTypeId: GLOBAL.freightTypeOptions },
    rows: (row) =>
      halves(
        voyage(row.voyNo),
        fact('business.distanceRentIncome.orderNo', row.marketRentchengNo),
        fact('business.distanceRentIncome.contractNo', row.contractNo),
        fact('business.distanceRentIncome.freightType', row.freightType),
        fact('business.distanceRentIncome.freight', row.freight, { zero: '--' }),
        fact('business.distanceRentIncome.currency', row.currency),
        fact('business.distanceRentIncome.makePeople', row.makeUser),
        fact('business.distanceRentIncome.makeDate', row.makeDate),
      ),
    state: (row) => state(row.status, row.approveStatus),
  })

export const DistanceRentIncomeList = distanceRents(1, {
  title: 'business.title.distanceRentIncome',
  ask: businessMarketRentchengCostInfo.getPageByCondition,
  opens: 'DistanceRentIncomeDetail',
})
export const ForeignTradeDistanceRentList = distanceRents(2, {
  title: 'business.title.foreignTradeDistanceRent',
  ask: businessOtherRentchengCostInfo.getPageByCondition,
  opens: 'ForeignTradeDistanceRentDetail',
})

export const DistanceRentCostList = bills({
  title: 'business.title.distanceRentCost',
  ask: businessVoyageRentchengCostInfo.getPageByCondition,
  query: { statusFlag: '', orderColumn: '' },
  rows: (row) => [
    ...halves(voyage(row.voyNo), fact('business.distanceRentIncome.orderNo', row.voyageRentchengNo)),
    fact('business.distanceRentCost.tenant', row.rentHome),
    ...halves(
      amount('business.distanceRentCost.dayRentMoney', row.dailyRentLevel),
      fact('business.distanceRentCost.currency', row.currency),
      fact('business.distanceRentCost.makePeople', row.makeUser),
      fact('business.distanceRentCost.makeDate', row.makeDate),
    ),
  ],
  state: (row) => state(row.status, row.approveStatus),
  opens: 'DistanceRentCostDetail',
})

export const LateAndDispatchMoneyList = listOf({
  title: 'business.title.lateAndDispatchMoney',
  ask: businessDemurrageInfo.getPageByCondition,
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
  // A ship without a name leaves its line blank.
  heading: (row) => row.vesselName,
  rows: (row) => [
    fact('business.lateAndDispatchMoney.orderNo', row.billNo),
    ...halves(
      fact('business.lateAndDispatchMoney.voyageNo', row.voyageNumber),
      fact('business.lateAndDispatchMoney.contractNo', row.contract),
      fact('business.lateAndDispatchMoney.portName', row.portName),
      fact('business.lateAndDispatchMoney.portType', portType(row)),
      fact('business.lateAndDispatchMoney.freightType', row.costType),
      fact('business.lateAndDispatchMoney.currency', row.currency),
    ),
    fact('business.lateAndDispatchMoney.freight', row.freight, { zero: '--' }),
    ...halves(
      fact('business.lateAndDispatchMoney.makePeople', row.makeUser),
      fact('business.lateAndDispatchMoney.makeDate', row.makeDate),
    ),
  ],
  state: (row) => state(row.status),
  opens: 'LateAndDispatchMoneyDetail',
})

export const PortChargesList = listOf({
  title: 'business.title.portCharges',
  ask: businessPortChargesInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    startDate: '',
    endDate: '',
    statusFlag: '',
    searchKeyword: '',
    orderColumn: '',
    // The heading of the dates goes along with them, in either language as the server has it.
    dateTitle: '做成时间',
  }),
  filters: () => ({ vesselId: getUserVesselOptions(), statusFlag: GLOBAL.statusOptions }),
  panel: () => ({ ranges: [{ title: 'business.tenancy.makeDate', from: 'startDate', to: 'endDate' }] }),
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halves(
      fact('business.portCharges.voyageNo', row.voyageNumber),
      fact('business.portCharges.currency', row.currency),
    ),
    fact('business.portCharges.totalPortCharges', amountAsSent(row.totalPrice)),
    ...halves(
      fact('business.portCharges.makePeople', row.makeUser),
      fact('business.portCharges.makeDate', row.makeDate),
    ),
  ],
  state: (row) => state(row.status),
  opens: 'PortChargesDetail',
})
