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
import { figureOf, sumOf, twoDecimals } from '../../utils/money'
import { loadOptions, type OptionItem, option } from '../../utils/options'
import type { Total } from '../common/frames/TotalList.vue'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { useLookup } from '../common/rows/useLookup'

// What the bills of the stores have in common.

/** A receipt or a count, whether of spare parts or of materials. */
export type Bill = SupplyBillRecord<ReceiptInfo & StockCheckInfo, BillGroup>
export type BillGroup = Omit<SpareDeviceGroup & MaterialTypeGroup, 'details'> & {
  details?: BillLine[] | null
}
export type BillLine = SpareLine & MaterialLine

/** The parts of a bill, whatever device they are for. */
export const linesIn = (groups?: SpareDeviceGroup[] | null) =>
  rowsOf(groups).flatMap((group) => rowsOf(group.details))
/** The place of a stored part as it is sent: its ids in one text, also where they came as a list. */
export const placeOf = ({ locationId }: SpareLine) => locationId && String(locationId)

/** The state of a bill: that of its approval while there is one. */
export const stateOf = (info: BillState) =>
  byLanguage(info.approveStatus, info.approveStatusEn) || byLanguage(info.statusName, info.statusNameEn)

/**
 * Whether a bill has no approvals to show. An application is given the tab already while its first approver has it.
 */
export const useUnaudited = (info: () => (SpareApplicationInfo & StockCheckInfo) | null | undefined) =>
  useLookup(
    () => info() ?? undefined,
    async ({ workFlowId, applId, checkId, firstAuditFlag }) => {
      const businessKey = applId ?? checkId
      if (!workFlowId || !businessKey || Number(firstAuditFlag)) return false
      // The tab says itself that its history was refused.
      const answer = await workflowHistory
        .taskHistories({ workflowId: workFlowId, businessKey })
        .catch(() => undefined)
      return answer && !answer.data?.length
    },
  )

/** What the spare parts of one device stand under. */
export const deviceRows = (group: SpareDeviceGroup): FieldRow[] =>
  halfRows(
    fieldRow('cg.cgsparedetail.devicename', group.deviceName),
    fieldRow('cg.cgsparedetail.devicemodel', group.deviceModel),
    fieldRow('cg.cgsparedetail.leavefaccode', group.leaveFacCode),
    fieldRow('cg.cgsparedetail.manufacturer', group.manufacturer),
  )

/** The same in a form, where the device names its group. */
export const formDeviceRows = (group: SpareDeviceGroup): FieldRow[] => [
  fieldRow('bj.deviceManagement.deviceName', group.deviceName),
  ...halfRows(
    fieldRow('bj.deviceManagement.deviceModel', group.deviceModel),
    fieldRow('bj.deviceManagement.manufacturer', group.manufacturer),
    fieldRow('bj.deviceManagement.leaveFacCode', group.leaveFacCode),
  ),
]

/** What the lines of a bill come to. One without a quantity or a price adds nothing. */
export function amountOf(
  groups: SpareDeviceGroup[] | null | undefined,
  quantity: 'applQuantity' | 'inStoreQuantity',
  price: 'applyUnitPrice' | 'unitPrice',
): Total {
  return {
    title: 'route.plantRepairSettlement.amountTotal',
    value: twoDecimals(
      sumOf(linesIn(groups).map((line) => figureOf(line[quantity]) * figureOf(line[price]))),
    ),
    unit: currentUser().company?.organizationMonetaryValue,
  }
}

/** The company's units of measurement, and the one that a line is counted in. */
export const getUnitOptions = () =>
  loadOptions(
    () => customDropDown.customDropDown({ ...ownCompany(), constCode: 'MEASUREMENT_UNIT' }),
    ({ constKey, constValue }) => option(constValue, constKey),
  )
export const unitOf = (
  { measurementUnitId, measurementUnit }: Pick<SpareLine, 'measurementUnitId' | 'measurementUnit'>,
  units: OptionItem[],
) => units.find((unit) => String(unit.value) === String(measurementUnitId))?.text ?? measurementUnit
