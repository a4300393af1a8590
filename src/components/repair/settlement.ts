import type { RepairItem } from '../../api/repair'
import { sumOf, twoDecimals } from '../../utils/money'

const kindOf = (line: RepairItem) => line.projectTypeId ?? ''

/** The lines of a statement by their kind of work: the kinds in the order of their keys, the lines as they were sent. */
export function byProjectType(lines?: RepairItem[] | null) {
  const sorted = [...(lines ?? [])].sort((one, other) => {
    const [mine, theirs] = [kindOf(one), kindOf(other)]
    return mine < theirs ? -1 : Number(mine > theirs)
  })
  const groups: RepairItem[][] = []
  for (const line of sorted) {
    const group = groups.at(-1)
    if (group && kindOf(group[0]) === kindOf(line)) group.push(line)
    else groups.push([line])
  }
  return groups
}

/** What they cost together: the amounts are added as they are and rounded once. */
export const sumOfLines = (lines: RepairItem[]) => twoDecimals(sumOf(lines.map((line) => line.amountMoney)))
