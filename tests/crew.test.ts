import type { Page } from '@playwright/test'
import { expect, openTask, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card:visible')
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
/** A text in the current tab. Playwright counts those in other tabs as visible, too: they are next to the window. */
const inTab = (page: Page, text: string) =>
  page.locator('.van-tab__panel-wrapper:not(.van-tab__panel-wrapper--inactive)').getByText(text).first()

test.describe('in English', () => {
  test.use({ locale: 'en-US' })

  test('shows all tabs of a crew member, and none of their data for the next one', async ({
    page,
    signIn,
  }) => {
    await signIn('chenlixin')
    await page.goto('/#/crew/home')
    await page.getByText('Crew records').click()
    // Some people were born long before the first year that other lists offer.
    await page.getByText('Filter').click()
    await page.getByText('Start date').click()
    await expect(page.locator('.van-picker-column__item').first()).toHaveText('1940')
    await page.getByText('Cancel', { exact: true }).click()
    await page.getByText('Filter').click()
    await page.getByText('All positions').click()
    await page.locator('.van-dropdown-item').getByText('Captain').click()
    await expect(cards(page)).toHaveCount(6)
    const sent = record(page)
    await page.getByText('Zhou Haitao').click()
    await expect(inTab(page, 'Employed')).toBeVisible()
    await page.getByRole('button', { name: 'Contact details' }).click()
    await expect(page.getByText('zhou.haitao@langang.example')).toBeVisible()
    expect(sent.map((one) => one.name)).toEqual(['getSeafarerBySeafarerId'])

    await tab(page, 'Sea service').click()
    await expect(inTab(page, 'Voyage task 14')).toBeVisible()
    await page.getByText('Voyage task 5', { exact: true }).scrollIntoViewIfNeeded()
    await expect(page.getByText('Voyage task 1', { exact: true })).toBeAttached()
    await tab(page, 'Certificate info').click()
    await expect(inTab(page, 'Certificate of competency (unlimited waters)')).toBeVisible()
    await tab(page, 'Family').click()
    await tab(page, 'Interviews').click()
    await expect(inTab(page, 'No data')).toBeVisible()
    await tab(page, 'Evaluation info').click()

    // The server names the kinds of evaluations in Chinese only.
    await inTab(page, 'Sign-off evaluation').click()
    await expect(page.getByText('Sign-off evaluation details')).toBeVisible()
    await page.goBack()
    await inTab(page, 'Quarterly assessment').click()
    await tab(page, 'Evaluation content').click()
    await expect(page.getByText('Good', { exact: true })).toBeVisible()
    await page.goBack()
    await expect(inTab(page, 'Sign-off evaluation')).toBeVisible()
    // Each return has refreshed the current list, and no other.
    const pages = (name: string) =>
      sent.filter((one) => one.name === name).map((one) => one.fields.currentPage)
    await expect.poll(() => pages('getPageBySeafarerId')).toEqual(['1', '1', '1'])
    expect(pages('getPageBySeafarerService')).toEqual(['1', '2'])

    await page.goBack()
    await expect(page.getByText('Captain').first()).toBeVisible()
    // The lists of a person don't depend on their record.
    await page.route('**/getSeafarerBySeafarerId?*', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
    await page.getByText('Guo Zhenhua').click()
    await expect(tab(page, 'Basic info')).toHaveAttribute('aria-selected', 'true')
    await expect(page.getByText('Zhou Haitao')).toHaveCount(0)
    await tab(page, 'Sea service').click()
    await expect(inTab(page, 'Voyage task 14')).toBeVisible()
    await expect(page.getByText('Voyage task 5', { exact: true })).toHaveCount(0)
  })
})

test('approves a crew change and returns a reward from their tasks', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '换班计划待审核')
  await tab(page, '调配管理').click()
  await page.getByRole('button', { name: '面试中' }).first().click()
  await expect(page.getByText('面试管理详情')).toBeVisible()
  await page.goBack()
  await expect(tab(page, '调配管理')).toHaveAttribute('aria-selected', 'true')
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()

  await page.goto('/#/crew/schedule/list')
  await expect(cards(page)).toHaveCount(1)
  await page.getByText('待处理').click()
  await page.locator('.van-dropdown-item').getByText('全部', { exact: true }).click()
  await expect(cards(page).first()).toContainText('待机务主管审核')
  await page.getByText('全部状态').click()
  await page.locator('.van-dropdown-item').getByText('已完成').click()
  await expect(cards(page).first()).toContainText('状态：已完成')

  await openTask(page, '奖惩单待审核')
  const total = page.getByText('奖励金额合计')
  await expect(page.getByText('船长报告').or(tab(page, '奖惩内容'))).toBeVisible()
  await expect(total).toBeHidden()
  await tab(page, '奖惩内容').click()
  await expect(total).toBeVisible()
  await page.getByRole('button', { name: 'PJ-' }).first().click()
  await expect(page.getByText('下船评价详情')).toBeVisible()
  await page.goBack()
  await expect(total).toBeVisible()
  await page.getByRole('button', { name: '退回' }).click()
  await page.locator('textarea').fill('金额有误')
  await page.getByText('完成').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await page.goto('/#/crew/rewards/list')
  await expect(cards(page)).toHaveCount(1)
})

test('replaces the figures when the user selects a year without data', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const year = new Date().getFullYear()
  const choose = async (from: number, to: number) => {
    await page.locator('.van-dropdown-menu').getByText(`${from}年`).click()
    await page.locator('.van-picker-column__item:visible', { hasText: `${to}` }).click()
    await page.getByText('确认').click()
  }
  const menu = () => page.goto('/#/crew/statistics/home')

  await menu()
  await page.getByText('返船率').click()
  const figures = page.locator('.nv-figures dd')
  await expect(figures.first()).toHaveText('132人')
  await choose(year, year - 2)
  await expect(figures).toHaveText(['0人', ...Array(4).fill(['0', '0', '0%', '0%']).flat()])
  await page.getByText('第二季度').click()
  await expect(page.locator('.nv-group')).toHaveCount(0)
  await expect(figures).toHaveText(['0人'])
  await page.goBack()
  await expect(page.getByText(`${year - 2}年`)).toBeVisible()

  await menu()
  await page.getByText('船员池').click()
  await expect(cards(page)).toHaveCount(4)
  await choose(year, year - 2)
  await expect(page.getByText('暂无数据')).toBeVisible()
  await expect(cards(page)).toHaveCount(0)

  // Without a crew change there is nothing to load.
  await menu()
  await page.getByText('历史在船详情').click()
  await expect(cards(page)).not.toHaveCount(0)
  const sent = record(page)
  await choose(year, year - 2)
  await expect(page.getByText('暂无批次')).toBeVisible()
  await expect(page.getByText('暂无数据')).toBeVisible()
  expect(sent.map((one) => one.name)).toEqual(['getCrewBatchShiftsPlanInfo'])

  // The list and the chart replace each other.
  await menu()
  await page.getByText('下船船员统计').click()
  await page.getByText('图表统计').click()
  const shares = page.locator('.nv-legend b')
  await expect(shares.first()).toBeVisible()
  const sum = (await shares.allInnerTexts()).reduce((all, share) => all + Number.parseFloat(share), 0)
  expect(sum).toBeCloseTo(100, 1)
  await page.getByText('表单统计').click()
  await expect(cards(page).first()).toBeVisible()
  await page.goBack()
  await expect(page.getByText('船员统计', { exact: true })).toBeVisible()
})

test('treats an answer without data as an empty list', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/query/*', (route) => route.fulfill({ json: { code: '200', data: null } }))
  for (const [path, text] of [
    ['home', '暂无任务'],
    ['crew/statistics/return/detail?quarters=2&vesselIds=&compId=1&years=2026', '0人'],
    ['crew/statistics/allocation/statistics', '配员系数'],
  ]) {
    await page.goto(`/#/${path}`)
    await expect(page.getByText(text)).toBeVisible()
    await expect(page.locator('.progress')).toHaveCount(0)
    await expect(page.getByText('重试')).toBeHidden()
  }
})

test('ignores rights to crew statistics that are in the wrong place of the rights tree', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.evaluate(() => {
    const statistics = { name: 'statisticalAnalysis', children: [{ name: 'crewPoolStatistics' }] }
    const tree = [{ name: 'backCrewStatistics' }, { name: 'crewManagement', children: [statistics] }]
    localStorage.setItem('rules', JSON.stringify(tree))
  })
  await page.goto('/#/crew/statistics/home')
  await expect(page.locator('.van-cell')).toHaveText(['船员池'])
})
