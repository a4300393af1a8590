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
import { usersCompany } from './choices'
import { yuan } from './sums'

const made = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.makeDate', row.makeDate)
const number = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.orderNumber', row.billNo)
const maker = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fieldRow('finance.col.makePerson', row.makeUser)

export const MonthsList = defineList<MonthSettlementRecord>({
  title: 'finance.title.monthsStatistics',
  load: financeMonthSettlement.getPageByCondition,
  query: () => ({
    ...usersCompany(),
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
          () => financeMonthSettlement.getDeptList(usersCompany()),
          (dept) => option(dept.deptName, dept.deptId),
          allOption('crewManage.common.default'),
        ),
      },
    ],
    ranges: [{ title: 'finance.common.makeDate', from: 'startDate', to: 'endDate', keeps: true }],
  }),
  heading: (row) => labelledHeading('finance.col.month', row.settleMonth),
  rows: (row) =>
    halfRows(
      number(row),
      fieldRow('finance.col.ship', row.vesselName),
      maker(row),
      fieldRow('finance.col.dept', row.deptName),
    ),
  state: made,
  opens: 'MonthsView',
})

export const YearsList = defineList<YearSettlementRecord>({
  title: 'finance.title.yearsStatistics',
  load: financeYearSettlement.getPageByCondition,
  query: () => ({ ...usersCompany(), settleYear: '' }),
  filters: () => ({
    settleYear: loadOptions(
      () => financeYearSettlement.getAnnualListInfo(usersCompany()),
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
    ...halfRows(number(row), maker(row)),
  ],
  state: made,
  opens: 'YearsView',
})
