import { reactive } from 'vue'
import type { Envelope, PageResult } from '../api/request'
import { memoizeAsync } from '../async'
import { byLanguage, t } from '../i18n'

/** One entry of a dropdown, a picker or a status list: what is shown, and what is stored and sent. */
export interface OptionItem {
  text: string
  value: string | number
  /** The name that a record keeps beside the value, where that isn't what the user reads. */
  stored?: string
}

/** An entry from the fields of a record, any of which may be missing. */
export const option = (text?: string | null, value?: string | null): OptionItem => ({
  text: text ?? '',
  value: value ?? '',
})

/** The same for a record that keeps the Chinese name, whatever the user reads. */
export const storedOption = (chinese?: string | null, english?: string | null, value?: string | null) => ({
  ...option(byLanguage(chinese, english), value),
  stored: chinese ?? '',
})

/** An entry of the client's own. Its text is looked up when it is shown: the catalogue may come after the entry. */
const translatedOption = (key: string, value: OptionItem['value']): OptionItem => ({
  get text() {
    return t(key)
  },
  value,
})

/** The entry that stands for all the others. */
export const allOption = (key: string) => translatedOption(key, '')

/** A fixed list: the values that are sent, by the keys of their texts. */
export const choices = (values: Record<string, OptionItem['value']>) =>
  Object.entries(values).map(([key, value]) => translatedOption(key, value))

/** How a list is filled. */
const loaders = new WeakMap<OptionItem[], () => Promise<unknown>>()

/**
 * An option list that is there at once, with its first entries, and grows when the server answers. A failed request
 * leaves it as it is. What has no name isn't offered, nor are rows for which `entry` gives nothing.
 */
export function loadOptions<Row>(
  ask: () => Promise<Envelope<Row[] | PageResult<Row>>>,
  entry: (row: Row) => OptionItem | undefined,
  ...first: OptionItem[]
) {
  const options: OptionItem[] = reactive(first)
  const fill = memoizeAsync(async () => {
    const data = (await ask()).data ?? []
    const rows = Array.isArray(data) ? data : data.records
    if (!Array.isArray(rows)) throw new Error('an answer without a list')
    const offered = rows.flatMap((row) => (row && entry(row)) ?? [])
    // Where there are none yet, somebody may be entering them.
    return options.push(...offered.filter(({ text }) => String(text).trim()))
  }, Boolean)
  loaders.set(options, fill)
  fill().catch(() => {})
  return options
}

/** Waits until a list has come. One that didn't is asked for again; this fails when the server does. */
export const waitForOptions = async (options: OptionItem[]) => loaders.get(options)?.()

/** The first entry of a list, once that has come; an empty one when the list has none. */
export async function firstOption(options: OptionItem[]) {
  await waitForOptions(options)
  return options[0] ?? option()
}
