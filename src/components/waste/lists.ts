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
import { listOf } from '../common/lists/listOf'
import { fact, halves, stateRow } from '../common/rows/fields'

/** What the lists of registers and of applications have in common: ship and dates are sent once they are chosen. */
const dated = (title: string) => ({
  query: () => ({ ...ownCompany(), statusFlagArr: '1', statusFlag: '' }),
  panel: () => ({ ranges: [{ title, from: 'startDate', to: 'endDate' }] }),
})
const registeredBy = (ask: Parameters<typeof getStatusOptions>[0]) => () => ({
  statusFlagArr: GLOBAL.handleOptions,
  vesselId: getUserVesselOptions(),
  statusFlag: getStatusOptions(ask),
})

export const RegisterList = listOf({
  ...dated('waste.wasteRegister.registrationDate'),
  title: 'waste.title.wasteRegister',
  ask: wasteMaterialsRegisterInfo.getPageByCondition,
  filters: registeredBy(wasteMaterialsRegisterInfo.getStatusList),
  heading: (row) => row.registerTitle,
  rows: (row) => [
    ...halves(
      fact('waste.wasteRegister.ship', row.vesselName, { none: '' }),
      fact('waste.wasteRegister.numbers', row.registerNo, { none: '' }),
      fact('waste.wasteRegister.registrant', row.registerUser, { none: '' }),
      fact('waste.wasteRegister.registrationDate', row.registerDate, { none: '' }),
    ),
    fact('waste.wasteRegister.content', row.content, { none: '' }),
  ],
  state: (row) => stateRow('waste.common.status', row),
  opens: 'RegisterDetail',
})

export const ApplyList = listOf({
  ...dated('waste.wasteApply.applyDate'),
  title: 'waste.title.wasteApply',
  ask: getWasteApplyPage,
  filters: registeredBy(getWasteApplyStatusList),
  heading: (row) => row.applyTitle,
  rows: (row) => [
    ...halves(
      fact('waste.wasteRegister.ship', row.vesselName, { none: '' }),
      fact('waste.wasteApply.sparepartno', row.applicationNo, { none: '' }),
      fact('waste.wasteApply.applicant', row.applyUser, { none: '' }),
      fact('waste.wasteApply.applyDate', row.applyDate, { none: '' }),
    ),
    fact('waste.wasteRegister.content', row.applyTitle, { none: '' }),
  ],
  state: (row) => stateRow('waste.common.status', row),
  opens: 'WasteApplyDetail',
})

export const InquiryList = listOf({
  title: 'waste.title.wasteInquiry',
  ask: wasteMaterialsEnquiryInfo.getPageByCondition,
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
    ...halves(fact('waste.common.oddnumbers', row.enquiryNo), fact('waste.wasteInquiry.maker', row.makeUser)),
    fact('waste.wasteInquiry.makeDate', row.makeDate),
    fact('waste.wasteRegister.content', row.content),
  ],
  // The state of the approval counts as soon as there is one, even an empty one.
  state: (row) =>
    fact(
      'waste.common.status',
      byLanguage(row.approveStatus, row.approveStatusEn) ?? byLanguage(row.status, row.statusEn),
      { none: '' },
    ),
  opens: 'InquiryDetail',
})

export const PriceratioList = listOf({
  title: 'waste.title.wastePriceratio',
  ask: wasteMaterialsParityInfo.getPageBy,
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
  end: 'waste.message.finishedText',
  heading: (row) => row.vesselNames,
  rows: (row) => [
    fact('waste.wastePriceratio.PriceratioNumber', row.inquiryNo),
    ...halves(
      fact('waste.wasteInquiry.maker', row.makeUser),
      fact('waste.wasteInquiry.makeDate', row.makeDate),
    ),
  ],
  state: (row) => ({ ...stateRow('waste.common.status', row), state: undefined }),
  opens: 'PriceratioDetail',
})
