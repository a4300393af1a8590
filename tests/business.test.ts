import type { Page } from '@playwright/test'
import { expect, openAt, record, test } from './app'

const go = (page: Page, path: string) => openAt(page, `#/business/${path}`)
const cards = (page: Page) => page.locator('.nv-card')
/** The current tab. */
const panel = (page: Page) => page.getByRole('tabpanel').filter({ visible: true }).first()
const showTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()

const contracts = [
  {
    kind: 'own ship, coal, domestic voyage charter',
    card: '经营方式：自有船业务类型：电煤贸易类型：内贸租船方式：程租',
    tabs: ['基本信息', '租约摘要', '航次信息', '账号信息'],
    summary: ['币种', '允许盈亏吨占比', '移泊费', '改港费', '减载费', '绕航费', '香港水道通行扣时'],
    thirdTab: { groups: 1, includes: '速遣费率：22500', excludes: '港口类型' },
  },
  {
    kind: 'own ship, coal, foreign voyage charter',
    card: '经营方式：自有船业务类型：电煤贸易类型：外贸租船方式：程租',
    tabs: ['基本信息', '租约摘要', '航次信息', '账号信息'],
    summary: ['币种', '经纪人'],
    thirdTab: { groups: 2, includes: '运价：38.5', excludes: '还船前最后一期' },
  },
  {
    kind: 'own ship, free market, foreign time charter',
    card: '经营方式：自有船业务类型：市场贸易类型：外贸租船方式：期租',
    tabs: ['基本信息', '租约摘要', '支付方式', '账号信息'],
    summary: [
      ...['船舶', '币种', '重油单价', '轻油单价', '租船人佣金', '经济佣金', 'c/e/v费用', '扫舱费'],
      ...['中间扫舱费', '空载奖励', '交船期起始时间', '交船期截止时间', '日租金'],
    ],
    thirdTab: { groups: 0, includes: '还船前最后一期', excludes: '航次号' },
  },
]

test('shows the tabs and fields of each kind of contract', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await go(page, 'home')
  await page.getByText('租约管理').click()
  for (const { kind, card, tabs, summary, thirdTab } of contracts)
    await test.step(kind, async () => {
      await cards(page).filter({ hasText: card }).first().click()
      await expect(page.getByRole('tab')).toHaveText(tabs)
      await showTab(page, tabs[1])
      await expect(panel(page).locator('dt')).toHaveText(summary)
      await showTab(page, tabs[2])
      await expect(panel(page).locator('.nv-group')).toHaveCount(thirdTab.groups)
      await expect(panel(page)).toContainText(thirdTab.includes)
      await expect(panel(page)).not.toContainText(thirdTab.excludes)
      await page.goBack()
    })
})

test('shows the total of a freight bill only on the tab with its costs, also if some costs are missing', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await go(page, 'ownelectriccoalfreight/domestictradefreight/list')
  await cards(page).first().click()
  const total = page.locator('.nv-totals')
  await showTab(page, '计算参数')
  await expect(panel(page).locator('dd')).toHaveText([
    ...['2.5天', '0天', '2.5天', '4天', '--'],
    ...['45,000.00CNY/天', '1.35CNY/吨'],
  ])
  await expect(total).toHaveCount(0)
  await showTab(page, '费用合计')
  await expect(panel(page).locator('dd')).toHaveText([
    ...['1,517,946.48CNY', '-67,500.00CNY', '63,247.77CNY'],
    ...['--', '--', '--', '--', '--'],
  ])
  await expect(total).toHaveText('合计费用1,513,694.25CNY')

  // Going back from the files restores the tab without loading anything again.
  await showTab(page, '基本信息')
  await page.getByText('附件').click()
  await expect(page.getByText('运费账单.pdf')).toBeVisible()
  const sent = record(page)
  await page.goBack()
  await showTab(page, '费用合计')
  await expect(total).toBeVisible()
  await showTab(page, '账号信息')
  await expect(total).toHaveCount(0)
  expect(sent).toEqual([])
})

test('accepts amounts with thousands separators, in cells and in sums', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const answer = (path: string, data: object) =>
    page.route(`**/${path}?*`, (route) => route.fulfill({ json: { code: '200', data } }))
  const info = { id: 'bill', currency: 'CNY' }
  await answer('getDomesticTradeCostInfoById', {
    info,
    costTotalInfo: { basicFreight: '1,200.00', removalCost: '300.5', otherCost: null },
  })
  await go(page, 'ownelectriccoalfreight/domestictradefreight/detail?id=bill')
  await showTab(page, '费用合计')
  await expect(page.locator('.nv-totals')).toHaveText('合计费用1,500.50CNY')

  const offHire = (lossRent: string) => ({ rentType: '2', lossRent })
  await answer('getPeriodRentCostInfoById', {
    info,
    periodCurrentRentView: { periodCurrentRentInfoList: [offHire('1,200.00'), offHire('0.5')] },
  })
  await go(page, 'ownmarketfreight/timerentincome/detail?id=bill')
  await showTab(page, '本期租金')
  await expect(panel(page)).toContainText('1,200.50')

  await answer('safetyTrainingPlanInfo/query/getPageByCondition', {
    records: [{ trainingProject: '消防', estimatedCost: '1,200' }],
    total: 1,
  })
  await page.goto('/#/safety/safePlan/safeTrain/safeTrainList')
  await expect(cards(page)).toContainText('1,200.0000万元')
})

const none = (...fields: string[]) => Object.fromEntries(fields.map((field) => [field, '']))
const bill = none('startMakeDate', 'endMakeDate', 'vesselId', 'searchKeyword')
const market = { ...bill, ...none('contractNature', 'statusFlag', 'orderColumn') }
const port = none('vesselId', 'startDate', 'endDate', 'statusFlag', 'searchKeyword', 'orderColumn')
/** The first request of each list, without the company and the page. */
const firstRequests: Record<string, object> = {
  'business/tenancy/list': none(
    ...['managementMode', 'businessType', 'charterMode', 'startSignDate', 'endSignDate'],
    ...['startMakeDate', 'endMakeDate', 'tradeType', 'searchKeyword', 'orderColumn'],
  ),
  'business/ownelectriccoalfreight/foreigntradefreight/list': { ...bill, freightTypeId: '', statusFlag: '' },
  'business/ownelectriccoalfreight/domestictradefreight/list': {
    ...bill,
    managementModeType: '1',
    currency: '',
  },
  'business/foreignelectriccoalfreight/domestictradefreight/list': {
    ...bill,
    managementModeType: '2',
    ...none('contractNature', 'currency'),
  },
  'business/ownmarketfreight/timerentincome/list': { ...market, managementModeType: '1' },
  'business/foreignelectriccoalfreight/foreigntradetimerent/list': {
    ...market,
    managementModeType: '2',
    freightTypeId: '',
  },
  'business/ownmarketfreight/distancerentincome/list': {
    ...market,
    managementModeType: '1',
    freightTypeId: '',
  },
  'business/foreignelectriccoalfreight/foreigntradedistancerent/list': {
    ...market,
    managementModeType: '2',
    freightTypeId: '',
  },
  'business/ownmarketfreight/distancerentcost/list': { ...bill, statusFlag: '', orderColumn: '' },
  'business/lateanddispatchmoney/list': { ...port, portTypeId: '', costTypeId: '' },
  'business/portcharges/list': { ...port, dateTitle: '做成时间' },
  'business/marketstatistics/list': none('vesselId', 'shipOwnerId', 'tradeType', 'searchKeyword'),
  summary: {
    year: String(new Date().getFullYear()),
    ...none('shipCompany', 'managementMode', 'businessType', 'charterMode', 'tradeType', 'vesselId'),
    ...none('shipOwnerId', 'loadSequenceStart', 'loadSequenceEnd', 'unloadSequenceStart'),
    ...none('unloadSequenceEnd', 'searchKeyword'),
  },
}

test('sends all fields with the first request of every list', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  for (const [path, fields] of Object.entries(firstRequests))
    await test.step(path, async () => {
      sent.length = 0
      await openAt(page, `#/${path}`)
      const pages = () => sent.filter(({ fields }) => fields.currentPage === '1').map((one) => one.fields)
      await expect
        .poll(pages)
        .toContainEqual({ compId: 'langang', ...fields, currentPage: '1', pageSize: '10' })
    })
})

test.describe('in English', () => {
  test.use({ locale: 'en-US' })

  test("sends the server's Chinese words when a filter is confirmed, and shows months in English", async ({
    page,
    signIn,
  }) => {
    await signIn('chenlixin')
    const sent = record(page)
    const choose = async (pick: number, choice: string) => {
      await page.locator('.nv-filter .nv-pick').nth(pick).click()
      await page.locator('.van-picker-column__item', { hasText: choice }).click()
      await page.locator('.van-picker__confirm').click()
    }
    await go(page, 'marketstatistics/list')
    await expect(page.locator('.nv-totals')).toHaveText('Total amount43322008.00')
    await page.getByText('Filter').click()
    sent.length = 0
    await choose(0, 'Foreign time charter')
    expect(sent).toEqual([])
    await page.getByRole('button', { name: 'Confirm' }).click()
    await expect(page.locator('.nv-totals')).not.toHaveText('Total amount43322008.00')
    expect(sent.map(({ name, fields }) => [name, fields.tradeType])).toEqual([
      ['getFreeMarketStatisticsTotalMoney', '外贸期租'],
      ['getFreeMarketStatisticsPageByCondition', '外贸期租'],
    ])
    await expect(page.locator('.holder')).toContainText('Charter party type: Foreign time charter')

    await go(page, 'timestatistics/list')
    await page.getByText('Month:').click()
    await expect(page.locator('.van-picker')).toContainText('2026')
    await expect(page.locator('.van-picker')).not.toContainText(/[年月]/)
  })
})

test('compares times in port with the previous month, then with the previous year', async ({
  page,
  signIn,
}) => {
  await page.clock.setFixedTime('2026-01-15T12:00:00+08:00')
  await signIn('chenlixin')
  const sent = record(page)
  await go(page, 'timestatistics/list')
  const legends = page.locator('.nv-legend.is-inline')
  await expect(legends).toHaveText(['2026-012025-12'])
  const figures = sent.filter(({ fields }) => fields.portTypeId)
  expect(figures.map(({ name, fields }) => [name, fields])).toEqual(
    ['getPortLoadingTimeList', 'getMonthOnMonth', 'getMonthPortLoadingTimeList'].map((name) => [
      name,
      { endDate: '2026-01', portTypeId: '2' },
    ]),
  )
  await page.getByText('累计同比').click()
  await expect(legends).toHaveText(['20262025', '2026 平均总耗时2025 平均总耗时2026各月装港总耗时'])
  await showTab(page, '卸港')
  await expect(page.locator('.nv-group h3')).toHaveText(['等泊耗时', '卸货耗时', '等泊耗时', '卸货耗时'])
  // The previous year is last, and has a bar, too.
  await expect(legends.first()).toHaveText('20262025')
  const lastYear = page.locator('.figures').first().locator('td:last-child')
  for (const figure of await lastYear.allTextContents())
    await expect(page.locator('svg[width]', { hasText: '平均总耗时' })).toContainText(figure)
  // Only the screen scrolls: figures for screen readers don't make the page longer.
  expect(await page.evaluate(() => document.documentElement.scrollHeight - innerHeight)).toBe(0)
})
