import {
  financeMonthSettlement,
  financeYearSettlement,
  type MonthSettlementRecord,
  type YearSettlementRecord,
} from '../../api/safety'
import { getUserVesselOptions } from '../../app/options'
import { t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { allOption, loadOptions, option } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import { fieldRow, halfRows, labelledHeading, priceRow } from '../common/rows/fields'
import { userCompany } from './options'
import { yuan } from './sums'

const makeDateRow = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.makeDate', row.makeDate)
const numberRow = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.orderNumber', row.billNo)
const makerRow = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.makePerson', row.makeUser)

export const MonthsList = defineList({
  title: 'finance.title.monthsStatistics',
  load: financeMonthSettlement.getPageByCondition,
  query: () => ({
    ...userCompany(),
    settleMonth: '',
    vesselId: '',
    deptId: '',
    startDate: '',
    endDate: '',
  }),
  filters: () => ({
    settleMonth: { by: 'month', placeholder: 'finance.common.fullMonth', until: '2050-12-31' },
    vesselId: getUserVesselOptions(),
  }),
  panel: () => ({
    picks: [
      {
        title: 'finance.common.dept',
        field: 'deptId',
        options: loadOptions(
          () => financeMonthSettlement.getDeptList(userCompany()),
          (dept) => option(dept.deptName, dept.deptId),
          allOption('crewManage.common.default'),
        ),
      },
    ],
    ranges: [{ title: 'finance.common.makeDate', from: 'startDate', to: 'endDate', keepsOnCancel: true }],
  }),
  heading: (row) => labelledHeading('finance.col.month', row.settleMonth),
  rows: (row) =>
    halfRows(
      numberRow(row),
      fieldRow('finance.col.ship', row.vesselName),
      makerRow(row),
      fieldRow('finance.col.dept', row.deptName),
    ),
  state: makeDateRow,
  opens: 'MonthsView',
})

export const YearsList = defineList({
  title: 'finance.title.yearsStatistics',
  load: financeYearSettlement.getPageByCondition,
  query: () => ({ ...userCompany(), settleYear: '' }),
  filters: () => ({
    settleYear: loadOptions(
      () => financeYearSettlement.getAnnualListInfo(userCompany()),
      ({ settleYear }) => option(settleYear, settleYear),
      allOption('safety.common.allYears'),
    ),
  }),
  endText: 'safety.message.finishedText',
  heading: (row) =>
    labelledHeading('finance.col.year', row.settleYear && row.settleYear + t('finance.unit.year')),
  rows: (row) => [
    fieldRow('finance.col.company', row.compName),
    priceRow('finance.col.budgetMoney', row.budgetAmount, yuan()),
    fieldRow('finance.col.actualjine', moneyFormat(row.actualHappenAmount), { unit: yuan() }),
    fieldRow('finance.col.actualDdp', `${moneyFormat(row.actualHappenPercent)}%`),
    ...halfRows(numberRow(row), makerRow(row)),
  ],
  state: makeDateRow,
  opens: 'YearsView',
})
