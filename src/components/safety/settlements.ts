import {
  financeMonthSettlement,
  financeYearSettlement,
  type MonthSettlementRecord,
  type YearSettlementRecord,
} from '../../api/safety'
import { t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { all, filledBy, option } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, labelled, priced } from '../common/rows/fields'
import { shipChoices, usersCompany } from './choices'
import { yuan } from './sums'

const made = (row: MonthSettlementRecord | YearSettlementRecord) => ({
  label: 'finance.col.makeDate',
  value: row.makeDate,
})
const number = (row: MonthSettlementRecord | YearSettlementRecord) => ({
  label: 'finance.col.orderNumber',
  value: row.billNo,
})
const maker = (row: MonthSettlementRecord | YearSettlementRecord) => ({
  label: 'finance.col.makePerson',
  value: row.makeUser,
})

export const MonthsList = listOf<MonthSettlementRecord>({
  title: 'finance.title.monthsStatistics',
  ask: financeMonthSettlement.getPageByCondition,
  query: () => ({
    ...usersCompany(),
    settleMonth: '',
    vesselId: '',
    deptId: '',
    startDate: '',
    endDate: '',
  }),
  filters: () => ({
    settleMonth: { by: 'month', none: 'finance.common.fullMonth' },
    vesselId: shipChoices(),
  }),
  panel: () => ({
    picks: [
      {
        title: 'finance.common.dept',
        field: 'deptId',
        options: filledBy(
          () => financeMonthSettlement.getDeptList(usersCompany()),
          (dept) => option(dept.deptName, dept.deptId),
          all('crewManage.common.default'),
        ),
      },
    ],
    ranges: [{ title: 'finance.common.makeDate', from: 'startDate', to: 'endDate' }],
  }),
  heading: (row) => labelled('finance.col.month') + (row.settleMonth || '--'),
  rows: (row) =>
    halves(number(row), { label: 'finance.col.ship', value: row.vesselName }, maker(row), {
      label: 'finance.col.dept',
      value: row.deptName,
    }),
  state: made,
  opens: 'MonthsView',
})

export const YearsList = listOf<YearSettlementRecord>({
  title: 'finance.title.yearsStatistics',
  ask: financeYearSettlement.getPageByCondition,
  query: () => ({ ...usersCompany(), settleYear: '' }),
  filters: () => ({
    settleYear: filledBy(
      () => financeYearSettlement.getAnnualListInfo(usersCompany()),
      ({ settleYear }) => option(settleYear, settleYear),
      all('safety.common.allYears'),
    ),
  }),
  end: 'safety.message.finishedText',
  heading: (row) => `${labelled('finance.col.year')}${row.settleYear ?? ''}${t('finance.unit.year')}`.trim(),
  rows: (row) => [
    { label: 'finance.col.company', value: row.compName },
    priced('finance.col.budgetMoney', row.budgetAmount, yuan()),
    { label: 'finance.col.actualjine', value: moneyFormat(row.actualHappenAmount), unit: yuan() },
    { label: 'finance.col.actualDdp', value: `${moneyFormat(row.actualHappenPercent)}%` },
    ...halves(number(row), maker(row)),
  ],
  state: made,
  opens: 'YearsView',
})
