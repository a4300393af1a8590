import { expect, openAt, openTask, record, test } from './app'

const decisions = [
  {
    order: '备件采购单',
    button: '审核通过',
    opinion: '同意，请催供货商备货',
    sent: { approved: true, needReapply: true },
    next: {
      account: 'gaomingyuan',
      list: 'Task',
      title: '备件采购单待审核',
      reads: '审核意见：同意，请催供货商备货',
    },
  },
  {
    order: '物料采购单',
    button: '退回',
    opinion: '请补充第二家报价',
    sent: { approved: false, needReapply: true },
    next: {
      account: 'wanglei',
      list: 'message',
      title: '物料采购单已退回',
      reads: '退回原因：请补充第二家报价',
    },
  },
] as const

for (const { order, button, opinion, sent, next } of decisions) {
  test(`${order}: ${button} completes the task and informs the next person`, async ({ page, signIn }) => {
    await signIn('chenlixin')
    await openTask(page, `${order}待审核`)
    await expect(page.getByText('易碎件单独装箱')).toBeVisible()

    const requests = record(page)
    await page.getByRole('button', { name: button }).click()
    await page.locator('textarea').fill(opinion)
    await page.getByText('完成', { exact: true }).click()
    await expect(page.locator('.nv-task').first()).toBeVisible()
    await expect(
      page.locator('.nv-task', { hasText: `${order}待审核` }).filter({ hasText: '澜沧 7' }),
    ).toHaveCount(0)
    expect(requests.filter((one) => one.name === 'handle').map((one) => one.fields)).toEqual([
      { ...sent, auditMind: opinion, taskId: expect.stringMatching(/./) },
    ])

    await signIn(next.account)
    await openTask(page, next.title, next.list)
    await page.getByRole('tab', { name: '审核信息' }).click()
    await expect(page.getByText(next.reads)).toBeVisible()
    await expect(page.getByText('技术部经理 陈立新').first()).toBeVisible()
  })
}

test('resets the status filter when the list shows other statements, and keeps the filters after going back', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  const lastRequest = () => sent.filter((one) => one.name === 'selectPage').at(-1)?.fields
  await openAt(page, '#/purchase/sparePurchase/spareStatementList')
  const cards = page.locator('.nv-card')
  await expect(cards).toHaveCount(2)
  await expect(cards.first()).toContainText('原币合计总金额：1947.12美元')
  const first = {
    currentPage: '1',
    pageSize: '10',
    orderColunm: 'makeDate',
    order: 'desc',
    vesselId: '',
    status: '',
    compId: 'langang',
    queryType: '1',
    title: '',
    bdate: '',
    edate: '',
    deptId: '',
    isLandBased: '1',
    searchSource: '',
    appType: 'app',
  }
  expect(lastRequest()).toEqual(first)

  const filters = page.locator('.van-dropdown-menu__title')
  const choose = async (filter: number, choice: string) => {
    await filters.nth(filter).click()
    await page.locator('.van-dropdown-item__option', { hasText: choice }).click()
    await expect(filters.nth(filter)).toHaveText(choice)
  }
  await choose(2, '已退回')
  await expect(cards).toHaveCount(0)
  await choose(0, '跟踪')
  await expect(filters).toHaveText(['跟踪', '全部船舶', '全部状态'])
  await expect(cards.first()).toBeVisible()
  expect(lastRequest()).toEqual({ ...first, queryType: '2' })

  await choose(2, '待付款')
  await choose(1, '海岚 12')
  await expect(cards).toHaveCount(1)
  await cards.click()
  await expect(page.getByText('备件结算单详情')).toBeVisible()
  sent.length = 0
  await page.goBack()
  await expect(cards).toHaveCount(1)
  await expect(filters).toHaveText(['跟踪', '海岚 12', '待付款'])
  await expect.poll(lastRequest).toEqual({ ...first, queryType: '2', vesselId: 'hailan12', status: '4' })
})

const documents = [
  {
    title: 'an order in dollars, by its devices',
    path: 'sparePurchase/sparePurchaseDetail?purchaseId=purchase-sp-purchas',
    groupTotals: ['869.04美元', '698.08美元'],
    totals: ['1567.12美元', '11314.95人民币'],
  },
  {
    title: 'an order without currency and rate',
    path: 'sparePurchase/sparePurchaseDetail?purchaseId=purchase-sp-purchas-2',
    groupTotals: ['6274.80--'],
    totals: ['6274.80--', '--人民币'],
  },
  {
    title: 'a statement',
    path: 'materialPurchase/materialStatementDetail?billId=purchase-ma-bill',
    groupTotals: ['6842.88美元', '8.84美元'],
    totals: ['6851.72美元', '49470.90人民币'],
  },
  {
    title: 'a statement without currency and rate',
    path: 'materialPurchase/materialStatementDetail?billId=purchase-ma-bill-2',
    groupTotals: ['63.6'],
    totals: ['63.60', '--'],
  },
]

test('shows the totals of documents in their own currencies', async ({ page, signIn }) => {
  await signIn('chenlixin')
  for (const { title, path, groupTotals, totals } of documents)
    await test.step(title, async () => {
      await openAt(page, `#/purchase/${path}`)
      await page.getByRole('tab', { name: '明细' }).click()
      await expect(page.locator('.nv-group > header .is-sum')).toHaveText(
        groupTotals.map((sum) => `合计：${sum}`),
      )
      await expect(page.locator('.nv-totals dd')).toHaveText(totals)
    })
})

test("names currencies and invoices by the option lists of the document's company", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.route('**/selectDetail?*', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data.compId = 'overseas'
    await route.fulfill({ json: answer })
  })
  const names = { CURRENCY: ['USD', '克朗'], INVOICE_FLAG: ['3', '海外发票'] }
  for (const [list, [parameterKey, parameterValue]] of Object.entries(names))
    await page.route(`**/parameterTenant?compId=overseas&constCode=${list}`, (route) =>
      route.fulfill({ json: { code: '200', data: [{ parameterKey, parameterValue }] } }),
    )
  await page.route('**/companyInfo?compId=overseas', (route) =>
    route.fulfill({ json: { code: '200', data: { organizationMonetaryValue: '欧元' } } }),
  )
  for (const [path, totals] of [
    ['sparePurchaseDetail?purchaseId=purchase-sp-purchas', ['1567.12克朗', '11314.95欧元']],
    ['spareStatementDetail?billId=purchase-sp-bill', [/克朗$/, /欧元$/]],
  ] as const) {
    await openAt(page, `#/purchase/sparePurchase/${path}`)
    await expect(page.getByText('海外发票')).toBeVisible()
    await page.getByRole('tab', { name: '明细' }).click()
    await expect(page.locator('.nv-totals dd')).toHaveText(totals)
  }
})
