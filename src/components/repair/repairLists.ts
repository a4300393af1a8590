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
import type { PanelPick, PanelRange } from '../common/lists/FilterPanel.vue'
import { stateRow } from '../common/rows/fields'

// Shared by the document lists of voyage repairs and yard repairs.

/** For example "Yard repair" + "Quotation": both kinds of repair have the same documents. */
export const documentTitle = (repair: 'route.voyageRepair' | 'route.plantRepair', document: string) =>
  t(repair) + t(document)

/** `kind` determines which states the server offers. */
export const repairFilters = (kind: number) => () => ({
  statusFlagArr: getRepairHandleOptions(),
  vesselId: getUserVesselOptions(),
  statusFlag: getRepairStatusOptions(kind, ownCompany().compId),
})

export const deptPick = (): PanelPick<'deptId'> => ({
  title: 'route.shipRepair.dept',
  field: 'deptId',
  options: getShipDeptOptions(),
})
/** `kind` selects the documents whose shipyards are offered. */
export const yardPick = (kind: string): PanelPick<'shipyardId'> => ({
  title: 'route.voyageRepairQuotation.shipyardName',
  field: 'shipyardId',
  options: getShipyardOptions(kind),
})
export const creationDateRange: PanelRange<'startDate' | 'endDate'> = {
  title: 'route.shipRepair.makeDate',
  from: 'startDate',
  to: 'endDate',
}

export const repairCard = {
  heading: (row: RepairRow) => row.vesselName,
  state: (row: RepairRow) => ({ ...stateRow('common.status', row), ifMissing: '' }),
}
