import {
  type OrderRow,
  purchaseOilPurchasInfo,
  purchaseOilSettleInfo,
  purMaBillInfo,
  purMaPurchasInfo,
  purMapBillInfo,
  purMapPurchasInfo,
  purSpBillInfo,
  purSpPurchasInfo,
  type StatementRow,
} from '../../api/purchase'
import { vessel } from '../../api/shared'
import { ownCompany } from '../../app/account'
import {
  getAllVesselFilterOptions,
  getBillStatusOptions,
  getCompanyCurrency,
  getOilSettleStatusOptions,
  getOrderStatusOptions,
  getPendingTrackAllOptions,
  getPurchaseStatusOptions,
  getStatusOptions,
  getUserVesselOptions,
  purchaseHandleOptions,
} from '../../app/options'
import { byLanguage } from '../../i18n'
import { sumOf } from '../../utils/money'
import { allOption, choices, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { ListConfig } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { fieldRow, halfRows, yesOrNo } from '../common/rows/fields'
import { rounded } from './amounts'
import { parameterNames } from './names'

/** How a list differs by the kind of goods. */
type ListOptions<Row> = Pick<ListConfig<Row>, 'title' | 'load' | 'opens'>

const compId = () => ownCompany().compId
/** Orders have a contract unless the flag is "0" or empty. */
const hasContract = (row: OrderRow) => yesOrNo(!['0', ''].includes(String(row.contractFlag)))

/** All ships of the company, not only those of the user. */
const companyShips = () =>
  loadOptions(
    () => vessel.getUserVesselListByStatus(),
    (row) => option(byLanguage(row.vesselName, row.vesselNameEn), row.vesselId),
    allOption('cg.common.allShips'),
  )

export const OilPurchaseList = defineList({
  title: 'cg.oilPurchase.oilPurchaseList',
  load: purchaseOilPurchasInfo.getPageBy,
  query: () => ({
    companyId: '',
    statusFlag: '',
    vesselId: '',
    statusFlagArr: '1',
    appType: 'app',
    compId: compId(),
  }),
  filters: () => ({
    statusFlagArr: choices({
      'route.allstatus': '',
      'cg.oilPurchase.pending': '1',
      'cg.oilPurchase.track': '2',
    }),
    vesselId: companyShips(),
    statusFlag: getStatusOptions(purchaseOilPurchasInfo.getStatusList),
  }),
  endText: '',
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.oilPurchase.vesselName', row.vesselName),
      fieldRow('cg.oilPurchase.voyageNo', row.voyageNumber),
      fieldRow('cg.oilPurchase.makeUserName', row.makeUser),
      fieldRow('cg.oilPurchase.makeDate', row.makeDate),
    ),
    fieldRow('cg.oilPurchase.purchasingOrderNo', row.purchaseNo),
    fieldRow('cg.oilPurchase.oilSupplier', row.vendorName),
  ],
  state: (row) => fieldRow('route.state', row.status),
  opens: 'OilPurchaseDetail',
})

const statementQuery = (order: Query<'orderColunm' | 'order'>) => ({
  ...order,
  vesselId: '',
  compId: compId(),
  title: '',
  bdate: '',
  edate: '',
  deptId: '',
  isLandBased: '1',
  searchSource: '',
  appType: 'app',
})

export const OilStatementList = defineList({
  title: 'cg.oilPurchase.oilStatement',
  load: purchaseOilSettleInfo.getPageBy,
  query: () => ({ ...statementQuery({ orderColunm: '', order: '' }), statusFlag: '', statusFlagArr: '1' }),
  filters: () => ({
    statusFlagArr: purchaseHandleOptions(),
    vesselId: getAllVesselFilterOptions(),
    statusFlag: getOilSettleStatusOptions(compId()),
  }),
  loadExtras: () => getCompanyCurrency(compId()),
  heading: (row) => row.oilNameAndMark,
  rows: (row, currency) => [
    ...halfRows(
      fieldRow('cg.oilPurchase.vesselName', row.vesselName),
      fieldRow('cg.oilPurchase.voyageNo', row.voyageNumber),
      fieldRow('cg.pSparepart.sparepartList.makeUserName', row.makeUser),
      fieldRow('cg.pSparepart.sparepartList.makeDate', row.makeDate),
    ),
    fieldRow('cg.pSparepart.sparepartList.sparepartNo1', row.settleNo),
    fieldRow('cg.oilPurchase.service', row.vendorName),
    fieldRow('cg.oilPurchase.settlementAmount', row.totalPrice, {
      unit: currency,
      ifMissing: '',
      ifZero: '',
    }),
  ],
  state: (row) => fieldRow('cg.materialPurchase.status', row.status),
  opens: 'OilStatementDetail',
})

export const sparePurchaseList = defineList({
  title: 'cg.sparePurchase.sparePurchaseList',
  load: purSpPurchasInfo.selectPage,
  query: () => ({ compId: compId(), status: '', vesselId: '', queryType: '1', appType: 'app' }),
  filters: () => ({
    queryType: choices({
      'cg.sparePurchase.pending': '1',
      'shipRepairManagement.repairSelMes1': '2',
      'shipRepairManagement.repairSelMes2': '0',
    }),
    vesselId: companyShips(),
    status: {
      dependsOn: 'queryType',
      options: (handling) => getOrderStatusOptions(handling === '0' ? '' : handling),
      keepsChoice: true,
    },
  }),
  endText: '',
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.sparePurchase.purchasingOrderNo', row.purchaseNo),
      fieldRow('cg.sparePurchase.contract', hasContract(row)),
      fieldRow('cg.sparePurchase.makeUserName', row.makeUserName),
      fieldRow('cg.sparePurchase.makeDate', row.makeDate),
    ),
    fieldRow('cg.sparePurchase.purchasingContent', row.deviceName),
    fieldRow('cg.sparePurchase.supplier', row.vendorName),
    fieldRow(
      'cg.sparePurchase.linkman',
      (row.linkMan || row.telNumber) && `${row.linkMan || '--'} ${row.telNumber || '--'}`,
    ),
  ],
  state: (row) => fieldRow('cg.sparePurchase.status', row.statusName),
  opens: 'sparePurchaseDetail',
  args: ({ purchaseId }) => ({ purchaseId }),
})

/** Defines the list of orders for materials or publications. */
const defineOrderList = (statusKind: number, options: ListOptions<OrderRow>) =>
  defineList({
    ...options,
    query: () => ({ compId: compId(), status: '', vesselId: '', queryType: '1', appType: 'app' }),
    filters: () => ({
      queryType: getPendingTrackAllOptions(),
      vesselId: getUserVesselOptions(),
      status: getPurchaseStatusOptions(statusKind),
    }),
    heading: (row) => row.vesselName,
    rows: (row) => [
      ...halfRows(
        fieldRow('cg.materialPurchase.purchasingOrderNo', row.purchaseNo),
        fieldRow('cg.materialPurchase.contract', hasContract(row)),
        fieldRow('cg.materialPurchase.makeUserName', row.makeUserName),
        fieldRow('cg.materialPurchase.makeDate', row.makeDate),
      ),
      fieldRow('cg.materialPurchase.purchasingContent', row.deviceName),
      fieldRow('cg.materialPurchase.supplier', row.vendorName),
    ],
    state: (row) => fieldRow('cg.sparePurchase.status', row.statusName),
    args: ({ purchaseId }) => ({ purchaseId }),
  })

const totalWithFreight = (row: StatementRow) => rounded(sumOf([row.totalAmountLower, row.transFee]))

/** Defines the list of statements for any goods except oil. */
const defineStatementList = (order: Query<'orderColunm' | 'order'>, options: ListOptions<StatementRow>) =>
  defineList({
    ...options,
    query: () => ({ ...statementQuery(order), status: '', queryType: '1' }),
    filters: () => ({
      queryType: purchaseHandleOptions(),
      vesselId: getAllVesselFilterOptions(),
      status: {
        dependsOn: 'queryType',
        options: (handling) => getBillStatusOptions(handling === '0' ? '' : handling),
      },
    }),
    loadExtras: () => parameterNames(compId(), 'CURRENCY'),
    heading: (row) => row.vesselName,
    rows: (row, currencies) => [
      fieldRow('cg.pSparepart.sparepartList.sparepartNo1', row.billNo),
      ...halfRows(
        fieldRow('cg.pSparepart.sparepartList.makeUserName', row.makeUserName),
        fieldRow('cg.pSparepart.sparepartList.makeDate', String(row.makeDate ?? '').slice(0, 10)),
      ),
      fieldRow('cg.pSparepart.sparepartList.sparepartContent1', row.deviceName),
      ...(currencies?.size
        ? [
            fieldRow('cg.sparePurchase.totalAmountOriginal', row.currencyId ? totalWithFreight(row) : '', {
              unit: currencies.get(String(row.currencyId)),
              ifMissing: '',
            }),
          ]
        : []),
    ],
    state: (row) => fieldRow('cg.materialPurchase.status', row.approveStatus || row.statusName),
    args: ({ billId }) => ({ billId }),
  })

export const spareStatementList = defineStatementList(
  { orderColunm: 'makeDate', order: 'desc' },
  {
    title: 'cg.sparePurchase.SparePartsSettlement',
    load: purSpBillInfo.selectPage,
    opens: 'spareStatementDetail',
  },
)
export const materialPurchaseList = defineOrderList(4, {
  title: 'cg.materialPurchase.materialPurchaseList',
  load: purMaPurchasInfo.selectPage,
  opens: 'materialPurchaseDetail',
})
export const materialStatementList = defineStatementList(
  { orderColunm: '', order: '' },
  {
    title: 'cg.materialPurchase.materialSettlement',
    load: purMaBillInfo.selectPage,
    opens: 'materialStatementDetail',
  },
)
export const voyagePurchaseList = defineOrderList(24, {
  title: 'cg.voyagePurchase.voyagePurchaseList',
  load: purMapPurchasInfo.selectPage,
  opens: 'voyagePurchaseDetail',
})
export const voyageStatementList = defineStatementList(
  { orderColunm: '', order: '' },
  {
    title: 'cg.voyagePurchase.voyageStatement',
    load: purMapBillInfo.selectPage,
    opens: 'voyageStatementDetail',
  },
)
