import { text } from './answers.ts'
import type { Handler } from './area.ts'

/** The entries of a list that a company sets up for itself: what is stored, and what is shown in each language. */
export type Entries = readonly (readonly [key: string, value: string, english: string])[]

/** Answers with the list that the request names, each entry as `row` writes it. */
export const optionList =
  (
    lists: { [code: string]: Entries },
    row: (entry: Entries[number]) => object,
    field = 'constCode',
  ): Handler =>
  (asked) =>
    (lists[text(asked[field])] ?? []).map(row)

/** An entry as most lists have it. */
export const constantRow = ([constKey, constValue, constValueEn]: Entries[number]) => ({
  id: constKey,
  constKey,
  constValue,
  constValueEn,
})
