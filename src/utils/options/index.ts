import { reactive } from 'vue'
import { dataOf, type Envelope, type PageResult } from '../../api/request'
import { userInfo } from '../../app/account'
import { t } from '../../i18n'

/** One entry of a dropdown, a picker or a status list: what is shown, and what is stored and sent. */
export interface OptionItem {
  text: string
  value: string | number
}

/** An entry from the fields of a record, any of which may be missing. */
export const option = (text?: string | null, value?: string | null): OptionItem => ({
  text: text ?? '',
  value: value ?? '',
})

/** The entry that stands for all the others. */
export const all = (key: string): OptionItem => ({ text: t(key), value: '' })

/** A fixed list: the values that are sent, by the keys of their texts. */
export const choices = (values: Record<string, string>): OptionItem[] =>
  Object.entries(values).map(([key, value]) => ({ text: t(key), value }))

/** Whether the server has answered for a list. */
const fillings = new WeakMap<OptionItem[], Promise<boolean>>()

/**
 * An option list that is there at once, with its first entries, and grows when the server answers. A failed request
 * leaves it as it is. Rows for which `entry` gives nothing are left out.
 */
export function filledBy<Row>(
  asked: Promise<Envelope<Row[] | PageResult<Row>>>,
  entry: (row: Row) => OptionItem | undefined,
  ...first: OptionItem[]
) {
  const options: OptionItem[] = reactive(first)
  const filling = dataOf(asked).then((data) => {
    const rows = Array.isArray(data) ? data : data?.records
    if (Array.isArray(rows)) options.push(...rows.flatMap((row) => entry(row) ?? []))
    return Array.isArray(rows)
  })
  fillings.set(options, filling)
  return options
}

/** The company of the user, as most requests for a list name it. */
export const ownCompany = () => ({ compId: userInfo().compId ?? '' })

/** The first entry of a list, once it is there; an empty one when the list has none. Fails when the server does. */
export async function firstOf(options: OptionItem[]) {
  if ((await fillings.get(options)) === false) throw new Error('the list is out of reach')
  return options[0] ?? option()
}
