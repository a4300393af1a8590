import {
  type RepairRow,
  repairSelfAcceptanceInfo,
  repairSelfApplyInfo,
  repairVoyageAcceptanceInfo,
  repairVoyageRepairApplyInfo,
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardProjectInfo,
} from '../../api/repair'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import type { ListEntry } from '../common/lists/listOf'
import { type FieldRow, halves } from '../common/rows/fields'
import type { RepairKind } from './bills'

/** Applications, acceptance checks, and the bills by which a yard is told of its work. */
export type BillType = 'sq' | 'ys' | 'gc'

interface BillList extends Pick<ListEntry<RepairRow>, 'ask' | 'heading' | 'rows'> {
  title: string
}

const ship = (row: RepairRow): FieldRow => ({ label: '船舶', value: row.vesselName })
const dept = (row: RepairRow): FieldRow => ({ label: '部门', value: row.deptName })

const applied = (cost: string) => (row: RepairRow) => [
  ship(row),
  { label: '申请单号', value: row.applicationNo },
  { label: cost, value: row.spAmount },
  { label: '报修人', value: row.applyUser },
  ...halves(dept(row), { label: '报修日期', value: row.applicationDate }),
]
const made = (row: RepairRow) => halves(dept(row), { label: '制单日期', value: row.makeDate })

const project: BillList = {
  title: '厂修工程单',
  ask: repairYardProjectInfo.getPageByCondition,
  heading: () => t('route.plantRepairproject.projectName'),
  rows: (row) => [
    ship(row),
    { label: '工程单号', value: row.projectNo },
    { label: '年度', value: row.applyYear },
    ...halves({ label: '制单人', value: row.producerName }, { label: '制单日期', value: row.singleDate }),
  ],
}

/** What a list asks for and shows, by its type and the kind of repair. */
export const billLists: Record<BillType, Record<RepairKind, BillList>> = {
  sq: {
    zx: {
      title: '自修申请单',
      ask: repairSelfApplyInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: applied('备件费用'),
    },
    hx: {
      title: '航修申请单',
      ask: repairVoyageRepairApplyInfo.getPageByCondition,
      heading: (row) => row.project,
      rows: applied('费用总金额'),
    },
    cx: {
      title: '厂修申请单',
      ask: repairYardApplyInfo.getPageBy,
      heading: (row) => row.vesselName,
      rows: (row) => [
        { label: '申请单号', value: row.applicationNo },
        { label: '年度', value: row.applyYear },
        { label: '做成人', value: row.producerName },
        ...halves(dept(row), { label: '作成日期', value: row.singleDate }),
      ],
    },
  },
  ys: {
    zx: {
      title: '自修验收单',
      ask: repairSelfAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: (row) => [
        ship(row),
        { label: '验收单号', value: row.acceptNo },
        { label: '备件费用', value: row.spAmount },
        dept(row),
      ],
    },
    hx: {
      title: '航修验收单',
      ask: repairVoyageAcceptanceInfo.getPageByCondition,
      heading: () => t('route.voyageRepairApply.project'),
      rows: (row) => [
        ship(row),
        { label: '验收单号', value: row.acceptanceNo },
        { label: '费用总金额', value: row.spAmount },
        { label: '服务商', value: row.shipyardName },
        ...made(row),
      ],
    },
    cx: {
      title: '厂修验收单',
      ask: repairYardAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: (row) => [
        ship(row),
        { label: '验收单号', value: row.acceptanceNo },
        { label: '修船厂', value: row.shipyardName },
        ...made(row),
      ],
    },
  },
  gc: { zx: project, hx: project, cx: project },
}

export const hints: Record<BillType, string> = {
  sq: '请输入申请单号，制单人',
  ys: '请输入验收单号，工程名称',
  gc: '请输入工程单号，工程名称，制定人',
}
export const forms: Record<BillType, RouteName> = {
  sq: 'applyForm',
  ys: 'acceptanceCheckForm',
  gc: 'engineeringForm',
}
