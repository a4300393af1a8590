import {
  repairVoyageAcceptanceInfo,
  repairVoyageParityInfo,
  repairVoyageRepairApplyInfo,
  repairVoyageRepairBudgetInfo,
  repairVoyageRepairProjectInfo,
  repairVoyageSettlementInfo,
} from '../../api/repair'
import { ownCompany } from '../../app/account'
import { byLanguage } from '../../i18n'
import { listOf } from '../common/lists/listOf'
import { fact, halves } from '../common/rows/fields'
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
  title: () => documentTitle('route.voyageRepair', 'route.applicationForm'),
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
      fact('route.voyageRepairApply.applyNo', row.applicationNo),
      fact('route.shipRepair.dept', row.deptName),
      fact('route.voyageRepairApply.applyUser', row.applyUser),
      fact('route.voyageRepairApply.applicationDate', row.applicationDate),
    ),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
  ],
  opens: 'VoyageRepairApplyDetail',
})

export const VoyageRepairEngineer = listOf({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.projectBill'),
  ask: repairVoyageRepairProjectInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), searchStartDate: '', searchEndDate: '' }),
  filters: repairFilters(2),
  panel: () => ({ ranges: [madeRange('searchStartDate', 'searchEndDate')] }),
  rows: (row) => [
    fact('route.voyageRepairEngineer.applicationNo', row.applicationNo),
    ...halves(
      fact('route.shipRepair.makeUserName', row.makeUserName),
      fact('route.shipRepair.makeDate', row.makeDate),
    ),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
  ],
  opens: 'VoyageRepairEngineerDetail',
})

export const VoyageRepairParity = listOf({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.comparisonBill'),
  ask: repairVoyageParityInfo.getPageBy,
  query: () => ({ ...common(), ...ownCompany() }),
  filters: repairFilters(4, { status: 'status' }),
  rows: (row) =>
    halves(
      fact('route.voyageRepairEngineer.applicationNo', row.projectNo),
      fact('route.shipRepair.makeUserName', row.makeUser),
      fact('route.voyageRepairParity.openParityWay', row.openParityWay),
      fact('route.shipRepair.makeDate', row.makeDate),
    ),
  opens: 'VoyageRepairParityDetail',
})

export const VoyageRepairProBudget = listOf({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.projectBudgetBill'),
  ask: repairVoyageRepairBudgetInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(5),
  panel: () => ({ picks: [yardPick('1')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.voyageRepairEngineerBudget.billNo', row.budgetNo),
    fact('route.voyageRepairQuotation.shipyardName', row.shipyardName),
    ...halves(
      fact('route.shipRepair.makeUserName', row.fillName),
      fact('route.shipRepair.makeDate', row.fillDate),
    ),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
  ],
  state: (row) => fact('common.status', byLanguage(row.status, row.statusEn)),
  opens: 'VoyageRepairProBudgetDetail',
})

export const VoyageRepairAcceptance = listOf({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.acceptanceReport'),
  ask: repairVoyageAcceptanceInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), deptId: '', shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(7),
  panel: () => ({ picks: [deptPick(), yardPick('2')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.voyageRepairCheck.acceptanceNo', row.acceptanceNo),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
    fact('route.voyageRepairQuotation.shipyardName', row.shipyardName, { none: '' }),
    ...halves(
      fact('route.shipRepair.dept', row.deptName),
      fact('route.shipRepair.makeDate', row.makeDate, { none: '' }),
    ),
  ],
  opens: 'VoyageRepairAcceptanceDetail',
})

export const VoyageRepairSettlement = listOf({
  ...repairCard,
  title: () => documentTitle('route.voyageRepair', 'route.statement'),
  ask: repairVoyageSettlementInfo.getPageByCondition,
  query: () => ({ ...common(), ...ownCompany(), deptId: '', shipyardId: '', startDate: '', endDate: '' }),
  filters: repairFilters(6),
  panel: () => ({ picks: [yardPick('3')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.voyageRepairSettlement.settlementNo', row.settlementNo),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
    fact('route.voyageRepairQuotation.shipyardName', row.shipyardName, { none: '' }),
    ...halves(
      fact('route.voyageRepairSettlement.amount', row.totalAmount, { unit: row.currency, zero: '--' }),
      fact('route.shipRepair.makeUserName', row.fillUser, { none: '' }),
    ),
    fact('route.shipRepair.makeDate', row.singleDate, { none: '' }),
  ],
  opens: 'VoyageRepairSettlementDetail',
})
