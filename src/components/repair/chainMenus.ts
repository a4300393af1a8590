import { defineComponent, h } from 'vue'
import type { RouteName } from '../../routes'
import RoleMenu from '../common/frames/RoleMenu.vue'
import { documentTitle } from './repairLists'

type Ways = [document: string, opens: RouteName, code: string][]

/** The menu of the documents of a repair, in the order in which they follow each other. */
const chainMenu = (chain: 'voyageRepair' | 'plantRepair', node: string, ways: Ways) =>
  defineComponent({
    render: () =>
      h(RoleMenu, {
        title: `route.${chain}`,
        cells: ways.map(([document, opens, code]) => ({
          at: ['repairManager', node],
          code,
          title: documentTitle(chain, document),
          opens,
        })),
      }),
  })

export const VoyageRepairHome = chainMenu('voyageRepair', 'VoyageRepair', [
  ['applicationForm', 'VoyageRepairApply', 'RepairVoyageAppl'],
  ['projectBill', 'VoyageRepairEngineer', 'RepairVoyageProject'],
  ['quotation', 'VoyageRepairQuotation', 'RepairVoyageOfferInfo'],
  ['comparisonBill', 'VoyageRepairParity', 'RepairVoyageParityInfo'],
  ['projectBudgetBill', 'VoyageRepairProBudget', 'RepairVoyageBudget'],
  ['acceptanceReport', 'VoyageRepairAcceptance', 'RepairVoyageAcceptance'],
  ['statement', 'VoyageRepairSettlement', 'RepairVoyageSettlement'],
])

export const PlantRepairHome = chainMenu('plantRepair', 'repairYard', [
  ['applicationForm', 'plantRepairApply', 'repairYardApplyInfo'],
  ['projectBill', 'plantRepairProject', 'repairYardProject'],
  ['quotation', 'plantRepairQuotation', 'RepairYardOfferInfo'],
  ['comparisonBill', 'plantRepairParity', 'RepairYardParityInfo'],
  ['projectBudgetBill', 'plantRepairProBudget', 'repairYardBudget'],
  ['acceptanceReport', 'plantRepairAcceptance', 'repairYardAcceptance'],
  ['statement', 'plantRepairSettlement', 'RepairYardSettlement'],
])
