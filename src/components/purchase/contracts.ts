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
import { translateServerText } from '../../i18n'
import { defineMenu } from '../common/frames/defineMenu'
import { defineList } from '../common/lists/defineList'
import { fieldRow, filesRow, halfRows, isEmpty, labelledHeading } from '../common/rows/fields'
import { rounded } from './amounts'

export const ContractManage = defineMenu('route.contractManage', ['contractManager'], {
  ContractManager: { title: 'ht.leaseContract', icon: IconFileText, opens: 'LeaseContractList' },
  purchaseContractInfo: {
    title: 'ht.purchaseContract',
    icon: IconShoppingCart,
    opens: 'PurchaseContractList',
  },
})

// Contracts have no detail screen. A card opens only the attachments.

export const LeaseContractList = defineList({
  title: 'ht.leaseContract',
  load: businessTenancyManagerInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    status: '',
    vesselId: '',
    businessType: '',
    managementMode: '',
    charterMode: '',
    tradeType: '',
    startMakeDate: undefined,
    endMakeDate: undefined,
  }),
  filters: () => ({ businessType: getBusinessTypeOptions(), managementMode: getManagementWayOptions() }),
  panel: () => ({
    picks: [
      { title: 'ht.charterWay', field: 'charterMode', options: getCharterTypeOptions() },
      { title: 'ht.tradeType', field: 'tradeType', options: getTradeTypeOptions() },
    ],
    ranges: [{ title: 'business.tenancy.signDate', from: 'startMakeDate', to: 'endMakeDate' }],
  }),
  heading: (row) => labelledHeading('ht.contractNO', row.contractNo),
  rows: (row) => [
    ...halfRows(
      fieldRow('ht.vesselName', row.vesselName),
      fieldRow('ht.businessPractice', translateServerText(row.managementMode)),
      fieldRow('ht.businessType', translateServerText(row.businessType)),
      fieldRow('ht.InternalForeignTrade', translateServerText(row.tradeType)),
      fieldRow('ht.charterWay', translateServerText(row.charterMode)),
      fieldRow('ht.dateSigning', row.contractSignDate),
    ),
    filesRow('ht.accessory', row.appendixId),
  ],
})

export const PurchaseContractList = defineList({
  title: 'ht.purchaseContract',
  load: purchaseContractInfo.getPageBy,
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
  loadExtras: () => getCompanyCurrency(ownCompany().compId),
  heading: (row) => row.vendorName,
  rows: (row, currency) =>
    halfRows(
      fieldRow('ht.purchaseNo', row.billNo),
      fieldRow('ht.vesselName', row.vesselName),
      fieldRow('ht.contractType', row.billType),
      fieldRow('ht.PurchaseAmount', isEmpty(row.purchaseAmount) ? '--' : rounded(row.purchaseAmount), {
        unit: currency || '--',
      }),
      fieldRow('ht.date', row.makeDate),
      filesRow('ht.accessory', row.appendixIds),
    ),
})
