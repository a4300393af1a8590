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

/** One kind of document that can be read and approved, but not edited. */
export interface BillKind {
  title: string
  /** The title of the tab with the lines. */
  linesTitle: string
  load: (id: string) => Promise<Envelope<Bill>>
  /** The record's fields with the id and the number. */
  idField: 'inStoreId' | 'checkId'
  numberField: 'inStoreNo' | 'checkNo'
  loadOperations: (id: string, workflowId?: string) => Promise<Envelope<OperationHistoryEntry[]>>
  facts: (info: ReceiptInfo & StockCheckInfo) => FieldRow[]
  groupRows: (group: BillGroup) => FieldRow[]
  lineTitle: (line: BillLine) => FieldRow
  lineRows: (line: BillLine) => FieldRow[]
  /** The buttons, if they aren't only those of an approver. */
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
const quantityRows = (line: BillLine) =>
  halfRows(
    fieldRow('bj.inventory.storeQuantity', line.storeQuantity),
    fieldRow('bj.location.inventoryQuantity1', line.inventoryQuantity),
    fieldRow('bj.location.changeQuantity', line.changeQuantity),
  )
const locationRow = (line: BillLine) => fieldRow('bj.location.locationId', line.locationName)
const remarkRow = (line: BillLine) => fieldRow('bj.location.remark', line.remark)

const typeRows = (group: BillGroup) => [fieldRow('bj.deviceSort.contractContent', group.maTypeName)]
const materialTitle = (line: BillLine) => fieldRow('cg.cgsmadetail.materialName', line.materialName)

export const spareCheck: BillKind = {
  title: 'sp.common.inventoryVerification',
  linesTitle: '盘点明细',
  load: (id) => sparepartCheckStoreInfo.getOneById({ id }),
  idField: 'checkId',
  numberField: 'checkNo',
  loadOperations: (id) => withoutStepResults(sparepartCheckStoreInfo.getBillOperateHis({ id })),
  facts: checkFacts,
  groupRows: deviceRows,
  lineTitle: (line) => fieldRow('cg.cgsparedetail.spName', line.spName),
  lineRows: (line) => [
    ...halfRows(
      fieldRow('cg.cgsparedetail.spName0', line.partsDeviceName),
      fieldRow('cg.cgsparedetail.spCode', line.spCode),
      fieldRow('bj.deviceManual.specification', line.specification),
      fieldRow('cg.cgsparedetail.specification', line.drawNumber),
      fieldRow('bj.deviceManual.measurementUnit', line.measurementUnit),
    ),
    locationRow(line),
    ...quantityRows(line),
    remarkRow(line),
  ],
  actions: checkActions,
}

export const materialCheck: BillKind = {
  title: 'ma.maInventoryVerificationDetail',
  linesTitle: '盘点明细',
  load: (id) => supplyMaterielCheckStoreInfo.getOneById({ id }),
  idField: 'checkId',
  numberField: 'checkNo',
  loadOperations: (id) => withoutStepResults(billOperateHis.commonBillOperateHis({ id })),
  facts: checkFacts,
  groupRows: typeRows,
  lineTitle: materialTitle,
  lineRows: (line) => [
    ...halfRows(
      fieldRow('cg.cgsmadetail.materialCode', line.materialCode),
      fieldRow('bj.deviceManual.specification', line.specification),
      fieldRow('bj.deviceManual.measurementUnit', line.measurementUnit),
      fieldRow('bj.deviceManual.brandName', line.brandName),
    ),
    ...quantityRows(line),
    locationRow(line),
    remarkRow(line),
  ],
}

export const materialReceipt: BillKind = {
  title: 'ma.maInStoreDetail',
  linesTitle: 'bj.ship.shipDetail',
  load: (id) => supplyMaterielInStoreInfo.selectDetail({ inStoreId: id }),
  idField: 'inStoreId',
  numberField: 'inStoreNo',
  loadOperations: (id, workflowId) =>
    withoutStepResults(billOperateHis.commonBillOperateHis({ id, workflowId })),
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
  groupRows: typeRows,
  lineTitle: materialTitle,
  lineRows: (line) => [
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
