import {
  getOilApplyPage,
  getOilApplyStatusList,
  type OilApplyRow,
  oilBunkeringReport,
  oilFeedback,
} from '../../api/oil'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { getNamedStatusOptions, getUserVesselOptions, ownCompany } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, labelled, sent, stateRow } from '../common/rows/fields'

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
      sent('oil.oilApply.ship', row.vesselName),
      sent('oil.oilApply.numbers', row.billNo),
      sent('oil.oilApply.voyage', row.voyageNumber),
      sent('oil.oilApply.applicant', row.applicant),
    ),
    sent('oil.oilApply.applydate', row.applyDate),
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
      sent('oil.oilApply.ship', row.vesselName),
      sent('oil.oilApply.numbers', row.billNo),
      sent('oil.oilApply.voyage', row.voyageNumber),
      sent('oil.oilApply.retrofittingDate', row.bunkeringDate),
    ),
    sent('oil.oilReport.supply', row.oilSupplierName),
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
  heading: (row) => labelled('oil.oilApply.voyage') + (row.voyageNumber ?? ''),
  rows: (row) => [
    ...halves(
      sent('oil.oilApply.ship', row.vesselName),
      sent('oil.oilQuality.feedback', row.feedbackPerson),
      sent('oil.oilApply.oilName', row.oilNameAndMark),
      sent('oil.oilQuality.feedbackDate', row.feedbackDate),
    ),
    sent('oil.oilReport.supply', byLanguage(row.oilSupplierName, row.oilSupplierNameEn)),
  ],
  state,
  opens: 'QualityDetail',
})
