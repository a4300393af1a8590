import { type Ref, reactive, ref, shallowRef, watch } from 'vue'
import { type Envelope, type PageResult, rowsOf } from '../../../api/request'
import { onReturn } from '../../../app/navigation'
import { memoizeAsync } from '../../../async'
import { GLOBAL } from '../../../utils/global'
import { type OptionItem, waitForOptions } from '../../../utils/options'
import { usePages } from './usePages'

/** The fields that a list sends. `Query` alone allows any field. */
export type Query<Field extends string = string> = Partial<Record<Field, string | number>>
export type PageQuery<Field extends string> = Query<Field | 'currentPage' | 'pageSize'>

/** The options of a dropdown above a list. */
export type FilterOptions<Field extends string = string> =
  | OptionItem[]
  /**
   * Options that depend on the choice in another dropdown. When that changes, the first one is selected, unless
   * `keepsChoice` is set.
   */
  | { dependsOn: Field; options: (choice: string) => OptionItem[]; keepsChoice?: boolean }
  | MultiSelect
  | PeriodFilter

/** Several options at once, sent as one string with ";" between them. */
export interface MultiSelect {
  multiple: OptionItem[]
  /** The title of the dropdown while nothing is selected. */
  placeholder: string
}

/** A year ("2026") or a month ("2026-03"). */
export interface PeriodFilter {
  by: 'year' | 'month'
  /** The title of the dropdown while nothing is selected. With it, cancelling the picker clears the choice. */
  placeholder?: string
  /** Formats the chosen period for the title of the dropdown. */
  title?: (chosen: string) => string
  /** The last day that can be selected. Default: in 2055. */
  until?: string
}

/** A dropdown above a list, with the field of the query that it sets. */
export type Filter = { field: string } & ({ options: OptionItem[] } | MultiSelect | PeriodFilter)

/**
 * A filtered list that is loaded page by page, starting when the screen opens. When the user returns to the screen, the
 * filters, rows and scroll position are as they were, and the rows near the viewport are refreshed.
 */
export function usePagedList<Row, Field extends string = string>(config: {
  load: (query: PageQuery<NoInfer<Field>>) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** All fields that the list sends. `undefined` for those that are only sent once the user has selected something. */
  query: Query<Field> | (() => Query<Field> | Promise<Query<Field>>)
  /** The dropdowns in their order, by the field that each sets. */
  filters?: NoInfer<{ [Name in Field]?: FilterOptions<Field> }>
  /** The fields to clear when the key's field changes, since their values belong to the previous choice. */
  clears?: NoInfer<{ [Name in Field]?: Field[] }>
  /** Nothing is loaded until this returns true, for example because the list's tab is open. */
  enabled?: () => unknown
  /** The server sends all rows at once and gets no page number. */
  unpaged?: boolean
  /** Hides the rows for which this returns false. */
  showsRow?: (row: Row) => boolean
  /** Runs with the first page, with the same query, for example to load totals. */
  loadExtras?: (query: Query) => void
}) {
  const query = ref<Query>({})
  const filterEntries = Object.entries((config.filters ?? {}) as Record<string, FilterOptions>)
  const filters = ref(
    filterEntries.map(([field, choices]): Filter => {
      if (Array.isArray(choices)) return { field, options: choices }
      return 'dependsOn' in choices ? { field, options: [] } : { field, ...choices }
    }),
  )

  /** The dropdowns whose options depend on another one. */
  const dependentFilters = filterEntries.flatMap(([field, choices]) =>
    'dependsOn' in choices ? { field, ...choices } : [],
  )
  type DependentFilter = (typeof dependentFilters)[number]
  const optionsFor = ({ dependsOn, options }: DependentFilter) =>
    options(String(query.value[dependsOn] ?? ''))
  function setOptions(field: string, options: OptionItem[]) {
    filters.value = filters.value.map((filter) => (filter.field === field ? { field, options } : filter))
  }
  /** Returns the value of the first new option. */
  function replaceOptions(filter: DependentFilter) {
    const options = optionsFor(filter)
    setOptions(filter.field, options)
    return options[0]?.value
  }
  /** Adds the current choice to the new options if they lack it. */
  async function replaceOptionsKeepingChoice(filter: DependentFilter) {
    const parentChoice = query.value[filter.dependsOn]
    const options = optionsFor(filter)
    await waitForOptions(options).catch(() => {})
    if (parentChoice !== query.value[filter.dependsOn]) return
    const previous = filters.value.find(({ field }) => field === filter.field)
    const isChosen = ({ value }: OptionItem) => value === query.value[filter.field]
    if (previous && 'options' in previous && !options.some(isChosen))
      options.push(...previous.options.filter(isChosen))
    setOptions(filter.field, options)
  }

  const whenEnabled = new Promise<void>((resolve) => {
    watch(
      () => config.enabled?.(),
      (isEnabled) => isEnabled && resolve(),
      { immediate: true },
    )
  })
  /** Runs once before the first page is loaded. After a failure, the next attempt runs it again. */
  const initQuery = memoizeAsync(async () => {
    if (config.enabled) await whenEnabled
    const initial = typeof config.query === 'function' ? await config.query() : config.query
    query.value = { ...initial, ...query.value }
    for (const filter of dependentFilters) replaceOptions(filter)
  })

  /** The query of the rows that are shown. Further pages use it too, even if the user has typed something since. */
  const loadedQuery = shallowRef<Query>({})
  const pageQuery = (number: number) =>
    config.unpaged
      ? loadedQuery.value
      : { ...loadedQuery.value, currentPage: number, pageSize: GLOBAL.pageSize }
  const pages = usePages({
    async prepare() {
      await initQuery()
      loadedQuery.value = { ...query.value }
    },
    load: (number) => config.load(pageQuery(number)),
    loadExtras: () => config.loadExtras?.(pageQuery(1)),
    unpaged: config.unpaged,
    showsRow: config.showsRow,
  })

  /** Loads the list from its first page, and the options of dropdowns whose request has failed. */
  function reload() {
    for (const filter of filters.value) {
      if ('options' in filter) waitForOptions(filter.options).catch(() => {})
      if ('multiple' in filter) waitForOptions(filter.multiple).catch(() => {})
    }
    return pages.restart()
  }

  /** Sets a filter and updates those that depend on it. */
  function choose(field: string, value: string | number) {
    query.value[field] = value
    for (const other of config.clears?.[field as Field] ?? []) if (query.value[other]) query.value[other] = ''
    for (const filter of dependentFilters)
      if (filter.dependsOn === field) {
        if (filter.keepsChoice) replaceOptionsKeepingChoice(filter)
        else query.value[filter.field] = replaceOptions(filter)
      }
    return reload()
  }

  /** Sets several fields of the query at once. */
  function change(fields: Query<Field>) {
    Object.assign(query.value, fields)
    return reload()
  }

  /**
   * For a step that got no answer: asks the server whether any row is still waiting for it. If none is, the step was
   * taken, and the list is refreshed.
   */
  async function checkTaken(isWaiting: (row: Row) => boolean) {
    const size = pages.rows.value.length + GLOBAL.pageSize
    const { data } = await config.load(config.unpaged ? pageQuery(1) : { ...pageQuery(1), pageSize: size })
    if (!data) return 'unknown'
    if (rowsOf(Array.isArray(data) ? data : data.records).some(isWaiting)) return 'not taken'
    pages.refresh()
    return 'taken'
  }

  reload()
  onReturn(() => {
    if (!config.enabled || config.enabled()) pages.refresh()
  })

  return reactive({
    ...pages,
    query: query as Ref<Query<Field>>,
    loadedQuery,
    filters,
    reload,
    choose,
    change,
    checkTaken,
  })
}

export type PagedList<Row = unknown> = ReturnType<typeof usePagedList<Row>>
