import {
  repairVoyageAcceptanceInfo,
  repairVoyageParityInfo,
  repairVoyageRepairApplyInfo,
  repairVoyageRepairBudgetInfo,
  repairVoyageRepairProjectInfo,
  repairVoyageSettlementInfo,
} from '../../api/repair'
import { byLanguage } from '../../i18n'
import { ownCompany } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, sent, some } from '../common/rows/fields'
import { deptPick, documentTitle, madeRange, repairCard, repairFilters, yardPick } from './repairLists'

// The documents of a repair on a voyage, from the ship's application to the shipyard's statement.

/** What every list asks for. */
const common = () => ({
  vesselId: '',
  statusFlag: '',
  statusFlagArr: '1',
  searchKeyword: '',
  appType: 'app',
})

export const VoyageRepairApply = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'applicationForm'),
  ask: repairVoyageRepairApplyInfo.getPageByCondition,
  // The server spells the end of the range so.
  query: () => ({ ...common(), deptId: '', hopeRepairStartDate: '', hopeRepairEnDate: '' }),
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
    ...halves(
      { label: 'route.voyageRepairApply.applyNo', value: row.applicationNo },
      { label: 'route.shipRepair.dept', value: row.deptName },
      { label: 'route.voyageRepairApply.applyUser', value: row.applyUser },
      { label: 'route.voyageRepairApply.applicationDate', value: row.applicationDate },
    ),
    sent('route.voyageRepairApply.project', row.project),
  ],
  opens: 'VoyageRepairApplyDetail',
})

export const VoyageRepairEngineer = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'projectBill'),
  ask: repairVoyageRepairProjectInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), searchStartDate: '', searchEndDate: '' }),
  filters: repairFilters(2),
  panel: () => ({ ranges: [madeRange('searchStartDate', 'searchEndDate')] }),
  rows: (row) => [
    { label: 'route.voyageRepairEngineer.applicationNo', value: row.applicationNo },
    ...halves(
      { label: 'route.shipRepair.makeUserName', value: row.makeUserName },
      { label: 'route.shipRepair.makeDate', value: row.makeDate },
    ),
    sent('route.voyageRepairApply.project', row.project),
  ],
  opens: 'VoyageRepairEngineerDetail',
})

export const VoyageRepairParity = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'comparisonBill'),
  ask: repairVoyageParityInfo.getPageBy,
  query: () => ({ ...common(), ...ownCompany() }),
  filters: repairFilters(4, { status: 'status' }),
  rows: (row) =>
    halves(
      { label: 'route.voyageRepairEngineer.applicationNo', value: row.projectNo },
      { label: 'route.shipRepair.makeUserName', value: row.makeUser },
      { label: 'route.voyageRepairParity.openParityWay', value: row.openParityWay },
      { label: 'route.shipRepair.makeDate', value: row.makeDate },
    ),
  opens: 'VoyageRepairParityDetail',
})

export const VoyageRepairProBudget = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'projectBudgetBill'),
  ask: repairVoyageRepairBudgetInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(5),
  panel: () => ({ picks: [yardPick('1')], ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.voyageRepairEngineerBudget.billNo', value: row.budgetNo },
    { label: 'route.voyageRepairQuotation.shipyardName', value: row.shipyardName },
    ...halves(
      { label: 'route.shipRepair.makeUserName', value: row.fillName },
      { label: 'route.shipRepair.makeDate', value: row.fillDate },
    ),
    sent('route.voyageRepairApply.project', row.project),
  ],
  state: (row) => ({ label: 'common.status', value: byLanguage(row.status, row.statusEn) }),
  opens: 'VoyageRepairProBudgetDetail',
})

export const VoyageRepairAcceptance = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'acceptanceReport'),
  ask: repairVoyageAcceptanceInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), deptId: '', shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(7),
  panel: () => ({ picks: [deptPick(), yardPick('2')], ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.voyageRepairCheck.acceptanceNo', value: row.acceptanceNo },
    sent('route.voyageRepairApply.project', row.project),
    sent('route.voyageRepairQuotation.shipyardName', row.shipyardName),
    ...halves(
      { label: 'route.shipRepair.dept', value: row.deptName },
      sent('route.shipRepair.makeDate', row.makeDate),
    ),
  ],
  opens: 'VoyageRepairAcceptanceDetail',
})

export const VoyageRepairSettlement = listOf({
  ...repairCard,
  title: () => documentTitle('voyageRepair', 'statement'),
  ask: repairVoyageSettlementInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), deptId: '', shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(6),
  panel: () => ({ picks: [yardPick('3')], ranges: [madeRange()] }),
  rows: (row) => [
    { label: 'route.voyageRepairSettlement.settlementNo', value: row.settlementNo },
    sent('route.voyageRepairApply.project', row.project),
    sent('route.voyageRepairQuotation.shipyardName', row.shipyardName),
    ...halves(
      { label: 'route.voyageRepairSettlement.amount', value: some(row.totalAmount), unit: row.currency },
      sent('route.shipRepair.makeUserName', row.fillUser),
    ),
    sent('route.shipRepair.makeDate', row.singleDate),
  ],
  opens: 'VoyageRepairSettlementDetail',
})
