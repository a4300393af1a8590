import type { RepairRow } from '../../api/repair'
import { ownCompany } from '../../app/account'
import {
  getRepairHandleOptions,
  getRepairStatusOptions,
  getShipDeptOptions,
  getShipyardOptions,
  getUserVesselOptions,
} from '../../app/options'
import { t } from '../../i18n'
import type { PanelPick } from '../common/lists/FilterPanel.vue'
import { stateRow } from '../common/rows/fields'

// What the lists of the documents of a repair have in common, on a voyage and in a yard.

/** What a document is called: a repair on a voyage and one in a yard have the same kinds. */
export const documentTitle = (chain: 'route.voyageRepair' | 'route.plantRepair', document: string) =>
  t(chain) + t(document)

/** Whose turn it is, the ship and the state. The kind of the list tells which states there are. */
export const repairFilters =
  (kind: number, { handling = 'statusFlagArr', status = 'statusFlag' } = {}) =>
  () => ({
    [handling]: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    [status]: getRepairStatusOptions(kind, ownCompany().compId),
  })

export const deptPick = (): PanelPick => ({
  title: 'route.shipRepair.dept',
  field: 'deptId',
  options: getShipDeptOptions(),
})
/** The shipyards that the documents of a list name, by the kind of the list. */
export const yardPick = (kind: string): PanelPick => ({
  title: 'route.voyageRepairQuotation.shipyardName',
  field: 'shipyardId',
  options: getShipyardOptions(kind),
})
export const madeRange = (from = 'startDate', to = 'endDate') => ({
  title: 'route.shipRepair.makeDate',
  from,
  to,
})

/** What every card shows alike. */
export const repairCard = {
  heading: (row: RepairRow) => row.vesselName,
  state: (row: RepairRow) => ({ ...stateRow('common.status', row), ifMissing: '' }),
}
