/*
 * Builds the home menus of voyage and yard repairs from tables that list one document per line.
 * `chainMenu` turns each line into a cell of `RoleMenu`, placed under the given node of
 * `repairManager`. The cells keep the order of the table.
 */
import { defineComponent, h } from 'vue'
import type { RouteName } from '../../routes'
import RoleMenu from '../common/frames/RoleMenu.vue'
import { documentTitle } from './repairLists'

/**
 * Document and code are both plain strings, so the compiler won't notice if they are swapped; only
 * `opens` is checked against the known routes.
 */
type MenuEntries = [document: string, opens: RouteName, code: string][]

/** The menu of a repair's documents, in the order of the workflow. */
const chainMenu = (chain: 'route.voyageRepair' | 'route.plantRepair', node: string, entries: MenuEntries) =>
  defineComponent({
    // The titles are worked out on each render, not once when the module loads.
    render: () =>
      h(RoleMenu, {
        title: chain,
        cells: entries.map(([document, opens, code]) => ({
          at: ['repairManager', node],
          code,
          title: documentTitle(chain, document),
          opens,
        })),
      }),
  })

export const VoyageRepairHome = chainMenu('route.voyageRepair', 'VoyageRepair', [
  ['route.applicationForm', 'VoyageRepairApply', 'RepairVoyageAppl'],
  ['route.projectBill', 'VoyageRepairEngineer', 'RepairVoyageProject'],
  ['route.quotation', 'VoyageRepairQuotation', 'RepairVoyageOfferInfo'],
  ['route.comparisonBill', 'VoyageRepairParity', 'RepairVoyageParityInfo'],
  ['route.projectBudgetBill', 'VoyageRepairProBudget', 'RepairVoyageBudget'],
  ['route.acceptanceReport', 'VoyageRepairAcceptance', 'RepairVoyageAcceptance'],
  ['route.statement', 'VoyageRepairSettlement', 'RepairVoyageSettlement'],
])

/**
 * The codes differ in the case of their first letter and must keep it: `repairYardApplyInfo` and
 * `repairYardAcceptance` are spelled just like the first part of the rights in the stage rules.
 */
export const PlantRepairHome = chainMenu('route.plantRepair', 'repairYard', [
  ['route.applicationForm', 'plantRepairApply', 'repairYardApplyInfo'],
  ['route.projectBill', 'plantRepairProject', 'repairYardProject'],
  ['route.quotation', 'plantRepairQuotation', 'RepairYardOfferInfo'],
  ['route.comparisonBill', 'plantRepairParity', 'RepairYardParityInfo'],
  ['route.projectBudgetBill', 'plantRepairProBudget', 'repairYardBudget'],
  ['route.acceptanceReport', 'plantRepairAcceptance', 'repairYardAcceptance'],
  ['route.statement', 'plantRepairSettlement', 'RepairYardSettlement'],
])
