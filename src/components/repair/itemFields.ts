import type { RepairItem } from '../../api/repair'
import type { FigureIn, ItemField, TextIn } from './billFields'
import type { RepairKind } from './bills'

// What can be said of a thing to repair. Each kind of bill holds it under keys of its own.

type Text = TextIn<RepairItem>
const text =
  (label: string, required?: string) =>
  (field: Text): ItemField => ({ entry: 'text', label, required, field })
const date =
  (label: string, required?: string) =>
  (field: Text): ItemField => ({ entry: 'date', label, required, field })
const number =
  (label: string, required?: string) =>
  (field: FigureIn<RepairItem>): ItemField => ({ entry: 'number', label, required, field })
const attachments =
  (label: string) =>
  (field: Text): ItemField => ({ entry: 'files', label, field })

const name = text('route.voyageRepairApply.project', '工程项目名称不能为空')
const project = text('route.voyageRepairApply.project', '工程项目不能为空')
const specification = text('修理说明规格')
const instructions = text('route.voyageRepairApply.repairSpecifications')
const projectType: ItemField = {
  entry: 'projectType',
  label: '工程类别',
  required: '工程类别不能为空',
  field: 'projectType',
  key: 'projectTypeId',
}
const unit = (field: Text, key: Text): ItemField => ({
  entry: 'unit',
  label: 'route.voyageRepairApply.unit',
  required: '单位不能为空',
  field,
  key,
})
const quantity = number('route.voyageRepairCheck.actualQuantity', '实际数量不能为空')
const planned = number('route.voyageRepairApply.quantity')
const lastRepair = date('上次修理日期')
const completion = (field: Text, key: Text): ItemField => ({
  entry: 'completion',
  label: 'route.voyageRepairCheck.finishStatus',
  required: '完工状态不能为空',
  field,
  key,
})
const completed = date('route.voyageRepairCheck.finishDate', '完工日期不能为空')('completionDate')
const accepted = date('route.voyageRepairCheck.acceptanceDate', '验收日期不能为空')
const acceptedBy = text('route.voyageRepairCheck.acceptancePerson', '验收人不能为空')
const device: ItemField = {
  entry: 'device',
  label: '设备名称',
  required: '设备不能为空',
  field: 'deviceName',
}
const spares: ItemField = { entry: 'spares', label: 'wb.report.consumableSpare', field: 'spDetails' }
const spareCost = number('备件费用（元）')('spCost')
const remark = text('common.remark')
const files = attachments('wb.common.file')
const filesBefore = attachments('修理前附件')
const filesAfter = attachments('修理后附件')('repairAppendixIds')

/** The fields of the first level, and those of the two below it. */
const levels = (first: ItemField[], below: ItemField[]) => [first, below, below]
export type Levels = ReturnType<typeof levels>

/** Nothing has to be filled in before a repair is applied for. */
const optional = (fields: Levels) =>
  fields.map((level) => level.map((one) => ({ ...one, required: undefined })))

const appliedBelow = [
  project('project'),
  specification('repairSpecifications'),
  unit('unit', 'unitId'),
  quantity('quantity'),
  remark('itemRemark'),
  files('appendixFlag'),
]
export const applicationFields: Record<RepairKind, Levels> = {
  zx: optional(
    levels(
      [
        project('projectName'),
        specification('specification'),
        projectType,
        unit('unitValue', 'unitKey'),
        quantity('repairNum'),
        lastRepair('lastRepairDate'),
        spares,
        spareCost,
        remark('remark'),
        files('appendixIds'),
      ],
      appliedBelow,
    ),
  ),
  hx: optional(
    levels(
      [
        project('project'),
        specification('repairSpecifications'),
        projectType,
        unit('unit', 'unitId'),
        quantity('quantity'),
        spares,
        spareCost,
        remark('itemRemark'),
        files('appendixFlag'),
      ],
      appliedBelow,
    ),
  ),
  cx: optional(levels([project('project'), device], appliedBelow)),
}

/** A yard is told of its work like this. */
export const projectFields = optional(
  levels(
    [project('project'), { entry: 'shown', label: '部门', field: 'deptName' }, device],
    [
      project('project'),
      instructions('repairSpecifications'),
      unit('unit', 'unitId'),
      planned('quantity'),
      remark('itemRemark'),
      filesBefore('appendixFlag'),
    ],
  ),
)

const acceptedFields = [
  specification('specification'),
  projectType,
  unit('unitValue', 'unitKey'),
  quantity('repairNum'),
  completion('completionStatus', 'completionStatusId'),
  completed,
  accepted('acceptDate'),
  acceptedBy('acceptUserName'),
  spares,
  spareCost,
  remark('remark'),
  filesBefore('appendixIds'),
  filesAfter,
]
const acceptedBelow = [project('projectName'), ...acceptedFields]

export const acceptanceFields: Record<RepairKind, Levels> = {
  zx: levels([name('projectName'), ...acceptedFields], acceptedBelow),
  hx: levels(
    [
      name('project'),
      specification('repairSpecifications'),
      projectType,
      unit('unit', 'unitId'),
      quantity('actualQuantity'),
      completion('completionState', 'completionStateId'),
      completed,
      accepted('acceptDate'),
      acceptedBy('acceptanceUser'),
      spares,
      spareCost,
      remark('remark'),
      filesBefore('appendixFlag'),
      filesAfter,
    ],
    acceptedBelow,
  ),
  cx: levels(
    [project('projectName'), device],
    [
      project('projectName'),
      specification('repairSpecifications'),
      unit('unit', 'unitId'),
      quantity('quantity'),
      completion('completionState', 'completionStateId'),
      completed,
      accepted('acceptanceDate'),
      acceptedBy('acceptanceUser'),
      spares,
      remark('remark'),
      filesBefore('appendixFlag'),
      filesAfter,
    ],
  ),
}

/** What the first auditor enters for each project of a yard. */
export const costFields = [number('工程费用')('projectCost'), number('追加费用')('projectCostAdd')]
