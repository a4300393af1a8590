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
import type { ListEntry } from '../common/lists/TableList.vue'
import { type FieldRow, fact, halves } from '../common/rows/fields'
import type { RepairKind } from './bills'

/** Applications, acceptance checks, and the bills by which a yard is told of its work. */
export type BillType = 'sq' | 'ys' | 'gc'

interface BillList extends Pick<ListEntry<RepairRow>, 'ask' | 'heading' | 'rows'> {
  title: string
}

const ship = (row: RepairRow): FieldRow => fact('船舶', row.vesselName)
const dept = (row: RepairRow): FieldRow => fact('部门', row.deptName)

const applied = (cost: string) => (row: RepairRow) => [
  ship(row),
  fact('申请单号', row.applicationNo),
  fact(cost, row.spAmount),
  fact('报修人', row.applyUser),
  ...halves(dept(row), fact('报修日期', row.applicationDate)),
]
const made = (row: RepairRow) => halves(dept(row), fact('制单日期', row.makeDate))

const project: BillList = {
  title: '厂修工程单',
  ask: repairYardProjectInfo.getPageByCondition,
  heading: () => t('route.plantRepairproject.projectName'),
  rows: (row) => [
    ship(row),
    fact('工程单号', row.projectNo),
    fact('年度', row.applyYear),
    ...halves(fact('制单人', row.producerName), fact('制单日期', row.singleDate)),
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
        fact('申请单号', row.applicationNo),
        fact('年度', row.applyYear),
        fact('做成人', row.producerName),
        ...halves(dept(row), fact('作成日期', row.singleDate)),
      ],
    },
  },
  ys: {
    zx: {
      title: '自修验收单',
      ask: repairSelfAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: (row) => [ship(row), fact('验收单号', row.acceptNo), fact('备件费用', row.spAmount), dept(row)],
    },
    hx: {
      title: '航修验收单',
      ask: repairVoyageAcceptanceInfo.getPageByCondition,
      heading: () => t('route.voyageRepairApply.project'),
      rows: (row) => [
        ship(row),
        fact('验收单号', row.acceptanceNo),
        fact('费用总金额', row.spAmount),
        fact('服务商', row.shipyardName),
        ...made(row),
      ],
    },
    cx: {
      title: '厂修验收单',
      ask: repairYardAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: (row) => [
        ship(row),
        fact('验收单号', row.acceptanceNo),
        fact('修船厂', row.shipyardName),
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
