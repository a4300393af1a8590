import type { RepairBillRecord, RepairItem } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { sumOf, twoDecimals } from '../../utils/money'

/** The spare parts of all that was repaired, and the other costs of a voyage repair. What lies below counts as part of it. */
export const totalCost = ({ info, details }: RepairBillRecord) =>
  Number(
    twoDecimals(
      sumOf([
        ...(details ?? []).flatMap(({ children }) => children ?? []).map((item) => item.spCost),
        info?.otherAmount,
      ]),
    ),
  )

type Cost = 'projectCost' | 'projectCostAdd'

/** What the projects of a yard cost, for the sake of telling whether it has changed. */
export const enteredCosts = ({ details }: RepairBillRecord, cost: Cost) =>
  (details ?? []).map(({ children }) => children?.map((item) => item[cost]).join()).join(';')

/** Adds up what the projects cost, by kinds of work. */
export function addUp({ info, details }: RepairBillRecord, cost: Cost) {
  for (const group of details ?? []) {
    const items: RepairItem[] = group.children ?? []
    group[cost] = items.length ? twoDecimals(sumOf(items.map((item) => item[cost]))) : 0
    for (const entry of info?.costDetails ?? [])
      if (entry.projectTypeId === group.projectTypeId) entry[cost] = group[cost]
  }
  subtotal({ info })
}

export function subtotal({ info }: RepairBillRecord) {
  for (const entry of rowsOf(info?.costDetails))
    entry.subtotals = twoDecimals(sumOf([entry.projectCost, entry.projectCostAdd]))
}
