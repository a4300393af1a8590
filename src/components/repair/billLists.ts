/*
 * Describes the lists of repair bills as data. A bill type and a repair kind together select an
 * entry, whose loader fetches a page of rows and whose `heading` and `rows` functions turn one row
 * into the content of its card. Small builders supply the fields that several bills have in
 * common, and wherever `halfRows` is used its result is spread into the card's flat array. Search
 * hints and detail screens depend on the bill type alone. The `Record` types make the compiler
 * report a combination that has no entry.
 */
import {
  type RepairRow,
  repairSelfAcceptanceInfo,
  repairSelfApplyInfo,
  repairVoyageAcceptanceInfo,
  repairVoyageRepairApplyInfo,
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardProjectInfo,
  type SelfAcceptanceRow,
  type SelfApplicationRow,
  type VoyageAcceptanceRow,
  type VoyageApplicationRow,
  type YardAcceptanceRow,
  type YardApplicationRow,
  type YardProjectRow,
} from '../../api/repair'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import type { ListConfig } from '../common/lists/TableList.vue'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import type { RepairKind } from './bills'

/** `sq`: applications, `ys`: acceptance checks, `gc`: project bills for yards. */
export type BillType = 'sq' | 'ys' | 'gc'

/**
 * Picks the functions from the general list config, so a change to their signatures there shows up
 * here as a type error.
 */
interface BillList<Row = RepairRow> extends Pick<ListConfig<Row>, 'load' | 'heading' | 'rows'> {
  title: string
}

const ship = (row: RepairRow): FieldRow => fieldRow('船舶', row.vesselName)
const dept = (row: Pick<RepairRow, 'deptName'>): FieldRow => fieldRow('部门', row.deptName)

const applicationRows = (costLabel: string) => (row: VoyageApplicationRow) => [
  ship(row),
  fieldRow('申请单号', row.applicationNo),
  fieldRow(costLabel, row.spAmount),
  fieldRow('报修人', row.applyUser),
  ...halfRows(dept(row), fieldRow('报修日期', row.applicationDate)),
]
/**
 * Works for both row types because each has `deptName` and `makeDate`. Callers must spread the
 * result, which is a list of rows and not a single field.
 */
const deptAndDate = (row: VoyageAcceptanceRow | YardAcceptanceRow) =>
  halfRows(dept(row), fieldRow('制单日期', row.makeDate))

/**
 * One object serves the three kinds under `gc`, since the `Record` type demands an entry for each.
 * The menu of a repair kind links to it for `cx` only.
 */
const projectList: BillList<YardProjectRow> = {
  title: '厂修工程单',
  load: repairYardProjectInfo.getPageByCondition,
  // Translated when called, not when the module loads, so the text can follow the language in use
  // at that time.
  heading: () => t('route.plantRepairproject.projectName'),
  rows: (row) => [
    ship(row),
    fieldRow('工程单号', row.projectNo),
    fieldRow('年度', row.applyYear),
    ...halfRows(fieldRow('制单人', row.producerName), fieldRow('制单日期', row.singleDate)),
  ],
}

/** `satisfies` checks that a list shows only fields that its rows have. */
export const billLists: Record<BillType, Record<RepairKind, BillList>> = {
  sq: {
    zx: {
      title: '自修申请单',
      load: repairSelfApplyInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: applicationRows('备件费用'),
    } satisfies BillList<SelfApplicationRow>,
    hx: {
      title: '航修申请单',
      load: repairVoyageRepairApplyInfo.getPageByCondition,
      // These rows keep the project in `project`, whereas the crew's applications have it in
      // `projectName`.
      heading: (row) => row.project,
      rows: applicationRows('费用总金额'),
    } satisfies BillList<VoyageApplicationRow>,
    cx: {
      title: '厂修申请单',
      load: repairYardApplyInfo.getPageBy,
      // The ship is already the heading here, so the rows below leave out `ship(row)`, unlike
      // those of the other lists.
      heading: (row) => row.vesselName,
      rows: (row) => [
        fieldRow('申请单号', row.applicationNo),
        fieldRow('年度', row.applyYear),
        fieldRow('做成人', row.producerName),
        ...halfRows(dept(row), fieldRow('作成日期', row.singleDate)),
      ],
    } satisfies BillList<YardApplicationRow>,
  },
  ys: {
    zx: {
      title: '自修验收单',
      load: repairSelfAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      // The number is in `acceptNo` for this kind but in `acceptanceNo` for the other two, so the
      // rows can't simply be shared.
      rows: (row) => [
        ship(row),
        fieldRow('验收单号', row.acceptNo),
        fieldRow('备件费用', row.spAmount),
        dept(row),
      ],
    } satisfies BillList<SelfAcceptanceRow>,
    hx: {
      title: '航修验收单',
      load: repairVoyageAcceptanceInfo.getPageByCondition,
      heading: () => t('route.voyageRepairApply.project'),
      rows: (row) => [
        ship(row),
        fieldRow('验收单号', row.acceptanceNo),
        fieldRow('费用总金额', row.spAmount),
        fieldRow('服务商', row.shipyardName),
        ...deptAndDate(row),
      ],
    } satisfies BillList<VoyageAcceptanceRow>,
    cx: {
      title: '厂修验收单',
      load: repairYardAcceptanceInfo.getPageByCondition,
      heading: (row) => row.projectName,
      rows: (row) => [
        ship(row),
        fieldRow('验收单号', row.acceptanceNo),
        fieldRow('修船厂', row.shipyardName),
        ...deptAndDate(row),
      ],
    } satisfies BillList<YardAcceptanceRow>,
  },
  gc: { zx: projectList, hx: projectList, cx: projectList },
}

export const searchHints: Record<BillType, string> = {
  sq: '请输入申请单号，制单人',
  ys: '请输入验收单号，工程名称',
  gc: '请输入工程单号，工程名称，制定人',
}
/**
 * The three repair kinds of a bill type open the same screen.
 */
export const detailScreens: Record<BillType, RouteName> = {
  sq: 'applyForm',
  ys: 'acceptanceCheckForm',
  gc: 'engineeringForm',
}
