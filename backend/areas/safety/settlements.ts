import { byId, equals, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { costSubjects } from '../../fleet/subjects.ts'
import { bilingual } from '../../words.ts'
import { makeRecords } from './records.ts'

type Subject = (typeof costSubjects)[number]
type Spent = Record<'budget' | 'happened' | 'paid' | 'left', number>

/** A figure that differs from subject to subject and stays the same when it is asked for again. */
function figure(...by: string[]) {
  const seed = [...by.join()].reduce((sum, letter) => (31 * sum + (letter.codePointAt(0) ?? 0)) % 9973, 0)
  return 20_000 + seed * 17.35
}
const total = (parts: Spent[]) =>
  parts.reduce((sum, one) => ({
    budget: sum.budget + one.budget,
    happened: sum.happened + one.happened,
    paid: sum.paid + one.paid,
    left: sum.left + one.left,
  }))
/**
 * What was planned for a subject, and what has become of it: some cost more than they were to. One with others in it
 * comes to what these do.
 */
function spent({ id, children }: Subject, ...by: string[]): Spent {
  if (children.length) return total(children.map((child) => spent(child, ...by)))
  const budget = figure(...by, id)
  const happened = Number((budget * (0.6 + (Math.floor(budget) % 7) / 12)).toFixed(2))
  // Nothing has been paid for charts yet.
  const paid = id === 'charts' ? 0 : Number((happened * 0.8).toFixed(2))
  return { budget, happened, paid, left: budget - happened }
}

/** What the ships were to cost and did cost, by month and by year. */
export const settlements: Area = (endpoints, { company, depts, person, ships }) => {
  const makeUser = person('gaomingyuan').staffName
  const currencyName = bilingual('人民币', 'CNY')

  const months = makeRecords(26, (index) => {
    const settleMonth = dateInDays(-30 * Math.floor(index / 3)).slice(0, 7)
    const ship = ships[index % 3]
    const dept = depts[2 + (index % 4)]
    return {
      id: `month-${index}`,
      billNo: `FY-YD-${settleMonth.replace('-', '')}-${index + 1}`,
      settleMonth,
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      deptId: dept.deptId,
      deptName: index === 1 ? null : dept.deptName,
      makeUser,
      makeDate: dateInDays(-30 * Math.floor(index / 3)),
      currencyName,
    }
  })
  endpoints.get('/financeMonthSettlement/query/getPageByCondition', (asked) =>
    pageOf(months, asked, {
      settleMonth: equals('settleMonth'),
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/financeMonthSettlement/query/getDetailInfoById', ({ id }) => {
    const bill = byId(months, id)
    const ofMonth = (one: Subject): object => {
      const month = spent(one, bill.id)
      const year = spent(one, bill.id, 'year')
      return {
        id: one.id,
        subjectName: one.subjectName,
        yearPercent: Number(((100 * year.happened) / year.budget).toFixed(2)),
        monthBudgetMoney: month.budget,
        monthHappenMoney: month.happened,
        monthActualPay: month.paid || null,
        monthSurplus: month.left,
        yearBudgetMoney: 10 * year.budget,
        yearHappenMoney: 10 * year.happened,
        yearActualPay: 10 * year.paid,
        yearSurplus: 10 * year.left,
        children: one.children.map(ofMonth),
      }
    }
    return { applyInfo: bill, applyDetailInfos: id === 'month-2' ? [] : costSubjects.map(ofMonth) }
  })

  /** Some ships were taken over since. */
  const counted = ships.slice(0, 4)
  const years = makeRecords(3, (index) => {
    const id = `year-${index}`
    const { budget, happened } = total(
      costSubjects.flatMap((one) => counted.map((ship) => spent(one, id, ship.vesselId))),
    )
    return {
      id,
      billNo: `FY-ND-${Number(dateInDays().slice(0, 4)) - index}`,
      settleYear: String(Number(dateInDays().slice(0, 4)) - index),
      compName: company.compName,
      budgetAmount: budget,
      actualHappenAmount: happened,
      actualHappenPercent: Number(((100 * happened) / budget).toFixed(2)),
      makeUser,
      makeDate: dateInDays(-30 - 365 * index),
      currencyName,
    }
  })
  endpoints.get('/financeYearSettlement/query/getPageByCondition', (asked) =>
    pageOf(years, asked, { settleYear: equals('settleYear') }),
  )
  /** The figures of all ships, or of one. */
  const yearOf = (id: unknown, vesselId = '') => {
    const bill = byId(years, id)
    const shown = counted.filter((ship) => !vesselId || ship.vesselId === vesselId)
    const ofYear = (one: Subject): object => {
      const views = shown.map((ship) => {
        const year = spent(one, bill.id, ship.vesselId)
        return {
          id: `${one.id}-${ship.vesselId}`,
          vesselName: ship.vesselName,
          budgetMoney: year.budget,
          actualHappen: year.happened,
          actualExpenditure: year.paid,
          budgetSurplus: year.left,
        }
      })
      return {
        id: one.id,
        subjectName: one.subjectName,
        budgetMoney: views.reduce((sum, view) => sum + view.budgetMoney, 0),
        budgetVesselViews: views,
        children: one.children.map(ofYear),
      }
    }
    return { applyInfo: bill, applyDetailInfos: shown.length ? costSubjects.map(ofYear) : [] }
  }
  endpoints.get('/financeYearSettlement/query/getDetailInfoById', ({ id }) => yearOf(id))
  endpoints.get('/financeYearSettlement/query/getDetailInfoByCondition', ({ id, vesselId }) =>
    yearOf(id, text(vesselId)),
  )
}
