import { reactive, ref, shallowRef } from 'vue'
import type { Envelope, PageResult } from '../../api/request'
import { onReturn } from '../../app/visits'
import { GLOBAL } from '../../utils/global'
import type { OptionItem } from '../../utils/options'

export type Query = Record<string, string | number | undefined>

/** One dropdown over a list: the field of the request that it sets, and its choices. */
export interface Filter {
  field: string
  options: OptionItem[]
}
export type Choices = OptionItem[] | { per: string; options: (choice: string) => OptionItem[] }

/**
 * A filtered list that is read page by page. It asks for its first page when the screen opens and again, with the
 * filters as they were left, when the screen is returned to.
 */
export function usePagedList<Row>(the: {
  ask: (query: Query) => Promise<Envelope<PageResult<Row>>>
  /** Every field of the request as it is first sent; what isn't to be sent yet is absent. */
  query: Query | Promise<Query>
  /** The dropdowns in their order, by the field that each sets; one may hang on the choice in another. */
  filters?: Record<string, Choices>
  /** The fields that a choice empties, since they belonged to the former one. */
  clears?: Record<string, string[]>
  /** The rows that are shown, where the server counts more. */
  shows?: (row: Row) => boolean
  /** What is asked beside the first page, such as totals. */
  beside?: (query: Query) => void
}) {
  const query = ref<Query>({})
  const filters = ref<Filter[]>([])
  const rows = shallowRef<Row[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  const refused = ref(false)
  let page = 0
  /** The request under way: a repeat of it sends nothing, and the answer to any other one comes too late. */
  let asked = ''

  async function next() {
    const request = { ...query.value, currentPage: page + 1, pageSize: GLOBAL.pageSize }
    const mine = JSON.stringify(request)
    if (mine === asked) return
    asked = mine
    loading.value = true
    try {
      const { data } = (await the.ask(request)) ?? {}
      if (mine !== asked) return
      const sent = Array.isArray(data?.records) ? data.records : []
      const shown = the.shows ? sent.filter(the.shows) : sent
      page++
      rows.value = page > 1 ? [...rows.value, ...shown] : shown
      finished.value = !sent.length || rows.value.length >= Number(data?.total ?? Number.POSITIVE_INFINITY)
    } catch {
      if (mine !== asked) return
      refused.value = true
    }
    asked = ''
    loading.value = refreshing.value = false
  }

  /** Reads the list again from its first page. */
  function reload() {
    page = 0
    rows.value = []
    finished.value = refused.value = false
    the.beside?.(query.value)
    return next()
  }

  const optionsOf = (choices: Choices) =>
    Array.isArray(choices) ? choices : choices.options(String(query.value[choices.per] ?? ''))

  /** Takes the choice in a dropdown; those that hang on it start again with their first entry. */
  function choose(field: string, value: string | number) {
    query.value[field] = value
    for (const other of the.clears?.[field] ?? []) query.value[other] = ''
    for (const filter of filters.value) {
      const choices = the.filters?.[filter.field]
      if (!choices || Array.isArray(choices) || choices.per !== field) continue
      filter.options = optionsOf(choices)
      query.value[filter.field] = filter.options[0]?.value
    }
    return reload()
  }

  /** Takes several fields of the request at once. */
  function change(fields: Query) {
    Object.assign(query.value, fields)
    return reload()
  }

  async function start() {
    query.value = { ...(the.query instanceof Promise ? await the.query : the.query) }
    filters.value = Object.entries(the.filters ?? {}).map(([field, choices]) => ({
      field,
      options: optionsOf(choices),
    }))
    reload()
  }
  // Without what it is to ask for, the list stays empty until it is pulled.
  start().catch(() => {})
  onReturn(reload)

  return reactive({
    query,
    filters,
    rows,
    loading,
    refreshing,
    finished,
    refused,
    next,
    reload,
    choose,
    change,
  })
}

export type PagedList<Row = unknown> = ReturnType<typeof usePagedList<Row>>
