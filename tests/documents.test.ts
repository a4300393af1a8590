import type { Route } from '@playwright/test'
import { expect, openAt, openTask, record, test } from './app'

const order = '#/purchase/sparePurchase/sparePurchaseDetail?purchaseId=purchase-sp-purchas'

test('shows placeholders until a document has loaded, and allows its approval before the option names have', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const heldRoutes: Route[] = []
  const hold = (path: string) =>
    page.route(path, (route) => {
      heldRoutes.push(route)
    })
  const answer = () => Promise.all(heldRoutes.splice(0).map((route) => route.continue()))
  await hold('**/selectDetail*')
  await hold('**/parameterTenant*')
  await page.goto(order)

  const missingValues = page.getByText('--').filter({ visible: true })
  const currency = page.locator('.nv-facts > div', { hasText: '原币币种' }).locator('dd')
  await expect(page.getByText('原币币种')).toBeVisible()
  await expect(page.getByRole('tab')).toHaveText(['基本信息', '采购明细', '审核信息', '操作历史'])
  await expect(missingValues).toHaveCount(0)
  await expect.poll(() => heldRoutes.length).toBe(1)
  await answer()
  await expect(page.getByText('澜沧 7')).toBeVisible()
  await expect(currency).toHaveText('…')
  await page.getByRole('button', { name: '审核通过' }).click()
  await expect(page.getByText(/澜沧 7，备件采购单 CG-\d+-0318/)).toBeVisible()
  await page.goBack()
  await answer()
  await expect(currency).toHaveText('美元')
})

test('shows "--" for a currency whose name fails to load, and still allows the approval', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.route('**/parameterTenant*CURRENCY*', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
  await page.goto(order)
  await expect(page.locator('.nv-facts > div', { hasText: '原币币种' }).locator('dd')).toHaveText('--')
  await expect(page.getByRole('button', { name: '重试' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: '审核通过' })).toBeVisible()
})

test('offers a retry when a document fails to load', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/selectDetail*', (route) => route.fulfill({ json: { code: 'SYS_001' } }), { times: 1 })
  await page.goto(order)
  await page.getByRole('button', { name: '重试' }).first().click()
  await expect(page.getByText('澜沧 7')).toBeVisible()
})

for (const [task, field] of [
  ['加油申请待审核', 'approvalNumber'],
  ['甲板部季度物料', 'verifyQuantity'],
])
  test(`approves an unchanged quantity as the server sent it: ${field}`, async ({ page, signIn }) => {
    await signIn('chenlixin')
    const sent = record(page)
    const asSent = { [field]: '1,250.50', subjectName: '物料费' }
    const isLine = (value: object) => 'applyNumber' in value || 'applQuantity' in value
    await page.route(/getOilApplyDetail|getOneById/, async (route) => {
      const answer = await (await route.fetch()).text()
      const json = JSON.parse(answer, (_name, value) =>
        isLine(Object(value)) ? { ...value, ...asSent } : value,
      )
      await route.fulfill({ json })
    })
    await openTask(page, task)
    await page.getByRole('button', { name: '审核通过' }).click()
    await page.getByText('完成', { exact: true }).click()
    await expect.poll(() => JSON.stringify(sent)).toContain(`"${field}":"1,250.50"`)
  })

/** The forms that old messages and lists link to, by account: the URL, the screen that opens, and its buttons. */
const formLinks = {
  zhouhaitao: [
    ['maintain/checkEdit?id=maintain-checkreport-confirm', 'maintain/checkDetail', ['退回', '确认']],
    ['spares/SparesApplyEdit?id=sparepart-appl-confirm', 'spares/SparesApplyEdit', ['退回', '确认']],
    ['spares/SparesApplyEdit?id=sparepart-appl-submit', 'spares/Apply/Detail', ['退回', '提交岸基']],
    ['spares/inStoreEdit?id=sparepart-in-store-submit', 'spares/inStore/Detail', ['确认']],
    ['systemSecurity/beOnDutySecurity/edit?id=inspection-watch-2', 'beOnDutySecurity/detail', []],
  ],
  linguodong: [
    ['maintain/checkEdit?id=maintain-checkreport-edit', 'maintain/checkEdit', ['保存', '提交']],
    ['spares/SparesApplyEdit?id=sparepart-appl-confirm', 'spares/Apply/Detail', []],
  ],
} as const
for (const [account, forms] of Object.entries(formLinks))
  test(`opens the document instead of a form in which the user can't enter anything: ${account}`, async ({
    page,
    signIn,
  }) => {
    await signIn(account)
    for (const [form, screen, steps] of forms) {
      await openAt(page, `#/${form}`)
      await expect(page).toHaveURL(new RegExp(`${screen}\\?`))
      await expect(page.getByText('状态').first()).toBeVisible()
      await expect(page.locator('.nv-foot button')).toHaveText([...steps])
      await page.locator('.van-nav-bar__left').click()
      await expect(page.locator('.nv-home')).toBeVisible()
    }
  })
