import { billOperateHis, type OperationHistoryEntry } from '../../api/approval'
import type { Envelope } from '../../api/request'
import {
  type MaterialLine,
  type MaterialTypeGroup,
  type ReceiptInfo,
  type SpareDeviceGroup,
  type SpareLine,
  type StockCheckInfo,
  type SupplyBillRecord,
  sparepartCheckStoreInfo,
  supplyMaterielCheckStoreInfo,
  supplyMaterielInStoreInfo,
} from '../../api/spares'
import { t } from '../../i18n'
import { type FieldRow, halves } from '../common/rows/fields'
import type { Action } from '../common/steps/ActionBar.vue'
import { deviceRows } from './bills'
import { checkActions } from './checkActions'

type Line = SpareLine & MaterialLine
type Group = Omit<SpareDeviceGroup & MaterialTypeGroup, 'details'> & { details?: Line[] | null }
export type Bill = SupplyBillRecord<ReceiptInfo & StockCheckInfo, Group>

/** A bill that is only read and decided on: where it comes from and what is shown of it. */
export interface BillKind {
  title: string
  /** The title of the tab with its lines. */
  lines: string
  ask: (id: string) => Promise<Envelope<Bill>>
  /** The field with its id, and that with its number. */
  key: 'inStoreId' | 'checkId'
  number: 'inStoreNo' | 'checkNo'
  operations: (id: string, workflowId?: string) => Promise<Envelope<OperationHistoryEntry[]>>
  facts: (info: ReceiptInfo & StockCheckInfo) => FieldRow[]
  head: (group: Group) => FieldRow[]
  lineTitle: (line: Line) => FieldRow
  line: (line: Line) => FieldRow[]
  /** The buttons, where the office isn't the only one to decide. */
  actions?: (bill: Bill) => Action[]
}

const checkFacts = (info: StockCheckInfo): FieldRow[] => [
  { label: 'bj.inventory.checkNo', value: info.checkNo },
  { label: 'cg.pSparepart.sparepartList.vesselName', value: info.vesselName },
  { label: 'cg.pSparepart.sparepartList.deptName', value: info.deptName },
  { label: 'bj.inventory.checkUserName', value: info.checkUserName },
  { label: 'bj.inventory.checkDate', value: info.checkDate },
  { label: 'bj.inventory.checkTitle', value: info.title },
  { label: 'cg.applydetails.applemark', value: info.remark },
]
const counted = (line: Line) =>
  halves(
    { label: 'bj.inventory.storeQuantity', value: line.storeQuantity },
    { label: 'bj.location.inventoryQuantity1', value: line.inventoryQuantity },
    { label: 'bj.location.changeQuantity', value: line.changeQuantity },
  )
const placed = (line: Line) => ({ label: 'bj.location.locationId', value: line.locationName })
const explained = (line: Line) => ({ label: 'bj.location.remark', value: line.remark })

const typeRows = (group: Group) => [{ label: 'bj.deviceSort.contractContent', value: group.maTypeName }]
const materialTitle = (line: Line) => ({ label: 'cg.cgsmadetail.materialName', value: line.materialName })

export const billKinds = {
  inventoryVerificationDetail: {
    title: 'sp.common.inventoryVerification',
    lines: '盘点明细',
    ask: (id) => sparepartCheckStoreInfo.getOneById({ id }),
    key: 'checkId',
    number: 'checkNo',
    operations: (id) => sparepartCheckStoreInfo.getBillOperateHis({ id }),
    facts: checkFacts,
    head: deviceRows,
    lineTitle: (line) => ({ label: 'cg.cgsparedetail.spName', value: line.spName }),
    line: (line) => [
      ...halves(
        { label: 'cg.cgsparedetail.spName0', value: line.partsDeviceName },
        { label: 'cg.cgsparedetail.spCode', value: line.spCode },
        { label: 'bj.deviceManual.specification', value: line.specification },
        { label: 'cg.cgsparedetail.specification', value: line.drawNumber },
        { label: 'bj.deviceManual.measurementUnit', value: line.measurementUnit },
      ),
      placed(line),
      ...counted(line),
      explained(line),
    ],
    actions: checkActions,
  },
  MaterialInventoryVerificationDetail: {
    title: 'ma.maInventoryVerificationDetail',
    lines: '盘点明细',
    ask: (id) => supplyMaterielCheckStoreInfo.getOneById({ id }),
    key: 'checkId',
    number: 'checkNo',
    operations: (id) => billOperateHis.commonBillOperateHis({ id }),
    facts: checkFacts,
    head: typeRows,
    lineTitle: materialTitle,
    line: (line) => [
      ...halves(
        { label: 'cg.cgsmadetail.materialCode', value: line.materialCode },
        { label: 'bj.deviceManual.specification', value: line.specification },
        { label: 'bj.deviceManual.measurementUnit', value: line.measurementUnit },
        { label: 'bj.deviceManual.brandName', value: line.brandName },
      ),
      ...counted(line),
      placed(line),
      explained(line),
    ],
  },
  MaterialInStoreDetail: {
    title: 'ma.maInStoreDetail',
    lines: 'bj.ship.shipDetail',
    ask: (id) => supplyMaterielInStoreInfo.selectDetail({ inStoreId: id }),
    key: 'inStoreId',
    number: 'inStoreNo',
    operations: (id, workflowId) => billOperateHis.commonBillOperateHis({ id, workflowId }),
    facts: (info) => [
      { label: 'bj.ship.inStoreNo', value: info.inStoreNo },
      { label: 'cg.pSparepart.sparepartList.vesselName', value: info.vesselName },
      { label: 'cg.pSparepart.sparepartList.deptName', value: info.deptName },
      { label: 'cg.applydetails.applUserName', value: info.applUserName },
      { label: 'bj.ship.vendorName', value: info.vendorName },
      { label: 'bj.ship.supplyPlace', value: info.supplyPlace },
      { label: 'bj.ship.supplyDate', value: info.supplyDate },
      { label: 'sp.common.whetherCompany', value: t(info.submitFlag === '0' ? 'common.no' : 'common.yes') },
      { label: 'bj.ship.acceptUser', value: info.acceptUser },
      { label: 'bj.ship.acceptRemark1', value: info.acceptRemark },
      { label: 'cg.applydetails.applemark', value: info.remark },
    ],
    head: typeRows,
    lineTitle: materialTitle,
    line: (line) => [
      ...halves(
        { label: 'cg.cgsmadetail.materialCode', value: line.materialCode },
        { label: 'cg.cgsmadetail.specification', value: line.specification },
        { label: 'cg.cgsmadetail.measurementUnit', value: line.measurementUnit },
        { label: 'cg.cgsparedetail.purchaseBrand', value: line.brandName },
        { label: 'navigation.shipSupply.checkQuantity', value: line.verifyQuantity },
        { label: 'navigation.shipSupply.purchaseQuantity', value: line.purchaseQuantity },
        { label: 'navigation.shipSupply.notInStoreQuantity', value: line.notInStoreQuantity },
        { label: 'navigation.shipSupply.inStoreQuantity', value: line.inStoreQuantity },
      ),
      { label: 'route.storageLocation', value: line.locationName },
      { label: 'bj.deviceManual.appendixId', files: line.appendixId },
      { label: 'bj.inventory.changeExplain', value: line.maDescription },
      { label: 'bj.addApplyDetailTable.remark', value: line.remark },
    ],
  },
} satisfies Record<string, BillKind>
