import {
  financeMonthSettlement,
  financeYearSettlement,
  type MonthSettlementRecord,
  type YearSettlementRecord,
} from '../../api/safety'
import { getUserVesselOptions } from '../../app/options'
import { t } from '../../i18n'
import { all, filledBy, option } from '../../utils/entries'
import { moneyFormat } from '../../utils/money'
import { listOf } from '../common/lists/listOf'
import { fact, halves, headed, priced } from '../common/rows/fields'
import { usersCompany } from './choices'
import { yuan } from './sums'

const made = (row: MonthSettlementRecord | YearSettlementRecord) => fact('finance.col.makeDate', row.makeDate)
const number = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fact('finance.col.orderNumber', row.billNo)
const maker = (row: MonthSettlementRecord | YearSettlementRecord) =>
  fact('finance.col.makePerson', row.makeUser)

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
    settleMonth: { by: 'month', none: 'finance.common.fullMonth', until: '2050-12-31' },
    vesselId: getUserVesselOptions(),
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
    ranges: [{ title: 'finance.common.makeDate', from: 'startDate', to: 'endDate', keeps: true }],
  }),
  heading: (row) => headed('finance.col.month', row.settleMonth),
  rows: (row) =>
    halves(
      number(row),
      fact('finance.col.ship', row.vesselName),
      maker(row),
      fact('finance.col.dept', row.deptName),
    ),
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
  heading: (row) => headed('finance.col.year', row.settleYear && row.settleYear + t('finance.unit.year')),
  rows: (row) => [
    fact('finance.col.company', row.compName),
    priced('finance.col.budgetMoney', row.budgetAmount, yuan()),
    fact('finance.col.actualjine', moneyFormat(row.actualHappenAmount), { unit: yuan() }),
    fact('finance.col.actualDdp', `${moneyFormat(row.actualHappenPercent)}%`),
    ...halves(number(row), maker(row)),
  ],
  state: made,
  opens: 'YearsView',
})
