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
import { withoutResults } from '../common/documents/withoutResults'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
import type { Action } from '../common/steps/ActionBar.vue'
import { type Bill, type BillGroup, type BillLine, deviceRows } from './bills'
import { checkActions } from './checkActions'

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
  head: (group: BillGroup) => FieldRow[]
  lineTitle: (line: BillLine) => FieldRow
  line: (line: BillLine) => FieldRow[]
  /** The buttons, where the office isn't the only one to decide. */
  actions?: (bill: Bill) => Action[]
}

const checkFacts = (info: StockCheckInfo): FieldRow[] => [
  fact('bj.inventory.checkNo', info.checkNo),
  fact('cg.pSparepart.sparepartList.vesselName', info.vesselName),
  fact('cg.pSparepart.sparepartList.deptName', info.deptName),
  fact('bj.inventory.checkUserName', info.checkUserName),
  fact('bj.inventory.checkDate', info.checkDate),
  fact('bj.inventory.checkTitle', info.title),
  fact('cg.applydetails.applemark', info.remark),
]
const counted = (line: BillLine) =>
  halves(
    fact('bj.inventory.storeQuantity', line.storeQuantity),
    fact('bj.location.inventoryQuantity1', line.inventoryQuantity),
    fact('bj.location.changeQuantity', line.changeQuantity),
  )
const placed = (line: BillLine) => fact('bj.location.locationId', line.locationName)
const explained = (line: BillLine) => fact('bj.location.remark', line.remark)

const typeRows = (group: BillGroup) => [fact('bj.deviceSort.contractContent', group.maTypeName)]
const materialTitle = (line: BillLine) => fact('cg.cgsmadetail.materialName', line.materialName)

export const spareCheck: BillKind = {
  title: 'sp.common.inventoryVerification',
  lines: '盘点明细',
  ask: (id) => sparepartCheckStoreInfo.getOneById({ id }),
  key: 'checkId',
  number: 'checkNo',
  operations: (id) => withoutResults(sparepartCheckStoreInfo.getBillOperateHis({ id })),
  facts: checkFacts,
  head: deviceRows,
  lineTitle: (line) => fact('cg.cgsparedetail.spName', line.spName),
  line: (line) => [
    ...halves(
      fact('cg.cgsparedetail.spName0', line.partsDeviceName),
      fact('cg.cgsparedetail.spCode', line.spCode),
      fact('bj.deviceManual.specification', line.specification),
      fact('cg.cgsparedetail.specification', line.drawNumber),
      fact('bj.deviceManual.measurementUnit', line.measurementUnit),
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
  ask: (id) => supplyMaterielCheckStoreInfo.getOneById({ id }),
  key: 'checkId',
  number: 'checkNo',
  operations: (id) => withoutResults(billOperateHis.commonBillOperateHis({ id })),
  facts: checkFacts,
  head: typeRows,
  lineTitle: materialTitle,
  line: (line) => [
    ...halves(
      fact('cg.cgsmadetail.materialCode', line.materialCode),
      fact('bj.deviceManual.specification', line.specification),
      fact('bj.deviceManual.measurementUnit', line.measurementUnit),
      fact('bj.deviceManual.brandName', line.brandName),
    ),
    ...counted(line),
    placed(line),
    explained(line),
  ],
}

export const materialReceipt: BillKind = {
  title: 'ma.maInStoreDetail',
  lines: 'bj.ship.shipDetail',
  ask: (id) => supplyMaterielInStoreInfo.selectDetail({ inStoreId: id }),
  key: 'inStoreId',
  number: 'inStoreNo',
  operations: (id, workflowId) => withoutResults(billOperateHis.commonBillOperateHis({ id, workflowId })),
  facts: (info) => [
    fact('bj.ship.inStoreNo', info.inStoreNo),
    fact('cg.pSparepart.sparepartList.vesselName', info.vesselName),
    fact('cg.pSparepart.sparepartList.deptName', info.deptName),
    fact('cg.applydetails.applUserName', info.applUserName),
    fact('bj.ship.vendorName', info.vendorName),
    fact('bj.ship.supplyPlace', info.supplyPlace),
    fact('bj.ship.supplyDate', info.supplyDate),
    fact('sp.common.whetherCompany', t(info.submitFlag === '0' ? 'common.no' : 'common.yes')),
    fact('bj.ship.acceptUser', info.acceptUser),
    fact('bj.ship.acceptRemark1', info.acceptRemark),
    fact('cg.applydetails.applemark', info.remark),
  ],
  head: typeRows,
  lineTitle: materialTitle,
  line: (line) => [
    ...halves(
      fact('cg.cgsmadetail.materialCode', line.materialCode),
      fact('cg.cgsmadetail.specification', line.specification),
      fact('cg.cgsmadetail.measurementUnit', line.measurementUnit),
      fact('cg.cgsparedetail.purchaseBrand', line.brandName),
      fact('navigation.shipSupply.checkQuantity', line.verifyQuantity),
      fact('navigation.shipSupply.purchaseQuantity', line.purchaseQuantity),
      fact('navigation.shipSupply.notInStoreQuantity', line.notInStoreQuantity),
      fact('navigation.shipSupply.inStoreQuantity', line.inStoreQuantity),
    ),
    fact('route.storageLocation', line.locationName),
    attached('bj.deviceManual.appendixId', line.appendixId),
    fact('bj.inventory.changeExplain', line.maDescription),
    fact('bj.addApplyDetailTable.remark', line.remark),
  ],
}
