import { expect, record, test } from './app'

test('approves a ship-scheduling plan from the list, and returns another one from its task', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const list = () => page.goto('/#/dispatch/shipscheduling/shipscheduling/list')
  await list()
  const cards = page.locator('.nv-card')
  await expect(cards).toHaveCount(2)
  await cards.first().click()

  await expect(page.getByText('大风天气')).toBeVisible()
  await page.getByRole('tab', { name: '航次信息' }).click()
  await expect(page.getByText('北方煤炭运销').first()).toBeVisible()

  // Looking at files or cancelling the opinion leaves the document as it was.
  const sent = record(page)
  await page.locator('.nv-group .nv-clip').first().click()
  await expect(page.getByText('配载图.png')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('取消').click()
  await expect(page.getByRole('tab', { name: '航次信息' })).toHaveAttribute('aria-selected', 'true')
  expect(sent.map((one) => one.name)).toEqual(['getFileList'])

  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成').click()
  await expect(cards).toHaveCount(1)
  expect(sent.find((one) => one.name === 'handle')?.fields).toMatchObject({
    approved: true,
    auditMind: '审核通过',
    needReapply: true,
  })

  await page.goto('/#/Task')
  const task = page.locator('.nv-task', { hasText: '排船计划待审核' })
  const further = async () => {
    await page.locator('.nv-task').last().scrollIntoViewIfNeeded()
    return task.count()
  }
  await expect.poll(further, { intervals: [100] }).toBe(1)
  await task.click()
  await page.getByRole('button', { name: '退回' }).click()
  await page.locator('textarea').fill('缺少备用船')
  await page.getByText('完成').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await list()
  await expect(page.getByText('暂无数据')).toBeVisible()
})
