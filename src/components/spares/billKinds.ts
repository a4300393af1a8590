import { billOperateHis, type OperationHistoryEntry } from '../../api/approval'
import type { Envelope } from '../../api/request'
import {
  type ReceiptInfo,
  type StockCheckInfo,
  sparepartCheckStoreInfo,
  supplyMaterielCheckStoreInfo,
  supplyMaterielInStoreInfo,
} from '../../api/spares'
import { t } from '../../i18n'
import { withoutStepResults } from '../common/documents/withoutStepResults'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import type { Action } from '../common/steps/ActionBar.vue'
import { type Bill, type BillGroup, type BillLine, deviceRows } from './bills'
import { checkActions } from './checkActions'

/** A bill that is only read and decided on: where it comes from and what is shown of it. */
export interface BillKind {
  title: string
  /** The title of the tab with its lines. */
  lines: string
  load: (id: string) => Promise<Envelope<Bill>>
  /** The field with its id, and that with its number. */
  key: 'inStoreId' | 'checkId'
  number: 'inStoreNo' | 'checkNo'
  operations: (id: string, workflowId?: string) => Promise<Envelope<OperationHistoryEntry[]>>
  facts: (info: ReceiptInfo & StockCheckInfo) => FieldRow[]
  head: (group: BillGroup) => FieldRow[]
  lineTitle: (line: BillLine) => FieldRow
  line: (line: BillLine) => FieldRow[]
  /** The buttons, where the office isn't the only one to decide. */
  actions?: (bill: Bill) => Action[]
}

const checkFacts = (info: StockCheckInfo): FieldRow[] => [
  fieldRow('bj.inventory.checkNo', info.checkNo),
  fieldRow('cg.pSparepart.sparepartList.vesselName', info.vesselName),
  fieldRow('cg.pSparepart.sparepartList.deptName', info.deptName),
  fieldRow('bj.inventory.checkUserName', info.checkUserName),
  fieldRow('bj.inventory.checkDate', info.checkDate),
  fieldRow('bj.inventory.checkTitle', info.title),
  fieldRow('cg.applydetails.applemark', info.remark),
]
const counted = (line: BillLine) =>
  halfRows(
    fieldRow('bj.inventory.storeQuantity', line.storeQuantity),
    fieldRow('bj.location.inventoryQuantity1', line.inventoryQuantity),
    fieldRow('bj.location.changeQuantity', line.changeQuantity),
  )
const placed = (line: BillLine) => fieldRow('bj.location.locationId', line.locationName)
const explained = (line: BillLine) => fieldRow('bj.location.remark', line.remark)

const typeRows = (group: BillGroup) => [fieldRow('bj.deviceSort.contractContent', group.maTypeName)]
const materialTitle = (line: BillLine) => fieldRow('cg.cgsmadetail.materialName', line.materialName)

export const spareCheck: BillKind = {
  title: 'sp.common.inventoryVerification',
  lines: '盘点明细',
  load: (id) => sparepartCheckStoreInfo.getOneById({ id }),
  key: 'checkId',
  number: 'checkNo',
  operations: (id) => withoutStepResults(sparepartCheckStoreInfo.getBillOperateHis({ id })),
  facts: checkFacts,
  head: deviceRows,
  lineTitle: (line) => fieldRow('cg.cgsparedetail.spName', line.spName),
  line: (line) => [
    ...halfRows(
      fieldRow('cg.cgsparedetail.spName0', line.partsDeviceName),
      fieldRow('cg.cgsparedetail.spCode', line.spCode),
      fieldRow('bj.deviceManual.specification', line.specification),
      fieldRow('cg.cgsparedetail.specification', line.drawNumber),
      fieldRow('bj.deviceManual.measurementUnit', line.measurementUnit),
    ),
    placed(line),
    ...counted(line),
    explained(line),
  ],
  actions: checkActions,
}

export const materialCheck: BillKind = {
  title: 'ma.maInventoryVerificationDetail',
  lines: '盘点明细',
  load: (id) => supplyMaterielCheckStoreInfo.getOneById({ id }),
  key: 'checkId',
  number: 'checkNo',
  operations: (id) => withoutStepResults(billOperateHis.commonBillOperateHis({ id })),
  facts: checkFacts,
  head: typeRows,
  lineTitle: materialTitle,
  line: (line) => [
    ...halfRows(
      fieldRow('cg.cgsmadetail.materialCode', line.materialCode),
      fieldRow('bj.deviceManual.specification', line.specification),
      fieldRow('bj.deviceManual.measurementUnit', line.measurementUnit),
      fieldRow('bj.deviceManual.brandName', line.brandName),
    ),
    ...counted(line),
    placed(line),
    explained(line),
  ],
}

export const materialReceipt: BillKind = {
  title: 'ma.maInStoreDetail',
  lines: 'bj.ship.shipDetail',
  load: (id) => supplyMaterielInStoreInfo.selectDetail({ inStoreId: id }),
  key: 'inStoreId',
  number: 'inStoreNo',
  operations: (id, workflowId) => withoutStepResults(billOperateHis.commonBillOperateHis({ id, workflowId })),
  facts: (info) => [
    fieldRow('bj.ship.inStoreNo', info.inStoreNo),
    fieldRow('cg.pSparepart.sparepartList.vesselName', info.vesselName),
    fieldRow('cg.pSparepart.sparepartList.deptName', info.deptName),
    fieldRow('cg.applydetails.applUserName', info.applUserName),
    fieldRow('bj.ship.vendorName', info.vendorName),
    fieldRow('bj.ship.supplyPlace', info.supplyPlace),
    fieldRow('bj.ship.supplyDate', info.supplyDate),
    fieldRow('sp.common.whetherCompany', t(info.submitFlag === '0' ? 'common.no' : 'common.yes')),
    fieldRow('bj.ship.acceptUser', info.acceptUser),
    fieldRow('bj.ship.acceptRemark1', info.acceptRemark),
    fieldRow('cg.applydetails.applemark', info.remark),
  ],
  head: typeRows,
  lineTitle: materialTitle,
  line: (line) => [
    ...halfRows(
      fieldRow('cg.cgsmadetail.materialCode', line.materialCode),
      fieldRow('cg.cgsmadetail.specification', line.specification),
      fieldRow('cg.cgsmadetail.measurementUnit', line.measurementUnit),
      fieldRow('cg.cgsparedetail.purchaseBrand', line.brandName),
      fieldRow('navigation.shipSupply.checkQuantity', line.verifyQuantity),
      fieldRow('navigation.shipSupply.purchaseQuantity', line.purchaseQuantity),
      fieldRow('navigation.shipSupply.notInStoreQuantity', line.notInStoreQuantity),
      fieldRow('navigation.shipSupply.inStoreQuantity', line.inStoreQuantity),
    ),
    fieldRow('route.storageLocation', line.locationName),
    filesRow('bj.deviceManual.appendixId', line.appendixId),
    fieldRow('bj.inventory.changeExplain', line.maDescription),
    fieldRow('bj.addApplyDetailTable.remark', line.remark),
  ],
}
