import { workflowHistory } from '../../api/approval'
import { rowsOf } from '../../api/request'
import { customDropDown } from '../../api/shared'
import type {
  BillState,
  MaterialLine,
  MaterialTypeGroup,
  ReceiptInfo,
  SpareApplicationInfo,
  SpareDeviceGroup,
  SpareLine,
  StockCheckInfo,
  SupplyBillRecord,
} from '../../api/spares'
import { currentUser, ownCompany } from '../../app/account'
import { byLanguage } from '../../i18n'
import { sumOf, toNumber, twoDecimals } from '../../utils/money'
import { loadOptions, type OptionItem, option } from '../../utils/options'
import type { Total } from '../common/frames/TotalList.vue'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { useLookup } from '../common/rows/useLookup'

// Shared by all documents of spare parts and materials.

/** A receipt or a stock check, of spare parts or materials. */
export type Bill = SupplyBillRecord<ReceiptInfo & StockCheckInfo, BillGroup>
export type BillGroup = Omit<SpareDeviceGroup & MaterialTypeGroup, 'details'> & {
  details?: BillLine[] | null
}
export type BillLine = SpareLine & MaterialLine

/** The lines of all groups. */
export const linesIn = (groups?: SpareDeviceGroup[] | null) =>
  rowsOf(groups).flatMap((group) => rowsOf(group.details))
/** The ids of the storage location as one text, which the server expects. It may have sent them as a list. */
export const locationIdOf = ({ locationId }: SpareLine) => locationId && String(locationId)

/** The approval status, or else the status of the document itself. */
export const stateOf = (info: BillState) =>
  byLanguage(info.approveStatus, info.approveStatusEn) || byLanguage(info.statusName, info.statusNameEn)

/**
 * Whether a document has no approvals yet, so that the tab with its approval history is hidden. An application with its
 * first approver already shows the tab.
 */
export const useIsUnaudited = (info: () => (SpareApplicationInfo & StockCheckInfo) | null | undefined) =>
  useLookup(
    () => info() ?? undefined,
    async ({ workFlowId, applId, checkId, firstAuditFlag }) => {
      const businessKey = applId ?? checkId
      if (!workFlowId || !businessKey || Number(firstAuditFlag)) return false
      // After a failure the tab is shown: it loads the history itself and shows the error.
      const answer = await workflowHistory
        .taskHistories({ workflowId: workFlowId, businessKey })
        .catch(() => undefined)
      return answer && !answer.data?.length
    },
  )

export const deviceRows = (group: SpareDeviceGroup): FieldRow[] =>
  halfRows(
    fieldRow('cg.cgsparedetail.devicename', group.deviceName),
    fieldRow('cg.cgsparedetail.devicemodel', group.deviceModel),
    fieldRow('cg.cgsparedetail.leavefaccode', group.leaveFacCode),
    fieldRow('cg.cgsparedetail.manufacturer', group.manufacturer),
  )

/** For `FormLines`, whose first row is the heading. */
export const formDeviceRows = (group: SpareDeviceGroup): FieldRow[] => [
  fieldRow('bj.deviceManagement.deviceName', group.deviceName),
  ...halfRows(
    fieldRow('bj.deviceManagement.deviceModel', group.deviceModel),
    fieldRow('bj.deviceManagement.manufacturer', group.manufacturer),
    fieldRow('bj.deviceManagement.leaveFacCode', group.leaveFacCode),
  ),
]

/** The total of a document. Lines without a quantity or a price add nothing. */
export function totalOf(
  groups: SpareDeviceGroup[] | null | undefined,
  quantity: 'applQuantity' | 'inStoreQuantity',
  price: 'applyUnitPrice' | 'unitPrice',
): Total {
  return {
    title: 'route.plantRepairSettlement.amountTotal',
    value: twoDecimals(
      sumOf(linesIn(groups).map((line) => toNumber(line[quantity]) * toNumber(line[price]))),
    ),
    unit: currentUser().company?.organizationMonetaryValue,
  }
}

export const getUnitOptions = () =>
  loadOptions(
    () => customDropDown.customDropDown({ ...ownCompany(), constCode: 'MEASUREMENT_UNIT' }),
    ({ constKey, constValue }) => option(constValue, constKey),
  )
export const unitOf = (
  { measurementUnitId, measurementUnit }: Pick<SpareLine, 'measurementUnitId' | 'measurementUnit'>,
  units: OptionItem[],
) => units.find((unit) => String(unit.value) === String(measurementUnitId))?.text ?? measurementUnit
