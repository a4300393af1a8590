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

/** A screen with a list, as it stands in the client. */
async function open(
  pages: (PageResult<Row> | undefined)[],
  more: Partial<Parameters<typeof usePagedList<Row>>[0]> = {},
) {
  const ask = vi.fn(async ({ currentPage }: { currentPage?: unknown }) => {
    const data = pages[Number(currentPage) - 1]
    if (!data) throw new Error('offline')
    return { data }
  })
  let list: PagedList<Row> | undefined
  const Screen = defineComponent(() => {
    list = usePagedList<Row>({ load: ask, query: { state: '' }, ...more })
    return () => h('i')
  })
  const shown = ref(true)
  mount(() => h(KeepAlive, () => (shown.value ? h(Screen) : undefined)))
  await vi.waitFor(() => expect(list?.loading).toBe(false))
  if (!list) throw new Error('no screen')
  const cover = async (now: boolean) => {
    shown.value = !now
    await nextTick()
  }
  const ids = () => list?.rows.map((row) => row.id)
  return { list, ask, ids, cover, pages }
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

it('asks for a refused page again when the user does, and keeps the rows', async () => {
  const { list, ids, pages, ask } = await open([{ records: rows(1, 2), total: 3 }])
  await list.loadNextPage()
  expect(list).toMatchObject({ hasFailed: true, hasNextFailed: true, loading: false, finished: false })
  expect(ids()).toEqual([1, 2])
  pages.push({ records: rows(3, 3), total: 3 })
  await list.retry()
  expect(ids()).toEqual([1, 2, 3])
  expect(ask.mock.calls.map(([query]) => query.currentPage)).toEqual([1, 2, 2])
})

/** Lets the test answer each request when it wants to. */
function answering(ask: Awaited<ReturnType<typeof open>>['ask']) {
  const answers: ((records: Row[], total?: number) => void)[] = []
  ask.mockImplementation(
    () =>
      new Promise((answer) => {
        answers.push((records, total = records.length) => answer({ data: { records, total } }))
      }),
  )
  return answers
}

it('reads on once, and drops the answer to a choice that has been changed', async () => {
  const { list, ids, ask } = await open([{ records: rows(1, 1), total: 2 }])
  const answers = answering(ask)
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

it('never takes a late page for the same one of a later reading', async () => {
  const { list, ids, ask } = await open([{ records: rows(1, 2), total: 4 }])
  const answers = answering(ask)
  list.loadNextPage()
  await vi.waitFor(() => expect(answers.length).toBe(1))
  list.reload()
  await vi.waitFor(() => expect(answers.length).toBe(2))
  answers[1](rows(1, 2), 4)
  await vi.waitFor(() => expect(list.loading).toBe(false))
  const again = list.loadNextPage()
  await vi.waitFor(() => expect(answers.length).toBe(3))
  answers[0](rows(30, 31), 4)
  answers[2](rows(3, 4), 4)
  await again
  expect(ids()).toEqual([1, 2, 3, 4])
})

it('reads again on a return while the rows of the former return are under way', async () => {
  const { ids, ask, cover } = await open([{ records: rows(1, 2), total: 2 }])
  const answers = answering(ask)
  for (const turn of [1, 2]) {
    await cover(true)
    await cover(false)
    await vi.waitFor(() => expect(answers.length).toBe(turn))
  }
  answers[1](rows(2, 2))
  answers[0](rows(1, 2))
  await vi.waitFor(() => expect(ids()).toEqual([2]))
})

describe('while others add or settle records', () => {
  /** Two pages of 45 records have been read when these change; then the user reads on to the end. */
  async function readOn(
    change: (records: Row[]) => void,
    totalOf = (records: Row[], _page: number) => records.length,
  ) {
    const records = rows(1, 45)
    const ask = vi.fn(async ({ currentPage }: Query) => {
      const start = (Number(currentPage) - 1) * 10
      const total = totalOf(records, Number(currentPage))
      return { data: { records: records.slice(start, start + 10), total } }
    })
    const { list, ids } = await open([], { load: ask, showsRow: ({ hidden }) => !hidden })
    await list.loadNextPage()
    change(records)
    for (let page = 3; page < 9 && !list.finished; page++) await list.loadNextPage()
    expect(list.finished).toBe(true)
    return { ids, records, ask }
  }
  const onTop = { id: 99 }

  it.each<[string, (records: Row[]) => void]>([
    ['one goes', (records) => records.splice(2, 1)],
    ['the last one on show goes', (records) => records.splice(19, 1)],
    ['so many go that a page is missing at the end', (records) => records.splice(12, 7)],
    ['one comes', (records) => records.unshift(onTop)],
    ['one comes and others go', (records) => records.splice(0, 3, onTop)],
    ['one comes for another below', (records) => records.splice(30, 1) && records.unshift(onTop)],
    ['one comes at the end', (records) => records.push({ id: 46 })],
    [
      'those between two pages are hidden',
      (records) => {
        for (const row of records.slice(17, 23)) row.hidden = true
        records.splice(0, 2)
      },
    ],
  ])('has each once, and moves none that stands, when %s', async (_how, change) => {
    const { ids, records } = await readOn(change)
    const further = records.flatMap(({ id, hidden }) => (id > 20 && id !== 99 && !hidden ? id : []))
    expect(ids()).toEqual([...rows(1, 20).map(({ id }) => id), ...further])
  })

  it.each<[string, (records: Row[]) => void]>([
    ['go', (records) => records.splice(3, 12)],
    ['come', (records) => records.unshift(...rows(101, 112))],
  ])('reads all again when more %s than a page holds', async (_how, change) => {
    const { ids, records } = await readOn(change)
    await vi.waitFor(() => expect(ids()).toEqual(records.map(({ id }) => id)))
  })

  it('keeps records that are alike, and comes to an end where each page tells another total', async () => {
    const alike = (records: Row[]) => records.fill({ id: 7 })
    const { ids, ask } = await readOn(alike, (_records, page) => 100 - page)
    expect(ids()?.slice(20)).toEqual(Array(25).fill(7))
    expect(ask.mock.calls.length).toBeLessThan(12)
  })
})

describe('after an aside', () => {
  /** A list of five pages of a server whose records come and go, left while some of its rows are on show. */
  async function leave(from: number, to: number) {
    const records = rows(1, 45)
    const refused = new Set<unknown>()
    const ask = vi.fn(async ({ currentPage }: Query) => {
      if (refused.has(currentPage)) throw new Error('offline')
      const start = (Number(currentPage) - 1) * 10
      return { data: { records: records.slice(start, start + 10), total: records.length } }
    })
    const { list, ids, cover } = await open([], { load: ask })
    for (let page = 2; page <= 5; page++) await list.loadNextPage()
    const show = (first: number, last: number) =>
      list.setVisibleRange(() => [Math.min(first, list.rows.length - 1), last])
    show(from, to)
    await cover(true)
    ask.mockClear()
    const asked = () => ask.mock.calls.map(([query]) => query.currentPage)
    const scrollTo = async (first: number, last: number) => {
      show(first, last)
      await list.refreshVisible()
    }
    return { list, ids, cover, records, refused, asked, scrollTo }
  }
  const numbers = (from: number, to: number) => rows(from, to).map(({ id }) => id)

  it('brings the rows near the user up to date, and the others when they come near', async () => {
    const { list, ids, cover, records, asked, scrollTo } = await leave(22, 35)
    records.splice(24, 1)
    await cover(false)
    expect(list.rows.length).toBe(45)
    await vi.waitFor(() => expect(ids()).not.toContain(25))
    expect(asked()).toEqual([3, 4])
    await scrollTo(36, 44)
    await scrollTo(0, 9)
    expect(asked()).toEqual([3, 4, 5, 1])
    expect(ids()).toEqual([...numbers(1, 24), ...numbers(26, 45)])
  })

  it.each<[string, string[]]>([
    ['one has gone', ['stays', 'goes']],
    ['one has come in place of one that went before', ['goes', 'comes']],
  ])('reads a page again when %s since its neighbour was read', async (_how, [before, after]) => {
    const { ids, cover, records, asked, scrollTo } = await leave(22, 28)
    const change = (how: string) => {
      if (how === 'goes') records.splice(2, 1)
      if (how === 'comes') records.unshift({ id: 99 })
    }
    change(before)
    await cover(false)
    await vi.waitFor(() => expect(asked()).toEqual([3]))
    change(after)
    await scrollTo(25, 35)
    await vi.waitFor(() => expect(asked()).toEqual([3, 4, 3]))
    expect(ids()?.slice(20, 40)).toEqual(records.slice(20, 40).map(({ id }) => id))
  })

  it('has no rows beyond the end of a list that has become shorter', async () => {
    const { list, ids, cover, records } = await leave(41, 44)
    records.splice(12)
    await cover(false)
    await vi.waitFor(() => expect(ids()).toEqual(numbers(1, 12)))
    expect(list.finished).toBe(true)
  })

  it('leaves only a refused page as it was, and asks for it again when the user does', async () => {
    const { list, ids, cover, records, refused, asked } = await leave(12, 35)
    records.splice(0, 45, ...rows(101, 145))
    refused.add(3)
    await cover(false)
    await vi.waitFor(() =>
      expect(ids()?.slice(10, 40)).toEqual([...numbers(111, 120), ...numbers(21, 30), ...numbers(131, 140)]),
    )
    expect(list).toMatchObject({ hasFailed: true, hasNextFailed: false })
    refused.clear()
    await list.refreshVisible()
    expect(asked()).toEqual([2, 3, 4])
    await list.retry()
    expect(ids()?.slice(10, 40)).toEqual(numbers(111, 140))
    expect(list.hasFailed).toBe(false)
  })
})

it('asks for nothing before it knows what for, and finds that out again when it failed', async () => {
  const query = vi.fn<() => Promise<Query>>().mockRejectedValueOnce(new Error('offline'))
  const { list, ask } = await open([{ records: [], total: 0 }], { query })
  expect(list.hasFailed).toBe(true)
  expect(ask).not.toHaveBeenCalled()
  query.mockResolvedValue({ ship: 's1', keyword: '' })
  await list.change({ keyword: 'pump' })
  expect(ask.mock.calls).toEqual([[{ ship: 's1', keyword: 'pump', currentPage: 1, pageSize: 10 }]])
  expect(list).toMatchObject({ hasFailed: false, finished: true })
})

it('waits until it may ask, and asks for everything at once where the server knows no pages', async () => {
  const onShow = ref(false)
  const beside = vi.fn()
  const ask = vi.fn(async () => ({ data: [{ id: 1 }, null as unknown as Row, { id: 2 }] }))
  const opened = open([], {
    load: ask,
    loadExtras: beside,
    query: { state: '' },
    enabled: () => onShow.value,
    unpaged: true,
  })
  await nextTick()
  expect(ask).not.toHaveBeenCalled()
  onShow.value = true
  const { list, ids } = await opened
  expect(ids()).toEqual([1, 2])
  expect(list.finished).toBe(true)
  expect([ask.mock.calls, beside.mock.calls]).toEqual([[[{ state: '' }]], [[{ state: '' }]]])
})

it('reads further pages with what the first was asked for, whatever has been typed since', async () => {
  const { list, ask } = await open([
    { records: rows(1, 1), total: 2 },
    { records: rows(2, 2), total: 2 },
  ])
  list.query.searchKeyword = 'pump'
  await list.loadNextPage()
  expect(ask.mock.lastCall).toEqual([{ state: '', currentPage: 2, pageSize: 10 }])
  await list.reload()
  expect(ask.mock.lastCall).toEqual([{ state: '', searchKeyword: 'pump', currentPage: 1, pageSize: 10 }])
})

it('starts a choice that hangs on another one again with its first entry, and empties what belonged to the former', async () => {
  const sorts = (kind: string) => [{ text: kind, value: `${kind}-1` }]
  const { list } = await open([{ records: [], total: 0 }], {
    query: { kind: 'a', sort: 'a-1', person: 'p' },
    filters: {
      kind: [
        { text: '', value: 'a' },
        { text: '', value: 'b' },
      ],
      sort: { per: 'kind', options: sorts },
    },
    clears: { kind: ['person'] },
  })
  await list.choose('kind', 'b')
  expect(list.query).toEqual({ kind: 'b', sort: 'b-1', person: '' })
})

it('keeps a choice that other entries hang on, also where it is not among these', async () => {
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
      state: { per: 'kind', options: (kind) => [...states[kind]], keeps: true },
    },
  })
  await list.choose('state', 'new')
  await list.choose('kind', 'done')
  expect(list.query).toEqual({ kind: 'done', state: 'new' })
  expect(list.filters[1]).toEqual({ field: 'state', options: states.open })
})
