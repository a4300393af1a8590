import { expect, record, test } from './app'

const list = '/#/spares/Apply'

test('a remark written on a line reaches the server before the approval', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/Task')
  const task = page
    .locator('.nv-task')
    .filter({ hasText: '备件申请待审核' })
    .filter({ hasText: '空压机阀片' })
  await task.click()
  await page.getByRole('tab', { name: '申请明细' }).click()
  const remark = page.getByPlaceholder('请输入备注').first()
  await remark.fill('按新图纸订货')

  const sent = record(page)
  const names = () => sent.map((one) => one.name).filter((name) => name !== 'getFileList')
  const approve = page.getByRole('button', { name: '审核通过' })
  await page.locator('.nv-group .nv-clip').first().click()
  await expect(page.getByText('图纸.pdf')).toBeVisible()
  await page.goBack()
  await approve.click()
  await page.getByText('取消').click()
  await expect(remark).toHaveValue('按新图纸订货')
  expect(names()).toEqual([])

  await page.route('**/updatePur', (route) => route.fulfill({ json: { code: 'SPARE_001' } }), { times: 1 })
  await approve.click()
  await page.getByPlaceholder('请输入审核意见').fill('同意')
  await page.getByText('完成').click()
  await expect.poll(names).toEqual(['updatePur'])
  await expect(page.getByText('操作失败')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/#\/Task/)
  await expect(task).toBeHidden()
  expect(names().slice(0, 3)).toEqual(['updatePur', 'updatePur', 'handle'])
  expect(sent.find((one) => one.name === 'updatePur')?.fields).toMatchObject({
    info: { title: '空压机阀片', status: '8' },
    details: [{ deviceName: '1 号空压机', details: [{ remark: '按新图纸订货' }, { spName: '阀片弹簧' }] }],
  })
  expect(sent.find((one) => one.name === 'handle')?.fields).toEqual({
    taskId: expect.any(String),
    approved: true,
    auditMind: '同意',
    needReapply: false,
  })

  // The next one to approve reads the remark, and can't change it.
  await signIn('gaomingyuan')
  await page.goto(list)
  await page.locator('.nv-card').filter({ hasText: '空压机阀片' }).first().click()
  await page.getByRole('tab', { name: '申请明细' }).click()
  await expect(page.getByText('按新图纸订货')).toBeVisible()
  await expect(remark).toBeHidden()
})

test('an application goes ashore, and comes back with a reason', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await page.goto(list)
  const card = page
    .locator('.nv-card')
    .filter({ hasText: '发电机调压板' })
    .filter({ hasText: /待提交岸基|待审核/ })
  await card.click()
  const sent = record(page)
  const bodyOf = (name: string) => sent.find((one) => one.name === name)?.fields
  await page.getByRole('button', { name: '提交岸基' }).click()
  await expect(page).toHaveURL(/Apply$/)
  await expect(card).toBeHidden()
  const lines = [{ spName: '自动电压调节板' }]
  expect(bodyOf('submitToWorkflow')).toMatchObject({
    info: { applId: 'sparepart-appl-submit', status: '7' },
    details: [{ deviceName: '2 号发电柴油机', details: lines, children: lines }],
  })

  await signIn('chenlixin')
  await page.goto(list)
  await card.first().click()
  await page.getByRole('button', { name: '退回' }).click()
  const done = page.getByRole('button', { name: '完成' })
  await expect(done).toBeDisabled()
  await expect(page.getByText('澜沧 7，备件申请 BJ-2026-0394')).toBeVisible()
  await page.getByPlaceholder('请输入退回原因').fill('请补充旧件铭牌照片')
  await done.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/Apply$/)
  expect(bodyOf('handle')).toEqual({
    taskId: expect.any(String),
    approved: false,
    auditMind: '请补充旧件铭牌照片',
    needReapply: true,
  })
})

test('who may hand an application in may also give it back, without a workflow', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await page.goto('/#/spares/Apply/Detail?id=sparepart-appl-submit')
  const sent = record(page)
  await page.getByRole('button', { name: '退回' }).click()
  await page.getByPlaceholder('请输入退回原因').fill('型号有误')
  await page.getByText('完成').click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/home/)
  expect(sent.find((one) => one.name === 'back')?.fields).toEqual({
    taskId: '',
    operateUser: '船长 周海涛',
    auditMind: '型号有误',
    info: { applId: 'sparepart-appl-submit' },
  })
})
