import type { Page } from '@playwright/test'
import { button, confirm, expect, loseAnswer, record, secondPhone, test } from './app'

const feedback = (page: Page) => page.getByRole('tabpanel', { name: '学习反馈' }).locator('.nv-files li')
const pick = (page: Page, name: string) =>
  page.locator('input[type=file]').setInputFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
async function save(page: Page, message = '操作成功') {
  await button(page, '保存').click()
  await expect(page.getByRole('dialog').filter({ hasText: message })).toBeVisible()
  await confirm(page)
}

test("filters the notices of the user's ship by state and day, and keeps the filters after one was opened", async ({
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

  const lastRequest = sent.filter(({ name }) => name === 'queryCircularManagementReceiveList').at(-1)
  expect(lastRequest?.fields).toMatchObject({
    vesselDeptId: 'lancang7',
    statusId: '1',
    startDate: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00$/),
    endDate: expect.stringMatching(/^\d{4}-\d\d-\d\d 23:59$/),
  })
})

test('keeps the remaining feedback and its order when new feedback is saved', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  await page.goto('/#/notice/list')
  await page.locator('.nv-card').first().click()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  const files = feedback(page)
  const proof = page.getByRole('tabpanel', { name: '学习反馈' })
  const idsSaved = async () => {
    await save(page)
    const saves = sent.filter(({ name }) => name === 'saveCircularManagementInfo')
    return String(saves.at(-1)?.fields.receiveAttachmentPath).split(',')
  }

  await pick(page, '学习记录.txt')
  await pick(page, '签到表.txt')
  await expect(files).toHaveCount(2)
  const [, kept] = await idsSaved()
  await page.route('**/receiveInfos', (route) => route.fulfill({ json: { code: 'X' } }))
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByRole('button', { name: '接收', exact: true }).click()
  await expect(page.getByText('操作失败')).toBeVisible()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  await expect(files).toHaveCount(2)
  await files.first().getByRole('button', { name: '删除' }).click()
  await pick(page, '考试成绩.txt')
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])
  const left = await idsSaved()
  expect(left).toEqual([kept, expect.stringMatching(/./)])
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])

  // Files that can't be loaded aren't missing: they can be reloaded, and a save keeps them.
  await page.route('**/getFileList?*', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
  await page.reload()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  await expect(proof).toContainText('加载失败')
  expect(await idsSaved()).toEqual(left)
  await page.unroute('**/getFileList?*')
  await proof.getByRole('button', { name: '重试' }).click()
  await expect(files).toContainText(['签到表.txt', '考试成绩.txt'])
})

/** Opens the proof of study in the first notice of a ship. */
async function openProof(page: Page) {
  await page.goto('/#/notice/detail?id=lancang7-notice-1')
  await page.getByRole('tab', { name: '学习反馈' }).click()
}
/** The names of the proofs that the server has stored in the notice. */
const storedProofs = (page: Page) =>
  page.evaluate(async () => {
    const ask = async (path: string) => (await (await fetch(`/pb${path}`)).json()).data
    const notice = await ask('/txCircularManagementReceive/query/getReceiveDetail?id=lancang7-notice-1')
    const files = await ask(`/appendix/query/getFileList?appendixIds=${notice.receiveAttachmentPath}`)
    return files.map((file: { appendixName: string }) => file.appendixName)
  })

test('keeps the proofs that two phones of a ship add to one notice', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await openProof(page)
  await pick(page, '甲.txt')
  await pick(page, '乙.txt')
  await save(page)
  const other = await secondPhone(page)
  await openProof(other)
  await expect(feedback(other)).toHaveCount(2)

  // One deletes a file, both add one.
  await feedback(other).first().getByRole('button', { name: '删除' }).click()
  await pick(other, '丙.txt')
  await save(other)
  await pick(page, '丁.txt')
  await save(page)
  // The file of the colleague comes last.
  await expect(feedback(page)).toContainText(['乙.txt', '丁.txt', '丙.txt'])
  expect(await storedProofs(page)).toEqual(['乙.txt', '丁.txt', '丙.txt'])

  // Nothing is saved if the notice can't be loaded first.
  await pick(other, '戊.txt')
  for (const json of [{ code: 'X' }, { code: '200' }]) {
    await other.route('**/getReceiveDetail?*', (route) => route.fulfill({ json }), { times: 1 })
    await save(other, '保存失败')
  }
  expect(await storedProofs(page)).toHaveLength(3)
  await save(other)
  expect(await storedProofs(page)).toEqual(['乙.txt', '丙.txt', '戊.txt', '丁.txt'])

  // A file that the other phone has deleted doesn't come back with the retry of a failed save.
  await pick(page, '己.txt')
  await page.route('**/saveCircularManagementInfo', (route) => route.fulfill({ json: { code: 'X' } }), {
    times: 1,
  })
  await save(page, '保存失败')
  await feedback(other).filter({ hasText: '戊.txt' }).getByRole('button', { name: '删除' }).click()
  await save(other)
  await save(page)
  const all = ['乙.txt', '丁.txt', '丙.txt', '己.txt']
  expect(await storedProofs(page)).toEqual(all)

  // A received notice stays as it is.
  await pick(page, '庚.txt')
  await other.getByRole('tab', { name: '基本信息' }).click()
  await button(other, '接收').click()
  await expect(other.getByText('操作成功')).toBeVisible()
  await save(page, '该单据已处理')
  expect(await storedProofs(page)).toEqual(all)
  await expect(feedback(page)).toContainText(all)
  await expect(button(page, '保存')).toHaveCount(0)
  await other.context().close()
})

test('keeps a proof although the answer to its save was lost, until the user deletes it', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await openProof(page)
  const loseSave = async () => {
    await page.route('**/saveCircularManagementInfo', loseAnswer, { times: 1 })
    await save(page, '服务器失去连接')
  }
  await pick(page, '甲.txt')
  await save(page)
  await pick(page, '乙.txt')
  await loseSave()
  await save(page)
  expect(await storedProofs(page)).toEqual(['甲.txt', '乙.txt'])

  await pick(page, '丙.txt')
  await loseSave()
  await feedback(page).last().getByRole('button', { name: '删除' }).click()
  await pick(page, '丁.txt')
  await save(page)
  expect(await storedProofs(page)).toEqual(['甲.txt', '乙.txt', '丁.txt'])
})
