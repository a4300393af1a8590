import { expect, openAt, record, test } from './app'

const year = String(new Date().getFullYear())
const month = String(new Date().getMonth() + 1).padStart(2, '0')
const quarter = String(Math.ceil(Number(month) / 3))

const page1 = { compId: 'langang', currentPage: '1', pageSize: '10' }
const dates = { beginDate: '', endDate: '' }
const newest = { vesselId: '', order: 'Desc' }
/** The first request of each list for a ship account. Other fields must not be sent. */
const firstRequests = {
  'oil/report oilBunkeringReport/query/page': {
    ...page1,
    ...dates,
    vesselId: '',
    statusFlag: '',
    statusType: '',
    oilNameId: '',
    searchKeyword: '',
  },
  'oil/quality oilFeedback/query/page': {
    ...page1,
    ...dates,
    vesselId: '',
    oilSupplierId: '',
    statusType: '',
    oilNameId: '',
    searchKeyword: '',
  },
  'waste/register wasteMaterialsRegisterInfo/query/getPageByCondition': {
    ...page1,
    statusFlagArr: '1',
    statusFlag: '',
  },
  'waste/apply getWasteApplyPage': { ...page1, statusFlagArr: '1', statusFlag: '' },
  'waste/inquiry wasteMaterialsEnquiryInfo/query/getPageByCondition': {
    ...page1,
    ...newest,
    statusFlag: '',
    startDate: '',
    endDate: '',
    orderColunm: 'makeDate',
  },
  'waste/offer wasteMaterialsOfferInfo/query/getPageBy': {
    ...page1,
    ...newest,
    queryStatus: '',
    orderColunm: 'createDate',
  },
  'waste/priceratio wasteMaterialsParityInfo/query/getPageBy': {
    ...page1,
    ...newest,
    queryType: '1',
    queryStatus: '',
    orderColunm: 'makeDate',
  },
  'oil/statistics/consumption getInfo': { vesselId: 'lancang7', year },
  'oil/statistics/oilstorage getStatisticList': {
    statisticYear: year,
    vesselId: 'lancang7',
    statisticMonth: '',
  },
  'oil/statistics/shorepower getSummary': {
    vesselId: '',
    startMonth: `${year}-01`,
    endMonth: `${year}-${month}`,
  },
  'oil/statistics/quarterly getSummaryViews': { compId: '', year, quarter },
  'oil/statistics/reduction getSummaries': { compId: '', voyageYear: year, quarter },
}

test('sends the right first request of every oil and waste list', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  for (const [list, fields] of Object.entries(firstRequests)) {
    const [path, endpoint] = list.split(' ')
    // Lists may load further pages at once, so endpoints are distinguished by more than their last name.
    const first = page.waitForRequest((request) => request.url().includes(`/${endpoint}?`))
    await openAt(page, `#/${path}`)
    expect(Object.fromEntries(new URL((await first).url()).searchParams), list).toEqual(fields)
  }
})

test("shows a ship's consumption by year, period and voyage", async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openAt(page, '#/oil')
  await page.getByText('统计分析').click()
  await page.getByText('航次油耗统计').click()
  const ship = page.locator('.van-dropdown-menu__title').first()
  await ship.click()
  await page.getByRole('menuitem', { name: '北辰 23' }).click()

  // The periods keep the server's order: JavaScript would put numeric keys first.
  await page.getByText('主机汽缸油').click()
  const voyage = (number: number) => `${year.slice(2)}0${number}`
  await expect(page.locator('.nv-group > .van-cell')).toHaveText([
    ...[9, 8, 7, 6].map(voyage),
    '下半年累计',
    ...[5, 4, 3, 2, 1].map(voyage),
    '上半年累计',
  ])
  await page.goBack()
  await expect(ship).toHaveText('北辰 23')

  const sent = record(page)
  const requests = () => sent.filter((one) => one.name === 'getThisVoyageInfo').map((one) => one.fields)
  await page.getByText('查看航次').click()
  await page.getByText(voyage(3)).click()
  await page.getByText('确定').click()
  await expect(page.getByText(`航次：${voyage(3)}`)).toBeVisible()
  await expect.poll(requests).toEqual([{ voyageNumber: voyage(3), year, vesselId: 'beichen23' }])
})

test('shows the consumption of a year without links if the account has no ships', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.evaluate(() => localStorage.setItem('user', '{"staffName":"陈立新","vessels":null}'))
  const sent = record(page)
  await openAt(page, '#/oil/statistics/consumption')
  await expect(page.locator('.van-dropdown-menu')).toHaveText(`${year}年`)
  await page.getByText('主机油耗 FO').click()
  await expect(page.getByText('年度累计')).toBeVisible()
  await expect(page.locator('.nv-group .van-cell--clickable')).toHaveCount(0)
  expect(sent.filter((one) => /getInfo|getVoyageNumber/.test(one.name))).toEqual([])
})
