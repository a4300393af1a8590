import { defineComponent, h } from 'vue'
import type { RouteName } from '../../routes'
import RoleMenu from '../common/frames/RoleMenu.vue'
import { documentTitle } from './repairLists'

type MenuEntries = [document: string, opens: RouteName, code: string][]

/** The menu of all documents of a voyage or yard repair, in the order of the workflow. */
const workflowMenu = (
  repair: 'route.voyageRepair' | 'route.plantRepair',
  node: string,
  entries: MenuEntries,
) =>
  defineComponent({
    render: () =>
      h(RoleMenu, {
        title: repair,
        cells: entries.map(([document, opens, code]) => ({
          path: ['repairManager', node],
          code,
          title: documentTitle(repair, document),
          opens,
        })),
      }),
  })

export const VoyageRepairHome = workflowMenu('route.voyageRepair', 'VoyageRepair', [
  ['route.applicationForm', 'VoyageRepairApply', 'RepairVoyageAppl'],
  ['route.projectBill', 'VoyageRepairEngineer', 'RepairVoyageProject'],
  ['route.quotation', 'VoyageRepairQuotation', 'RepairVoyageOfferInfo'],
  ['route.comparisonBill', 'VoyageRepairParity', 'RepairVoyageParityInfo'],
  ['route.projectBudgetBill', 'VoyageRepairProBudget', 'RepairVoyageBudget'],
  ['route.acceptanceReport', 'VoyageRepairAcceptance', 'RepairVoyageAcceptance'],
  ['route.statement', 'VoyageRepairSettlement', 'RepairVoyageSettlement'],
])

export const PlantRepairHome = workflowMenu('route.plantRepair', 'repairYard', [
  ['route.applicationForm', 'plantRepairApply', 'repairYardApplyInfo'],
  ['route.projectBill', 'plantRepairProject', 'repairYardProject'],
  ['route.quotation', 'plantRepairQuotation', 'RepairYardOfferInfo'],
  ['route.comparisonBill', 'plantRepairParity', 'RepairYardParityInfo'],
  ['route.projectBudgetBill', 'plantRepairProBudget', 'repairYardBudget'],
  ['route.acceptanceReport', 'plantRepairAcceptance', 'repairYardAcceptance'],
  ['route.statement', 'plantRepairSettlement', 'RepairYardSettlement'],
])
