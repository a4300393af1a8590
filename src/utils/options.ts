import { reactive } from 'vue'
import type { Envelope, PageResult } from '../api/request'
import { memoizeAsync } from '../async'
import { byLanguage, t } from '../i18n'

/** An option of a dropdown, picker or status list: `text` is shown, `value` is saved and sent. */
export interface OptionItem {
  text: string
  value: string | number
  /** The name that is saved together with `value`, if it differs from `text`. */
  stored?: string
}

/** Creates an option from the fields of a record, which may be missing. */
export const option = (text?: string | null, value?: string | null): OptionItem => ({
  text: text ?? '',
  value: value ?? '',
})

/** Like `option`, for records that save the Chinese name in both languages. */
export const storedOption = (chinese?: string | null, english?: string | null, value?: string | null) => ({
  ...option(byLanguage(chinese, english), value),
  stored: chinese ?? '',
})

/** The text is translated when it is shown, because the texts may load after this module. */
const translatedOption = (key: string, value: OptionItem['value']): OptionItem => ({
  get text() {
    return t(key)
  },
  value,
})

/** The option "all" of a filter. */
export const allOption = (key: string) => translatedOption(key, '')

/** Creates a fixed option list from the values by the keys of their texts. */
export const choices = (values: Record<string, OptionItem['value']>) =>
  Object.entries(values).map(([key, value]) => translatedOption(key, value))

/** The function that loads each option list. */
const loaders = new WeakMap<OptionItem[], () => Promise<unknown>>()

/**
 * Returns a reactive option list at once, with the `initial` options, and adds those of the server when they arrive.
 * Options without a text are left out, as are rows for which `toOption` returns undefined.
 */
export function loadOptions<Row>(
  request: () => Promise<Envelope<Row[] | PageResult<Row>>>,
  toOption: (row: Row) => OptionItem | undefined,
  ...initial: OptionItem[]
) {
  const options: OptionItem[] = reactive(initial)
  const load = memoizeAsync(async () => {
    const data = (await request()).data ?? []
    const rows = Array.isArray(data) ? data : data.records
    if (!Array.isArray(rows)) throw new Error('an answer without a list')
    const loaded = rows
      .flatMap((row) => (row && toOption(row)) ?? [])
      .filter(({ text }) => String(text).trim())
    options.push(...loaded)
    // An empty answer (0) isn't memoized, because somebody may be adding options.
    return loaded.length
  }, Boolean)
  loaders.set(options, load)
  load().catch(() => {})
  return options
}

/** Waits for the options of the server. A list that failed to load is loaded again; throws if that fails, too. */
export const waitForOptions = async (options: OptionItem[]) => loaders.get(options)?.()

/** Waits for the list and returns its first option; an empty option if there is none. */
export async function firstOption(options: OptionItem[]) {
  await waitForOptions(options)
  return options[0] ?? option()
}
