import { computed, nextTick, ref, shallowReactive, shallowRef } from 'vue'
import type { Envelope, PageResult } from '../../../api/request'

/** One page as the server sent it last. */
interface Page<Row> {
  /** What is shown of it. */
  rows: Row[]
  /** All that came. */
  sent: Row[]
  /** How many records there were in all. */
  total: number
  /** They may have changed since. */
  isOld?: boolean
}

/** The rows of a list, read page by page, and brought up to date where they stand. */
export function usePages<Row>(config: {
  /** Finds out what the pages are asked for with, before the first of them. */
  begin: () => Promise<unknown>
  load: (number: number) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** What is asked beside the first page, and beside those that are brought up to date. */
  loadExtras: () => void
  unpaged?: boolean
  shows?: (row: Row) => boolean
}) {
  const rows = shallowRef<Row[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  /** The pages that were refused. They are asked for again when the user does. */
  const missed = shallowReactive(new Set<number>())
  const hasFailed = computed(() => missed.size > 0)
  /** There is no reading on, since the page after the last row was refused. */
  const hasNextFailed = ref(false)

  /** The number of the latest reading: what an earlier one still brings comes too late. */
  let turn = 0
  let pages: Page<Row>[] = []
  const underWay = new Set<number>()
  /** How many rows there are, by the latest page. */
  let total = 0
  /** The first and the last row that the user sees or is about to see: all of them, until they are drawn. */
  let near = () => [0, Number.POSITIVE_INFINITY]

  const age = () => {
    for (const page of pages) page.isOld = true
  }

  const shown = (sent: Row[]) => sent.filter((row) => row && (!config.shows || config.shows(row)))

  async function ask(number: number): Promise<Page<Row>> {
    const data = (await config.load(number))?.data
    const sent = (Array.isArray(data) ? data : data?.records) ?? []
    const told = Array.isArray(data) ? undefined : data?.total
    return { rows: shown(sent), sent, total: told ?? Number.POSITIVE_INFINITY }
  }

  /**
   * Joins a further page to the last one. Records that have come or gone meanwhile have moved others between the two. What
   * stands stays where it is, so that nothing moves under the user's finger, and the list goes on behind it.
   */
  async function join(number: number, page: Page<Row>) {
    const texts = (sent: Row[]) => sent.map((row) => JSON.stringify(row))
    const last = pages[number - 2]
    const held = texts(last.sent)
    if (page.total === total && !texts(page.sent).includes(held[held.length - 1])) return
    const now = await ask(number - 1)
    // One that is old, or was, is read again anyway.
    if (last !== pages[number - 2] || last.isOld || String(texts(now.sent)) === String(held)) return
    const found = texts([...now.sent, ...page.sent])
    const end = Math.max(...held.map((one) => found.indexOf(one))) + 1
    // More have moved than a page holds.
    if (!end || (page.sent.length && end === found.length)) return take(number - 1, now)
    last.rows.push(...shown(now.sent.slice(end)))
    page.rows = shown(page.sent.slice(Math.max(0, end - now.sent.length)))
  }

  /** Puts a page in its place. */
  function take(number: number, page: Page<Row>) {
    const former = pages[number - 1]
    // Records have joined or gone since a page beside it was read, so others have moved between the two.
    const isApart = (one?: Page<Row>) => one && !one.isOld && one.total !== page.total
    if (former && page.total !== former.total && [pages[number - 2], pages[number]].some(isApart)) age()
    total = page.total
    pages[number - 1] = page
    cut(number)
    rows.value = pages.flatMap((page) => page.rows)
    nextTick(refreshVisible)
  }

  /** Ends the list at its total, or at an empty page, whatever the total says. */
  function cut(latest: number) {
    const before = pages.slice(0, latest - 1).reduce((sum, page) => sum + page.sent.length, 0)
    const end = pages[latest - 1].sent.length || total < before ? total : before
    let count = 0
    pages = pages.filter((page, place) => {
      const isPast = place > 0 && count >= end
      count += page.sent.length
      return !isPast
    })
    finished.value = config.unpaged || count >= end
  }

  async function read(number: number) {
    if (underWay.has(number)) return
    const mine = turn
    underWay.add(number)
    missed.delete(number)
    try {
      if (!pages.length) {
        await config.begin()
        if (mine !== turn) return
        config.loadExtras()
      }
      const page = await ask(number)
      if (mine === turn && number > 1 && number === pages.length + 1) await join(number, page)
      // The list may have become shorter meanwhile.
      if (mine === turn && number <= pages.length + 1) take(number, page)
    } catch {
      if (mine === turn) missed.add(number)
    }
    if (mine === turn) underWay.delete(number)
  }

  /** Brings the rows near the user up to date. Once two pages were refused the others wait for the user. */
  async function refreshVisible() {
    if (missed.size > 1 || !pages.some((page) => page.isOld)) return
    const [first, last] = near()
    let end = 0
    const wanted = pages.flatMap((page, place) => {
      const start = end
      end += page.rows.length
      const isNear = start <= last && end >= first
      return page.isOld && isNear && !missed.has(place + 1) ? place + 1 : []
    })
    await Promise.all(wanted.map(read))
  }

  /** Reads on, unless that is being done. */
  async function loadNextPage() {
    const number = pages.length + 1
    if (underWay.has(number)) return
    const mine = turn
    loading.value = true
    hasNextFailed.value = false
    await read(number)
    if (mine !== turn) return
    hasNextFailed.value = missed.has(number)
    loading.value = refreshing.value = false
  }

  /** Asks again for what was refused. */
  async function retry() {
    missed.clear()
    await Promise.all([refreshVisible(), hasNextFailed.value && loadNextPage()])
  }

  function forget() {
    turn++
    underWay.clear()
    missed.clear()
  }

  /** Reads the list anew, from its first page. */
  function restart() {
    forget()
    pages = []
    rows.value = []
    finished.value = false
    return loadNextPage()
  }

  /** Brings the rows up to date where they stand: those near the user at once, the others as soon as they are near. */
  function refresh() {
    if (!pages.length) return restart()
    forget()
    loading.value = refreshing.value = hasNextFailed.value = false
    age()
    // Whatever total there is now is another one, even if as many have joined as gone.
    for (const page of pages) page.total = Number.NaN
    config.loadExtras()
    return refreshVisible()
  }

  /** Takes out a row that is settled, whether or not the server can be asked. */
  function removeRow(row: Row) {
    for (const page of pages) page.rows = page.rows.filter((one) => one !== row)
    rows.value = rows.value.filter((one) => one !== row)
  }

  /** Takes from what draws the rows which of them are near. */
  function setVisibleRange(rowsNear: typeof near) {
    near = rowsNear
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
