import { expect, holdRequests, openTask, record, test } from './app'

test('saves the cost subjects and quantities of the first approver, and supplies the approved publications', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openTask(page, '航海资料申请待审核')
  const sent = record(page)
  const approve = page.getByRole('button', { name: '审核通过' })
  await approve.click()
  await expect(page.getByText('请选择科目')).toBeVisible()
  await page.locator('.van-dialog__confirm').click()

  const subject = page.locator('.van-field:visible').filter({ hasText: '所属科目' })
  const choose = async (name: string) => {
    await page.locator('.van-picker-column__item:visible').filter({ hasText: name }).click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  // One line with its own subject isn't enough.
  await page.getByRole('tab', { name: '申请明细' }).click()
  await subject.nth(1).click()
  await choose('修理费')
  await approve.click()
  await expect(page.getByText('请选择科目')).toBeVisible()
  await page.locator('.van-dialog__confirm').click()
  await page.getByRole('tab', { name: '基本信息' }).click()
  await subject.first().click()
  await choose('物料费')
  await page.getByRole('tab', { name: '申请明细' }).click()
  await subject.nth(3).click()
  await choose('修理费')
  const quantity = page.locator('.van-field').filter({ hasText: '核定数量' }).first().locator('input')
  await quantity.fill('3')

  // Looking at the files or cancelling the opinion loses no input.
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.locator('.nv-clip:visible').click()
  await expect(page.getByText('海图清单.xls')).toBeVisible()
  await page.goBack()
  await approve.click()
  await page.getByText('取消').click()
  await expect(subject.first().locator('textarea')).toHaveValue('船舶维护费/物料费/甲板物料')
  await expect(quantity).toHaveValue('3')

  const save = '**/navigationApplyPur/api/saveEdit'
  await page.route(save, (route) => route.fulfill({ json: { code: 'SYS_001', message: 'refused' } }))
  await approve.click()
  await page.getByPlaceholder('请输入审核意见').fill('同意购买')
  await page.getByText('完成').click()
  await expect(page.getByText('操作失败')).toBeVisible()
  expect(sent.map((one) => one.name)).not.toContain('handle')

  await page.unroute(save)
  sent.length = 0
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/Task$/)
  // Before it saves, the client checks that the task is still the same.
  const [, saved, decision] = sent
  expect(saved).toMatchObject({
    name: 'saveEdit',
    fields: {
      info: { subjectId: '6401,640102,64010201' },
      details: [
        {
          typeCode: 'chart',
          details: [
            { subjectId: '6401,640102,64010201', verifyQuantity: '3' },
            { subjectId: '6401,640102,64010201', verifyQuantity: 2 },
          ],
        },
        { details: [{ subjectName: '船舶维护费/修理费/航修费', verifyQuantity: 1 }] },
      ],
    },
  })
  expect(decision).toMatchObject({
    name: 'handle',
    fields: { approved: true, auditMind: '同意购买', needReapply: false },
  })

  // The second approver can't change anything. After the approval, the ship can receive the publications.
  await signIn('gaomingyuan')
  await openTask(page, '航海资料申请待审核')
  await page.getByRole('tab', { name: '申请明细' }).click()
  await expect(page.getByText('船舶维护费/修理费/航修费')).toBeVisible()
  await expect(page.locator('.van-field')).toHaveCount(0)
  await page.getByRole('tab', { name: '审核信息' }).click()
  await expect(page.getByText('审核意见：同意购买')).toBeVisible()
  await approve.click()
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/Task$/)
  await page.goto('/#/navigation/inStore')
  await page.locator('.nv-card', { hasText: '待入库' }).first().click()
  await page.getByRole('tab', { name: '供船明细' }).click()
  await expect(page.getByText('未供船数量：3')).toBeVisible()
})

test('shows the voyages by month, for a valid range of up to five years', async ({ page, signIn }) => {
  const now = new Date().getFullYear()
  await signIn('chenlixin')
  const sent = record(page)
  const requests = () => sent.filter((one) => one.name === 'getAllShipStatisticsInfo')
  await page.goto('/#/dispatch/statistics/totaltransportpower/statistics')
  const lastYear = (month: string) =>
    page
      .locator('tr', { has: page.getByRole('rowheader', { name: month, exact: true }) })
      .getByRole('cell')
      .first()
  await expect(lastYear('6月')).toHaveText('--')
  await expect(lastYear('7月')).toHaveText(/^4\d$/)

  const choose = async (...years: number[]) => {
    await page.getByText('年份：').click()
    for (const [index, year] of years.entries()) {
      await expect(page.getByText(['请选择开始年', '请选择结束年'][index])).toBeVisible()
      // The picker shows only some years at a time.
      await page
        .locator('.van-picker-column__item')
        .filter({ hasText: String(year) })
        .dispatchEvent('click')
      await page.locator('.van-picker__confirm').click()
    }
  }
  const legend = page.locator('.nv-legend li')
  const chart = page.locator('.chart > div')
  await choose(now - 5, now)
  await expect(page.getByText('时间间隔超过5年！')).toBeVisible()
  await choose(now, now - 1)
  await expect(page.getByText('开始时间大于结束时间！')).toBeVisible()
  await expect(legend).toHaveText([String(now - 1), String(now)])
  expect(requests()).toHaveLength(1)

  await choose(now - 4, now)
  await expect(legend).toHaveCount(5)
  await expect(chart).toHaveCSS('height', '840px')
  await choose(now - 1, now - 1)
  await expect(legend).toHaveText([String(now - 1)])
  await expect(chart).toHaveCSS('height', '600px')
  expect(requests().at(-1)?.fields).toMatchObject({ startYear: String(now - 1), endYear: String(now - 1) })
})

test('keeps the total if it fails to load with a further page', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/dispatch/shipscheduling/statistics/list')
  const total = page.locator('.nv-totals dd').first()
  await expect(total).toHaveText(/^[1-9]/)
  const before = await total.innerText()
  const rejected = page.waitForResponse('**/getStatisticsTotal*')
  await page.route('**/getStatisticsTotal*', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
  await page.locator('.nv-card').last().scrollIntoViewIfNeeded()
  await rejected
  await expect(page.locator('.nv-card').nth(10)).toBeAttached()
  await expect(total).toHaveText(before)

  // The first page's total may take longer.
  const answer = await holdRequests(page, '**/getStatisticsTotal*currentPage=1&*')
  await page.reload()
  await page.locator('.nv-card').last().scrollIntoViewIfNeeded()
  await expect(page.locator('.nv-card').nth(10)).toBeAttached()
  await expect(total).toHaveText(/^--/)
  answer()
  await expect(total).toHaveText(before)
})
