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
import { defineList } from '../common/lists/defineList'
import type { Panel } from '../common/lists/FilterPanel.vue'
import { fieldRow, halfRows, labelledHeading, stateRow } from '../common/rows/fields'

const statusRow = (row: OilApplyRow) =>
  stateRow('oil.oilApply.status', row, byLanguage(row.statusName, row.statusNameEn))
const dateRangePanel = (title: string) => (): Panel<'beginDate' | 'endDate'> => ({
  ranges: [{ title, from: 'beginDate', to: 'endDate' }],
})

export const OilApplyList = defineList({
  title: 'oil.oilApply.title',
  load: getOilApplyPage,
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
  panel: dateRangePanel('oil.oilApply.applydate'),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halfRows(
      fieldRow('oil.oilApply.ship', row.vesselName, { ifMissing: '' }),
      fieldRow('oil.oilApply.numbers', row.billNo, { ifMissing: '' }),
      fieldRow('oil.oilApply.voyage', row.voyageNumber, { ifMissing: '' }),
      fieldRow('oil.oilApply.applicant', row.applicant, { ifMissing: '' }),
    ),
    fieldRow('oil.oilApply.applydate', row.applyDate, { ifMissing: '' }),
  ],
  state: statusRow,
  opens: 'ApplyDetail',
})

export const ReportList = defineList({
  title: 'oil.title.oilReport',
  load: oilBunkeringReport.page,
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
  panel: dateRangePanel('oil.oilReport.retrofittingDate'),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halfRows(
      fieldRow('oil.oilApply.ship', row.vesselName, { ifMissing: '' }),
      fieldRow('oil.oilApply.numbers', row.billNo, { ifMissing: '' }),
      fieldRow('oil.oilApply.voyage', row.voyageNumber, { ifMissing: '' }),
      fieldRow('oil.oilApply.retrofittingDate', row.bunkeringDate, { ifMissing: '' }),
    ),
    fieldRow('oil.oilReport.supply', row.oilSupplierName, { ifMissing: '' }),
  ],
  state: statusRow,
  opens: 'ReportDetail',
})

export const QualityList = defineList({
  title: 'oil.oilQuality.title',
  load: oilFeedback.page,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    oilSupplierId: '',
    beginDate: '',
    endDate: '',
    oilNameId: '',
    statusFlag: undefined,
    statusType: '',
    searchKeyword: '',
  }),
  filters: () => ({
    vesselId: getUserVesselOptions(),
    statusFlag: getNamedStatusOptions(oilFeedback.getStatusList),
  }),
  panel: dateRangePanel('oil.oilQuality.feedbackDate'),
  heading: (row) => labelledHeading('oil.oilApply.voyage', row.voyageNumber),
  rows: (row) => [
    ...halfRows(
      fieldRow('oil.oilApply.ship', row.vesselName, { ifMissing: '' }),
      fieldRow('oil.oilQuality.feedback', row.feedbackPerson, { ifMissing: '' }),
      fieldRow('oil.oilApply.oilName', row.oilNameAndMark, { ifMissing: '' }),
      fieldRow('oil.oilQuality.feedbackDate', row.feedbackDate, { ifMissing: '' }),
    ),
    fieldRow('oil.oilReport.supply', byLanguage(row.oilSupplierName, row.oilSupplierNameEn), {
      ifMissing: '',
    }),
  ],
  state: statusRow,
  opens: 'QualityDetail',
})
