import {
  getOilApplyPage,
  getOilApplyStatusList,
  type OilApplyRow,
  oilBunkeringReport,
  oilFeedback,
} from '../../api/oil'
import { ownCompany } from '../../app/account'
import { getNamedStatusOptions, getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { listOf } from '../common/lists/listOf'
import { fact, halves, headed, stateRow } from '../common/rows/fields'

const state = (row: OilApplyRow) =>
  stateRow('oil.oilApply.status', row, byLanguage(row.statusName, row.statusNameEn))
const dated = (title: string) => () => ({ ranges: [{ title, from: 'beginDate', to: 'endDate' }] })

export const OilApplyList = listOf({
  title: 'oil.oilApply.title',
  ask: getOilApplyPage,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    beginDate: '',
    endDate: '',
    oilNameId: '',
    statusFlag: '',
    statusFlagArr: '',
    statusType: '1',
  }),
  filters: () => ({
    statusType: GLOBAL.handleOptions,
    vesselId: getUserVesselOptions(),
    statusFlag: getNamedStatusOptions(getOilApplyStatusList),
  }),
  panel: dated('oil.oilApply.applydate'),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halves(
      fact('oil.oilApply.ship', row.vesselName, { none: '' }),
      fact('oil.oilApply.numbers', row.billNo, { none: '' }),
      fact('oil.oilApply.voyage', row.voyageNumber, { none: '' }),
      fact('oil.oilApply.applicant', row.applicant, { none: '' }),
    ),
    fact('oil.oilApply.applydate', row.applyDate, { none: '' }),
  ],
  state,
  opens: 'ApplyDetail',
})

export const ReportList = listOf({
  title: 'oil.title.oilReport',
  ask: oilBunkeringReport.page,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    statusFlag: '',
    statusType: '',
    beginDate: '',
    endDate: '',
    oilNameId: '',
    searchKeyword: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getNamedStatusOptions(oilBunkeringReport.getStatusList),
  }),
  panel: dated('oil.oilReport.retrofittingDate'),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halves(
      fact('oil.oilApply.ship', row.vesselName, { none: '' }),
      fact('oil.oilApply.numbers', row.billNo, { none: '' }),
      fact('oil.oilApply.voyage', row.voyageNumber, { none: '' }),
      fact('oil.oilApply.retrofittingDate', row.bunkeringDate, { none: '' }),
    ),
    fact('oil.oilReport.supply', row.oilSupplierName, { none: '' }),
  ],
  state,
  opens: 'ReportDetail',
})

export const QualityList = listOf({
  title: 'oil.oilQuality.title',
  ask: oilFeedback.page,
  // A state is only sent once one has been chosen.
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    oilSupplierId: '',
    beginDate: '',
    endDate: '',
    oilNameId: '',
    statusType: '',
    searchKeyword: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getNamedStatusOptions(oilFeedback.getStatusList),
  }),
  panel: dated('oil.oilQuality.feedbackDate'),
  heading: (row) => headed('oil.oilApply.voyage', row.voyageNumber),
  rows: (row) => [
    ...halves(
      fact('oil.oilApply.ship', row.vesselName, { none: '' }),
      fact('oil.oilQuality.feedback', row.feedbackPerson, { none: '' }),
      fact('oil.oilApply.oilName', row.oilNameAndMark, { none: '' }),
      fact('oil.oilQuality.feedbackDate', row.feedbackDate, { none: '' }),
    ),
    fact('oil.oilReport.supply', byLanguage(row.oilSupplierName, row.oilSupplierNameEn), { none: '' }),
  ],
  state,
  opens: 'QualityDetail',
})
