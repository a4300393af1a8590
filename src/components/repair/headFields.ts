import type { RepairHeader } from '../../api/repair'
import type { FigureIn, HeadField, TextIn } from './billFields'
import type { RepairKind } from './bills'

// What a bill says of itself.

type Text = TextIn<RepairHeader>
type Figure = FigureIn<RepairHeader>
const shown = (label: string, field: Figure): HeadField => ({ entry: 'shown', label, field })
const number = (label: string, field: Figure): HeadField => ({ entry: 'number', label, field })
const text = (label: string, field: Text, required?: string): HeadField => ({
  entry: 'text',
  label,
  field,
  required,
})
const date = (label: string, field: Text, required?: string): HeadField => ({
  entry: 'date',
  label,
  field,
  required,
})

const ship = shown('route.shipRepair.vesselName', 'vesselName')
const dept = shown('部门', 'deptName')
const remark = text('common.remark', 'remark')

/** What a new application says of itself; handed in, it is only read. */
export const newHead: HeadField[] = [
  {
    entry: 'ship',
    label: 'route.shipRepair.vesselName',
    field: 'vesselName',
    key: 'vesselId',
    required: '船舶不能为空',
  },
  { entry: 'dept', label: '部门', field: 'deptName', key: 'deptId', required: '部门不能为空' },
  text('报修人', 'applyUser', '报修人不能为空'),
  date('报修日期', 'applicationDate', '报修日期不能为空'),
  remark,
]
const reported = [ship, dept, shown('报修人', 'applyUser'), shown('报修日期', 'applicationDate')]
export const applicationHead: Record<RepairKind, HeadField[]> = {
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

const made = date('制单日期', 'makeDate', '制单日期不能为空')
const total = shown('金额合计', 'spAmount')
const place = (field: Text) => text('route.voyageRepairCheck.acceptancePlace', field, '验收地点不能为空')
const provider = (label: string, required: string): HeadField => ({
  entry: 'provider',
  label,
  field: 'shipyardName',
  key: 'shipyardId',
  required,
})
const repairedFrom = date('route.voyageRepairCheck.actualRepairStartDate', 'actualRepairStartDate')
const repairedUntil = (field: Text) => date('route.voyageRepairCheck.actualRepairEndDate', field)

export const acceptanceHead: Record<RepairKind, HeadField[]> = {
  zx: [ship, dept, shown('报修人', 'applyUser'), total, made, remark],
  hx: [
    ship,
    dept,
    place('acceptanceAddress'),
    made,
    provider('服务商', '服务商不能为空'),
    repairedFrom,
    repairedUntil('actualRepairEnDate'),
    number('business.domesticTradeFreight.otherFreight', 'otherAmount'),
    text('费用说明', 'costDescription'),
    total,
    remark,
  ],
  cx: [
    ship,
    dept,
    text('route.plantRepairproject.projectName', 'projectName'),
    made,
    provider('修船厂', '修船厂不能为空'),
    repairedFrom,
    repairedUntil('actualRepairEndDate'),
    place('acceptanceLocation'),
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
