import {
  getWasteApplyPage,
  getWasteApplyStatusList,
  wasteMaterialsEnquiryInfo,
  wasteMaterialsParityInfo,
  wasteMaterialsRegisterInfo,
} from '../../api/waste'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { getStatusOptions, getStatusWordOptions, getUserVesselOptions, ownCompany } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, sent, stateRow } from '../common/rows/fields'

/** What the lists of registers and of applications have in common: ship and dates are sent once they are chosen. */
const registered = {
  query: () => ({ ...ownCompany(), statusFlagArr: '1', statusFlag: '' }),
  panel: () => ({
    ranges: [{ title: 'waste.wasteRegister.registrationDate', from: 'startDate', to: 'endDate' }],
  }),
}
const registeredBy = (ask: Parameters<typeof getStatusOptions>[0]) => () => ({
  statusFlagArr: GLOBAL.handleOptions,
  vesselId: getUserVesselOptions(),
  statusFlag: getStatusOptions(ask),
})

export const RegisterList = listOf({
  ...registered,
  title: 'waste.title.wasteRegister',
  ask: wasteMaterialsRegisterInfo.getPageByCondition,
  filters: registeredBy(wasteMaterialsRegisterInfo.getStatusList),
  heading: (row) => row.registerTitle,
  rows: (row) => [
    ...halves(
      sent('waste.wasteRegister.ship', row.vesselName),
      sent('waste.wasteRegister.numbers', row.registerNo),
      sent('waste.wasteRegister.registrant', row.registerUser),
      sent('waste.wasteRegister.registrationDate', row.registerDate),
    ),
    sent('waste.wasteRegister.content', row.content),
  ],
  state: (row) => stateRow('waste.common.status', row),
  opens: 'RegisterDetail',
})

export const ApplyList = listOf({
  ...registered,
  title: 'waste.title.wasteApply',
  ask: getWasteApplyPage,
  filters: registeredBy(getWasteApplyStatusList),
  heading: (row) => row.applyTitle,
  rows: (row) => [
    ...halves(
      sent('waste.wasteRegister.ship', row.vesselName),
      sent('waste.wasteApply.sparepartno', row.applicationNo),
      sent('waste.wasteApply.applicant', row.applyUser),
      sent('waste.wasteApply.applyDate', row.applyDate),
    ),
    sent('waste.wasteRegister.content', row.applyTitle),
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
    resets: true,
  }),
  heading: (row) => row.vesselName,
  rows: (row) => [
    ...halves(
      { label: 'waste.common.oddnumbers', value: row.enquiryNo },
      { label: 'waste.wasteInquiry.maker', value: row.makeUser },
    ),
    { label: 'waste.wasteInquiry.makeDate', value: row.makeDate },
    { label: 'waste.wasteRegister.content', value: row.content },
  ],
  // The state of the approval counts as soon as there is one, even an empty one.
  state: (row) =>
    sent(
      'waste.common.status',
      byLanguage(row.approveStatus, row.approveStatusEn) ?? byLanguage(row.status, row.statusEn),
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
    { label: 'waste.wastePriceratio.PriceratioNumber', value: row.inquiryNo },
    ...halves(
      { label: 'waste.wasteInquiry.maker', value: row.makeUser },
      { label: 'waste.wasteInquiry.makeDate', value: row.makeDate },
    ),
  ],
  state: (row) => ({ ...stateRow('waste.common.status', row), state: undefined }),
  opens: 'PriceratioDetail',
})
