import {
  getWasteApplyPage,
  getWasteApplyStatusList,
  wasteMaterialsEnquiryInfo,
  wasteMaterialsParityInfo,
  wasteMaterialsRegisterInfo,
} from '../../api/waste'
import { ownCompany } from '../../app/account'
import { getStatusOptions, getStatusWordOptions, getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
import { fieldRow, halfRows, stateRow } from '../common/rows/fields'

/** Shared by registers and applications. */
const commonOptions = (title: string) => ({
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    vesselId: undefined,
    statusFlag: '',
    startDate: undefined,
    endDate: undefined,
  }),
  panel: (): Panel<'startDate' | 'endDate'> => ({ ranges: [{ title, from: 'startDate', to: 'endDate' }] }),
})
const commonFilters = (loadStates: Parameters<typeof getStatusOptions>[0]) => () => ({
  statusFlagArr: GLOBAL.handleOptions,
  vesselId: getUserVesselOptions(),
  statusFlag: getStatusOptions(loadStates),
})

export const RegisterList = defineList({
  ...commonOptions('waste.wasteRegister.registrationDate'),
  title: 'waste.title.wasteRegister',
  load: wasteMaterialsRegisterInfo.getPageByCondition,
  filters: commonFilters(wasteMaterialsRegisterInfo.getStatusList),
  heading: (row) => row.registerTitle,
  rows: (row) => [
    ...halfRows(
      fieldRow('waste.wasteRegister.ship', row.vesselName, { ifMissing: '' }),
      fieldRow('waste.wasteRegister.numbers', row.registerNo, { ifMissing: '' }),
      fieldRow('waste.wasteRegister.registrant', row.registerUser, { ifMissing: '' }),
      fieldRow('waste.wasteRegister.registrationDate', row.registerDate, { ifMissing: '' }),
    ),
    fieldRow('waste.wasteRegister.content', row.content, { ifMissing: '' }),
  ],
  state: (row) => stateRow('waste.common.status', row),
  opens: 'RegisterDetail',
})

export const ApplyList = defineList({
  ...commonOptions('waste.wasteApply.applyDate'),
  title: 'waste.title.wasteApply',
  load: getWasteApplyPage,
  filters: commonFilters(getWasteApplyStatusList),
  heading: (row) => row.applyTitle,
  rows: (row) => [
    ...halfRows(
      fieldRow('waste.wasteRegister.ship', row.vesselName, { ifMissing: '' }),
      fieldRow('waste.wasteApply.sparepartno', row.applicationNo, { ifMissing: '' }),
      fieldRow('waste.wasteApply.applicant', row.applyUser, { ifMissing: '' }),
      fieldRow('waste.wasteApply.applyDate', row.applyDate, { ifMissing: '' }),
    ),
    fieldRow('waste.wasteRegister.content', row.applyTitle, { ifMissing: '' }),
  ],
  state: (row) => stateRow('waste.common.status', row),
  opens: 'WasteApplyDetail',
})

export const InquiryList = defineList({
  title: 'waste.title.wasteInquiry',
  load: wasteMaterialsEnquiryInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    orderColunm: 'makeDate',
    order: 'Desc',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getStatusOptions(wasteMaterialsEnquiryInfo.getStatusList),
  }),
  panel: () => ({
    ranges: [{ title: 'waste.common.makeDate', from: 'startDate', to: 'endDate' }],
  }),
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halfRows(
      fieldRow('waste.common.oddnumbers', row.enquiryNo),
      fieldRow('waste.wasteInquiry.maker', row.makeUser),
    ),
    fieldRow('waste.wasteInquiry.makeDate', row.makeDate),
    fieldRow('waste.wasteRegister.content', row.content),
  ],
  // The approval status has priority, even if it is empty.
  state: (row) =>
    fieldRow(
      'waste.common.status',
      byLanguage(row.approveStatus, row.approveStatusEn) ?? byLanguage(row.status, row.statusEn),
      { ifMissing: '' },
    ),
  opens: 'InquiryDetail',
})

export const PriceratioList = defineList({
  title: 'waste.title.wastePriceratio',
  load: wasteMaterialsParityInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    queryType: '1',
    queryStatus: '',
    vesselId: '',
    orderColunm: 'makeDate',
    order: 'Desc',
  }),
  filters: () => ({
    queryType: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    queryStatus: getStatusWordOptions(wasteMaterialsParityInfo.getStatusByCompId),
  }),
  endText: 'waste.message.finishedText',
  heading: (row) => row.vesselNames,
  rows: (row) => [
    fieldRow('waste.wastePriceratio.PriceratioNumber', row.inquiryNo),
    ...halfRows(
      fieldRow('waste.wasteInquiry.maker', row.makeUser),
      fieldRow('waste.wasteInquiry.makeDate', row.makeDate),
    ),
  ],
  state: (row) => ({ ...stateRow('waste.common.status', row), state: undefined }),
  opens: 'PriceratioDetail',
})
