import type { Locator, Page } from '@playwright/test'
import { expect, openAt, openTask, test } from './app'

// A laptop with a touch screen.
test.use({ hasTouch: true, isMobile: false })

async function drag(page: Page, target: Locator, right: number, down: number) {
  // It may still be sliding in.
  await target.hover()
  const box = await target.boundingBox()
  if (!box) throw new Error('the element is not on the screen')
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
  await page.mouse.down()
  await page.mouse.move(x + right / 2, y + down / 2, { steps: 5 })
  await page.mouse.move(x + right, y + down, { steps: 5 })
  // Without this pause, the picker would keep spinning.
  await page.waitForTimeout(400)
  await page.mouse.up()
}

test('supports a mouse in pickers, pictures, texts and transfers', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/safety/safeSupervise/safeSuperviseHome')
  await page.getByText('船管监督').click()
  await page.locator('.van-cell:visible', { hasText: '机舱.png' }).click()
  const picture = page.locator('.van-image-preview')
  await expect(picture).toBeVisible()
  await picture.click()
  await expect(picture).toBeHidden()

  await openTask(page, '防抗大风')
  await drag(page, page.getByText(/^TH-\d{4}-013/), -150, 0)
  expect(await page.evaluate(() => String(getSelection()))).toContain('TH-20')
  await expect(page.getByRole('tab', { name: '基本信息', selected: true })).toBeVisible()

  await page.route('**/uploadFiles', () => {})
  await openAt(page, '#/clouddisk')
  await page.locator('.nv-file', { hasText: '澜沧 7 机务资料' }).click()
  const file = { name: '甲板日志.txt', mimeType: 'text/plain', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles(file)
  await openAt(page, '#/clouddisk/transmission')
  await page.getByText('上传列表').click()
  const transfer = page.locator('.nv-file:visible', { hasText: '甲板日志' })
  await drag(page, transfer, -150, 0)
  await page.getByRole('button', { name: '删除' }).click()
  await page.locator('.van-dialog__confirm:visible').click()
  await expect(transfer).toHaveCount(0)

  await openAt(page, '#/repair/applyForm?parentsType=zx')
  const date = page.getByLabel('报修日期')
  await date.click()
  const years = page.locator('.van-picker-column').first()
  await drag(page, years, 0, 88)
  await page.locator('.van-picker__confirm:visible').click()
  await expect(date).toHaveValue(/^\d{4}-/)
  await expect(date).not.toHaveValue(new RegExp(`^${new Date().getFullYear()}`))
})
