import { beforeEach, describe, expect, it, vi } from 'vitest'
import { computed } from 'vue'
import type { OptionItem } from '../../utils/options'

/** The mocked server: takes a request and returns the body of the answer. */
const server = vi.hoisted(() => vi.fn())
vi.mock('axios', () => ({
  default: {
    create: () => ({ request: async (sent: object) => ({ data: await server(sent) }) }),
    isAxiosError: () => false,
  },
}))

const answer = (data: unknown) => server.mockResolvedValue({ code: '200', data })
const requests = () => server.mock.calls.map(([{ url, params }]) => ({ url, params }))
const shown = (options: OptionItem[]) => options.map(({ text, value }) => [text, value])

const ships = [
  { vesselId: 's1', vesselName: '澜港一号', vesselNameEn: 'Langang One' },
  { vesselId: 's2', vesselName: '澜港二号', vesselNameEn: 'Langang Two' },
]

/** Loads the modules anew, as a reload of the page does. */
async function start(language: 'zh' | 'en', vesselBankFlag: 'V' | 'B' = 'B') {
  document.cookie = `language=${language}`
  const account = { compId: 'c1', vesselBankFlag, vesselId: 's9', vesselName: '澜港九号' }
  localStorage.setItem('userInfo', JSON.stringify(account))
  localStorage.setItem('user', JSON.stringify({ compId: 'c2', vessels: ships }))
  vi.resetModules()
  const { GLOBAL } = await import('../../utils/global')
  const { loadTexts } = await import('../../i18n')
  const { pendingRequests } = await import('../../api/request')
  const builders = await import('.')
  await loadTexts()
  return { ...builders, GLOBAL, answered: () => vi.waitFor(() => expect(pendingRequests.value).toBe(0)) }
}

beforeEach(() => {
  server.mockReset()
})

describe('ships', () => {
  const own = ['澜港一号', '澜港二号']
  it.each([
    ['getUserVesselOptions', own, ['全部船舶', ...own]],
    ['getUserVesselOptionsNoAll', own, own],
    ['getStoredVesselFilterOptions', own, ['全部船舶', ...own]],
    ['getVesselFilterOptions', own, ['全部船舶']],
    ['getVesselOptions', own, []],
    ['getAllVesselFilterOptions', ['全部船舶', '澜港九号'], ['全部船舶', ...own]],
    ['getSystemFileVesselOptions', ['澜港九号'], ['船舶', ...own]],
  ] as const)(
    '%s returns at once %j for a ship account and %j for a shore account',
    async (builder, shipAccount, shoreAccount) => {
      const texts = (options: OptionItem[]) => options.map((option) => option.text)
      expect(texts((await start('zh', 'V'))[builder]())).toEqual(shipAccount)
      expect(server).not.toHaveBeenCalled()
      expect(texts((await start('zh', 'B'))[builder]())).toEqual(shoreAccount)
    },
  )
})

describe('lists from the server', () => {
  it('are updated after they were returned', async () => {
    const { getVesselFilterOptions, answered } = await start('zh')
    // Entries without a name are left out.
    answer([...ships, { vesselId: 's3', vesselName: null }, { vesselId: 's4', vesselName: ' ' }])
    const options = getVesselFilterOptions()
    const onScreen = computed(() => shown(options))
    expect(onScreen.value).toEqual([['全部船舶', '']])
    await answered()
    expect(onScreen.value).toEqual([
      ['全部船舶', ''],
      ['澜港一号', 's1'],
      ['澜港二号', 's2'],
    ])
    expect(requests()).toEqual([{ url: '/vessel/query/getUserVesselListByStatus', params: { compId: 'c2' } }])
  })

  it.each([
    ['an error', { code: '500', data: ships }],
    ['an answer that is no list', { code: '200', data: { message: 'none' } }],
  ])('keep their first entries after %s, and are requested again when needed', async (_, body) => {
    const { getVesselFilterOptions, getFileChangeStatusOptions, answered } = await start('zh')
    server.mockResolvedValue(body)
    const [seeded, empty] = [getVesselFilterOptions(), getFileChangeStatusOptions()]
    await answered()
    expect(shown(seeded)).toEqual([['全部船舶', '']])
    expect(empty).toEqual([])

    answer(ships)
    const { waitForOptions } = await import('../../utils/options')
    await waitForOptions(seeded)
    await waitForOptions(seeded)
    expect(shown(seeded)).toHaveLength(3)
  })

  it('resolve firstOption with an empty entry if the server has none', async () => {
    const { getShipDeptOptions } = await start('zh')
    answer(null)
    const { firstOption, option } = await import('../../utils/options')
    expect(await firstOption(getShipDeptOptions())).toEqual(option())
  })

  it('use the English names if there are any, with the same values', async () => {
    const { getShipDeptOptions, getSpareApplStatusOptions, answered } = await start('en')
    answer([
      { deptId: 'd1', deptName: '甲板部', deptNameEn: 'Deck', value: '待提交', valueEn: 'To submit' },
      { deptId: 'd2', deptName: '轮机部', deptNameEn: null, value: '', valueEn: 'Nothing' },
    ])
    const [depts, statuses] = [getShipDeptOptions(), getSpareApplStatusOptions()]
    await answered()
    expect(shown(depts)).toEqual([
      ['Deck', 'd1'],
      ['轮机部', 'd2'],
    ])
    // Records store the Chinese name, whatever the display language.
    expect(depts.map((dept) => dept.stored)).toEqual(['甲板部', '轮机部'])
    // A status without a text is left out.
    expect(shown(statuses)).toEqual([
      ['All statuses', ''],
      ['To submit', '待提交'],
    ])
  })
})

describe('kinds of lists', () => {
  const all = ['All statuses', '']
  const rows = [
    {
      status: '审批中',
      statusEn: 'In approval',
      statusFlag: '20',
      statusName: '已报',
      statusNameEn: 'Quoted',
    },
    { status: '作废', statusEn: 'Void', statusFlag: '', statusName: '无', statusNameEn: 'None' },
  ]

  it.each([
    [1, [all, ['In approval', '20']]],
    [3, [all, ['To be quoted', 1], ['Quoted', 3]]],
    [4, [all, ['In approval', '审批中']]],
    [31, [all, ['Quoted', '20']]],
    [41, [all, ['In approval', '审批中']]],
    [99, [all]],
  ])('repairs of kind %i', async (kind, expected) => {
    const { getRepairStatusOptions, answered } = await start('en')
    answer(rows)
    const options = getRepairStatusOptions(kind, 'c3')
    await answered()
    expect(shown(options)).toEqual(expected)
    expect(requests().map((request) => request.params)).toEqual(
      kind === 3 || kind === 99 ? [] : [{ compId: 'c3' }],
    )
  })

  it('purchases: several kinds use the same request, an unknown one sends none', async () => {
    const { getPurchaseStatusOptions, answered } = await start('zh')
    answer([{ status: '10', statusName: '待报价' }])
    const [quotations, unknown] = [getPurchaseStatusOptions(12), getPurchaseStatusOptions(5)]
    await answered()
    expect(requests()).toEqual([
      {
        url: '/purchaseParameterStatus/query/selectList',
        params: { queryFrom: '2', queryType: '', queryMode: 'quotes' },
      },
    ])
    expect(shown(quotations)).toEqual([
      ['全部状态', ''],
      ['待报价', '10'],
    ])
    expect(shown(unknown)).toEqual([['全部状态', '']])
  })

  it('shipyards: kind 3 returns service providers, an unknown one an empty list', async () => {
    const { getShipyardOptions, answered } = await start('zh')
    answer({ records: [{ servicerId: 'p1', servicerName: '东岸船厂' }], total: 1 })
    const [providers, unknown] = [getShipyardOptions('3'), getShipyardOptions('4')]
    await answered()
    expect(shown(providers)).toEqual([['东岸船厂', 'p1']])
    expect(unknown).toEqual([])
    expect(server).toHaveBeenCalledTimes(1)
  })

  it('inspections: only kind 1 has types', async () => {
    const { getCheckTypeFilterOptions, getCheckTypeOptions } = await start('zh')
    expect(shown(getCheckTypeFilterOptions(2, 'c1'))).toEqual([['全部类型', '']])
    expect(getCheckTypeOptions(2, 'c1')).toEqual([])
    expect(server).not.toHaveBeenCalled()
  })
})

it('fixed lists have texts in both languages, with the same values', async () => {
  const fixed = async (language: 'zh' | 'en') => {
    const client = await start(language)
    return [
      client.getPendingTrackAllOptions(),
      client.getRepairHandleOptions(),
      client.getDeckEngineDeptOptions(),
      client.getShipSupplyInStoreStatusOptions(),
      client.getBusinessTypeOptions(),
      client.getManagementWayOptions(),
      client.getPurchaseTypeOptions(),
      client.getCharterTypeOptions(),
      client.getTradeTypeOptions(),
      ...Object.values(client.GLOBAL).filter((set) => typeof set === 'object'),
    ].flat()
  }
  const [chinese, english] = [await fixed('zh'), await fixed('en')]
  expect(english.map((option) => option.value)).toEqual(chinese.map((option) => option.value))
  const untranslated = /\p{Script=Han}|^\w+(\.\w+)+$/u
  expect(english.filter((option) => untranslated.test(option.text))).toEqual([])
  expect(chinese.filter((option) => !/\p{Script=Han}|FREIGHT/u.test(option.text))).toEqual([])
  expect(chinese.filter((option) => option.text === option.value).map((option) => option.value)).toEqual(
    (
      '电煤 市场 自有船 外租船 期租 程租 内贸 外贸 自有船 外租船 电煤 市场 程租 期租 内贸 外贸 收入 支出 ' +
      '外贸程租 内贸程租 外贸期租 内贸期租 程租 期租 高 中 一般 低'
    ).split(' '),
  )
})
