import { getOilApplyPage, getOilApplyStatusList } from '../../api/oil'
import { byLanguage } from '../../i18n'
import { GLOBAL } from '../../utils/global'
import { all, filledBy, getUserVesselOptions, option, ownCompany } from '../../utils/options'
import { halves, stateRow } from '../common/fields'
import { listOf } from '../common/listOf'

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
    statusFlag: filledBy(
      () => getOilApplyStatusList(ownCompany()),
      (state) => option(byLanguage(state.statusName, state.statusNameEn), state.statusFlag),
      all('dispatch.common.allStatus'),
    ),
  }),
  panel: () => ({ ranges: [{ title: 'oil.oilApply.applydate', from: 'beginDate', to: 'endDate' }] }),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halves(
      { label: 'oil.oilApply.ship', value: row.vesselName, empty: '' },
      { label: 'oil.oilApply.numbers', value: row.billNo, empty: '' },
      { label: 'oil.oilApply.voyage', value: row.voyageNumber, empty: '' },
      { label: 'oil.oilApply.applicant', value: row.applicant, empty: '' },
    ),
    { label: 'oil.oilApply.applydate', value: row.applyDate, empty: '' },
  ],
  state: (row) => stateRow('oil.oilApply.status', row, byLanguage(row.statusName, row.statusNameEn)),
  opens: 'ApplyDetail',
})
