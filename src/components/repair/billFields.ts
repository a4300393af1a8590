import type { RepairKind } from './bills'

/** How a field is filled in. The names of lists stand for a choice from them. */
export type Entry =
  | 'text'
  | 'number'
  | 'date'
  | 'ship'
  | 'dept'
  | 'provider'
  | 'projectType'
  | 'unit'
  | 'completion'
  | 'device'
  | 'spares'
  | 'files'
  | 'shown'

export interface BillField {
  label: string
  entry: Entry
  /** Where the record holds it, and where it holds the key of what was chosen. */
  field: string
  key?: string
  /** What the user is told when it is empty; without it that doesn't matter. */
  missing?: string
}

const field = (label: string, entry: Entry, missing?: string) => ({ label, entry, missing })

/** All that can be said about a thing to repair. */
const facts = {
  name: field('route.voyageRepairApply.project', 'text', '工程项目名称不能为空'),
  project: field('route.voyageRepairApply.project', 'text', '工程项目不能为空'),
  specification: field('修理说明规格', 'text'),
  instructions: field('route.voyageRepairApply.repairSpecifications', 'text'),
  projectType: field('工程类别', 'projectType', '工程类别不能为空'),
  unit: field('route.voyageRepairApply.unit', 'unit', '单位不能为空'),
  quantity: field('route.voyageRepairCheck.actualQuantity', 'number', '实际数量不能为空'),
  planned: field('route.voyageRepairApply.quantity', 'number'),
  lastRepair: field('上次修理日期', 'date'),
  completion: field('route.voyageRepairCheck.finishStatus', 'completion', '完工状态不能为空'),
  completed: field('route.voyageRepairCheck.finishDate', 'date', '完工日期不能为空'),
  accepted: field('route.voyageRepairCheck.acceptanceDate', 'date', '验收日期不能为空'),
  acceptedBy: field('route.voyageRepairCheck.acceptancePerson', 'text', '验收人不能为空'),
  device: field('设备名称', 'device', '设备不能为空'),
  dept: field('部门', 'shown'),
  spares: field('wb.report.consumableSpare', 'spares'),
  spareCost: field('备件费用（元）', 'number'),
  remark: field('common.remark', 'text'),
  files: field('wb.common.file', 'files'),
  filesBefore: field('修理前附件', 'files'),
  filesAfter: field('修理后附件', 'files'),
}
type Fact = keyof typeof facts
/** Where a kind of bill holds each of them, in the order in which they stand: a choice has a text and a key. */
type Names = Partial<Record<Fact, string | [text: string, key: string]>>

const fieldsOf = (names: Names): BillField[] =>
  Object.entries(names).map(([fact, name]) => {
    const [held, key] = [name].flat()
    return { ...facts[fact as Fact], field: held, key }
  })
/** The fields of the first level, and those of the two below it. */
const levels = (first: Names, below: Names) => [fieldsOf(first), fieldsOf(below), fieldsOf(below)]
export type Levels = ReturnType<typeof levels>

const below: Names = {
  project: 'project',
  specification: 'repairSpecifications',
  unit: ['unit', 'unitId'],
  quantity: 'quantity',
  remark: 'itemRemark',
  files: 'appendixFlag',
}
/** Nothing has to be filled in before a repair is applied for. */
const optional = (fields: Levels) =>
  fields.map((level) => level.map((one) => ({ ...one, missing: undefined })))

export const applicationFields: Record<RepairKind, Levels> = {
  zx: optional(
    levels(
      {
        project: 'projectName',
        specification: 'specification',
        projectType: ['projectType', 'projectTypeId'],
        unit: ['unitValue', 'unitKey'],
        quantity: 'repairNum',
        lastRepair: 'lastRepairDate',
        spares: 'spDetails',
        spareCost: 'spCost',
        remark: 'remark',
        files: 'appendixIds',
      },
      below,
    ),
  ),
  hx: optional(
    levels(
      {
        project: 'project',
        specification: 'repairSpecifications',
        projectType: ['projectType', 'projectTypeId'],
        unit: ['unit', 'unitId'],
        quantity: 'quantity',
        spares: 'spDetails',
        spareCost: 'spCost',
        remark: 'itemRemark',
        files: 'appendixFlag',
      },
      below,
    ),
  ),
  cx: optional(levels({ project: 'project', device: ['deviceName', 'deviceId'] }, below)),
}

/** A yard is told of its work like this. */
export const projectFields = optional(
  levels(
    { project: 'project', dept: 'deptName', device: ['deviceName', 'deviceId'] },
    {
      project: 'project',
      instructions: 'repairSpecifications',
      unit: ['unit', 'unitId'],
      planned: 'quantity',
      remark: 'itemRemark',
      filesBefore: 'appendixFlag',
    },
  ),
)

const acceptedBelow: Names = {
  project: 'projectName',
  specification: 'specification',
  projectType: ['projectType', 'projectTypeId'],
  unit: ['unitValue', 'unitKey'],
  quantity: 'repairNum',
  completion: ['completionStatus', 'completionStatusId'],
  completed: 'completionDate',
  accepted: 'acceptDate',
  acceptedBy: 'acceptUserName',
  spares: 'spDetails',
  spareCost: 'spCost',
  remark: 'remark',
  filesBefore: 'appendixIds',
  filesAfter: 'repairAppendixIds',
}
const { project, ...accepted } = acceptedBelow

export const acceptanceFields: Record<RepairKind, Levels> = {
  zx: levels({ name: project, ...accepted }, acceptedBelow),
  hx: levels(
    {
      name: 'project',
      specification: 'repairSpecifications',
      projectType: ['projectType', 'projectTypeId'],
      unit: ['unit', 'unitId'],
      quantity: 'actualQuantity',
      completion: ['completionState', 'completionStateId'],
      completed: 'completionDate',
      accepted: 'acceptDate',
      acceptedBy: 'acceptanceUser',
      spares: 'spDetails',
      spareCost: 'spCost',
      remark: 'remark',
      filesBefore: 'appendixFlag',
      filesAfter: 'repairAppendixIds',
    },
    acceptedBelow,
  ),
  cx: levels(
    { project: 'projectName', device: ['deviceName', 'deviceId'] },
    {
      project: 'projectName',
      specification: 'repairSpecifications',
      unit: ['unit', 'unitId'],
      quantity: 'quantity',
      completion: ['completionState', 'completionStateId'],
      completed: 'completionDate',
      accepted: 'acceptanceDate',
      acceptedBy: 'acceptanceUser',
      spares: 'spDetails',
      remark: 'remark',
      filesBefore: 'appendixFlag',
      filesAfter: 'repairAppendixIds',
    },
  ),
}

/** What the first auditor enters for each project of a yard. */
export const costFields: BillField[] = [
  { ...field('工程费用', 'number'), field: 'projectCost' },
  { ...field('追加费用', 'number'), field: 'projectCostAdd' },
]

const shown = (label: string, name: string): BillField => ({ label, entry: 'shown', field: name })
const typed = (label: string, entry: Entry, name: string, missing?: string): BillField => ({
  ...field(label, entry, missing),
  field: name,
})
const ship = shown('route.shipRepair.vesselName', 'vesselName')
const dept = shown('部门', 'deptName')
const remark = typed('common.remark', 'text', 'remark')

/** What a new application says of itself; handed in, it is only read. */
export const newHead: BillField[] = [
  { ...ship, entry: 'ship', key: 'vesselId', missing: '船舶不能为空' },
  { ...dept, entry: 'dept', key: 'deptId', missing: '部门不能为空' },
  typed('报修人', 'text', 'applyUser', '报修人不能为空'),
  typed('报修日期', 'date', 'applicationDate', '报修日期不能为空'),
  remark,
]
const reported = [ship, dept, shown('报修人', 'applyUser'), shown('报修日期', 'applicationDate')]
export const applicationHead: Record<RepairKind, BillField[]> = {
  zx: [...reported, remark],
  hx: [
    ...reported,
    shown('route.voyageRepairApply.applierContacts', 'contactInfo'),
    shown('route.voyageRepairApply.shipDocks', 'shipDocks'),
    shown('route.voyageRepairApply.hopeRepairStartDate', 'hopeRepairStartDate'),
    shown('route.voyageRepairApply.hopeRepairEnDate', 'hopeRepairEnDate'),
    shown('business.domesticTradeFreight.otherFreight', 'otherAmount'),
    shown('费用说明', 'costDescription'),
    remark,
  ],
  cx: [
    ship,
    dept,
    shown('制单人', 'producerName'),
    shown('制单日期', 'singleDate'),
    shown('年度', 'applyYear'),
    remark,
  ],
}

const made = typed('制单日期', 'date', 'makeDate', '制单日期不能为空')
const total = shown('金额合计', 'spAmount')
const place = (name: string) =>
  typed('route.voyageRepairCheck.acceptancePlace', 'text', name, '验收地点不能为空')
const provider = (label: string, missing: string): BillField => ({
  ...typed(label, 'provider', 'shipyardName', missing),
  key: 'shipyardId',
})
const repairedFrom = typed('route.voyageRepairCheck.actualRepairStartDate', 'date', 'actualRepairStartDate')
const repairedUntil = (name: string) => typed('route.voyageRepairCheck.actualRepairEndDate', 'date', name)

export const acceptanceHead: Record<RepairKind, BillField[]> = {
  zx: [ship, dept, shown('报修人', 'applyUser'), total, made, remark],
  hx: [
    ship,
    dept,
    place('acceptanceAddress'),
    made,
    provider('服务商', '服务商不能为空'),
    repairedFrom,
    repairedUntil('actualRepairEnDate'),
    typed('business.domesticTradeFreight.otherFreight', 'number', 'otherAmount'),
    typed('费用说明', 'text', 'costDescription'),
    total,
    remark,
  ],
  cx: [
    ship,
    dept,
    typed('route.plantRepairproject.projectName', 'text', 'projectName'),
    made,
    provider('修船厂', '修船厂不能为空'),
    repairedFrom,
    repairedUntil('actualRepairEndDate'),
    place('acceptanceLocation'),
    typed('中标价格', 'number', 'bidWinningPrice'),
    typed('实际进厂日期', 'date', 'actualArrivalDate'),
    typed('实际出厂日期', 'date', 'actualManufactureDate'),
    typed('实际进坞日期', 'date', 'actualDockingDate'),
    typed('实际出坞日期', 'date', 'actualDockingOutDate'),
    typed('用水量', 'number', 'waterConsumption'),
    typed('用电量', 'number', 'electricityConsumption'),
    typed('恶劣天气记录', 'text', 'badWeatherRecords'),
    remark,
  ],
}
