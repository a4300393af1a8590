import type { Page } from '@playwright/test'
import { button, expect, openTask, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card:not(.nv-awaited)')
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const sums = (page: Page) => page.locator('.nv-totals dd')

async function decide(page: Page, word: '审核通过' | '退回', opinion: string) {
  await button(page, word).click()
  await page.locator('textarea').fill(opinion)
  await page.getByText('完成', { exact: true }).click()
}

test('follows a voyage repair from the application to the settlement', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  const decisions = () => sent.filter(({ name }) => name === 'handle').map(({ fields }) => fields)
  const project = '废气锅炉水管检修'

  await page.goto('/#/repair/voyage/repairHome')
  await page.getByText('航修申请单').click()
  await expect(cards(page)).toHaveCount(2)
  await cards(page).filter({ hasText: project }).click()
  await tab(page, '修理项目明细').click()
  await expect(page.locator('.nv-group > header')).toContainText('设备型号：HR6320ZC')
  await decide(page, '审核通过', '同意修理')
  await expect(cards(page)).toHaveCount(1)

  await page.goto('/#/repair/voyage/voyageRepairQuotation')
  const enquiry = cards(page).filter({ hasText: project }).first()
  await enquiry.getByRole('heading').click()
  await enquiry.getByRole('button', { name: '青河船舶修理' }).click()
  await tab(page, '报价明细').click()
  await expect(sums(page)).toHaveText(['9914.95人民币', '9419.2人民币'])
  await expect(tab(page, '操作历史')).toHaveCount(0)

  await openTask(page, '航修比价单待审核')
  await expect(cards(page).first()).toContainText('已采纳')
  await expect(cards(page).last()).toContainText('未采纳')
  await cards(page).first().getByRole('button', { name: '修理费用总计' }).click()
  await expect(page.getByText('验收后 60 天付款')).toBeVisible()
  await page.goBack()
  await decide(page, '审核通过', '按比价结果')
  await expect(page.locator('.nv-task').first()).toBeVisible()

  await openTask(page, '航修结算单待审核')
  await tab(page, '修理项目明细').click()
  await expect(page.locator('.nv-group > header .is-sum')).toHaveText([
    '金额：8160.00人民币',
    '金额：228.30人民币',
  ])
  await expect(sums(page)).toHaveText(['8388.3人民币'])
  await page
    .getByRole('button', { name: /HX-YSD-\d+-0090/ })
    .first()
    .click()
  await expect(page.getByText('航修验收单详情')).toBeVisible()
  await tab(page, '修理项目明细').click()
  await expect(page.locator('.nv-group .nv-status')).toHaveText(['已完工', '部分完工', '未完工'])
  await page.goBack()
  await decide(page, '退回', '机封未完工，不能结算')
  await expect(page.locator('.nv-task').first()).toBeVisible()
  expect(decisions()).toMatchObject([
    { approved: true, auditMind: '同意修理', needReapply: true },
    { approved: true, auditMind: '按比价结果', needReapply: true },
    { approved: false, auditMind: '机封未完工，不能结算', needReapply: true },
  ])
})

test('follows a yard repair from the application to the settlement', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  const requests = (name: string) => sent.filter((one) => one.name === name).map(({ fields }) => fields)

  await page.goto('/#/repair/plant/repairHome')
  await page.getByText('厂修申请单').click()
  await expect(cards(page)).toHaveCount(2)
  expect(requests('getPageBy')).toEqual([
    {
      compId: 'langang',
      queryType: '1',
      total: '0',
      deptId: '',
      queryStatus: '',
      startMakeDate: '',
      endMakeDate: '',
      vesselId: '',
      searchKeyword: '',
      orderColumn: '',
      order: '',
      appType: 'app',
      currentPage: '1',
      pageSize: '10',
    },
  ])
  await cards(page).first().click()
  await tab(page, '修理项目明细信息').click()
  const subItem = page.getByText('艉轴衬套测量')
  await expect(subItem).toBeHidden()
  await page.getByText('舵桨系统').click()
  await expect(subItem).toBeVisible()
  // Going back from the files keeps the tree as it was.
  await page.locator('.nv-group .nv-clip').filter({ hasText: '2' }).click()
  await expect(page.getByText('艉轴图纸.pdf')).toBeVisible()
  await page.goBack()
  await expect(subItem).toBeVisible()
  await decide(page, '审核通过', '同意进坞')
  await expect(cards(page)).toHaveCount(1)

  await test.step('shows which quotation was selected only after the comparison was submitted', async () => {
    await page.goto('/#/repair/plant/plantRepairParityDetail?id=repair-yard-parity-3')
    await expect(cards(page)).toHaveCount(2)
    await expect(page.locator('.nv-card .nv-status')).toHaveCount(0)
    await page.goto('/#/repair/plant/plantRepairParityDetail?id=repair-yard-parity')
    await expect(page.locator('.nv-card .nv-status')).toHaveText(['已采纳', '未采纳'])
  })

  await test.step('loads the lines of a settlement that was made offline', async () => {
    await page.goto('/#/repair/plant/plantRepairSettlement')
    await cards(page).last().click()
    await tab(page, '修理项目明细信息').click()
    await expect(page.getByText('线下谈判价')).toBeVisible()
    expect(requests('getSettlementInfo')).toEqual([{ id: 'repair-yard-settlement-1' }])
  })

  await openTask(page, '厂修结算单待审核')
  await tab(page, '修理项目明细信息').click()
  await expect(page.locator('.nv-group > header .is-sum')).toHaveText([
    '合计金额：284400人民币',
    '合计金额：--人民币',
  ])
  await decide(page, '审核通过', '同意付款')
  await expect(page.locator('.nv-task').first()).toBeVisible()
  expect(requests('getSettlementInfo')).toHaveLength(1)
})

test('returns a quality feedback on board and another one in the office, which approves a third', async ({
  page,
  signIn,
}) => {
  const sent = record(page)
  const steps = () =>
    sent.filter(({ name }) => ['handle', 'submitFeedbackInfo', 'returnFeedbackInfo'].includes(name))
  const list = () => page.goto('/#/repair/feedback/QualityFeedback')
  const enterOpinion = async (opinion: string) => {
    await page.locator('textarea').fill(opinion)
    await page.getByText('完成', { exact: true }).click()
    await button(page, '确认').click()
  }

  await signIn('zhouhaitao')
  await list()
  await cards(page).click()
  await button(page, '退回').click()
  await enterOpinion('请补充振动数据')
  await expect(page.getByText('暂无数据')).toBeVisible()
  expect(steps()).toEqual([
    { name: 'returnFeedbackInfo', fields: { id: expect.any(String), returnReason: '请补充振动数据' } },
  ])

  await signIn('chenlixin')
  sent.length = 0
  await list()
  await expect(cards(page)).toHaveCount(2)
  await cards(page).first().click()
  await tab(page, '反馈内容').click()
  await expect(page.getByText('涡轮端振动 7.1 mm/s')).toBeVisible()
  // A rejected decision leaves the document open for another try.
  const rejection = { json: { code: 'WORKFLOW_001' } }
  await page.route('**/workflow/api/handle', (route) => route.fulfill(rejection), { times: 1 })
  await button(page, '退回').click()
  await enterOpinion('请附动平衡报告')
  await expect(page.getByText('操作失败')).toBeVisible()
  await button(page, '确认').click()
  await button(page, '退回').click()
  await enterOpinion('请附动平衡报告')
  await expect(cards(page)).toHaveCount(1)
  await cards(page).click()
  await button(page, '审核通过').click()
  await enterOpinion('情况属实')
  await expect(page.getByText('暂无数据')).toBeVisible()
  const taskId = expect.stringMatching(/./)
  expect(steps().map(({ fields }) => fields)).toEqual([
    { taskId, approved: false, auditMind: '请附动平衡报告', needReapply: true },
    { taskId, approved: false, auditMind: '请附动平衡报告', needReapply: true },
    { taskId, approved: true, auditMind: '情况属实', needReapply: false },
  ])
})

test('lets the captain submit a quality feedback to the office', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await openTask(page, '修理质量反馈待提交岸基')
  await button(page, '提交岸基').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await signIn('chenlixin')
  await page.goto('/#/repair/feedback/QualityFeedback')
  await expect(cards(page)).toHaveCount(3)
})

test('sends an inspection report with all of its files or not at all', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  const count = (name: string) => sent.filter((one) => one.name === name).length
  await page.goto('/#/repair/plant/plantRepairAcceptance')
  await button(page, '新增').click()
  const pick = async (label: string, confirm = '.van-picker__confirm') => {
    await page.getByLabel(label).click()
    await page.locator(confirm).click()
    await expect(page.locator('.van-picker')).toHaveCount(0)
  }
  for (const label of ['船舶名称', '部门名称', '检查类型', '检查模板']) await pick(label)
  await button(page, '保存').click()
  await expect(page.getByText('带*号的为必填项')).toBeVisible()
  await button(page, '确认').click()
  await pick('检查日期')

  const group = page.locator('.nv-group')
  await group.first().getByRole('button', { name: '否', exact: true }).click()
  await button(page, '添加设备').click()
  await group.last().getByText('请选择').first().click()
  await page.locator('.nv-sheet .van-radio').nth(2).click()
  await button(page, '确定').click()
  await group.last().getByLabel('检查项目及要求').fill('坞墩位置与图纸一致')

  const file = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
  await page.locator('input[type=file]').setInputFiles([file('坞墩.txt'), file('艉轴.txt')])
  await page.route('**/appendix/api/uploadFiles', (route) => route.fulfill({ status: 500 }), { times: 1 })
  await button(page, '提交').click()
  await expect(page.getByText('上传失败')).toBeVisible()
  expect([count('saveFiles'), count('saveOrSubmitReport')]).toEqual([0, 0])
  await page.locator('.van-dialog__confirm').click()

  await button(page, '提交').click()
  await expect(page).toHaveURL(/plantRepairAcceptance$/)
  expect([count('uploadFiles'), count('saveFiles'), count('saveOrSubmitReport')]).toEqual([3, 1, 1])
  const fieldsOf = (name: string) => sent.find((one) => one.name === name)?.fields
  const savedFile = {
    appendixType: 'B',
    fromTableName: 'certificate_info',
    vesselId: 'lancang7',
    uid: 'staff-chenlixin',
  }
  expect(fieldsOf('saveFiles')).toMatchObject({ newAppendixs: [savedFile, savedFile] })
  expect(fieldsOf('saveOrSubmitReport')).toMatchObject({
    vesselId: 'lancang7',
    templateId: 'safety-boats',
    checkDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    appendixIds: expect.stringMatching(/^appendix-\d+,appendix-\d+$/),
    wetherSubmit: true,
    detailInfoList: [
      { detailList: [{ checkResult: '0' }, { checkResult: '' }] },
      {},
      { checkTypeName: '驾驶台', isNewAdd: true, detailList: [{ checkContent: '坞墩位置与图纸一致' }] },
    ],
  })
})
