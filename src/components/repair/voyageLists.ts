import {
  repairVoyageAcceptanceInfo,
  repairVoyageParityInfo,
  repairVoyageRepairApplyInfo,
  repairVoyageRepairBudgetInfo,
  repairVoyageRepairProjectInfo,
  repairVoyageSettlementInfo,
} from '../../api/repair'
import { ownCompany } from '../../app/account'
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

// The documents of a voyage repair, in the order of the workflow.

const commonQuery = () => ({
  vesselId: '',
  statusFlag: '',
  statusFlagArr: '1',
  searchKeyword: '',
  appType: 'app',
})

export const VoyageRepairApply = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.applicationForm'),
  load: repairVoyageRepairApplyInfo.getPageByCondition,
  // `EnDate` is the server's spelling.
  query: () => ({ ...commonQuery(), deptId: '', hopeRepairStartDate: '', hopeRepairEnDate: '' }),
  filters: repairFilters(1),
  panel: () => ({
    picks: [deptPick()],
    ranges: [
      {
        title: 'route.voyageRepairApply.applicationDate',
        from: 'hopeRepairStartDate',
        to: 'hopeRepairEnDate',
      },
    ],
  }),
  rows: (row) => [
    ...halfRows(
      fieldRow('route.voyageRepairApply.applyNo', row.applicationNo),
      fieldRow('route.shipRepair.dept', row.deptName),
      fieldRow('route.voyageRepairApply.applyUser', row.applyUser),
      fieldRow('route.voyageRepairApply.applicationDate', row.applicationDate),
    ),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
  ],
  opens: 'VoyageRepairApplyDetail',
})

export const VoyageRepairEngineer = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.projectBill'),
  load: repairVoyageRepairProjectInfo.getPageByCondition,
  query: () => ({ ...commonQuery(), ...ownCompany(), searchStartDate: '', searchEndDate: '' }),
  filters: repairFilters(2),
  panel: () => ({ ranges: [{ ...creationDateRange, from: 'searchStartDate', to: 'searchEndDate' }] }),
  rows: (row) => [
    fieldRow('route.voyageRepairEngineer.applicationNo', row.applicationNo),
    ...halfRows(
      fieldRow('route.shipRepair.makeUserName', row.makeUserName),
      fieldRow('route.shipRepair.makeDate', row.makeDate),
    ),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
  ],
  opens: 'VoyageRepairEngineerDetail',
})

export const VoyageRepairParity = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.comparisonBill'),
  load: repairVoyageParityInfo.getPageBy,
  query: () => ({ ...commonQuery(), ...ownCompany(), status: undefined }),
  filters: () => ({
    statusFlagArr: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    status: getRepairStatusOptions(4, ownCompany().compId),
  }),
  rows: (row) =>
    halfRows(
      fieldRow('route.voyageRepairEngineer.applicationNo', row.projectNo),
      fieldRow('route.shipRepair.makeUserName', row.makeUser),
      fieldRow('route.voyageRepairParity.openParityWay', row.openParityWay),
      fieldRow('route.shipRepair.makeDate', row.makeDate),
    ),
  opens: 'VoyageRepairParityDetail',
})

export const VoyageRepairProBudget = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.projectBudgetBill'),
  load: repairVoyageRepairBudgetInfo.getPageByCondition,
  query: () => ({ ...commonQuery(), ...ownCompany(), shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(5),
  panel: () => ({ picks: [yardPick('1')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.voyageRepairEngineerBudget.billNo', row.budgetNo),
    fieldRow('route.voyageRepairQuotation.shipyardName', row.shipyardName),
    ...halfRows(
      fieldRow('route.shipRepair.makeUserName', row.fillName),
      fieldRow('route.shipRepair.makeDate', row.fillDate),
    ),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
  ],
  state: (row) => fieldRow('common.status', byLanguage(row.status, row.statusEn)),
  opens: 'VoyageRepairProBudgetDetail',
})

export const VoyageRepairAcceptance = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.acceptanceReport'),
  load: repairVoyageAcceptanceInfo.getPageByCondition,
  query: () => ({
    ...commonQuery(),
    ...ownCompany(),
    deptId: '',
    shipyardId: '',
    startDate: '',
    endDate: '',
  }),
  filters: repairFilters(7),
  panel: () => ({ picks: [deptPick(), yardPick('2')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.voyageRepairCheck.acceptanceNo', row.acceptanceNo),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
    fieldRow('route.voyageRepairQuotation.shipyardName', row.shipyardName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('route.shipRepair.dept', row.deptName),
      fieldRow('route.shipRepair.makeDate', row.makeDate, { ifMissing: '' }),
    ),
  ],
  opens: 'VoyageRepairAcceptanceDetail',
})

export const VoyageRepairSettlement = defineList({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.statement'),
  load: repairVoyageSettlementInfo.getPageByCondition,
  query: () => ({
    ...commonQuery(),
    ...ownCompany(),
    deptId: '',
    shipyardId: '',
    startDate: '',
    endDate: '',
  }),
  filters: repairFilters(6),
  panel: () => ({ picks: [yardPick('3')], ranges: [creationDateRange] }),
  rows: (row) => [
    fieldRow('route.voyageRepairSettlement.settlementNo', row.settlementNo),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
    fieldRow('route.voyageRepairQuotation.shipyardName', row.shipyardName, { ifMissing: '' }),
    ...halfRows(
      fieldRow('route.voyageRepairSettlement.amount', row.totalAmount, { unit: row.currency, ifZero: '--' }),
      fieldRow('route.shipRepair.makeUserName', row.fillUser, { ifMissing: '' }),
    ),
    fieldRow('route.shipRepair.makeDate', row.singleDate, { ifMissing: '' }),
  ],
  opens: 'VoyageRepairSettlementDetail',
})
