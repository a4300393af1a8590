import { today } from '../src/utils/dates'
import { expect, holdRequests, openAt, openTask, record, test } from './app'

test('approves an on-board inspection, then shows how its defects were corrected', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openTask(page, '防污染专项登轮检查')
  const title = page.locator('.van-nav-bar__title')
  await expect(title).toHaveText('单位登轮检查详情')
  const defects = page.getByRole('tab', { name: '隐患排查整改详情' })
  await defects.click()
  await expect(page.getByText('电池超过有效期')).toBeVisible()
  await expect(page.getByText('整改情况')).toHaveCount(0)

  // Looking at a file or cancelling the opinion changes nothing.
  const sent = record(page)
  await page.locator('.nv-group .nv-clip').first().click()
  await expect(page.getByText('现场照片.png')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('取消', { exact: true }).click()
  await expect(defects).toHaveAttribute('aria-selected', 'true')
  expect(sent.filter((one) => one.name === 'getInfo')).toEqual([])
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成', { exact: true }).click()
  await expect(page.locator('.nv-task').first()).toBeVisible()

  await signIn('gaomingyuan')
  await openAt(page, '#/safety/safeCheck/inBoard/inBoardList')
  const inspection = page.locator('.nv-card', { hasText: /AQ-DL-\d+-0070/ })
  await inspection.click()
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成', { exact: true }).click()
  await expect(title).toHaveText('单位登轮检查')
  await expect(inspection).toHaveCount(0)

  await page.getByText('待处理').click()
  await page.getByRole('menuitem', { name: '全部', exact: true }).click()
  await inspection.click()
  await defects.click()
  await expect(page.getByText('整改情况').first()).toBeVisible()
  await expect(page.getByText('关闭时间')).toHaveCount(0)
  await expect(page.getByRole('button', { name: '审核通过' })).toHaveCount(0)

  // The correction's files are right below: a tap at the lower edge of the upper clip still opens the upper ones.
  await page
    .locator('.nv-group .nv-clip svg')
    .first()
    .click({ position: { x: 9, y: 17 } })
  await expect(title).toHaveText('附件')
})

test('shows the history of a monthly inspection although the server sends neither findings nor an id', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/safety/safeCheck/month/monthCheckList')
  await page.route('**/getInfo*', (route) => route.fulfill({ json: { code: '200', data: { info: {} } } }))
  await page.locator('.nv-card').first().click()
  await page.getByRole('tab', { name: '隐患排查整改详情' }).click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  await page.getByRole('tab', { name: '操作历史' }).click()
  await expect(page.getByText('提交检查')).toBeVisible()
})

test('opens folders and goes back up, keeping each as it was', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/safety/safeSupervise/safeSuperviseHome')
  await page.getByText('船管监督').click()
  const entry = (name: string) => page.locator('.van-cell:visible', { hasText: name })
  const entries = page.locator('.van-cell:visible')
  await entry('机舱.png').click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  await page.goBack()
  await expect(page.locator('.van-image-preview')).toBeHidden()

  const sent = record(page)
  const pagesLoaded = () => sent.map(({ fields }) => `${fields.parentId} ${fields.currentPage}`)
  await entry('澜沧 7').click()
  await entry('登轮监督').click()
  await entry('上半年').click()
  await expect(async () => {
    await entries.last().scrollIntoViewIfNeeded()
    await expect(entries).toHaveCount(25, { timeout: 200 })
  }).toPass()
  await expect(page.getByText('没有更多数据了').last()).toBeVisible()
  const [ship, board, half] = [...new Set(sent.map(({ fields }) => fields.parentId))]
  expect(pagesLoaded()).toEqual([`${ship} 1`, `${board} 1`, `${half} 1`, `${half} 2`, `${half} 3`])

  // The back key and the arrow both go up one level, without loading anything again.
  await page.goBack()
  await expect(entries).toHaveText([/上半年/, /下半年/])
  await page.locator('.van-nav-bar__left').click()
  await expect(entries).toHaveText([/登轮监督/, /整改回执/])
  expect(sent).toHaveLength(5)
  await page.goBack()
  await expect(page.locator('.van-nav-bar__title')).toHaveText('船管监督')
})

test('shows a yearly settlement by ship, and keeps its figures when another ship fails to load', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/finance/statistic/statisticHome')
  await page.getByText('年度统计').click()
  await page.locator('.nv-card').first().click()
  await page.getByRole('tab', { name: '统计数据' }).click()
  await page.getByText('船舶维护费').click()
  const ships = page.locator('.nv-group section h3')
  await expect(ships).toHaveText(['澜沧 7', '北辰 23', '泽远 16', '泽远 18'])

  const sent = record(page)
  const picker = page.locator('.nv-sort')
  const pick = async (ship: string) => {
    await picker.click()
    await page.locator('.van-picker-column__item', { hasText: ship }).click()
    await page.locator('.van-picker__confirm').click()
  }
  const answer = await holdRequests(page, '**/getDetailInfoByCondition*', { times: 1 })
  await pick('北辰 23')
  await expect(picker).toHaveText('船舶：北辰 23')
  await expect(ships.first()).toBeHidden()
  answer()
  await expect(ships).toHaveText(['北辰 23'])
  await expect(ships.first()).toBeVisible()
  await page.route('**/getDetailInfoByCondition*', (route) => route.fulfill({ json: { code: 'X' } }), {
    times: 1,
  })
  await pick('泽远 16')
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(picker).toHaveText('船舶：北辰 23')
  await expect(ships).toHaveText(['北辰 23'])
  await pick('全部')
  await expect(ships).toHaveCount(4)
  expect(sent.map(({ name, fields }) => `${name} ${fields.vesselId}`)).toEqual([
    'getDetailInfoByCondition beichen23',
    'getDetailInfoByCondition zeyuan16',
    'getDetailInfoByCondition ',
  ])
})

test('filters monthly settlements by month, ship and department, and keeps the filters after going back', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  const lastRequest = () => sent.filter((one) => one.name === 'getPageByCondition').at(-1)?.fields
  await openAt(page, '#/finance/statistic/months/monthsList')
  const bar = page.locator('.van-dropdown-menu__bar')
  await expect(page.locator('.nv-card').first()).toBeVisible()
  // A ship account has no entry for all ships, although all are requested.
  await expect(bar).toHaveText('全部月度全部船舶筛选')
  expect(lastRequest()).toMatchObject({ settleMonth: '', vesselId: '', deptId: '' })

  await bar.getByText('全部月度').click()
  await page.locator('.van-picker__confirm:visible').click()
  await bar.getByText('船舶').click()
  await page.getByRole('menuitem', { name: '澜沧 7' }).click()
  await bar.getByText('筛选').click()
  const dept = page.locator('.nv-filter .nv-pick').first()
  const pickDept = async () => {
    await dept.click()
    await page.locator('.van-picker-column__item:visible', { hasText: '技术部' }).click()
    await page.locator('.van-picker__confirm:visible').click()
    await expect(dept).toHaveText('技术部')
  }
  await pickDept()
  await page.goBack()
  await expect(dept).toBeHidden()
  expect(lastRequest()).toMatchObject({ vesselId: 'lancang7', deptId: '' })
  await bar.getByText('筛选').click()
  await expect(dept).toHaveText('请选择')
  await pickDept()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.locator('.nv-card')).toHaveCount(1)
  const month = today().slice(0, 7)
  const filters = { settleMonth: month, vesselId: 'lancang7', deptId: 'technical', currentPage: '1' }
  expect(lastRequest()).toMatchObject(filters)

  // Red: a month that costs as much as the whole year's budget, and negative amounts.
  const applyDetailInfos = [
    { subjectName: '备件费', yearPercent: 99.99, monthSurplus: 0 },
    { subjectName: '修理费', yearPercent: '100.00', monthSurplus: -0.01 },
    { subjectName: '物料费' },
  ]
  await page.route('**/getDetailInfoById*', (route) =>
    route.fulfill({ json: { code: '200', data: { applyDetailInfos } } }),
  )
  await page.locator('.nv-card').click()
  await page.getByRole('tab', { name: '统计数据' }).click()
  await expect(page.locator('.nv-sum b')).toHaveText(['99.99%', '100.00%', '--'])
  await expect(page.locator('.nv-minus')).toHaveText(['100.00%'])
  await page.getByText('备件费').click()
  await page.getByText('修理费').click()
  await expect(page.locator('.nv-minus')).toHaveText(['100.00%', '-0.01'])
  await expect(page.locator('.van-collapse-item__title--expanded')).toHaveCount(1)

  await page.goBack()
  await expect(page.locator('.nv-card')).toHaveCount(1)
  expect(lastRequest()).toMatchObject(filters)
  await expect(bar).toHaveText(`${month}澜沧 7筛选`)
})
