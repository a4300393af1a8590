import { expect, record, test } from './app'

// The phone's today is the server's, whose newest notice is of today.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone })

test("the notices of one's own ship are found by state and day, also after one of them was read", async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  await page.goto('/#/notice/list')
  const notices = page.locator('.nv-card')
  await expect(notices).toHaveCount(10)
  await page.getByText('全部状态').click()
  await expect(page.getByText('已退回 (1)')).toBeVisible()
  await page.getByText('未接收 (3)').click()
  await expect(notices).toHaveCount(3)

  await page.getByText('筛选', { exact: true }).click()
  for (const end of ['开始日期', '结束日期']) {
    await page.getByText(end).click()
    await page.locator('.van-picker__confirm').click()
  }
  await page.getByRole('button', { name: '确定' }).click()
  await expect(notices).toHaveCount(1)
  await notices.click()
  await expect(page.getByRole('button', { name: '接收', exact: true })).toBeVisible()
  await page.goBack()
  await expect(notices).toHaveCount(1)
  await expect(page.getByRole('button', { name: '未接收 (1)' })).toBeVisible()

  const asked = sent.filter(({ name }) => name === 'queryCircularManagementReceiveList').at(-1)
  expect(asked?.fields).toMatchObject({
    vesselDeptId: 'lancang7',
    statusId: '1',
    startDate: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00$/),
    endDate: expect.stringMatching(/^\d{4}-\d\d-\d\d 23:59$/),
  })
})

test('a save keeps the feedback that is left, in its order, before what is new', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  await page.goto('/#/notice/list')
  await page.locator('.nv-card').first().click()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  const pick = (name: string) =>
    page
      .locator('input[type=file]')
      .setInputFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
  const files = page.locator('.nv-files').last().locator('li')
  const save = async () => {
    await page.locator('.van-nav-bar__right').click()
    await page.getByRole('dialog').getByText('操作成功').waitFor()
    await page.getByRole('button', { name: '确认' }).click()
    const saves = sent.filter(({ name }) => name === 'saveCircularManagementInfo')
    return String(saves.at(-1)?.fields.receiveAttachmentPath).split(',')
  }

  await pick('学习记录.txt')
  await pick('签到表.txt')
  await expect(files).toHaveCount(2)
  // What was saved counts before the notice has been read again.
  await page.route('**/getReceiveDetail?*', () => {}, { times: 1 })
  const [, kept] = await save()
  await page.route('**/receiveInfos', (route) => route.fulfill({ json: { code: 'X' } }))
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByRole('button', { name: '接收', exact: true }).click()
  await expect(page.getByText('操作失败')).toBeVisible()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  await expect(files).toHaveCount(2)
  await files.first().getByRole('button', { name: '删除' }).click()
  await pick('考试成绩.txt')
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])
  const left = await save()
  expect(left).toEqual([kept, expect.stringMatching(/./)])
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])

  // What can't be read isn't none: it can be asked for again, and a save leaves it as it is.
  await page.route('**/getFileList?*', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
  await page.reload()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  const feedback = page.getByRole('tabpanel', { name: '学习反馈' })
  await expect(feedback).toContainText('加载失败')
  expect(await save()).toEqual(left)
  await page.unroute('**/getFileList?*')
  await feedback.getByRole('button', { name: '重试' }).click()
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])
})
