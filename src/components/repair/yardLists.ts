import {
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardBudgetInfo,
  repairYardParityInfo,
  repairYardProjectInfo,
  repairYardSettlementInfo,
} from '../../api/repair'
import { ownCompany } from '../../app/account'
import { open } from '../../app/visits'
import { byLanguage } from '../../i18n'
import { listOf } from '../common/lists/listOf'
import { fact, halves } from '../common/rows/fields'
import { deptPick, documentTitle, madeRange, repairCard, repairFilters, yardPick } from './repairLists'

// The documents of a repair in a yard. The server spells one field of the order in two ways.

/** What every list asks for, but that of the applications. */
const common = () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: '', searchKeyword: '' })
/** The days of the documents, for the lists that are filtered by them. */
const dated = { startDate: '', endDate: '' }

export const plantRepairApply = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.applicationForm'),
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
    fact('route.plantRepairApply.applyNo', row.applicationNo),
    ...halves(
      fact('route.plantRepairApply.deptName', row.deptName),
      fact('route.plantRepairApply.year', row.applyYear),
      fact('route.plantRepairApply.makeAdult', row.producerName),
      fact('route.plantRepairApply.makeDate', row.singleDate),
    ),
  ],
  opens: 'plantRepairApplyDetail',
})

export const plantRepairProject = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.projectBill'),
  ask: repairYardProjectInfo.getPageByCondition,
  query: () => ({ ...common(), ...dated, statusFlag: '', orderColunm: '', appType: 'app' }),
  filters: repairFilters(21),
  panel: () => ({ ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.plantRepairproject.projectNo', row.projectNo),
    fact('route.plantRepairproject.year', row.applyYear),
    ...halves(
      fact('route.plantRepairproject.makeAdult', row.producerName),
      fact('route.plantRepairproject.makeDate', row.singleDate),
    ),
    fact('route.plantRepairproject.projectName', row.projectName),
  ],
  opens: 'plantRepairProjectDetail',
})

export const plantRepairParity = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.comparisonBill'),
  ask: repairYardParityInfo.getPageBy,
  query: () => ({ ...common(), status: '', shipyardId: '', orderColunm: '', appType: 'app' }),
  filters: repairFilters(41, { status: 'status' }),
  rows: (row) => [
    fact('route.plantRepairParity.projectNo', row.projectNo),
    fact('route.plantRepairParity.priceComparisonForm', row.openParityWay),
    ...halves(
      fact('route.plantRepairParity.makeAdult', row.makeUser),
      fact('route.plantRepairParity.makeDate', row.makeDate),
    ),
  ],
  opens: 'plantRepairParityDetail',
})

export const plantRepairProBudget = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.projectBudgetBill'),
  ask: repairYardBudgetInfo.getPageByCondition,
  query: () => ({ ...common(), ...dated, shipyardId: '', statusFlag: '' }),
  filters: repairFilters(51),
  panel: () => ({ picks: [yardPick('11')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.plantRepairProBudget.ProBudgetNo', row.budgetNo),
    fact('route.plantRepairProBudget.shipyard', row.shipyardName),
    ...halves(
      fact('route.plantRepairProBudget.makeAdult', row.manager),
      fact('route.plantRepairProBudget.makeDate', row.singleDate),
    ),
    fact('route.plantRepairProBudget.projectName', row.projectName, { none: '' }),
  ],
  state: (row) => fact('common.status', byLanguage(row.status, row.statusEn)),
  opens: 'plantRepairProBudgetDetail',
})

/** The way to a new inspection report stands here as well. */
export const plantRepairAcceptance = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.acceptanceReport'),
  ask: repairYardAcceptanceInfo.getPageByCondition,
  query: () => ({
    ...common(),
    ...dated,
    statusFlag: '',
    orderColunm: '',
    order: '',
    shipyardId: '',
    deptId: '',
    appType: 'app',
  }),
  filters: repairFilters(71),
  panel: () => ({ picks: [deptPick(), yardPick('21')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.plantRepairCheck.acceptanceNo', row.acceptanceNo),
    fact('route.plantRepairCheck.projectName', row.projectName, { none: '' }),
    fact('route.plantRepairCheck.shipyard', row.shipyardName, { none: '' }),
    ...halves(
      fact('route.plantRepairCheck.dept', row.deptName),
      fact('route.plantRepairCheck.makeDate', row.createDate?.slice(0, 10)),
    ),
  ],
  opens: 'plantRepairAcceptanceDetail',
  keptFor: ['plantRepairAcceptanceDetail', 'acceptanceCheckForm'],
  action: () => ({ text: 'button.add', run: () => open('plantRepairAcceptanceAdd') }),
})

export const plantRepairSettlement = listOf({
  ...repairCard,
  title: () => documentTitle('route.plantRepair', 'route.statement'),
  ask: repairYardSettlementInfo.getPageByCondition,
  query: () => ({ ...common(), ...dated, deptId: '', shipyardId: '', statusFlag: '', appType: 'app' }),
  filters: repairFilters(61),
  panel: () => ({ picks: [yardPick('31')], ranges: [madeRange()] }),
  rows: (row) => [
    fact('route.plantRepairSettlement.settlementNo', row.settlementNo),
    fact('route.plantRepairSettlement.shipyard', row.shipyardName, { none: '' }),
    ...halves(
      fact('route.plantRepairSettlement.money', row.totalAmount, { zero: '--' }),
      fact('route.plantRepairSettlement.makeAdult', row.fillUser, { none: '' }),
    ),
    fact('route.plantRepairSettlement.makeDate', row.singleDate, { none: '' }),
  ],
  opens: 'plantRepairSettlementDetail',
})
