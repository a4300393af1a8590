import {
  repairYardApplyInfo,
  repairYardBudgetInfo,
  repairYardParityInfo,
  repairYardProjectInfo,
  repairYardSettlementInfo,
} from '../../api/repair'
import { byLanguage } from '../../i18n'
import { ownCompany } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, sent, some } from '../common/rows/fields'
import { deptPick, documentTitle, madeRange, repairCard, repairFilters, yardPick } from './repairLists'

// The documents of a repair in a yard. The server spells one field of the order in two ways.

export const plantRepairApply = listOf({
  ...repairCard,
  title: () => documentTitle('plantRepair', 'applicationForm'),
  ask: repairYardApplyInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    queryType: '1',
    total: 0,
    deptId: '',
    queryStatus: '',
    startMakeDate: '',
    endMakeDate: '',
    vesselId: '',
    searchKeyword: '',
    orderColumn: '',
    order: '',
    appType: 'app',
  }),
  filters: repairFilters(11, { handling: 'queryType', status: 'queryStatus' }),
  panel: () => ({ picks: [deptPick()], ranges: [madeRange('startMakeDate', 'endMakeDate')] }),
  rows: (row) => [
    { label: 'route.plantRepairApply.applyNo', value: row.applicationNo },
    ...halves(
      { label: 'route.plantRepairApply.deptName', value: row.deptName },
      { label: 'route.plantRepairApply.year', value: row.applyYear },
      { label: 'route.plantRepairApply.makeAdult', value: row.producerName },
      { label: 'route.plantRepairApply.makeDate', value: row.singleDate },
    ),
  ],
  opens: 'plantRepairApplyDetail',
})

export const plantRepairProject = listOf({
  ...repairCard,
  title: () => documentTitle('plantRepair', 'projectBill'),
  ask: repairYardProjectInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    vesselId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
    orderColunm: '',
    appType: 'app',
  }),
  filters: repairFilters(21),
  panel: () => ({ ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.plantRepairproject.projectNo', value: row.projectNo },
    { label: 'route.plantRepairproject.year', value: row.applyYear },
    ...halves(
      { label: 'route.plantRepairproject.makeAdult', value: row.producerName },
      { label: 'route.plantRepairproject.makeDate', value: row.singleDate },
    ),
    { label: 'route.plantRepairproject.projectName', value: row.projectName },
  ],
  opens: 'plantRepairProjectDetail',
})

export const plantRepairParity = listOf({
  ...repairCard,
  title: () => documentTitle('plantRepair', 'comparisonBill'),
  ask: repairYardParityInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    vesselId: '',
    status: '',
    searchKeyword: '',
    shipyardId: '',
    orderColunm: '',
    appType: 'app',
  }),
  filters: repairFilters(41, { status: 'status' }),
  rows: (row) => [
    { label: 'route.plantRepairParity.projectNo', value: row.projectNo },
    { label: 'route.plantRepairParity.priceComparisonForm', value: row.openParityWay },
    ...halves(
      { label: 'route.plantRepairParity.makeAdult', value: row.makeUser },
      { label: 'route.plantRepairParity.makeDate', value: row.makeDate },
    ),
  ],
  opens: 'plantRepairParityDetail',
})

export const plantRepairProBudget = listOf({
  ...repairCard,
  title: () => documentTitle('plantRepair', 'projectBudgetBill'),
  ask: repairYardBudgetInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    vesselId: '',
    shipyardId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
  }),
  filters: repairFilters(51),
  panel: () => ({ picks: [yardPick('11')], ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.plantRepairProBudget.ProBudgetNo', value: row.budgetNo },
    { label: 'route.plantRepairProBudget.shipyard', value: row.shipyardName },
    ...halves(
      { label: 'route.plantRepairProBudget.makeAdult', value: row.manager },
      { label: 'route.plantRepairProBudget.makeDate', value: row.singleDate },
    ),
    sent('route.plantRepairProBudget.projectName', row.projectName),
  ],
  state: (row) => ({ label: 'common.status', value: byLanguage(row.status, row.statusEn) }),
  opens: 'plantRepairProBudgetDetail',
})

export const plantRepairSettlement = listOf({
  ...repairCard,
  title: () => documentTitle('plantRepair', 'statement'),
  ask: repairYardSettlementInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    deptId: '',
    vesselId: '',
    shipyardId: '',
    statusFlag: '',
    statusFlagArr: '1',
    searchKeyword: '',
    startDate: '',
    endDate: '',
    appType: 'app',
  }),
  filters: repairFilters(61),
  panel: () => ({ picks: [yardPick('31')], ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.plantRepairSettlement.settlementNo', value: row.settlementNo },
    sent('route.plantRepairSettlement.shipyard', row.shipyardName),
    ...halves(
      { label: 'route.plantRepairSettlement.money', value: some(row.totalAmount) },
      sent('route.plantRepairSettlement.makeAdult', row.fillUser),
    ),
    sent('route.plantRepairSettlement.makeDate', row.singleDate),
  ],
  opens: 'plantRepairSettlementDetail',
})
