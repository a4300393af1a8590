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
import { spoken } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import {
  getBusinessTypeOptions,
  getManagementWayOptions,
  getUserVesselOptions,
  ownCompany,
} from '../../utils/options'
import { type ListEntry, listOf } from '../common/lists/listOf'
import type { Choices, Query } from '../common/lists/usePagedList'
import { type FieldRow, fact, halves, labelled } from '../common/rows/fields'
import { dashed, money, sentMoney } from './cells'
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
  heading: (row) => labelled('business.tenancy.contractNo') + (row.contractNo ?? ''),
  rows: (row) =>
    halves(
      ...dashed('tenancy', {
        ship: row.vesselName,
        operation: spoken(row.managementMode),
        businessType: spoken(row.businessType),
        tradeType: spoken(row.tradeType),
        charteringWay: spoken(row.charterMode),
        signDate: row.contractSignDate,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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

const voyage = (voyNo?: string | null) => dashed('foreignTradeDistanceRent', { voyageNo: voyNo })
const state = (value?: string | null, stands?: unknown): FieldRow =>
  fact('business.foreignTradeFreight.status', value, { state: stands ? 'flow' : undefined })

export const OwnForeignTradeFreightList = bills<FreightRecord>({
  title: 'business.title.foreignTradeFreight',
  ask: businessForeignTradeCostInfo.getPageByCondition,
  query: { freightTypeId: '', statusFlag: '' },
  filters: { freightTypeId: GLOBAL.freightTypeOptions },
  rows: (row) =>
    halves(
      ...voyage(row.voyNo),
      ...dashed('foreignTradeFreight', {
        orderNo: row.foreignTradeNo,
        contractNo: row.contractNo,
        freightType: row.freightType,
        freight: money(row.freight),
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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
      ...voyage(row.voyNo),
      ...dashed('domesticTradeFreight', {
        contractNo: row.contractNo,
        totalFreight: money(row.totalCost),
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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
      ...voyage(row.voyNo),
      ...dashed('domesticTradeFreight', { contractNo: row.contractNo }),
      ...dashed('foreignTradeTimeRent', { feeType: spoken(row.contractNature) }),
      ...dashed('domesticTradeFreight', {
        totalFreight: money(row.totalCost),
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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
      ...voyage(row.initVoyNo),
      ...dashed('timeRentIncome', {
        orderNo: row.periodRentNo,
        contractNo: row.contractNo,
        rentMoney: row.rent,
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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
      ...voyage(row.initVoyNo),
      ...dashed('timeRentIncome', { orderNo: row.periodRentNo, contractNo: row.contractNo }),
      ...dashed('foreignTradeTimeRent', {
        feeType: spoken(row.contractNature),
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
        totalFreight: money(row.rent),
      }),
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
        ...voyage(row.voyNo),
        ...dashed('distanceRentIncome', {
          orderNo: row.marketRentchengNo,
          contractNo: row.contractNo,
          freightType: row.freightType,
          freight: row.freight,
          currency: row.currency,
          makePeople: row.makeUser,
          makeDate: row.makeDate,
        }),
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
    ...halves(...voyage(row.voyNo), ...dashed('distanceRentIncome', { orderNo: row.voyageRentchengNo })),
    ...dashed('distanceRentCost', { tenant: row.rentHome }),
    ...halves(
      ...dashed('distanceRentCost', {
        dayRentMoney: money(row.dailyRentLevel),
        currency: row.currency,
        makePeople: row.makeUser,
        makeDate: row.makeDate,
      }),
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
  heading: (row) => row.vesselName || ' ',
  rows: (row) => [
    ...dashed('lateAndDispatchMoney', { orderNo: row.billNo }),
    ...halves(
      ...dashed('lateAndDispatchMoney', {
        voyageNo: row.voyageNumber,
        contractNo: row.contract,
        portName: row.portName,
        portType: portType(row),
        freightType: row.costType,
        currency: row.currency,
      }),
    ),
    ...dashed('lateAndDispatchMoney', { freight: row.freight }),
    ...halves(...dashed('lateAndDispatchMoney', { makePeople: row.makeUser, makeDate: row.makeDate })),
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
    ...halves(...dashed('portCharges', { voyageNo: row.voyageNumber, currency: row.currency })),
    ...dashed('portCharges', { totalPortCharges: sentMoney(row.totalPrice) }),
    ...halves(...dashed('portCharges', { makePeople: row.makeUser, makeDate: row.makeDate })),
  ],
  state: (row) => state(row.status),
  opens: 'PortChargesDetail',
})
