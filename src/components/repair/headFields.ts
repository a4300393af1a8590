/*
 * Describes the heads of repair bills as lists of field descriptors, chosen by repair kind. The
 * small builders tie each label to a key of `RepairHeader`, so a misspelled field fails to
 * compile. A new application has one head for all kinds; saved applications and acceptances have
 * one per kind. Descriptors that several heads need are defined once and reused.
 */
import type { RepairHeader } from '../../api/repair'
import type { HeadField, NumberKey, TextKey } from './billFields'
import type { RepairKind } from './bills'

// The fields in the head of each kind of bill.

type TextField = TextKey<RepairHeader>
/**
 * Covers more than amounts: `applicationDate` is passed to `readonly` with this type, and to
 * `date` as a `TextField`.
 */
type NumberField = NumberKey<RepairHeader>
const readonly = (label: string, field: NumberField): HeadField => ({ type: 'readonly', label, field })
const number = (label: string, field: NumberField): HeadField => ({ type: 'number', label, field })
/**
 * `required` is the message for an empty field, not a flag. Leaving it out makes the field
 * optional.
 */
const text = (label: string, field: TextField, required?: string): HeadField => ({
  type: 'text',
  label,
  field,
  required,
})
const date = (label: string, field: TextField, required?: string): HeadField => ({
  type: 'date',
  label,
  field,
  required,
})

/**
 * The same objects sit in several heads, so changing one in place would change it for each of
 * them.
 */
const ship = readonly('route.shipRepair.vesselName', 'vesselName')
const dept = readonly('部门', 'deptName')
const remark = text('common.remark', 'remark')

/** The head of a new application. Once saved, it can no longer be edited. */
export const newHead: HeadField[] = [
  {
    type: 'ship',
    label: 'route.shipRepair.vesselName',
    field: 'vesselName',
    key: 'vesselId',
    required: '船舶不能为空',
  },
  { type: 'dept', label: '部门', field: 'deptName', key: 'deptId', required: '部门不能为空' },
  text('报修人', 'applyUser', '报修人不能为空'),
  date('报修日期', 'applicationDate', '报修日期不能为空'),
  remark,
]
/**
 * Shared by `zx` and `hx` only. Yard applications keep the person and the date in `producerName`
 * and `singleDate` instead.
 */
const applicationFacts = [
  ship,
  dept,
  readonly('报修人', 'applyUser'),
  readonly('报修日期', 'applicationDate'),
]
/**
 * `remark` is the one text field in these heads; the others are all readonly.
 */
export const applicationHead: Record<RepairKind, HeadField[]> = {
  zx: [...applicationFacts, remark],
  hx: [
    ...applicationFacts,
    readonly('route.voyageRepairApply.applierContacts', 'contactInfo'),
    readonly('route.voyageRepairApply.shipDocks', 'shipDocks'),
    readonly('route.voyageRepairApply.hopeRepairStartDate', 'hopeRepairStartDate'),
    readonly('route.voyageRepairApply.hopeRepairEnDate', 'hopeRepairEnDate'),
    readonly('business.domesticTradeFreight.otherFreight', 'otherAmount'),
    readonly('费用说明', 'costDescription'),
    remark,
  ],
  cx: [
    ship,
    dept,
    readonly('制单人', 'producerName'),
    readonly('制单日期', 'singleDate'),
    readonly('年度', 'applyYear'),
    remark,
  ],
}

const makeDate = date('制单日期', 'makeDate', '制单日期不能为空')
const total = readonly('金额合计', 'spAmount')
/**
 * A function, because voyage bills store the place in `acceptanceAddress` and yard bills in
 * `acceptanceLocation`. `repairEnd` takes its field for the same reason: `actualRepairEnDate` or
 * `actualRepairEndDate`.
 */
const acceptancePlace = (field: TextField) =>
  text('route.voyageRepairCheck.acceptancePlace', field, '验收地点不能为空')
/**
 * Uses the shipyard fields for both kinds of provider, so the service provider of a voyage repair
 * is also kept in `shipyardName` and `shipyardId`. Only the label and the message differ.
 */
const provider = (label: string, required: string): HeadField => ({
  type: 'provider',
  label,
  field: 'shipyardName',
  key: 'shipyardId',
  required,
})
const repairStart = date('route.voyageRepairCheck.actualRepairStartDate', 'actualRepairStartDate')
const repairEnd = (field: TextField) => date('route.voyageRepairCheck.actualRepairEndDate', field)

/**
 * Unlike the application heads, these have fields to fill in. The total is readonly for `zx` and
 * `hx`, even though other costs can be entered for `hx`; the `cx` head has no total but asks for
 * the winning bid.
 */
export const acceptanceHead: Record<RepairKind, HeadField[]> = {
  zx: [ship, dept, readonly('报修人', 'applyUser'), total, makeDate, remark],
  hx: [
    ship,
    dept,
    acceptancePlace('acceptanceAddress'),
    makeDate,
    provider('服务商', '服务商不能为空'),
    repairStart,
    repairEnd('actualRepairEnDate'),
    number('business.domesticTradeFreight.otherFreight', 'otherAmount'),
    text('费用说明', 'costDescription'),
    total,
    remark,
  ],
  cx: [
    ship,
    dept,
    text('route.plantRepairproject.projectName', 'projectName'),
    makeDate,
    provider('修船厂', '修船厂不能为空'),
    repairStart,
    repairEnd('actualRepairEndDate'),
    acceptancePlace('acceptanceLocation'),
    number('中标价格', 'bidWinningPrice'),
    date('实际进厂日期', 'actualArrivalDate'),
    date('实际出厂日期', 'actualManufactureDate'),
    date('实际进坞日期', 'actualDockingDate'),
    date('实际出坞日期', 'actualDockingOutDate'),
    number('用水量', 'waterConsumption'),
    number('用电量', 'electricityConsumption'),
    text('恶劣天气记录', 'badWeatherRecords'),
    remark,
  ],
}
