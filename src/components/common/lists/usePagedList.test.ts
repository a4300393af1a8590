import { mount } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { defineComponent, h, KeepAlive, nextTick, ref } from 'vue'
import type { PageResult } from '../../../api/request'
import type { OptionItem } from '../../../utils/options'
import { type PagedList, type Query, usePagedList } from './usePagedList'

interface Row {
  id: number
  hidden?: boolean
}
const rows = (from: number, to: number): Row[] =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ id: from + index }))

/** Mounts a screen with a list. Its server returns `pages` and fails for any other. */
async function open(
  pages: (PageResult<Row> | undefined)[],
  options: Partial<Parameters<typeof usePagedList<Row>>[0]> = {},
) {
  const load = vi.fn(async ({ currentPage }: { currentPage?: unknown }) => {
    const data = pages[Number(currentPage) - 1]
    if (!data) throw new Error('offline')
    return { data }
  })
  let list: PagedList<Row> | undefined
  const Screen = defineComponent(() => {
    list = usePagedList<Row>({ load, query: { state: '' }, ...options })
    return () => h('i')
  })
  const isShown = ref(true)
  mount(() => h(KeepAlive, () => (isShown.value ? h(Screen) : undefined)))
  await vi.waitFor(() => expect(list?.loading).toBe(false))
  if (!list) throw new Error('no screen')
  const cover = async (isCovered: boolean) => {
    isShown.value = !isCovered
    await nextTick()
  }
  const ids = () => list?.rows.map((row) => row.id)
  return { list, load, ids, cover, pages }
}

it.each<[string, PageResult<Row>[], number[]]>([
  [
    'the total is reached',
    [
      { records: rows(1, 2), total: 3 },
      { records: rows(3, 3), total: 3 },
    ],
    [1, 2, 3],
  ],
  [
    'a page is empty, whatever the total says',
    [
      { records: rows(1, 2), total: 9 },
      { records: [], total: 9 },
    ],
    [1, 2],
  ],
  ['a page has no records at all', [{ records: rows(1, 2) }, {}], [1, 2]],
])('ends when %s', async (_when, pages, expected) => {
  const { list, ids } = await open(pages)
  expect(list.finished).toBe(false)
  await list.loadNextPage()
  expect(list.finished).toBe(true)
  expect(ids()).toEqual(expected)
})

it('keeps the rows when a page fails, and loads it again on retry', async () => {
  const { list, ids, pages, load } = await open([{ records: rows(1, 2), total: 3 }])
  await list.loadNextPage()
  expect(list).toMatchObject({ hasFailed: true, hasNextFailed: true, loading: false, finished: false })
  expect(ids()).toEqual([1, 2])
  pages.push({ records: rows(3, 3), total: 3 })
  await list.retry()
  expect(ids()).toEqual([1, 2, 3])
  expect(load.mock.calls.map(([query]) => query.currentPage)).toEqual([1, 2, 2])
})

/** Makes requests wait until the test calls their entry of the returned array. */
function answerManually(load: Awaited<ReturnType<typeof open>>['load']) {
  const answers: ((records: Row[], total?: number) => void)[] = []
  load.mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((records, total = records.length) => resolve({ data: { records, total } }))
      }),
  )
  return answers
}

it('loads the next page only once, and ignores the answer for a filter that has changed since', async () => {
  const { list, ids, load } = await open([{ records: rows(1, 1), total: 2 }])
  const answers = answerManually(load)
  list.loadNextPage()
  list.loadNextPage()
  await vi.waitFor(() => expect(answers.length).toBe(1))
  const first = list.choose('state', 'A')
  await vi.waitFor(() => expect(answers.length).toBe(2))
  const second = list.choose('state', 'B')
  await vi.waitFor(() => expect(answers.length).toBe(3))
  answers[2](rows(20, 20))
  answers[1](rows(10, 10))
  await Promise.all([first, second])
  expect(ids()).toEqual([20])
  expect(list.loading).toBe(false)
})

it('ignores a late page from before a reload', async () => {
  const { list, ids, load } = await open([{ records: rows(1, 2), total: 4 }])
  const answers = answerManually(load)
  list.loadNextPage()
  await vi.waitFor(() => expect(answers.length).toBe(1))
  list.reload()
  await vi.waitFor(() => expect(answers.length).toBe(2))
  answers[1](rows(1, 2), 4)
  await vi.waitFor(() => expect(list.loading).toBe(false))
  const nextPage = list.loadNextPage()
  await vi.waitFor(() => expect(answers.length).toBe(3))
  answers[0](rows(30, 31), 4)
  answers[2](rows(3, 4), 4)
  await nextPage
  expect(ids()).toEqual([1, 2, 3, 4])
})

it('refreshes again when the user returns a second time before the first refresh is answered', async () => {
  const { ids, load, cover } = await open([{ records: rows(1, 2), total: 2 }])
  const answers = answerManually(load)
  for (const count of [1, 2]) {
    await cover(true)
    await cover(false)
    await vi.waitFor(() => expect(answers.length).toBe(count))
  }
  answers[1](rows(2, 2))
  answers[0](rows(1, 2))
  await vi.waitFor(() => expect(ids()).toEqual([2]))
})

describe('when others add or remove records while the user scrolls', () => {
  /** Loads two pages of 45 records, changes the records, and then loads the remaining pages. */
  async function scrollToEnd(
    change: (records: Row[]) => void,
    totalOf = (records: Row[], _page: number) => records.length,
  ) {
    const records = rows(1, 45)
    const load = vi.fn(async ({ currentPage }: Query) => {
      const start = (Number(currentPage) - 1) * 10
      const total = totalOf(records, Number(currentPage))
      return { data: { records: records.slice(start, start + 10), total } }
    })
    const { list, ids } = await open([], { load, showsRow: ({ hidden }) => !hidden })
    await list.loadNextPage()
    change(records)
    for (let page = 3; page < 9 && !list.finished; page++) await list.loadNextPage()
    expect(list.finished).toBe(true)
    return { ids, records, load }
  }
  const newRecord = { id: 99 }

  it.each<[string, (records: Row[]) => void]>([
    ['one is removed', (records) => records.splice(2, 1)],
    ['the last visible one is removed', (records) => records.splice(19, 1)],
    ['so many are removed that the list has a page less', (records) => records.splice(12, 7)],
    ['one is added', (records) => records.unshift(newRecord)],
    ['one is added and others are removed', (records) => records.splice(0, 3, newRecord)],
    [
      'one is added and one further down is removed',
      (records) => records.splice(30, 1) && records.unshift(newRecord),
    ],
    ['one is added at the end', (records) => records.push({ id: 46 })],
    [
      'those at the boundary of two pages are hidden',
      (records) => {
        for (const row of records.slice(17, 23)) row.hidden = true
        records.splice(0, 2)
      },
    ],
  ])('shows each record once and moves no visible row when %s', async (_case, change) => {
    const { ids, records } = await scrollToEnd(change)
    const remaining = records.flatMap(({ id, hidden }) => (id > 20 && id !== 99 && !hidden ? id : []))
    expect(ids()).toEqual([...rows(1, 20).map(({ id }) => id), ...remaining])
  })

  it.each<[string, (records: Row[]) => void]>([
    ['removed', (records) => records.splice(3, 12)],
    ['added', (records) => records.unshift(...rows(101, 112))],
  ])('reloads all pages when more records are %s than a page holds', async (_case, change) => {
    const { ids, records } = await scrollToEnd(change)
    await vi.waitFor(() => expect(ids()).toEqual(records.map(({ id }) => id)))
  })

  it('keeps identical records, and ends even if each page has a different total', async () => {
    const makeIdentical = (records: Row[]) => records.fill({ id: 7 })
    const { ids, load } = await scrollToEnd(makeIdentical, (_records, page) => 100 - page)
    expect(ids()?.slice(20)).toEqual(Array(25).fill(7))
    expect(load.mock.calls.length).toBeLessThan(12)
  })
})

describe('when the user returns from a child screen', () => {
  /** Loads all five pages of a list, and covers it while the rows from `from` to `to` are visible. */
  async function leave(from: number, to: number) {
    const records = rows(1, 45)
    const failingPages = new Set<unknown>()
    const load = vi.fn(async ({ currentPage }: Query) => {
      if (failingPages.has(currentPage)) throw new Error('offline')
      const start = (Number(currentPage) - 1) * 10
      return { data: { records: records.slice(start, start + 10), total: records.length } }
    })
    const { list, ids, cover } = await open([], { load })
    for (let page = 2; page <= 5; page++) await list.loadNextPage()
    const setVisible = (first: number, last: number) =>
      list.setVisibleRange(() => [Math.min(first, list.rows.length - 1), last])
    setVisible(from, to)
    await cover(true)
    load.mockClear()
    const loadedPages = () => load.mock.calls.map(([query]) => query.currentPage)
    const scrollTo = async (first: number, last: number) => {
      setVisible(first, last)
      await list.refreshVisible()
    }
    return { list, ids, cover, records, failingPages, loadedPages, scrollTo }
  }
  const idsBetween = (from: number, to: number) => rows(from, to).map(({ id }) => id)

  it('refreshes the visible rows at once and the others when the user scrolls to them', async () => {
    const { list, ids, cover, records, loadedPages, scrollTo } = await leave(22, 35)
    records.splice(24, 1)
    await cover(false)
    expect(list.rows.length).toBe(45)
    await vi.waitFor(() => expect(ids()).not.toContain(25))
    expect(loadedPages()).toEqual([3, 4])
    await scrollTo(36, 44)
    await scrollTo(0, 9)
    expect(loadedPages()).toEqual([3, 4, 5, 1])
    expect(ids()).toEqual([...idsBetween(1, 24), ...idsBetween(26, 45)])
  })

  it.each<[string, string[]]>([
    ['a record was removed', ['nothing', 'remove']],
    ['a record was added after another was removed', ['remove', 'add']],
  ])('reloads a page when %s since the neighbouring page was loaded', async (_case, [before, after]) => {
    const { ids, cover, records, loadedPages, scrollTo } = await leave(22, 28)
    const change = (action: string) => {
      if (action === 'remove') records.splice(2, 1)
      if (action === 'add') records.unshift({ id: 99 })
    }
    change(before)
    await cover(false)
    await vi.waitFor(() => expect(loadedPages()).toEqual([3]))
    change(after)
    await scrollTo(25, 35)
    await vi.waitFor(() => expect(loadedPages()).toEqual([3, 4, 3]))
    expect(ids()?.slice(20, 40)).toEqual(records.slice(20, 40).map(({ id }) => id))
  })

  it('removes the rows after the end of a list that has become shorter', async () => {
    const { list, ids, cover, records } = await leave(41, 44)
    records.splice(12)
    await cover(false)
    await vi.waitFor(() => expect(ids()).toEqual(idsBetween(1, 12)))
    expect(list.finished).toBe(true)
  })

  it('leaves only a page as it was whose refresh fails, and loads it again on retry', async () => {
    const { list, ids, cover, records, failingPages, loadedPages } = await leave(12, 35)
    records.splice(0, 45, ...rows(101, 145))
    failingPages.add(3)
    await cover(false)
    await vi.waitFor(() =>
      expect(ids()?.slice(10, 40)).toEqual([
        ...idsBetween(111, 120),
        ...idsBetween(21, 30),
        ...idsBetween(131, 140),
      ]),
    )
    expect(list).toMatchObject({ hasFailed: true, hasNextFailed: false })
    failingPages.clear()
    await list.refreshVisible()
    expect(loadedPages()).toEqual([2, 3, 4])
    await list.retry()
    expect(ids()?.slice(10, 40)).toEqual(idsBetween(111, 140))
    expect(list.hasFailed).toBe(false)
  })
})

it('loads nothing until the query is known, and determines that again after a failure', async () => {
  const query = vi.fn<() => Promise<Query>>().mockRejectedValueOnce(new Error('offline'))
  const { list, load } = await open([{ records: [], total: 0 }], { query })
  expect(list.hasFailed).toBe(true)
  expect(load).not.toHaveBeenCalled()
  query.mockResolvedValue({ ship: 's1', keyword: '' })
  await list.change({ keyword: 'pump' })
  expect(load.mock.calls).toEqual([[{ ship: 's1', keyword: 'pump', currentPage: 1, pageSize: 10 }]])
  expect(list).toMatchObject({ hasFailed: false, finished: true })
})

it('waits until it is enabled, and loads an unpaged list with a single request', async () => {
  const isEnabled = ref(false)
  const loadExtras = vi.fn()
  const load = vi.fn(async () => ({ data: [{ id: 1 }, null as unknown as Row, { id: 2 }] }))
  const opened = open([], {
    load,
    loadExtras,
    query: { state: '' },
    enabled: () => isEnabled.value,
    unpaged: true,
  })
  await nextTick()
  expect(load).not.toHaveBeenCalled()
  isEnabled.value = true
  const { list, ids } = await opened
  expect(ids()).toEqual([1, 2])
  expect(list.finished).toBe(true)
  expect([load.mock.calls, loadExtras.mock.calls]).toEqual([[[{ state: '' }]], [[{ state: '' }]]])
})

it('loads further pages with the query of the first one, even if the user has typed something since', async () => {
  const { list, load } = await open([
    { records: rows(1, 1), total: 2 },
    { records: rows(2, 2), total: 2 },
  ])
  list.query.searchKeyword = 'pump'
  await list.loadNextPage()
  expect(load.mock.lastCall).toEqual([{ state: '', currentPage: 2, pageSize: 10 }])
  await list.reload()
  expect(load.mock.lastCall).toEqual([{ state: '', searchKeyword: 'pump', currentPage: 1, pageSize: 10 }])
})

it('selects the first option of a dependent filter, and clears the fields that belong to the previous choice', async () => {
  const sortsOf = (kind: string) => [{ text: kind, value: `${kind}-1` }]
  const { list } = await open([{ records: [], total: 0 }], {
    query: { kind: 'a', sort: 'a-1', person: 'p' },
    filters: {
      kind: [
        { text: '', value: 'a' },
        { text: '', value: 'b' },
      ],
      sort: { dependsOn: 'kind', options: sortsOf },
    },
    clears: { kind: ['person'] },
  })
  await list.choose('kind', 'b')
  expect(list.query).toEqual({ kind: 'b', sort: 'b-1', person: '' })
})

it('can keep the choice in a dependent filter, even if the new options lack it', async () => {
  const states: Record<string, OptionItem[]> = {
    open: [
      { text: 'All', value: '' },
      { text: 'New', value: 'new' },
    ],
    done: [{ text: 'All', value: '' }],
  }
  const { list } = await open([{ records: [], total: 0 }], {
    query: { kind: 'open', state: '' },
    filters: {
      kind: [
        { text: 'Open', value: 'open' },
        { text: 'Done', value: 'done' },
      ],
      state: { dependsOn: 'kind', options: (kind) => [...states[kind]], keepsChoice: true },
    },
  })
  await list.choose('state', 'new')
  await list.choose('kind', 'done')
  expect(list.query).toEqual({ kind: 'done', state: 'new' })
  expect(list.filters[1]).toEqual({ field: 'state', options: states.open })
})
