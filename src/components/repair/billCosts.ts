import type { RepairBillRecord, RepairItem } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { sumOf, twoDecimals } from '../../utils/money'

/** The costs of spare parts, plus the other costs of a voyage repair. Child items are included in their parents' costs. */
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

/** The entered costs as one text, so that a watcher notices any change. */
export const enteredCosts = ({ details }: RepairBillRecord, cost: Cost) =>
  (details ?? []).map(({ children }) => children?.map((item) => item[cost]).join()).join(';')

/** Recalculates the totals of each project type. */
export function updateTotals({ info, details }: RepairBillRecord, cost: Cost) {
  for (const group of details ?? []) {
    const items: RepairItem[] = group.children ?? []
    group[cost] = items.length ? twoDecimals(sumOf(items.map((item) => item[cost]))) : 0
    for (const entry of info?.costDetails ?? [])
      if (entry.projectTypeId === group.projectTypeId) entry[cost] = group[cost]
  }
  updateSubtotals({ info })
}

/** Recalculates regular plus additional costs. */
export function updateSubtotals({ info }: RepairBillRecord) {
  for (const entry of rowsOf(info?.costDetails))
    entry.subtotals = twoDecimals(sumOf([entry.projectCost, entry.projectCostAdd]))
}
