import type { RepairItem } from '../../api/repair'
import type { ItemField, NumberKey, TextKey } from './billFields'
import type { RepairKind } from './bills'

// The fields of an item to repair. Each kind of bill stores them under other keys.

type TextField = TextKey<RepairItem>
const text =
  (label: string, required?: string) =>
  (field: TextField): ItemField => ({ type: 'text', label, required, field })
const date =
  (label: string, required?: string) =>
  (field: TextField): ItemField => ({ type: 'date', label, required, field })
const number =
  (label: string, required?: string) =>
  (field: NumberKey<RepairItem>): ItemField => ({ type: 'number', label, required, field })
const attachments =
  (label: string) =>
  (field: TextField): ItemField => ({ type: 'files', label, field })

const name = text('route.voyageRepairApply.project', '工程项目名称不能为空')
const project = text('route.voyageRepairApply.project', '工程项目不能为空')
const specification = text('修理说明规格')
const instructions = text('route.voyageRepairApply.repairSpecifications')
const projectType: ItemField = {
  type: 'projectType',
  label: '工程类别',
  required: '工程类别不能为空',
  field: 'projectType',
  key: 'projectTypeId',
}
const unit = (field: TextField, key: TextField): ItemField => ({
  type: 'unit',
  label: 'route.voyageRepairApply.unit',
  required: '单位不能为空',
  field,
  key,
})
const quantity = number('route.voyageRepairCheck.actualQuantity', '实际数量不能为空')
const plannedQuantity = number('route.voyageRepairApply.quantity')
const lastRepair = date('上次修理日期')
const completion = (field: TextField, key: TextField): ItemField => ({
  type: 'completion',
  label: 'route.voyageRepairCheck.finishStatus',
  required: '完工状态不能为空',
  field,
  key,
})
const completionDate = date('route.voyageRepairCheck.finishDate', '完工日期不能为空')('completionDate')
const acceptanceDate = date('route.voyageRepairCheck.acceptanceDate', '验收日期不能为空')
const acceptedBy = text('route.voyageRepairCheck.acceptancePerson', '验收人不能为空')
const device: ItemField = {
  type: 'device',
  label: '设备名称',
  required: '设备不能为空',
  field: 'deviceName',
}
const spares: ItemField = { type: 'spares', label: 'wb.report.consumableSpare', field: 'spDetails' }
const spareCost = number('备件费用（元）')('spCost')
const remark = text('common.remark')
const files = attachments('wb.common.file')
const filesBefore = attachments('修理前附件')
const filesAfter = attachments('修理后附件')('repairAppendixIds')

/** The fields on the three levels of items: the lower two have the same. */
const levels = (first: ItemField[], lower: ItemField[]) => [first, lower, lower]
export type Levels = ReturnType<typeof levels>

const allOptional = (levels: Levels) =>
  levels.map((fields) => fields.map((field) => ({ ...field, required: undefined })))

const lowerApplicationFields = [
  project('project'),
  specification('repairSpecifications'),
  unit('unit', 'unitId'),
  quantity('quantity'),
  remark('itemRemark'),
  files('appendixFlag'),
]
export const applicationFields: Record<RepairKind, Levels> = {
  zx: allOptional(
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
      lowerApplicationFields,
    ),
  ),
  hx: allOptional(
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
      lowerApplicationFields,
    ),
  ),
  cx: allOptional(levels([project('project'), device], lowerApplicationFields)),
}

/** The fields of the project bill, which tells a yard what to repair. */
export const projectFields = allOptional(
  levels(
    [project('project'), { type: 'readonly', label: '部门', field: 'deptName' }, device],
    [
      project('project'),
      instructions('repairSpecifications'),
      unit('unit', 'unitId'),
      plannedQuantity('quantity'),
      remark('itemRemark'),
      filesBefore('appendixFlag'),
    ],
  ),
)

const commonAcceptanceFields = [
  specification('specification'),
  projectType,
  unit('unitValue', 'unitKey'),
  quantity('repairNum'),
  completion('completionStatus', 'completionStatusId'),
  completionDate,
  acceptanceDate('acceptDate'),
  acceptedBy('acceptUserName'),
  spares,
  spareCost,
  remark('remark'),
  filesBefore('appendixIds'),
  filesAfter,
]
const lowerAcceptanceFields = [project('projectName'), ...commonAcceptanceFields]

export const acceptanceFields: Record<RepairKind, Levels> = {
  zx: levels([name('projectName'), ...commonAcceptanceFields], lowerAcceptanceFields),
  hx: levels(
    [
      name('project'),
      specification('repairSpecifications'),
      projectType,
      unit('unit', 'unitId'),
      quantity('actualQuantity'),
      completion('completionState', 'completionStateId'),
      completionDate,
      acceptanceDate('acceptDate'),
      acceptedBy('acceptanceUser'),
      spares,
      spareCost,
      remark('remark'),
      filesBefore('appendixFlag'),
      filesAfter,
    ],
    lowerAcceptanceFields,
  ),
  cx: levels(
    [project('projectName'), device],
    [
      project('projectName'),
      specification('repairSpecifications'),
      unit('unit', 'unitId'),
      quantity('quantity'),
      completion('completionState', 'completionStateId'),
      completionDate,
      acceptanceDate('acceptanceDate'),
      acceptedBy('acceptanceUser'),
      spares,
      remark('remark'),
      filesBefore('appendixFlag'),
      filesAfter,
    ],
  ),
}

/** The costs of a yard project, entered by the first approver. */
export const costFields = [number('工程费用')('projectCost'), number('追加费用')('projectCostAdd')]
