import { byId, equals, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { costSubjects } from '../../fleet/subjects.ts'
import { bilingual } from '../../words.ts'
import { makeRecords } from './records.ts'

type Subject = (typeof costSubjects)[number]
type Amounts = Record<'budget' | 'happened' | 'paid' | 'left', number>

/** Returns a different amount for different keys, but always the same for the same keys. */
function variedFigure(...keys: string[]) {
  const seed = [...keys.join()].reduce((sum, letter) => (31 * sum + (letter.codePointAt(0) ?? 0)) % 9973, 0)
  return 20_000 + seed * 17.35
}
const total = (parts: Amounts[]) =>
  parts.reduce((sum, part) => ({
    budget: sum.budget + part.budget,
    happened: sum.happened + part.happened,
    paid: sum.paid + part.paid,
    left: sum.left + part.left,
  }))
/** The budget and the costs of a subject. A subject with children has their sum. */
function amountsOf({ id, children }: Subject, ...keys: string[]): Amounts {
  if (children.length) return total(children.map((child) => amountsOf(child, ...keys)))
  const budget = variedFigure(...keys, id)
  const happened = Number((budget * (0.6 + (Math.floor(budget) % 7) / 12)).toFixed(2))
  const paid = id === 'charts' ? 0 : Number((happened * 0.8).toFixed(2))
  return { budget, happened, paid, left: budget - happened }
}

/** The budget and the costs of the ships, by month and by year. */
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
  endpoints.get('/financeMonthSettlement/query/getPageByCondition', (query) =>
    pageOf(months, query, {
      settleMonth: equals('settleMonth'),
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/financeMonthSettlement/query/getDetailInfoById', ({ id }) => {
    const bill = byId(months, id)
    const monthRow = (subject: Subject): object => {
      const month = amountsOf(subject, bill.id)
      const year = amountsOf(subject, bill.id, 'year')
      return {
        id: subject.id,
        subjectName: subject.subjectName,
        yearPercent: Number(((100 * year.happened) / year.budget).toFixed(2)),
        monthBudgetMoney: month.budget,
        monthHappenMoney: month.happened,
        monthActualPay: month.paid || null,
        monthSurplus: month.left,
        yearBudgetMoney: 10 * year.budget,
        yearHappenMoney: 10 * year.happened,
        yearActualPay: 10 * year.paid,
        yearSurplus: 10 * year.left,
        children: subject.children.map(monthRow),
      }
    }
    return { applyInfo: bill, applyDetailInfos: id === 'month-2' ? [] : costSubjects.map(monthRow) }
  })

  /** The other ships joined the fleet later. */
  const settledShips = ships.slice(0, 4)
  const years = makeRecords(3, (index) => {
    const id = `year-${index}`
    const { budget, happened } = total(
      costSubjects.flatMap((subject) => settledShips.map((ship) => amountsOf(subject, id, ship.vesselId))),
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
  endpoints.get('/financeYearSettlement/query/getPageByCondition', (query) =>
    pageOf(years, query, { settleYear: equals('settleYear') }),
  )
  /** The settlement of a year for all ships, or for one. */
  const yearOf = (id: unknown, vesselId = '') => {
    const bill = byId(years, id)
    const selectedShips = settledShips.filter((ship) => !vesselId || ship.vesselId === vesselId)
    const yearRow = (subject: Subject): object => {
      const views = selectedShips.map((ship) => {
        const year = amountsOf(subject, bill.id, ship.vesselId)
        return {
          id: `${subject.id}-${ship.vesselId}`,
          vesselName: ship.vesselName,
          budgetMoney: year.budget,
          actualHappen: year.happened,
          actualExpenditure: year.paid,
          budgetSurplus: year.left,
        }
      })
      return {
        id: subject.id,
        subjectName: subject.subjectName,
        budgetMoney: views.reduce((sum, view) => sum + view.budgetMoney, 0),
        budgetVesselViews: views,
        children: subject.children.map(yearRow),
      }
    }
    return { applyInfo: bill, applyDetailInfos: selectedShips.length ? costSubjects.map(yearRow) : [] }
  }
  endpoints.get('/financeYearSettlement/query/getDetailInfoById', ({ id }) => yearOf(id))
  endpoints.get('/financeYearSettlement/query/getDetailInfoByCondition', ({ id, vesselId }) =>
    yearOf(id, text(vesselId)),
  )
}
