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
 * A filtered list that is read page by page. It asks for its first page when the screen opens, and for all that it
 * shows when the screen is returned to: filters, rows and place are as they were left.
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
  /** Nothing is asked for before the request is known; it may never be. */
  let start: 'pending' | 'failed' | 'done' = 'pending'
  /** How many pages the rows come from, and those that were refused since. */
  let pages = 0
  let missed: [from: number, to: number] | undefined
  /** What is being read: a repeat of it sends nothing, and the answer to anything else comes too late. */
  let asked = ''

  function giveUp() {
    refused.value = true
    finished.value = loading.value = refreshing.value = false
  }

  /** Reads some pages, after the rows of the pages before them. */
  async function read(from: number, to: number) {
    if (start === 'failed') giveUp()
    if (start !== 'done') return
    const fields = { ...query.value }
    const mine = JSON.stringify([fields, from, to])
    if (mine === asked) return
    asked = mine
    loading.value = true
    try {
      let sofar = from > 1 ? rows.value : []
      let page = from - 1
      let isEnd = false
      while (page < to && !isEnd) {
        const { data } = (await the.ask({ ...fields, currentPage: ++page, pageSize: GLOBAL.pageSize })) ?? {}
        if (mine !== asked) return
        const sent = Array.isArray(data?.records) ? data.records : []
        sofar = [...sofar, ...(the.shows ? sent.filter(the.shows) : sent)]
        isEnd = !sent.length || sofar.length >= Number(data?.total ?? Number.POSITIVE_INFINITY)
      }
      pages = page
      rows.value = sofar
      finished.value = isEnd
      missed = undefined
    } catch {
      if (mine !== asked) return
      missed = [from, to]
      asked = ''
      return giveUp()
    }
    asked = ''
    loading.value = refreshing.value = false
  }
  const next = () => (missed ? read(...missed) : read(pages + 1, pages + 1))

  /** Reads the list anew, from its first page. */
  function reload() {
    pages = 0
    missed = undefined
    rows.value = []
    finished.value = refused.value = false
    the.beside?.(query.value)
    return next()
  }

  /** Brings the rows that are shown up to date, where they stand. */
  function renew() {
    if (!pages) return reload()
    refused.value = false
    the.beside?.(query.value)
    return read(1, pages)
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

  async function begin() {
    const first = the.query instanceof Promise ? await the.query : the.query
    query.value = { ...first, ...query.value }
    start = 'done'
    filters.value = Object.entries(the.filters ?? {}).map(([field, choices]) => ({
      field,
      options: optionsOf(choices),
    }))
    reload()
  }
  begin().catch(() => {
    start = 'failed'
    giveUp()
  })
  onReturn(renew)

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
