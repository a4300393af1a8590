import { type Page, type Route, request } from '@playwright/test'
import { button, confirm, expect, openTask, record, secondPhone, test } from './app'

const alreadyHandled = (page: Page) => page.getByText('该单据已处理，如仍有待办请从列表重新打开')

const selectCostSubject = async (page: Page) => {
  await page.locator('.van-field:visible').filter({ hasText: '所属科目' }).first().click()
  await page.locator('.van-picker__confirm:visible').click()
}
const enterPrices = async (page: Page) => {
  await page.getByRole('tab', { name: '申请明细' }).click()
  for (const field of ['预估金额', '审核意见'])
    for (const box of await page.getByRole('textbox', { name: field }).all()) await box.fill('5')
}
/** Logs in without a browser, and returns a client that sends requests as this user. */
async function newClient(username: string, baseURL?: string) {
  const client = await request.newContext({ baseURL })
  await client.post('/pb/auth/api/loginEnhanced', { data: { username, password: 'navora2026' } })
  return client
}
/**
 * Documents that are saved before their approval, by the title of their task. With `steps`, the ship corrects the
 * returned document and submits it again.
 */
const savedBeforeApproval: Record<
  string,
  { fill?: typeof enterPrices; read?: string; steps?: [account: string, step: string][] }
> = {
  备件申请待审核: {
    read: 'sparepartApplInfo/query/getOneById',
    steps: [
      ['linguodong', 'sparepartApplInfo/api/apply'],
      ['zhouhaitao', 'sparepartApplInfo/api/confirm'],
      ['zhouhaitao', 'sparepartApplInfo/api/submitToWorkflow'],
    ],
  },
  厂修验收单待审核: {
    read: 'repairYardAcceptanceInfo/query/getAcceptanceInfo',
    steps: [
      ['linguodong', 'repairYardAcceptanceInfo/api/confirm'],
      ['zhouhaitao', 'repairYardAcceptanceInfo/api/submitAcceptanceInfo'],
    ],
  },
  物料申请待审核: { fill: selectCostSubject },
  航海资料申请待审核: { fill: selectCostSubject },
  加油申请待审核: {},
  废旧物资申请待审核: { fill: enterPrices },
  船员面试待审核: {},
}
for (const [title, { fill, read, steps = [] }] of Object.entries(savedBeforeApproval))
  test(`neither saves nor approves a returned document from an outdated screen: ${title}`, async ({
    page,
    signIn,
    baseURL,
  }) => {
    /** Submits the opinion, in a dialog or on a page. */
    const submitOpinion = (phone: Page) => phone.getByRole('button', { name: /^(完成|确认)$/ }).click()
    await signIn('chenlixin')
    await openTask(page, title)
    const approve = button(page, '审核通过')
    await expect(approve).toBeVisible()
    await fill?.(page)

    const phone = await secondPhone(page)
    await phone.goto(page.url())
    await button(phone, '退回').click()
    await phone.locator('.van-dialog input, textarea:visible').last().fill('数量有误')
    await submitOpinion(phone)
    if (title.startsWith('备件')) await confirm(phone)
    await expect(phone).toHaveURL(/home/)
    const id = new URLSearchParams(page.url().split('?')[1]).get('id')
    for (const [username, step] of steps) {
      const ship = await newClient(username, baseURL)
      const { data } = await (await ship.get(`/pb/${read}?id=${id}`)).json()
      data.info.remark = '已更正'
      await ship.post(`/pb/${step}`, { data })
    }

    const sent = record(page)
    await approve.click()
    await submitOpinion(page)
    await expect(alreadyHandled(page)).toBeVisible()
    expect(sent.map(({ name }) => name)).toEqual([expect.stringMatching(/^get/)])
    await confirm(page)
    await expect(page).toHaveURL(/Task$/)
    if (!read) return

    // The user has the task again, with the corrected document.
    await openTask(page, title)
    await expect(page.getByText('已更正')).toBeVisible()
    await approve.click()
    await submitOpinion(page)
    await expect(page).toHaveURL(/Task$/)
  })

for (const [title, step, area, read, key] of [
  ['备件申请待提交岸基', '提交岸基', 'sparepartApplInfo', 'getOneById', 'applId'],
  ['自修申请单待提交岸基', '确认', 'repairSelfApplyInfo', 'getInfoById', 'id'],
])
  test(`submits the corrected document to the office from an outdated screen: ${title}`, async ({
    page,
    signIn,
    baseURL,
  }) => {
    await signIn('zhouhaitao')
    await openTask(page, title)
    const submit = button(page, step)
    await expect(submit).toBeVisible()
    const id = new URLSearchParams(page.url().split('?')[1]).get('id')
    const captain = await newClient('zhouhaitao', baseURL)
    const chief = await newClient('linguodong', baseURL)
    const document = async () => (await (await captain.get(`/pb/${area}/query/${read}?id=${id}`)).json()).data
    await captain.post(`/pb/${area}/api/back`, { data: { info: { [key]: id }, auditMind: '数量有误' } })
    const data = await document()
    data.info.remark = '已更正'
    await chief.post(`/pb/${area}/api/apply`, { data })
    if (key === 'applId') await captain.post(`/pb/${area}/api/confirm`, { data: await document() })

    await submit.click()
    await expect(page).toHaveURL(/Task$/)
    expect((await document()).info.remark).toBe('已更正')
  })

test('deletes nothing from a repair acceptance that has been submitted meanwhile', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.route('**/getAcceptanceInfo*', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data.details[0].children[0].addedFlag = '1'
    await route.fulfill({ json: answer })
  })
  await page.goto('/#/repair/acceptanceCheckForm?parentsType=hx&id=repair-voyage-acceptance-6')
  await page.getByRole('tab', { name: '修理项目明细' }).click()
  await page.getByRole('button', { name: '高压软管换新' }).click()
  const remark = page.locator('.nv-sheet:visible').getByLabel('备注')
  await remark.fill('已换新')

  const phone = await secondPhone(page)
  await phone.goto(page.url())
  await button(phone, '提交').click()
  await confirm(phone)
  await expect(phone).toHaveURL(/home/)

  const sent = record(page)
  await button(page, '删除').click()
  await confirm(page)
  await expect(alreadyHandled(page)).toBeVisible()
  await confirm(page)
  await expect(remark).toHaveValue('已换新')
  expect(sent.map(({ name }) => name)).not.toContain('deleteApplyItem')
})

const shared: Record<string, { path: string; read: string; fields?: [string, string] }> = {
  自查: {
    path: 'systemSecurity/shipSelfSecurity/edit?id=inspection-ship-0',
    read: 'crewSelfInspectionInfo/query/getInfoById?id=inspection-ship-0',
  },
  检查性报告: {
    path: 'maintain/checkEdit?id=maintain-checkreport-edit',
    read: 'maintainCheckedReport/query/getInfoById?id=maintain-checkreport-edit',
  },
  航修验收单: {
    path: 'repair/acceptanceCheckForm?parentsType=hx&id=repair-voyage-acceptance-6',
    read: 'repairVoyageAcceptanceInfo/query/getAcceptanceInfo?id=repair-voyage-acceptance-6',
    fields: ['费用说明', '备注'],
  },
  备件申请: {
    path: 'spares/SparesApplyEdit?id=sparepart-sp-appl',
    read: 'sparepartApplInfo/query/getOneById?id=sparepart-sp-appl',
  },
}
for (const [title, { path, read, fields = ['备注', '备注'] }] of Object.entries(shared))
  test(`keeps what two people enter in one document: ${title}`, async ({ page, signIn }) => {
    await signIn(title === '自查' ? 'zhouhaitao' : 'linguodong')
    const phone = await secondPhone(page)
    const [own, other] = [page, phone].map((on) => [
      on.getByLabel(fields[0], { exact: true }).first(),
      on.getByLabel(fields[1], { exact: true }).last(),
    ])
    for (const on of [page, phone]) await on.goto(`/#/${path}`)
    await expect(other[1]).toBeVisible()
    const save = async (on: Page) => {
      await button(on, '保存').click()
      await expect(on.getByText(/保存成功|操作成功/)).toBeVisible()
      await expect(on.getByText(/保存成功|操作成功/)).toHaveCount(0)
    }
    await own[0].fill('甲已检查')
    await save(page)
    await other[1].fill('乙已检查')
    await save(phone)
    await expect(other[0]).toHaveValue('甲已检查')
    // Input of a colleague can be deleted, and an outdated screen doesn't restore it.
    await other[0].fill('')
    await save(phone)
    await save(page)
    const stored = await (await page.request.get(`/pb/${read}`)).text()
    expect(stored).toContain('乙已检查')
    expect(stored).not.toContain('甲已检查')
  })

test("doesn't ask for missing answers in a checklist that a colleague has completed or submitted", async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  const phone = await secondPhone(page)
  for (const on of [page, phone]) {
    await on.goto('/#/systemSecurity/shipSelfSecurity/edit?id=inspection-ship-0')
    await expect(on.locator('.van-collapse-item').first()).toBeVisible()
  }
  const api = '/pb/crewSelfInspectionInfo'
  const { data } = await (await page.request.get(`${api}/query/getInfoById?id=inspection-ship-0`)).json()
  for (const subject of data.children)
    for (const check of subject.children) Object.assign(check, { inspectionResult: '1' })
  await page.request.post(`${api}/api/saveEdit`, { data })
  await button(page, '提交').click()
  await expect(page.getByText('确认提交吗')).toBeVisible()
  await page.request.post(`${api}/api/submit`, { data: { id: data.id } })
  await button(phone, '提交').click()
  await expect(alreadyHandled(phone)).toBeVisible()
})

test('deletes both attachments if each of two people deletes one', async ({ page, signIn }) => {
  await signIn('linguodong')
  const phone = await secondPhone(page)
  for (const on of [page, phone]) {
    await on.goto('/#/maintain/checkEdit?id=maintain-checkreport-edit')
    await expect(on.locator('.nv-files li')).toHaveCount(2)
  }
  for (const [on, file] of [
    [page, page.locator('.nv-files li').last()],
    [phone, phone.locator('.nv-files li').first()],
  ] as const) {
    await file.getByText('删除').click()
    await button(on, '保存').click()
    await expect(on.getByText('保存成功')).toBeVisible()
  }
  const read = await page.request.get(
    '/pb/maintainCheckedReport/query/getInfoById?id=maintain-checkreport-edit',
  )
  expect((await read.json()).data.appendixIds).toBe('')
})

const application = '/#/spares/SparesApplyEdit?id=sparepart-sp-appl'
/** Adds a part to the application, as a colleague does. */
async function addSpare(page: Page, fields: object) {
  const api = '/pb/sparepartApplInfo'
  const { data } = await (await page.request.get(`${api}/query/getOneById?id=sparepart-sp-appl`)).json()
  const spare = { spId: 'o-ring', spCode: 'OR-1', spName: 'O 形圈', applQuantity: 7, ...fields }
  data.details.push({ parentDeviceId: 'engine', details: [spare] })
  await page.request.post(`${api}/api/updatePur`, { data })
}
const missingPrice = (page: Page) => page.getByText('请填写申请数量/申请单价')

test('adds picked parts at the second try, and keeps what a colleague has added meanwhile', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto(application)
  const remark = page.getByLabel('备注').first()
  await remark.fill('靠泊前送到')
  await button(page, '添加设备').click()
  await page.route(
    '**/updatePur',
    async (route) => {
      await addSpare(page, { applyUnitPrice: 1 })
      await page.route('**/getOneById*', (check) => check.abort(), { times: 1 })
      await route.abort()
    },
    { times: 1 },
  )
  const quantity = page.locator('.nv-sheet .nv-card').filter({ hasText: '高压油管' }).getByRole('textbox')
  await quantity.fill('5')
  await quantity.blur()
  const send = page.locator('.nv-sheet').getByRole('button', { name: '确定' })
  await send.click()
  await expect(page.getByRole('dialog', { name: '服务器失去连接' })).toBeVisible()
  await confirm(page)
  await send.click()
  await expect(page.getByRole('dialog', { name: '仍要再次提交吗' })).toBeVisible()
  await confirm(page)
  await expect(send).toBeHidden()
  await expect(remark).toHaveValue('靠泊前送到')
  for (const spare of ['高压油管', 'O 形圈']) await expect(page.getByText(spare).first()).toBeVisible()
})

test('lets people save while a colleague is still filling in a new part, but not submit', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  const phone = await secondPhone(page)
  for (const on of [page, phone]) await on.goto(application)
  await expect(button(phone, '保存')).toBeVisible()
  await button(page, '添加设备').click()
  const quantity = page.locator('.nv-sheet .nv-card').filter({ hasText: '高压油管' }).getByRole('textbox')
  await quantity.fill('5')
  await quantity.blur()
  await page.locator('.nv-sheet').getByRole('button', { name: '确定' }).click()
  await expect(quantity).toBeHidden()

  async function save(on: Page) {
    const saved = on.getByText('保存成功')
    await button(on, '保存').click()
    await expect(saved).toBeVisible()
    await expect(saved).toBeHidden()
  }
  // Another part, with the same number as the first one, comes with the reload after the first save.
  const addAfterSave = async (route: Route) => {
    const response = await route.fetch()
    await addSpare(page, { spCode: 'HR32-0905' })
    await route.fulfill({ response })
  }
  await phone.route('**/updatePur', addAfterSave, { times: 1 })
  for (const remark of ['靠泊前送到', '靠泊后送到']) {
    await phone.getByLabel('备注').first().fill(remark)
    await save(phone)
  }
  await button(phone, '提交').click()
  await expect(missingPrice(phone)).toBeVisible()
  await confirm(phone)
  // Nobody empties a colleague's line by mistake.
  await phone.getByLabel('申请数量').last().fill('')
  await button(phone, '保存').click()
  await expect(missingPrice(phone)).toBeVisible()
  // Everybody has to complete their own lines.
  await button(page, '保存').click()
  await expect(missingPrice(page)).toBeVisible()
  await confirm(page)
  await page.getByLabel('申请单价').nth(1).fill('9')
  await save(page)
})

test('submits no part without a price that a colleague has added during the upload', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto(application)
  const file = { name: '照片.txt', mimeType: 'text/plain', buffer: Buffer.from('照片') }
  await page.locator('input[type=file]').setInputFiles(file)
  const addDuringUpload = async (route: Route) => {
    await addSpare(page, {})
    await page.waitForTimeout(1000)
    await route.continue()
  }
  await page.route('**/uploadFiles*', addDuringUpload, { times: 1 })
  const sent = record(page)
  await button(page, '提交').click()
  await expect(missingPrice(page)).toBeVisible()
  expect(sent.map(({ name }) => name)).not.toContain('apply')
})

test('receives nothing from an outdated screen if a colleague has received a part of the delivery', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openTask(page, '备件待入库')
  await expect(button(page, '入库')).toBeVisible()
  const api = '/pb/supplySparepartInStoreInfo'
  const id = new URLSearchParams(page.url().split('?')[1]).get('id')
  const { data } = await (await page.request.get(`${api}/query/selectDetail?inStoreId=${id}`)).json()
  data.details[0].details[0].inStoreQuantity = 1
  await page.request.post(`${api}/api/inStore`, { data })
  const sent = record(page)
  await button(page, '入库').click()
  await expect(alreadyHandled(page)).toBeVisible()
  expect(sent.map(({ name }) => name)).not.toContain('inStore')
})
