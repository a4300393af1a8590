import {
  type PurchaseRow,
  purchaseOilPurchasInfo,
  purchaseOilSettleInfo,
  purMaBillInfo,
  purMaPurchasInfo,
  purMapBillInfo,
  purMapPurchasInfo,
  purSpBillInfo,
  purSpPurchasInfo,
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
import { all, choices, filledBy, option } from '../../utils/entries'
import { sumOf } from '../../utils/money'
import { listOf } from '../common/lists/listOf'
import type { ListEntry } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { fact, halves, yesOrNo } from '../common/rows/fields'
import { rounded } from './amounts'
import { parameterNames } from './names'

/** What tells the lists for different goods apart. */
type Own = Pick<ListEntry<PurchaseRow>, 'title' | 'ask' | 'opens'>

const compId = () => ownCompany().compId
/** A contract is there unless the flag denies it. */
const contract = (row: PurchaseRow) => yesOrNo(!['0', ''].includes(String(row.contractFlag)))

/** All ships of the company, for the lists that offer them to everybody. */
const companyShips = () =>
  filledBy(
    () => vessel.getUserVesselListByStatus(),
    (row) => option(byLanguage(row.vesselName, row.vesselNameEn), row.vesselId),
    all('cg.common.allShips'),
  )

export const OilPurchaseList = listOf({
  title: 'cg.oilPurchase.oilPurchaseList',
  ask: purchaseOilPurchasInfo.getPageBy,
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
  end: '',
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halves(
      fact('cg.oilPurchase.vesselName', row.vesselName),
      fact('cg.oilPurchase.voyageNo', row.voyageNumber),
      fact('cg.oilPurchase.makeUserName', row.makeUser),
      fact('cg.oilPurchase.makeDate', row.makeDate),
    ),
    fact('cg.oilPurchase.purchasingOrderNo', row.purchaseNo),
    fact('cg.oilPurchase.oilSupplier', row.vendorName),
  ],
  state: (row) => fact('route.state', row.status),
  opens: 'OilPurchaseDetail',
})

/** What every statement list sends along. */
const statementQuery = (order: Query) => ({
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

export const OilStatementList = listOf({
  title: 'cg.oilPurchase.oilStatement',
  ask: purchaseOilSettleInfo.getPageBy,
  query: () => ({ ...statementQuery({ orderColunm: '', order: '' }), statusFlag: '', statusFlagArr: '1' }),
  filters: () => ({
    statusFlagArr: purchaseHandleOptions(),
    vesselId: getAllVesselFilterOptions(),
    statusFlag: getOilSettleStatusOptions(compId()),
  }),
  beside: () => getCompanyCurrency(compId()),
  heading: (row) => row.oilNameAndMark,
  rows: (row, currency) => [
    ...halves(
      fact('cg.oilPurchase.vesselName', row.vesselName),
      fact('cg.oilPurchase.voyageNo', row.voyageNumber),
      fact('cg.pSparepart.sparepartList.makeUserName', row.makeUser),
      fact('cg.pSparepart.sparepartList.makeDate', row.makeDate),
    ),
    fact('cg.pSparepart.sparepartList.sparepartNo1', row.settleNo),
    fact('cg.oilPurchase.service', row.vendorName),
    fact('cg.oilPurchase.settlementAmount', row.totalPrice, { unit: currency, none: '', zero: '' }),
  ],
  state: (row) => fact('cg.materialPurchase.status', row.status),
  opens: 'OilStatementDetail',
})

export const sparePurchaseList = listOf({
  title: 'cg.sparePurchase.sparePurchaseList',
  ask: purSpPurchasInfo.selectPage,
  query: () => ({ compId: compId(), status: '', vesselId: '', queryType: '1', appType: 'app' }),
  filters: () => ({
    queryType: choices({
      'cg.sparePurchase.pending': '1',
      'shipRepairManagement.repairSelMes1': '2',
      'shipRepairManagement.repairSelMes2': '0',
    }),
    vesselId: companyShips(),
    status: {
      per: 'queryType',
      options: (handling) => getOrderStatusOptions(handling === '0' ? '' : handling),
      keeps: true,
    },
  }),
  end: '',
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halves(
      fact('cg.sparePurchase.purchasingOrderNo', row.purchaseNo),
      fact('cg.sparePurchase.contract', contract(row)),
      fact('cg.sparePurchase.makeUserName', row.makeUserName),
      fact('cg.sparePurchase.makeDate', row.makeDate),
    ),
    fact('cg.sparePurchase.purchasingContent', row.deviceName),
    fact('cg.sparePurchase.supplier', row.vendorName),
    fact(
      'cg.sparePurchase.linkman',
      (row.linkMan || row.telNumber) && `${row.linkMan || '--'} ${row.telNumber || '--'}`,
    ),
  ],
  state: (row) => fact('cg.sparePurchase.status', row.statusName),
  opens: 'sparePurchaseDetail',
  args: ({ purchaseId }) => ({ purchaseId }),
})

/** The orders for materials and for publications. */
const goodsOrders = (statuses: number, own: Own) =>
  listOf({
    ...own,
    query: () => ({ compId: compId(), status: '', vesselId: '', queryType: '1', appType: 'app' }),
    filters: () => ({
      queryType: getPendingTrackAllOptions(),
      vesselId: getUserVesselOptions(),
      status: getPurchaseStatusOptions(statuses),
    }),
    heading: (row) => row.vesselName,
    rows: (row) => [
      ...halves(
        fact('cg.materialPurchase.purchasingOrderNo', row.purchaseNo),
        fact('cg.materialPurchase.contract', contract(row)),
        fact('cg.materialPurchase.makeUserName', row.makeUserName),
        fact('cg.materialPurchase.makeDate', row.makeDate),
      ),
      fact('cg.materialPurchase.purchasingContent', row.deviceName),
      fact('cg.materialPurchase.supplier', row.vendorName),
    ],
    state: (row) => fact('cg.sparePurchase.status', row.statusName),
    args: ({ purchaseId }) => ({ purchaseId }),
  })

const total = (row: PurchaseRow) => rounded(sumOf([row.totalAmountLower, row.transFee]))

/** The statements for spare parts, materials and publications differ in where they come from. */
const goodsStatements = (order: Query, own: Own) =>
  listOf({
    ...own,
    query: () => ({ ...statementQuery(order), status: '', queryType: '1' }),
    filters: () => ({
      queryType: purchaseHandleOptions(),
      vesselId: getAllVesselFilterOptions(),
      status: {
        per: 'queryType',
        options: (handling) => getBillStatusOptions(handling === '0' ? '' : handling),
      },
    }),
    beside: () => parameterNames(compId(), 'CURRENCY'),
    heading: (row) => row.vesselName,
    rows: (row, currencies) => [
      fact('cg.pSparepart.sparepartList.sparepartNo1', row.billNo),
      ...halves(
        fact('cg.pSparepart.sparepartList.makeUserName', row.makeUserName),
        fact('cg.pSparepart.sparepartList.makeDate', String(row.makeDate ?? '').slice(0, 10)),
      ),
      fact('cg.pSparepart.sparepartList.sparepartContent1', row.deviceName),
      ...(currencies?.size
        ? [
            fact('cg.sparePurchase.totalAmountOriginal', row.currencyId ? total(row) : '', {
              unit: currencies.get(String(row.currencyId)),
              none: '',
            }),
          ]
        : []),
    ],
    state: (row) => fact('cg.materialPurchase.status', row.approveStatus || row.statusName),
    args: ({ billId }) => ({ billId }),
  })

export const spareStatementList = goodsStatements(
  { orderColunm: 'makeDate', order: 'desc' },
  {
    title: 'cg.sparePurchase.SparePartsSettlement',
    ask: purSpBillInfo.selectPage,
    opens: 'spareStatementDetail',
  },
)
export const materialPurchaseList = goodsOrders(4, {
  title: 'cg.materialPurchase.materialPurchaseList',
  ask: purMaPurchasInfo.selectPage,
  opens: 'materialPurchaseDetail',
})
export const materialStatementList = goodsStatements(
  { orderColunm: '', order: '' },
  {
    title: 'cg.materialPurchase.materialSettlement',
    ask: purMaBillInfo.selectPage,
    opens: 'materialStatementDetail',
  },
)
export const voyagePurchaseList = goodsOrders(24, {
  title: 'cg.voyagePurchase.voyagePurchaseList',
  ask: purMapPurchasInfo.selectPage,
  opens: 'voyagePurchaseDetail',
})
export const voyageStatementList = goodsStatements(
  { orderColunm: '', order: '' },
  {
    title: 'cg.voyagePurchase.voyageStatement',
    ask: purMapBillInfo.selectPage,
    opens: 'voyageStatementDetail',
  },
)
