import { expect, openAt, record, test } from './app'

test('follows spare parts from the enquiry to the order that an approved comparison creates', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/NavigationBar')
  const cards = page.locator('.nv-card')
  const title = page.locator('.van-nav-bar__title')
  const go = (text: string) => page.getByText(text, { exact: true }).first().click()
  await go('备件采购')

  await go('询价单')
  const enquiry = cards.filter({ hasText: /XJ-\d+-0374/ })
  await enquiry.click()
  await go('供货商')
  await expect(page.getByText('总报价：1,567.12')).toBeVisible()
  await page.goBack()
  await expect(enquiry).toBeVisible()
  await page.goBack()

  await go('报价单')
  const quoted = cards.filter({ hasText: /XJ-\d+-0374/ })
  await expect(quoted.locator('.nv-card-more')).toHaveCount(3)
  await quoted.locator('h2').click()
  await expect(title).toHaveText('备件报价单')
  await quoted.locator('.nv-card-more').nth(1).click()
  await expect(title).toHaveText('备件报价单详情')
  await expect(page.getByText('南屿动力设备有限公司')).toBeVisible()
  await page.goBack()
  await expect(quoted).toBeVisible()
  await page.goBack()

  await go('比价单')
  const comparison = cards.filter({ hasText: /XJ-\d+-0374/ })
  await comparison.click()
  await expect(page.locator('.nv-card .nv-status')).toHaveText(['待采纳', '待采纳', '未采纳'])
  const last = cards.last().locator('.nv-card-more')
  await last.scrollIntoViewIfNeeded()
  const scrollPosition = () => page.evaluate(() => document.querySelector('.holder')?.scrollTop)
  const before = await scrollPosition()
  expect(before).toBeGreaterThan(0)
  await last.click()
  await expect(page.getByText('东岬海事服务')).toBeVisible()
  await expect(title).toHaveText('备件报价单详情')
  // A colleague may have decided meanwhile: the comparison keeps its state and is refreshed.
  const again = page.waitForRequest('**/selectDetail**')
  await page.goBack()
  await again
  await expect(title).toHaveText('备件比价单详情')
  await expect.poll(scrollPosition).toBe(before)

  await page.getByRole('button', { name: '审核通过' }).click()
  await expect(page.getByText(/北辰 23，备件比价单 XJ-\d+-0374/)).toBeVisible()
  await page.getByText('完成', { exact: true }).click()
  // The list it was opened from has been refreshed, too.
  await expect(title).toHaveText('备件比价单')
  await expect(cards).toHaveCount(1)
  await expect(comparison).toHaveCount(0)
  await page.goBack()

  await go('采购单')
  await cards.filter({ hasText: /CG-\d+-0374-1/ }).click()
  await expect(page.getByText('恒迹轮机配件（南通）有限公司')).toBeVisible()
  await go('采购明细')
  await expect(page.locator('.nv-totals dd').first()).toHaveText('698.08美元')
})

const pending = { queryType: '1', vesselId: '', status: '', appType: 'app' }
const newestFirst = { vesselId: '', status: '', orderColunm: 'makeDate', order: 'desc' }
const oil = { vesselId: '', statusFlag: '' }
/** The first request of every list, without its page and the company. */
const firstRequests = {
  '/purchase/oilPurchase/OilInquiryList': oil,
  '/purchase/sparePurchase/SpareInquiryList': newestFirst,
  '/purchase/materialPurchase/MaterialInquiryList': { vesselId: '', status: '' },
  '/purchase/voyagePurchase/VoyageInquiryList': newestFirst,
  '/purchase/oilPurchase/OilQuotationList': oil,
  '/purchase/sparePurchase/SpareQuotationList': newestFirst,
  '/purchase/materialPurchase/MaterialQuotationList': { vesselId: '', status: '' },
  '/purchase/voyagePurchase/VoyageQuotationList': newestFirst,
  '/purchase/oilPurchase/OilParityList': { ...oil, statusFlagArr: '1', appType: 'app' },
  '/purchase/sparePurchase/spareParityList': pending,
  '/purchase/materialPurchase/MaterialParityList': pending,
  '/purchase/voyagePurchase/voyageParityList': pending,
  '/inquiryList': { companyId: '', statusFlag: '' },
  '/quotationList': { companyId: '', queryStatus: '' },
  '/contract/LeaseContractList': {
    status: '',
    vesselId: '',
    businessType: '',
    managementMode: '',
    charterMode: '',
    tradeType: '',
  },
  '/contract/PurchaseContractList': {
    vesselId: '',
    statusFlag: '',
    startDate: '',
    endDate: '',
    searchKeyword: '',
    billTypeKey: '',
    orderColunm: '',
    order: '',
  },
  '/service_provider/serviceProviderList': {
    serviceType: '',
    companyId: '',
    linkMan: '',
    mobileNumber: '',
    areaFullName: '',
    serviceprovidertype: '',
    enabled: '1',
  },
}

test('sends the right first request of every purchasing list for a ship account', async ({
  page,
  signIn,
}) => {
  // The first ship looks selected, but isn't sent until the user selects it.
  await signIn('zhouhaitao')
  const sent = record(page)
  const requests: Record<string, unknown> = {}
  for (const path of Object.keys(firstRequests)) {
    sent.length = 0
    await openAt(page, path)
    const pages = () =>
      sent.filter(({ name, fields }) => fields.currentPage === '1' && name !== 'noticeTasks')
    await expect.poll(() => pages().length, path).toBeGreaterThan(0)
    await expect(page.locator('.nv-card, .nv-empty > img').first()).toBeVisible()
    expect(pages(), path).toHaveLength(1)
    const { compId, currentPage: _first, pageSize, ...filters } = pages()[0].fields
    expect([compId, pageSize], path).toEqual(['langang', '10'])
    requests[path] = filters
  }
  expect(requests).toEqual(firstRequests)
})
