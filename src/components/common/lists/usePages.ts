import { computed, nextTick, ref, shallowReactive, shallowRef } from 'vue'
import type { Envelope, PageResult } from '../../../api/request'

interface Page<Row> {
  /** The rows that are shown: `records` without hidden ones. */
  rows: Row[]
  /** All records of the server's answer. */
  records: Row[]
  /** How many records the list had in total when this page was loaded. */
  total: number
  /** The page is reloaded when the user scrolls near it. */
  isStale?: boolean
}

/** Loads a list page by page, and later refreshes its rows in place. */
export function usePages<Row>(config: {
  /** Runs before the first page is requested, to complete the query. */
  prepare: () => Promise<unknown>
  load: (number: number) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** Runs with the first page and with every refresh. */
  loadExtras: () => void
  unpaged?: boolean
  showsRow?: (row: Row) => boolean
}) {
  const rows = shallowRef<Row[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  /** The numbers of the pages whose request failed. */
  const failedPages = shallowReactive(new Set<number>())
  const hasFailed = computed(() => failedPages.size > 0)
  /** The page after the last row failed, so scrolling doesn't load more until the user retries. */
  const hasNextFailed = ref(false)

  /** Changes with every restart or refresh: answers to requests from before it are ignored. */
  let generation = 0
  let pages: Page<Row>[] = []
  const loadingPages = new Set<number>()
  /** The total according to the latest answer. */
  let total = 0
  /** Returns the indexes of the first and last row in or near the viewport; nothing while the list isn't visible. */
  let getVisibleRange = () => [0, Number.POSITIVE_INFINITY]

  const markAllStale = () => {
    for (const page of pages) page.isStale = true
  }

  const visibleRows = (records: Row[]) =>
    records.filter((row) => row && (!config.showsRow || config.showsRow(row)))

  async function fetchPage(number: number): Promise<Page<Row>> {
    const data = (await config.load(number))?.data
    const records = (Array.isArray(data) ? data : data?.records) ?? []
    const sentTotal = Array.isArray(data) ? undefined : data?.total
    return { rows: visibleRows(records), records, total: sentTotal ?? Number.POSITIVE_INFINITY }
  }

  /**
   * Makes a new page continue the list without missing or repeated rows. When others add or remove records between two
   * requests, the following records shift to another page. Rows that are shown already don't move under the user's
   * finger: the previous page is loaded again, and the list continues after the last record that both versions contain.
   */
  async function alignWithPrevious(number: number, page: Page<Row>) {
    const serialize = (records: Row[]) => records.map((record) => JSON.stringify(record))
    const previous = pages[number - 2]
    const known = serialize(previous.records)
    if (page.total === total && !serialize(page.records).includes(known[known.length - 1])) return
    const reloaded = await fetchPage(number - 1)
    // A stale page is reloaded anyway.
    const isReplaced = previous !== pages[number - 2] || previous.isStale
    if (isReplaced || String(serialize(reloaded.records)) === String(known)) return
    const found = serialize([...reloaded.records, ...page.records])
    const end = Math.max(...known.map((record) => found.indexOf(record))) + 1
    // The records have shifted by more than a page: the reloaded one replaces the rows.
    if (!end || (page.records.length && end === found.length)) return storePage(number - 1, reloaded)
    previous.rows.push(...visibleRows(reloaded.records.slice(end)))
    page.rows = visibleRows(page.records.slice(Math.max(0, end - reloaded.records.length)))
  }

  function storePage(number: number, page: Page<Row>) {
    const previous = pages[number - 1]
    // A neighbour with another total was loaded before records were added or removed: rows may have shifted between
    // them.
    const isOutdated = (neighbour?: Page<Row>) =>
      neighbour && !neighbour.isStale && neighbour.total !== page.total
    if (previous && page.total !== previous.total && [pages[number - 2], pages[number]].some(isOutdated))
      markAllStale()
    total = page.total
    pages[number - 1] = page
    removePagesAfterEnd(number)
    rows.value = pages.flatMap((page) => page.rows)
    nextTick(refreshVisible)
  }

  /** The list ends at its total, or at an empty page even if the total is higher. */
  function removePagesAfterEnd(latest: number) {
    const countBefore = pages.slice(0, latest - 1).reduce((sum, page) => sum + page.records.length, 0)
    const end = pages[latest - 1].records.length || total < countBefore ? total : countBefore
    let count = 0
    pages = pages.filter((page, index) => {
      const isAfterEnd = index > 0 && count >= end
      count += page.records.length
      return !isAfterEnd
    })
    finished.value = config.unpaged || count >= end
  }

  async function loadPage(number: number) {
    if (loadingPages.has(number)) return
    const current = generation
    loadingPages.add(number)
    failedPages.delete(number)
    try {
      if (!pages.length) {
        await config.prepare()
        if (current !== generation) return
        config.loadExtras()
      }
      const page = await fetchPage(number)
      if (current === generation && number > 1 && number === pages.length + 1)
        await alignWithPrevious(number, page)
      // The list may have become shorter in the meantime.
      if (current === generation && number <= pages.length + 1) storePage(number, page)
    } catch {
      if (current === generation) failedPages.add(number)
    }
    if (current === generation) loadingPages.delete(number)
  }

  /** Reloads the stale pages in or near the viewport. After two failures it stops until the user retries. */
  async function refreshVisible() {
    if (failedPages.size > 1 || !pages.some((page) => page.isStale)) return
    const [first, last] = getVisibleRange()
    let end = 0
    const numbers = pages.flatMap((page, index) => {
      const start = end
      end += page.rows.length
      const isNear = start <= last && end >= first
      return page.isStale && isNear && !failedPages.has(index + 1) ? index + 1 : []
    })
    await Promise.all(numbers.map(loadPage))
  }

  async function loadNextPage() {
    const number = pages.length + 1
    if (loadingPages.has(number)) return
    const current = generation
    loading.value = true
    hasNextFailed.value = false
    await loadPage(number)
    if (current !== generation) return
    hasNextFailed.value = failedPages.has(number)
    loading.value = refreshing.value = false
  }

  /** Loads the failed pages again. */
  async function retry() {
    failedPages.clear()
    await Promise.all([refreshVisible(), hasNextFailed.value && loadNextPage()])
  }

  function ignorePendingRequests() {
    generation++
    loadingPages.clear()
    failedPages.clear()
  }

  /** Empties the list and loads its first page. */
  function restart() {
    ignorePendingRequests()
    pages = []
    rows.value = []
    finished.value = false
    return loadNextPage()
  }

  /** Reloads the rows in place: those near the viewport at once, the others when the user scrolls to them. */
  function refresh() {
    if (!pages.length) return restart()
    ignorePendingRequests()
    loading.value = refreshing.value = hasNextFailed.value = false
    markAllStale()
    // NaN differs from any total: even if that is unchanged, as many records may have been added as removed.
    for (const page of pages) page.total = Number.NaN
    config.loadExtras()
    return refreshVisible()
  }

  /** Removes a row at once, without asking the server: for example a task that the user has completed. */
  function removeRow(row: Row) {
    for (const page of pages) page.rows = page.rows.filter((other) => other !== row)
    rows.value = rows.value.filter((other) => other !== row)
  }

  /** For the component that renders the rows: it knows which of them are in or near the viewport. */
  function setVisibleRange(getRange: typeof getVisibleRange) {
    getVisibleRange = getRange
  }

  return {
    rows,
    loading,
    refreshing,
    finished,
    hasFailed,
    hasNextFailed,
    loadNextPage,
    retry,
    refreshVisible,
    restart,
    refresh,
    removeRow,
    setVisibleRange,
  }
}
