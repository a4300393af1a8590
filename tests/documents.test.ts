import type { Route } from '@playwright/test'
import { expect, test } from './app'

const order = '#/purchase/sparePurchase/sparePurchaseDetail?purchaseId=purchase-sp-purchas'

test('a document looks like loading until it is there, and asks for its decision with its names', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const held: Route[] = []
  const hold = (path: string) =>
    page.route(path, (route) => {
      held.push(route)
    })
  const answer = () => Promise.all(held.splice(0).map((route) => route.continue()))
  await hold('**/selectDetail*')
  await hold('**/parameterTenant*')
  await page.goto(order)

  const none = page.getByText('--').filter({ visible: true })
  const approve = page.getByRole('button', { name: '审核通过' })
  await expect(page.getByText('原币币种')).toBeVisible()
  await expect(page.getByRole('tab')).toHaveText(['基本信息', '采购明细', '审核信息', '操作历史'])
  await expect(none).toHaveCount(0)
  await expect.poll(() => held.length).toBe(1)
  await answer()
  await expect(page.getByText('澜沧 7')).toBeVisible()
  await expect(none).toHaveCount(0)
  await expect(approve).toBeHidden()
  await expect.poll(() => held.length).toBe(3)
  await answer()
  await expect(page.getByText('美元').first()).toBeVisible()

  await approve.click()
  await expect(page.getByText('澜沧 7，备件采购单 CG-2026-0318')).toBeVisible()
})

test('a name that was refused is told and asked for again', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/parameterTenant*CURRENCY*', (route) => route.fulfill({ json: { code: 'SYS_001' } }), {
    times: 1,
  })
  await page.goto(order)
  const currency = page.getByText('美元')
  const again = page.getByRole('button', { name: '重试' })
  await again.first().click()
  await expect(currency.first()).toBeVisible()
  await expect(again).toHaveCount(0)
})

test('a document that the server refused is asked for again', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/selectDetail*', (route) => route.fulfill({ json: { code: 'SYS_001' } }), { times: 1 })
  await page.goto(order)
  await page.getByRole('button', { name: '重试' }).first().click()
  await expect(page.getByText('澜沧 7')).toBeVisible()
})
