import { reactive, ref, shallowRef, watch } from 'vue'
import { type Envelope, type PageResult, rowsOf } from '../../../api/request'
import { onReturn } from '../../../app/navigation'
import { memoizeAsync } from '../../../async'
import { GLOBAL } from '../../../utils/global'
import { type OptionItem, waitForOptions } from '../../../utils/options'
import { usePages } from './usePages'

export type Query = Record<string, string | number | undefined>

/** What a dropdown over a list offers. */
export type FilterOptions =
  | OptionItem[]
  /** The entries that the choice in another dropdown leaves. It starts again with the first one, unless it keeps its own. */
  | { per: string; options: (choice: string) => OptionItem[]; keeps?: boolean }
  | MultiSelect
  | PeriodFilter

/** Several entries at once, sent as one text with ";" between them. */
export interface MultiSelect {
  multiple: OptionItem[]
  /** What stands in the bar while none is ticked. */
  placeholder: string
}

/** A year ("2026") or a month ("2026-03"). */
export interface PeriodFilter {
  by: 'year' | 'month'
  /** What stands in the bar while none is chosen. Cancelling goes back to it; without it the choice stays. */
  placeholder?: string
  /** What stands in the bar for a choice, where that alone says too little. */
  title?: (chosen: string) => string
  /** The last day of the wheels, where they don't end in 2055. */
  until?: string
}

/** One dropdown over a list, with the field of the request that it sets. */
export type Filter = { field: string } & ({ options: OptionItem[] } | MultiSelect | PeriodFilter)

/**
 * A filtered list that is read page by page. It asks for its first page when the screen opens. When the screen is
 * returned to, filters, rows and place are as they were left, and what is near the place is brought up to date.
 */
export function usePagedList<Row>(config: {
  load: (query: Query) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** Every field of the request as it is first sent; what isn't to be sent yet is absent. */
  query: Query | (() => Query | Promise<Query>)
  /** The dropdowns in their order, by the field that each sets. */
  filters?: Record<string, FilterOptions>
  /** The fields that a choice empties, since they belonged to the former one. */
  clears?: Record<string, string[]>
  /** Nothing is asked for before this holds, nor at a return while it doesn't, such as a tab that is on show. */
  enabled?: () => unknown
  /** The server sends everything in one answer and is told no page. */
  unpaged?: boolean
  /** The rows that are shown, where the server counts more. */
  showsRow?: (row: Row) => boolean
  /** What is asked beside the first page, such as totals; it gets the fields of that page. */
  loadExtras?: (query: Query) => void
}) {
  const query = ref<Query>({})
  const offered = Object.entries(config.filters ?? {})
  const filters = ref(
    offered.map(([field, choices]): Filter => {
      if (Array.isArray(choices)) return { field, options: choices }
      return 'per' in choices ? { field, options: [] } : { field, ...choices }
    }),
  )
  const allowed = new Promise<void>((go) => {
    watch(
      () => config.enabled?.(),
      (now) => now && go(),
      { immediate: true },
    )
  })
  /** Finds out what to ask for. That may fail; the next reading tries again. */
  const begin = memoizeAsync(async () => {
    if (config.enabled) await allowed
    const first = typeof config.query === 'function' ? await config.query() : config.query
    query.value = { ...first, ...query.value }
    for (const one of hanging) fill(one)
  })

  /** The dropdowns that hang on another one. */
  const hanging = offered.flatMap(([field, choices]) => ('per' in choices ? { field, ...choices } : []))
  const entriesFor = ({ per, options }: (typeof hanging)[number]) => options(String(query.value[per] ?? ''))
  function offer(field: string, options: OptionItem[]) {
    filters.value = filters.value.map((filter) => (filter.field === field ? { field, options } : filter))
  }
  /** Gives one its entries, and tells the first. */
  function fill(one: (typeof hanging)[number]) {
    const left = entriesFor(one)
    offer(one.field, left)
    return left[0]?.value
  }
  /** Gives one other entries once they have come. What is chosen stays among them. */
  async function refill(one: (typeof hanging)[number]) {
    const choice = query.value[one.per]
    const left = entriesFor(one)
    await waitForOptions(left).catch(() => {})
    if (choice !== query.value[one.per]) return
    const former = filters.value.find((filter) => filter.field === one.field)
    const isChosen = ({ value }: OptionItem) => value === query.value[one.field]
    if (former && 'options' in former && !left.some(isChosen)) left.push(...former.options.filter(isChosen))
    offer(one.field, left)
  }

  /** What the rows were asked for with. Further pages belong to the first one, whatever has been typed since. */
  const asked = shallowRef<Query>({})
  const page = (number: number) =>
    config.unpaged ? asked.value : { ...asked.value, currentPage: number, pageSize: GLOBAL.pageSize }
  const pages = usePages({
    async begin() {
      await begin()
      asked.value = { ...query.value }
    },
    load: (number) => config.load(page(number)),
    loadExtras: () => config.loadExtras?.(page(1)),
    unpaged: config.unpaged,
    shows: config.showsRow,
  })

  /** Reads the list anew, from its first page, and what its dropdowns still lack. */
  function reload() {
    for (const filter of filters.value) {
      if ('options' in filter) waitForOptions(filter.options).catch(() => {})
      if ('multiple' in filter) waitForOptions(filter.multiple).catch(() => {})
    }
    return pages.restart()
  }

  /** Takes the choice in a dropdown; those that hang on it start again with their first entry. */
  function choose(field: string, value: string | number) {
    query.value[field] = value
    for (const other of config.clears?.[field] ?? []) if (query.value[other]) query.value[other] = ''
    for (const one of hanging)
      if (one.per === field) {
        if (one.keeps) refill(one)
        else query.value[one.field] = fill(one)
      }
    return reload()
  }

  /** Takes several fields of the request at once. */
  function change(fields: Query) {
    Object.assign(query.value, fields)
    return reload()
  }

  /**
   * Whether a step that nobody answered has been taken after all: no row is left that still waits for it. Then the list
   * is brought up to date.
   */
  async function isSettled(waits: (row: Row) => boolean) {
    const size = pages.rows.value.length + GLOBAL.pageSize
    const { data } = await config.load(config.unpaged ? page(1) : { ...page(1), pageSize: size })
    if (!data) return
    if (rowsOf(Array.isArray(data) ? data : data.records).some(waits)) return false
    pages.refresh()
    return true
  }

  reload()
  onReturn(() => {
    if (!config.enabled || config.enabled()) pages.refresh()
  })

  return reactive({ ...pages, query, asked, filters, reload, choose, change, isSettled })
}

export type PagedList<Row = unknown> = ReturnType<typeof usePagedList<Row>>
