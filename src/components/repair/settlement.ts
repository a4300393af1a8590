import type { RepairItem } from '../../api/repair'
import { sumOf, twoDecimals } from '../../utils/money'

const typeOf = (line: RepairItem) => line.projectTypeId ?? ''

/** Groups the lines of a statement by project type, ordered by type id. Lines keep their order within a group. */
export function byProjectType(lines?: RepairItem[] | null) {
  const sorted = [...(lines ?? [])].sort((a, b) => {
    const [typeA, typeB] = [typeOf(a), typeOf(b)]
    return typeA < typeB ? -1 : Number(typeA > typeB)
  })
  const groups: RepairItem[][] = []
  for (const line of sorted) {
    const group = groups.at(-1)
    if (group && typeOf(group[0]) === typeOf(line)) group.push(line)
    else groups.push([line])
  }
  return groups
}

/** Rounds only the sum, not each amount. */
export const sumOfLines = (lines: RepairItem[]) => twoDecimals(sumOf(lines.map((line) => line.amountMoney)))
