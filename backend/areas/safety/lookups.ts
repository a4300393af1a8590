import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { approvalStates } from '../../states.ts'

/** The filters of the lists of safety records and settlements. */
export const safetyLookups: Area = (endpoints, { depts }) => {
  for (const kind of ['MonthlyShip', 'OfficeSpace'])
    endpoints.get(`/safety${kind}InspectInfo/query/getStatusList`, () => Object.values(approvalStates))

  const thisYear = Number(dateInDays().slice(0, 4))
  const years = [thisYear, thisYear - 1, thisYear - 2].map(String)
  endpoints.get('/safetyWorkPlanInfo/query/getYearList', () => years.map((planYear) => ({ planYear })))
  endpoints.get('/financeYearSettlement/query/getAnnualListInfo', () =>
    years.map((settleYear) => ({ settleYear })),
  )
  endpoints.get('/financeMonthSettlement/query/getDeptList', () => depts)
}
