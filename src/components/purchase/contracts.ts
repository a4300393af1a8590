import { IconFileText, IconShoppingCart } from '@tabler/icons-vue'
import { businessTenancyManagerInfo } from '../../api/business'
import { purchaseContractInfo } from '../../api/purchase'
import { ownCompany } from '../../app/account'
import {
  getBusinessTypeOptions,
  getCharterTypeOptions,
  getCompanyCurrency,
  getManagementWayOptions,
  getPurchaseTypeOptions,
  getTradeTypeOptions,
  getUserVesselOptions,
} from '../../app/options'
import { spoken } from '../../i18n'
import { menuOf } from '../common/frames/menuOf'
import { listOf } from '../common/lists/listOf'
import { attached, fact, halves, headed, isEmpty } from '../common/rows/fields'
import { rounded } from './amounts'

export const ContractManage = menuOf('route.contractManage', ['contractManager'], {
  ContractManager: { title: 'ht.leaseContract', icon: IconFileText, opens: 'LeaseContractList' },
  purchaseContractInfo: {
    title: 'ht.purchaseContract',
    icon: IconShoppingCart,
    opens: 'PurchaseContractList',
  },
})

// A contract has no screen of its own: its files are all that there is to open.

export const LeaseContractList = listOf({
  title: 'ht.leaseContract',
  ask: businessTenancyManagerInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    status: '',
    vesselId: '',
    businessType: '',
    managementMode: '',
    charterMode: '',
    tradeType: '',
  }),
  filters: () => ({ businessType: getBusinessTypeOptions(), managementMode: getManagementWayOptions() }),
  panel: () => ({
    picks: [
      { title: 'ht.charterWay', field: 'charterMode', options: getCharterTypeOptions() },
      { title: 'ht.tradeType', field: 'tradeType', options: getTradeTypeOptions() },
    ],
    ranges: [{ title: 'business.tenancy.signDate', from: 'startMakeDate', to: 'endMakeDate' }],
  }),
  heading: (row) => headed('ht.contractNO', row.contractNo),
  rows: (row) => [
    ...halves(
      fact('ht.vesselName', row.vesselName),
      fact('ht.businessPractice', spoken(row.managementMode)),
      fact('ht.businessType', spoken(row.businessType)),
      fact('ht.InternalForeignTrade', spoken(row.tradeType)),
      fact('ht.charterWay', spoken(row.charterMode)),
      fact('ht.dateSigning', row.contractSignDate),
    ),
    attached('ht.accessory', row.appendixId),
  ],
})

export const PurchaseContractList = listOf({
  title: 'ht.purchaseContract',
  ask: purchaseContractInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
    billTypeKey: '',
    orderColunm: '',
    order: '',
  }),
  filters: () => ({ vesselId: getUserVesselOptions(), billTypeKey: getPurchaseTypeOptions() }),
  panel: () => ({ ranges: [{ title: 'ht.date', from: 'startDate', to: 'endDate' }] }),
  beside: () => getCompanyCurrency(ownCompany().compId),
  heading: (row) => row.vendorName,
  rows: (row, currency) =>
    halves(
      fact('ht.purchaseNo', row.billNo),
      fact('ht.vesselName', row.vesselName),
      fact('ht.contractType', row.billType),
      fact('ht.PurchaseAmount', isEmpty(row.purchaseAmount) ? '--' : rounded(row.purchaseAmount), {
        unit: currency || '--',
      }),
      fact('ht.date', row.makeDate),
      attached('ht.accessory', row.appendixIds),
    ),
})
