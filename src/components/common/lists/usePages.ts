import { computed, nextTick, ref, shallowReactive, shallowRef } from 'vue'
import type { Envelope, PageResult } from '../../../api/request'

/** One page as the server sent it last. */
interface Page<Row> {
  rows: Row[]
  /** How many records came, shown or not. */
  sent: number
  /** They may have changed since. */
  isOld?: boolean
}

/** The rows of a list, read page by page, and brought up to date where they stand. */
export function usePages<Row>(the: {
  /** Finds out what the pages are asked for with, before the first of them. */
  begin: () => Promise<unknown>
  ask: (number: number) => Promise<Envelope<PageResult<Row> | Row[]>>
  /** What is asked beside the first page, beside those that are brought up to date, and once their number has changed. */
  beside: () => void
  unpaged?: boolean
  shows?: (row: Row) => boolean
}) {
  const rows = shallowRef<Row[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  /** The pages that were refused. They are asked for again when the user does. */
  const missed = shallowReactive(new Set<number>())
  const refused = computed(() => missed.size > 0)
  /** There is no reading on, since the page after the last row was refused. */
  const stopped = ref(false)

  /** The number of the latest reading: what an earlier one still brings comes too late. */
  let turn = 0
  let pages: Page<Row>[] = []
  const underWay = new Set<number>()
  /** How many rows there are, by the latest page. */
  let total = 0
  /** How often that seems to have changed: a server that never agrees with itself isn't asked for ever. */
  let changes = 0
  /** The first and the last row that the user sees or is about to see: all of them, until they are drawn. */
  let near = () => [0, Number.POSITIVE_INFINITY]

  const age = () => {
    for (const page of pages) page.isOld = true
  }

  /** Puts a page in its place. */
  function take(number: number, data?: PageResult<Row> | Row[] | null) {
    const sent = (Array.isArray(data) ? data : data?.records) ?? []
    const told = (Array.isArray(data) ? undefined : data?.total) ?? Number.POSITIVE_INFINITY
    const isNext = pages.length > 0 && number > pages.length
    const lastShown = JSON.stringify(rows.value.at(-1))
    const again = isNext ? sent.findIndex((row) => JSON.stringify(row) === lastShown) + 1 : 0
    // What new records have pushed here from the page before is left out, so that nothing moves under the user's finger.
    const pushed = told - total === again ? again : 0
    // Records have gone or taken another place meanwhile, so others have moved from page to page.
    if (pages.length && !pushed && (told !== total || again) && changes++ < 5) {
      age()
      if (isNext) the.beside()
    }
    total = told
    const shown = sent.slice(pushed).filter((row) => row && (!the.shows || the.shows(row)))
    pages[number - 1] = { rows: shown, sent: sent.length }
    cut(number)
    rows.value = pages.flatMap((page) => page.rows)
    nextTick(follow)
  }

  /** Ends the list at its total, or at an empty page, whatever the total says. */
  function cut(latest: number) {
    const before = pages.slice(0, latest - 1).reduce((sum, page) => sum + page.sent, 0)
    const end = pages[latest - 1].sent || total < before ? total : before
    let count = 0
    pages = pages.filter((page, place) => {
      const isPast = place > 0 && count >= end
      count += page.sent
      return !isPast
    })
    finished.value = the.unpaged || count >= end
  }

  async function read(number: number) {
    if (underWay.has(number)) return
    const mine = turn
    underWay.add(number)
    missed.delete(number)
    try {
      if (!pages.length) {
        await the.begin()
        if (mine !== turn) return
        the.beside()
      }
      const answer = await the.ask(number)
      // The list may have become shorter meanwhile.
      if (mine === turn && number <= pages.length + 1) take(number, answer?.data)
    } catch {
      if (mine === turn) missed.add(number)
    }
    if (mine === turn) underWay.delete(number)
  }

  /** Brings the rows near the user up to date. Once two pages were refused the others wait for the user. */
  async function follow() {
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
  async function next() {
    const number = pages.length + 1
    if (underWay.has(number)) return
    const mine = turn
    loading.value = true
    stopped.value = false
    await read(number)
    if (mine !== turn) return
    stopped.value = missed.has(number)
    loading.value = refreshing.value = false
  }

  /** Asks again for what was refused. */
  async function retry() {
    missed.clear()
    await Promise.all([follow(), stopped.value && next()])
  }

  function forget() {
    turn++
    changes = 0
    underWay.clear()
    missed.clear()
  }

  /** Reads the list anew, from its first page. */
  function restart() {
    forget()
    pages = []
    rows.value = []
    finished.value = false
    return next()
  }

  /** Brings the rows up to date where they stand: those near the user at once, the others as soon as they are near. */
  function renew() {
    if (!pages.length) return restart()
    forget()
    loading.value = refreshing.value = stopped.value = false
    age()
    the.beside()
    return follow()
  }

  /** Takes out a row that is settled, whether or not the server can be asked. */
  function drop(row: Row) {
    for (const page of pages) page.rows = page.rows.filter((one) => one !== row)
    rows.value = rows.value.filter((one) => one !== row)
  }

  /** Takes from what draws the rows which of them are near. */
  function drawn(rowsNear: typeof near) {
    near = rowsNear
  }

  return {
    rows,
    loading,
    refreshing,
    finished,
    refused,
    stopped,
    next,
    retry,
    follow,
    restart,
    renew,
    drop,
    drawn,
  }
}
