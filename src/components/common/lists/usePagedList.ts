import { reactive, ref, shallowRef, watch } from 'vue'
import type { Envelope, PageResult } from '../../../api/request'
import { onReturn } from '../../../app/visits'
import { keepAnswer } from '../../../keepAnswer'
import { GLOBAL } from '../../../utils/global'
import { filled, type OptionItem } from '../../../utils/options'

export type Query = Record<string, string | number | undefined>

/** What a dropdown over a list offers. */
export type Choices =
  | OptionItem[]
  /** The entries that the choice in another dropdown leaves. */
  | { per: string; options: (choice: string) => OptionItem[] }
  | Unchosen
  | Several
  | Period

/** Entries of which none is chosen at first, since none of them stands for all. */
export interface Unchosen {
  options: OptionItem[]
  /** What stands in the bar until then. */
  none: string
}

/** Several entries at once, sent as one text with ";" between them. */
export interface Several {
  several: OptionItem[]
  /** What stands in the bar while none is ticked. */
  none: string
}

/** A year ("2026") or a month ("2026-03"). */
export interface Period {
  by: 'year' | 'month'
  /** What stands in the bar while none is chosen. Cancelling goes back to it; without it the choice stays. */
  none?: string
  /** What stands in the bar for a choice, where that alone says too little. */
  title?: (chosen: string) => string
}

/** One dropdown over a list, with the field of the request that it sets. */
export type Filter = { field: string } & ({ options: OptionItem[]; none?: string } | Several | Period)

/**
 * A filtered list that is read page by page. It asks for its first page when the screen opens, and for all that it
 * shows when the screen is returned to: filters, rows and place are as they were left.
 */
export function usePagedList<Row>(the: {
  ask: (query: Query) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** Every field of the request as it is first sent; what isn't to be sent yet is absent. */
  query: Query | (() => Query | Promise<Query>)
  /** The dropdowns in their order, by the field that each sets. */
  filters?: Record<string, Choices>
  /** The fields that a choice empties, since they belonged to the former one. */
  clears?: Record<string, string[]>
  /** Nothing is asked for before this holds, nor at a return while it doesn't, such as a tab that is on show. */
  when?: () => unknown
  /** The server sends everything in one answer and is told no page. */
  unpaged?: boolean
  /** The rows that are shown, where the server counts more. */
  shows?: (row: Row) => boolean
  /** What is asked beside the first page, such as totals; it gets the fields of that page. */
  beside?: (query: Query) => void
}) {
  const query = ref<Query>({})
  const offered = Object.entries(the.filters ?? {})
  const filters = ref(
    offered.map(([field, choices]): Filter => {
      if (Array.isArray(choices)) return { field, options: choices }
      return 'per' in choices ? { field, options: [] } : { field, ...choices }
    }),
  )
  const rows = shallowRef<Row[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  const refused = ref(false)

  /** The number of the latest reading: what an earlier one still brings comes too late. */
  let turn = 0
  let reading = false
  /** How many pages the rows come from, the fields that they were asked for with, and the pages refused since. */
  let pages = 0
  let asked: Query = {}
  let missed: [from: number, to: number] | undefined

  const allowed = new Promise<void>((go) => {
    watch(
      () => the.when?.(),
      (now) => now && go(),
      { immediate: true },
    )
  })
  /** Finds out what to ask for. That may fail; the next reading tries again. */
  const begin = keepAnswer(async () => {
    if (the.when) await allowed
    const first = typeof the.query === 'function' ? await the.query() : the.query
    query.value = { ...first, ...query.value }
    for (const one of hanging) fill(one)
  })

  /** The dropdowns that hang on another one. */
  const hanging = offered.flatMap(([field, choices]) => ('per' in choices ? { field, ...choices } : []))
  /** Gives one its entries, and tells the first. */
  function fill({ field, per, options }: (typeof hanging)[number]) {
    const left = options(String(query.value[per] ?? ''))
    filters.value = filters.value.map((filter) =>
      filter.field === field ? { field, options: left } : filter,
    )
    return left[0]?.value
  }

  const page = (number: number) =>
    the.unpaged ? asked : { ...asked, currentPage: number, pageSize: GLOBAL.pageSize }

  /** Reads some pages, after the rows of the pages before them. */
  async function read(from: number, to: number) {
    const mine = ++turn
    reading = loading.value = true
    refused.value = false
    try {
      await begin()
      if (mine !== turn) return
      // Further pages belong to the first one, whatever has been typed since.
      if (!pages) asked = { ...query.value }
      if (from === 1) the.beside?.(page(1))
      const numbers = Array.from({ length: to - from + 1 }, (_, index) => from + index)
      const answers = await Promise.all(numbers.map((number) => the.ask(page(number))))
      if (mine !== turn) return
      let sofar = from > 1 ? rows.value : []
      let isEnd = false
      for (const answer of answers) {
        const data = answer?.data
        const sent = (Array.isArray(data) ? data : data?.records) ?? []
        const total = Array.isArray(data) ? undefined : data?.total
        sofar = [...sofar, ...sent.filter((row) => row && (!the.shows || the.shows(row)))]
        isEnd ||= the.unpaged || !sent.length || sofar.length >= Number(total ?? Number.POSITIVE_INFINITY)
      }
      pages = to
      rows.value = sofar
      finished.value = isEnd
      missed = undefined
    } catch {
      if (mine !== turn) return
      missed = [from, to]
      refused.value = true
      finished.value = false
    }
    reading = loading.value = refreshing.value = false
  }

  /** Reads on, unless something is being read; what was refused last is asked for again. */
  async function next() {
    if (!reading) await (missed ? read(...missed) : read(pages + 1, pages + 1))
  }

  /** Reads the list anew, from its first page, and what its dropdowns still lack. */
  function reload() {
    for (const filter of filters.value) {
      if ('options' in filter) filled(filter.options).catch(() => {})
      if ('several' in filter) filled(filter.several).catch(() => {})
    }
    pages = 0
    missed = undefined
    rows.value = []
    finished.value = false
    return read(1, 1)
  }

  /** Brings the rows that are shown up to date, where they stand. */
  const renew = () => (pages ? read(1, pages) : reload())

  /** Takes the choice in a dropdown; those that hang on it start again with their first entry. */
  function choose(field: string, value: string | number) {
    query.value[field] = value
    for (const other of the.clears?.[field] ?? []) if (query.value[other]) query.value[other] = ''
    for (const one of hanging) if (one.per === field) query.value[one.field] = fill(one)
    return reload()
  }

  /** Takes several fields of the request at once. */
  function change(fields: Query) {
    Object.assign(query.value, fields)
    return reload()
  }

  reload()
  onReturn(() => {
    if (!the.when || the.when()) renew()
  })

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
    renew,
    choose,
    change,
  })
}

export type PagedList<Row = unknown> = ReturnType<typeof usePagedList<Row>>
