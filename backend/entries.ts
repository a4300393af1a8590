import { text } from './answers.ts'
import type { Handler } from './area.ts'

/** The entries of an option list: the stored key, and the text in Chinese and English. */
export type Entries = readonly (readonly [key: string, value: string, english: string])[]

/** Creates a handler for option lists. `field` is the request field with the list's code, `row` formats an entry. */
export const optionList =
  (
    lists: { [code: string]: Entries },
    row: (entry: Entries[number]) => object,
    field = 'constCode',
  ): Handler =>
  (request) =>
    (lists[text(request[field])] ?? []).map(row)

/** The format of most option lists. */
export const constantRow = ([constKey, constValue, constValueEn]: Entries[number]) => ({
  id: constKey,
  constKey,
  constValue,
  constValueEn,
})
