import type { Page } from '@playwright/test'
import { button, expect, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card')
const dropdown = async (page: Page, from: string, to: string) => {
  await page.locator('.van-dropdown-menu__title').getByText(from, { exact: true }).click()
  await page.locator('.van-dropdown-item__option').getByText(to, { exact: true }).click()
}
const inPanel = (page: Page, heading: string) => page.locator(`h3:text-is("${heading}") + button`)
async function pick(page: Page, heading: string, choice: string, closeButton = '确认') {
  await inPanel(page, heading).click()
  await page.locator('.van-picker-column__item').filter({ hasText: choice }).first().click()
  await button(page, closeButton).click()
}

test('filters the history by outcome and manager, and keeps the filters after a job was opened', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  const lastRequest = () => sent.filter((one) => one.name === 'getPageByCondition').at(-1)?.fields
  await page.goto('/#/maintain/history')
  await expect(cards(page).first()).toBeVisible()
  expect(lastRequest()).toMatchObject({ vesselId: 'lancang7', deptId: '', currentPage: '1' })
  expect(lastRequest()).not.toHaveProperty('complateSituation')
  expect(lastRequest()).not.toHaveProperty('searchType')

  await dropdown(page, '全部情况', '延期')
  await expect.poll(lastRequest).toMatchObject({ complateSituation: '2' })
  expect(lastRequest()).not.toHaveProperty('searchType')
  // A job that was postponed and then cancelled counts as postponed.
  await expect(cards(page).filter({ hasText: '锚机刹车' })).toContainText(/临时.*延期/s)

  // The manager stays selected when the department changes, or is cleared by cancelling its picker.
  await page.getByText('筛选', { exact: true }).click()
  await pick(page, '部门名称', '轮机部')
  await pick(page, '设备主管', '轮机长')
  await pick(page, '部门名称', '甲板部')
  await expect(inPanel(page, '设备主管')).toHaveText('轮机长')
  await pick(page, '部门名称', '甲板部', '取消')
  await expect(inPanel(page, '设备主管')).toHaveText('轮机长')
  await button(page, '确定').click()
  const filters = { complateSituation: '2', searchType: '2', deptId: '', deviceManagerId: 'chiefEngineer' }
  await expect.poll(lastRequest).toMatchObject(filters)

  await cards(page).first().click()
  await page.getByText('延期/取消历史').click()
  await expect(page.locator('.nv-history li')).toHaveCount(2)
  await page.goBack()
  await expect(cards(page).first()).toBeVisible()
  expect(lastRequest()).toMatchObject(filters)
})

test('shows which timers are overdue and which jobs are due', async ({ page, signIn }) => {
  await signIn('linguodong')
  const sent = record(page)
  const lastRequest = () => sent.at(-1)?.fields
  const overdueTimers = () => page.locator('.nv-card-title:has([aria-label="预警"])')
  await page.goto('/#/maintain/timer/deviceTimer')
  await expect(overdueTimers()).toHaveText(['2 号发电柴油机', '应急发电机'])
  expect(lastRequest()).toMatchObject({ vesselId: 'lancang7', ifWarn: '' })
  await dropdown(page, '全部状态', '预警')
  await expect(cards(page)).toHaveCount(2)

  await page.goto('/#/maintain/plan')
  await expect(page.locator('.nv-card-title:has([aria-label="延期"])')).toHaveText('主机 2 号缸')
  await dropdown(page, '全部状态', '预警')
  await expect.poll(lastRequest).toMatchObject({ orderType: 'all' })
  expect(lastRequest()).not.toHaveProperty('searchType')
  await cards(page).first().click()
  await expect(page.getByText('关联报表')).toBeVisible()
  await page.locator('.nv-clip').click()
  await expect(page.locator('.nv-files li')).toHaveCount(2)
})

test('reloads the parts that a job has used after a failure', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/maintain/history')
  const rejection = { json: { code: 'STORE_001' } }
  await page.route('**/supplySparepartOutStoreInfo/**', (route) => route.fulfill(rejection), { times: 1 })
  await page.getByPlaceholder('请输入设备名称/工单编号').fill('主机 2 号缸')
  await page.keyboard.press('Enter')
  await cards(page).filter({ hasText: '主机 2 号缸' }).first().click()
  await page.getByText('消耗备件').click()
  await button(page, '重试').click()
  await expect(cards(page).first()).toContainText('第一道活塞环')
  await expect(cards(page).last()).toContainText('除碳剂')
  await expect(button(page, '重试')).toBeHidden()
})
