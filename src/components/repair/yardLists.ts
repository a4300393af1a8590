import {
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardBudgetInfo,
  repairYardParityInfo,
  repairYardProjectInfo,
  repairYardSettlementInfo,
} from '../../api/repair'
import { ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import { getRepairHandleOptions, getRepairStatusOptions, getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { defineList } from '../common/lists/defineList'
import { fieldRow, halfRows } from '../common/rows/fields'
import {
  creationDateRange,
  deptPick,
  documentTitle,
  repairCard,
  repairFilters,
  yardPick,
} from './repairLists'

// The documents of a yard repair, in the order of the workflow.
// The server expects `orderColumn` for applications, but `orderColunm` for the other documents.

/** Used by every list except the applications. */
const commonQuery = () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: '', searchKeyword: '' })
const dateRange = { startDate: '', endDate: '' }

export const plantRepairApply = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.applicationForm'),
  load: repairYardApplyInfo.getPageBy,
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
  filters: () => ({
    queryType: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    queryStatus: getRepairStatusOptions(11, ownCompany().compId),
  }),
  panel: () => ({
    picks: [deptPick()],
    ranges: [{ ...creationDateRange, from: 'startMakeDate', to: 'endMakeDate' }],
  }),
  rows: (row) => [
    fieldRow('route.plantRepairApply.applyNo', row.applicationNo),
    ...halfRows(
      fieldRow('route.plantRepairApply.deptName', row.deptName),
      fieldRow('route.plantRepairApply.year', row.applyYear),
      fieldRow('route.plantRepairApply.makeAdult', row.producerName),
      fieldRow('route.plantRepairApply.makeDate', row.singleDate),
    ),
  ],
  opens: 'plantRepairApplyDetail',
})

export const plantRepairProject = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.projectBill'),
  load: repairYardProjectInfo.getPageByCondition,
  query: () => ({ ...commonQuery(), ...dateRange, statusFlag: '', orderColunm: '', appType: 'app' }),
  filters: repairFilters(21),
  panel: () => ({ ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.plantRepairproject.projectNo', row.projectNo),
    fieldRow('route.plantRepairproject.year', row.applyYear),
    ...halfRows(
      fieldRow('route.plantRepairproject.makeAdult', row.producerName),
      fieldRow('route.plantRepairproject.makeDate', row.singleDate),
    ),
    fieldRow('route.plantRepairproject.projectName', row.projectName),
  ],
  opens: 'plantRepairProjectDetail',
})

export const plantRepairParity = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.comparisonBill'),
  load: repairYardParityInfo.getPageBy,
  query: () => ({ ...commonQuery(), status: '', shipyardId: '', orderColunm: '', appType: 'app' }),
  filters: () => ({
    statusFlagArr: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    status: getRepairStatusOptions(41, ownCompany().compId),
  }),
  rows: (row) => [
    fieldRow('route.plantRepairParity.projectNo', row.projectNo),
    fieldRow('route.plantRepairParity.priceComparisonForm', row.openParityWay),
    ...halfRows(
      fieldRow('route.plantRepairParity.makeAdult', row.makeUser),
      fieldRow('route.plantRepairParity.makeDate', row.makeDate),
    ),
  ],
  opens: 'plantRepairParityDetail',
})

export const plantRepairProBudget = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.projectBudgetBill'),
  load: repairYardBudgetInfo.getPageByCondition,
  query: () => ({ ...commonQuery(), ...dateRange, shipyardId: '', statusFlag: '' }),
  filters: repairFilters(51),
  panel: () => ({ picks: [yardPick('11')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.plantRepairProBudget.ProBudgetNo', row.budgetNo),
    fieldRow('route.plantRepairProBudget.shipyard', row.shipyardName),
    ...halfRows(
      fieldRow('route.plantRepairProBudget.makeAdult', row.manager),
      fieldRow('route.plantRepairProBudget.makeDate', row.singleDate),
    ),
    fieldRow('route.plantRepairProBudget.projectName', row.projectName, { ifMissing: '' }),
  ],
  state: (row) => fieldRow('common.status', byLanguage(row.status, row.statusEn)),
  opens: 'plantRepairProBudgetDetail',
})

export const plantRepairAcceptance = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.acceptanceReport'),
  load: repairYardAcceptanceInfo.getPageByCondition,
  query: () => ({
    ...commonQuery(),
    ...dateRange,
    statusFlag: '',
    orderColunm: '',
    order: '',
    shipyardId: '',
    deptId: '',
    appType: 'app',
  }),
  filters: repairFilters(71),
  panel: () => ({ picks: [deptPick(), yardPick('21')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.plantRepairCheck.acceptanceNo', row.acceptanceNo),
    fieldRow('route.plantRepairCheck.projectName', row.projectName, { ifMissing: '' }),
    fieldRow('route.plantRepairCheck.shipyard', row.shipyardName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('route.plantRepairCheck.dept', row.deptName),
      fieldRow('route.plantRepairCheck.makeDate', row.createDate?.slice(0, 10)),
    ),
  ],
  opens: 'plantRepairAcceptanceDetail',
  keepAliveFor: ['plantRepairAcceptanceDetail', 'acceptanceCheckForm'],
  action: () => ({ text: 'button.add', run: () => openScreen('plantRepairAcceptanceAdd') }),
})

export const plantRepairSettlement = defineList({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.statement'),
  load: repairYardSettlementInfo.getPageByCondition,
  query: () => ({
    ...commonQuery(),
    ...dateRange,
    deptId: '',
    shipyardId: '',
    statusFlag: '',
    appType: 'app',
  }),
  filters: repairFilters(61),
  panel: () => ({ picks: [yardPick('31')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.plantRepairSettlement.settlementNo', row.settlementNo),
    fieldRow('route.plantRepairSettlement.shipyard', row.shipyardName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('route.plantRepairSettlement.money', row.totalAmount, { ifZero: '--' }),
      fieldRow('route.plantRepairSettlement.makeAdult', row.fillUser, { ifMissing: '' }),
    ),
    fieldRow('route.plantRepairSettlement.makeDate', row.singleDate, { ifMissing: '' }),
  ],
  opens: 'plantRepairSettlementDetail',
})
